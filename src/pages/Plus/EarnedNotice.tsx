import { Notice } from '@/components/Notice'
import type { useEarned } from './earnings'
import { isComplete } from './earnings'

/** Shown if a part of the nurse's income hasn't loaded, with a button to load it again. */
export const EarnedNotice = ({ earned, isLoading, reload }: ReturnType<typeof useEarned>) =>
  isComplete(earned) ? null : (
    <Notice isSmall isLoading={isLoading} failure={{ msg: '部分收益未加载' }} reload={reload} />
  )
