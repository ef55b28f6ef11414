import { InfoRow } from '@/components/InfoRow'
import { useOpenFile } from '@/hooks/useOpenFile'
import { readCareOrder } from '@/services/plus/orders'
import type { CareOrder } from '@/services/plus/types'
import { PhotoGrid } from '../PhotoGrid'
import { LinkRow, Section } from './Section'

/** The patient's medical history, to prepare for the visit. */
export function History({ order }: { order: CareOrder }) {
  const { pmhImageUrl: photos, pmhAttachUrl } = readCareOrder(order)
  const [attachment] = pmhAttachUrl
  const openFile = useOpenFile()
  return (
    <Section title="客户病史">
      <InfoRow label="病史照片" value={photos.length ? `${photos.length}张` : '无'} />
      <PhotoGrid photos={photos} />
      <LinkRow
        label="病例附件"
        text="附件"
        onPress={attachment && (() => void openFile(attachment.url))}
      />
      <InfoRow label="备注说明" value={order.pmhRemark} />
    </Section>
  )
}
