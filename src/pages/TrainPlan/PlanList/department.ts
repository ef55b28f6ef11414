import type { Manager, UserInfo } from '@/services/auth'

export type Department = { label: string; value: string | number }

/** The highest department that a user can choose. */
export const rootOf = ({ roleType = '' }: Manager, user: UserInfo): Department =>
  roleType.includes('H') || !user.branch
    ? { label: '全院', value: 0 }
    : { label: user.branchName || '我的科室', value: user.branch }
