/*
 * Loads the signed-in user's profile, replaces its department name with the hospital's current
 * one, and hands the result to the form. A notice stands in for the form until there is a record.
 */
import { useEffect } from 'react'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { useOwnRecord } from '@/hooks/useOwnRecord'
import { useRecord } from '@/hooks/useRecord'
import type { AuthScreens, ScreenProps } from '@/routes/routes'
import { getUserInfo, readIncompleteProfile } from '@/services/auth/account'
import { getBranchList } from '@/services/hospital'
import { useDispatch } from '@/store'
import { PersonalForm } from './PersonalForm'

export function Personal({ route }: ScreenProps<AuthScreens, 'Personal'>) {
  const dispatch = useDispatch()
  // If the request fails, `readIncompleteProfile` receives the error and may supply the profile or
  // throw again. An absent result becomes `{}`, which is truthy, so the form opens blank.
  const { record, ...loading } = useOwnRecord(
    'own',
    async () => (await dispatch(getUserInfo()).catch(readIncompleteProfile)) ?? {},
    '个人信息加载失败',
  )

  /** The profile holds an old name if the hospital has renamed the department. */
  const { hospital, branch } = record ?? {}
  const { record: branches = [] } = useRecord(hospital, async () =>
    hospital && branch ? dispatch(getBranchList(hospital)) : [],
  )
  // While the branches load, or if none matches, the department stored in the profile stays.
  const department = branches.find(({ value }) => value === branch)?.label ?? record?.department

  // A toast may still say that the profile is incomplete.
  useEffect(toast.hideAll, [])

  if (!record) return <Notice {...loading} />
  return <PersonalForm key={record.id} record={{ ...record, department }} {...route.params} />
}
