import { Tag } from '@/components/Tag'
import type { ServiceStatus } from '@/services/plus/types'
import { states } from './careOrder'

/** Nothing for a state that nobody knows. */
export const OrderStatusTag = ({ type }: { type?: ServiceStatus }) => (
  <Tag {...(type && states[type])} />
)
