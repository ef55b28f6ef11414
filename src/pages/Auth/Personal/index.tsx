import { useEffect } from 'react'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import type { AuthScreens, ScreenProps } from '@/routes/routes'
import type { UserInfo } from '@/services/auth'
import { getUserInfo, readIncompleteProfile } from '@/services/auth/account'
import { getBranchList } from '@/services/hospital'
import { useDispatch } from '@/store'
import { PersonalForm } from './PersonalForm'

/** What the platform knows of her, for her to complete. */
export function Personal({ route }: ScreenProps<AuthScreens, 'Personal'>) {
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord('own', loadRecord, '个人信息加载失败')

  // One of them has led her here.
  useEffect(toast.hideAll, [])

  async function loadRecord(): Promise<UserInfo> {
    const user = (await dispatch(getUserInfo()).catch(readIncompleteProfile)) ?? {}
    return { ...user, department: await findDepartment(user) }
  }

  /** The hospital may have renamed her department since. */
  async function findDepartment({ hospital, branch, department }: UserInfo) {
    if (!hospital || !branch) return department
    const branches = await dispatch(getBranchList(hospital)).catch(() => [])
    return branches.find(({ value }) => value === branch)?.label ?? department
  }

  if (!record) return <Notice {...loading} />
  return <PersonalForm key={record.id} record={record} {...route.params} />
}
