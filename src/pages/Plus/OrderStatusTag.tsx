import { Tag } from '@/components/Tag'
import type { ServiceStatus } from '@/services/plus/types'
import { statusTags } from './careOrder'

/** Shows nothing for an unknown status. */
export const OrderStatusTag = ({ type }: { type?: ServiceStatus }) => (
  <Tag {...(type && statusTags[type])} />
)
