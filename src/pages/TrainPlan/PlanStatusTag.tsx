import { Tag } from '@/components/Tag'

export const PlanStatusTag = ({ isFinish }: { isFinish?: string }) =>
  isFinish === 'Y' ? <Tag type="success" text="已完成" /> : <Tag type="primary" text="未完成" />
