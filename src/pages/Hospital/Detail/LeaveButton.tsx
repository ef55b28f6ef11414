import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { getUserInfo } from '@/services/auth/account'
import { leaveHospital } from '@/services/hospital'
import { useDispatch } from '@/store'

type LeaveButtonProps = { isMember: boolean; isRefresher: boolean }

/** Ends a membership, or takes an application back. */
export function LeaveButton({ isMember, isRefresher }: LeaveButtonProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { ask } = useDialog()
  const title = isMember ? '退出医院' : '取消申请'
  const info = isMember ? '退出后您与该医院相关的信息将被清理，确认退出？' : '确认取消申请？'

  const { submit: leave, isBusy } = useSubmit(async () => {
    if (!(await ask({ type: 'warn', title, info }))) return
    await dispatch(leaveHospital(isRefresher))
    dispatch(getUserInfo()).catch(() => {})
    goBack()
  }, '失败')

  return (
    <Button
      label={title}
      loading={isBusy}
      disabled={isBusy}
      style={styles.button}
      onPress={() => void leave()}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
