import { useImagePreview } from '@/components/ImagePreview'
import { InfoRow } from '@/components/InfoRow'
import { openLink } from '@/routes/links'
import { readCareOrder } from '@/services/plus/orders'
import type { CareOrder } from '@/services/plus/types'
import { canCall } from '../careOrder'
import { useOrderPages } from '../useOrderPages'
import { LinkRow, Section } from './Section'

export function Customer({ order }: { order: CareOrder }) {
  const { patientPhone } = order
  const { introduceFile } = readCareOrder(order)
  const { openReservation, openAssessment } = useOrderPages(order)
  const { showImagePreview } = useImagePreview()

  const showFiles = () => showImagePreview({ imageUrls: introduceFile })
  return (
    <Section title="客户信息">
      <InfoRow label="客户姓名" value={order.patientName} />
      {canCall(order) ? (
        <LinkRow
          label="联系电话"
          text={patientPhone}
          onPress={() => void openLink(`tel:${patientPhone}`)}
        />
      ) : (
        <InfoRow label="联系电话" value={patientPhone} />
      )}
      <InfoRow label="情况介绍" value={order.introduce} />
      <LinkRow
        label="病例附件"
        text="附件"
        onPress={introduceFile.length ? showFiles : undefined}
      />
      <LinkRow label="预约详情" onPress={openReservation} />
      <LinkRow label="评估详情" onPress={order.pmhAssessmentReport ? openAssessment : undefined} />
    </Section>
  )
}
