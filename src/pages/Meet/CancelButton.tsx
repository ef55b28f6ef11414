/*
 * A button that withdraws the user from a meeting, then confirms it with a toast and goes back.
 */
import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Sending } from '@/components/Form/Form'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { leaveMeet } from '@/services/meet/registration'
import { useDispatch } from '@/store'

/** Cancels the user's registration for a meeting. */
export function CancelButton({ id }: { id: string }) {
  // True while the surrounding form is being sent. The button is disabled then, so that cancelling
  // can't overlap with a submission.
  const isSending = useContext(Sending)
  const dispatch = useDispatch()
  const { goBack } = useNavigation()

  // A failed request skips the toast and `goBack`, so the user stays and can try again.
  const { submit: cancel, isBusy } = useSubmit(async () => {
    await dispatch(leaveMeet(id))
    toast.show('你已取消报名')
    goBack()
  }, '取消失败')

  return (
    <Button
      label="取消报名"
      loading={isBusy}
      disabled={isBusy || isSending}
      style={styles.button}
      onPress={() => void cancel()}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
