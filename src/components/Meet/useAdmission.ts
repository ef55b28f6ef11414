import { useNavigation } from '@/hooks/useNavigation'
import { findUser, hasBindCellPhone } from '@/services/auth/account'
import type { DynamicFormRecord } from '@/services/formRecord'
import type { MeetInfo } from '@/services/meet/types'
import { useDispatch, useSelector } from '@/store'
import { useDialog } from '../Modal/dialog'

/** Checks whether the user may register for a meeting. */
export function useAdmission(meetInfo: MeetInfo) {
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showConfirm } = useDialog()
  const token = useSelector(({ auth }) => auth.token)

  async function hasProfile(): Promise<boolean> {
    const type = await dispatch(hasBindCellPhone())
    if (type === 'Y') return true
    if (!isFocused()) return false
    const params = { back: true, hideEx: true, type }
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '您的个人信息还未完善，请先完善个人信息',
      okText: '去完善',
      onOk: () => navigate('Auth', { screen: 'Personal', params }),
    })
    return false
  }

  /**
   * A hospital's internal meeting is for users who work or train there. `createUser` is the account of that
   * hospital. If the registration has no form, only the server checks this.
   */
  async function isAdmitted({ formId }: DynamicFormRecord): Promise<boolean> {
    const { platformSupport, verifyStatus, createUser } = meetInfo
    const isForAll = platformSupport === 'Y' && verifyStatus === 'Y'
    if (isForAll || !token || !formId) return true
    const { hospital, refresherHospital } = await dispatch(findUser())
    return !!createUser && [hospital, refresherHospital].includes(createUser)
  }

  return { hasProfile, isAdmitted }
}
