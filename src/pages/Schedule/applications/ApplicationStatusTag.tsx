/*
 * Turns a status into a tag: Y and N are decided, and whatever else counts as waiting.
 */
import { Tag } from '@/components/Tag'
import type { ApplicationStatus } from '@/services/schedule/applications'

export const ApplicationStatusTag = ({ status }: { status: ApplicationStatus }) =>
  status === 'Y' || status === 'N' ? (
    <Tag isWhole type="primary" text={status === 'Y' ? '已通过' : '已驳回'} />
  ) : (
    <Tag isWhole type="warn" text="待审核" />
  )
