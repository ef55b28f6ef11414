import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Sending } from '@/components/Form/Form'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import type { MeetScreens } from '@/routes/routes'
import { joinMeet } from '@/services/meet/registration'
import { useDispatch } from '@/store'

type CancelButtonProps = Pick<MeetScreens['MeetForm'], 'id' | 'registrationType'>

/** Ends a registration, unless its answers are just being sent. */
export function CancelButton({ id, registrationType }: CancelButtonProps) {
  const isSending = useContext(Sending)
  const dispatch = useDispatch()
  const { goBack } = useNavigation()

  const { submit: cancel, isBusy } = useSubmit(async () => {
    await dispatch(joinMeet(id, 2, { registrationType }))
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
