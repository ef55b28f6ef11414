import { Notice } from '@/components/Notice'
import type { useEarned } from './earnings'
import { isWhole } from './earnings'

/** Says that a part of her income is unknown, and loads it again. */
export const EarnedNotice = ({ earned, isLoading, reload }: ReturnType<typeof useEarned>) =>
  isWhole(earned) ? null : (
    <Notice isSmall isLoading={isLoading} failure={{ msg: '部分收益未加载' }} reload={reload} />
  )
