import { use } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Sending } from '@/components/Form/Form'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { getUserInfo } from '@/services/auth/account'
import { leaveHospital } from '@/services/hospital'
import { useDispatch } from '@/store'

type LeaveButtonProps = { isMember: boolean; isRefresher: boolean }

/** Ends a membership, or withdraws an application. */
export function LeaveButton({ isMember, isRefresher }: LeaveButtonProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { ask } = useDialog()
  // An application that is still being sent could reach the server after the request to leave.
  const isApplying = use(Sending)
  const title = isMember ? '退出医院' : '取消申请'
  const info = isMember ? '退出后您与该医院相关的信息将被清理，确认退出？' : '确认取消申请？'

  const { submit, isBusy } = useSubmit(async () => {
    // If only the response got lost, the user's record shows that she has left.
    const readAgain = () => void dispatch(getUserInfo({ noLoginPopup: true })).catch(() => {})
    await dispatch(leaveHospital(isRefresher)).finally(readAgain)
    goBack()
  }, '失败')

  async function leave() {
    if (await ask({ type: 'warn', title, info })) submit()
  }

  return (
    <Button
      label={title}
      loading={isBusy}
      disabled={isBusy || isApplying}
      style={styles.button}
      onPress={leave}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
