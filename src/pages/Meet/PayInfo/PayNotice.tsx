import { ListCard } from '@/components/ListCard'
import { Notice } from '@/components/Notice'
import { SafeHtml } from '@/components/SafeHtml'
import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'

/** What the organisers of one meeting say about its fees, in place of them. */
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
  const reply = await fetch(config.payNoticeUrl)
  if (!reply.ok) throw {}
  return reply.text()
}
