import type { InvoiceTitleRecord } from '@/services/user'
import { InfoRow } from '../InfoRow'
import { ListCard } from '../ListCard'
import { highlightKeyword } from '../Search/highlightKeyword'

type TitleCardProps = {
  title: InvoiceTitleRecord
  /** The search text, which is highlighted. */
  keyword?: string
  onPress: () => void
}

/** A person or an organisation that invoices are for. */
export const TitleCard = ({ title, keyword, onPress }: TitleCardProps) => (
  <ListCard title={highlightKeyword(keyword, title.invoiceTitle)} onPress={onPress}>
    <InfoRow isSmall label="税号" value={title.taxNo || '无'} />
  </ListCard>
)
