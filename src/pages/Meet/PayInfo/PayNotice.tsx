import { ListCard } from '@/components/ListCard'
import { Notice } from '@/components/Notice'
import { SafeHtml } from '@/components/SafeHtml'
import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'

/** The organiser's notice about the fees. For one meeting, it replaces the list of fees. */
export function PayNotice() {
  const { record: html, ...loading } = useRecord('notice', loadNotice, '缴费须知加载失败')
  return html ? (
    <ListCard>
      <SafeHtml html={html} />
    </ListCard>
  ) : (
    <Notice {...loading} />
  )
}

async function loadNotice() {
  const response = await fetch(config.payNoticeUrl)
  if (!response.ok) throw {}
  return response.text()
}
