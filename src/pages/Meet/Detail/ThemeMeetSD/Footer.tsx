/*
 * Picks the footer's button by the state of the registration, and leads users who still have to
 * pay to a guide page. The cases are tested in order, and the first match wins: payment, the
 * themed buttons, nothing, then the sign-up button.
 */
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { disabledStatus } from '@/components/Meet/status'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { getMeetDetailList } from '@/services/meet/meeting'
import { useDispatch } from '@/store'
import { type Gradient, GradientButton, ThemedButtons } from '../ThemedButtons'

/** The page that explains how to pay, for meetings without such a page of their own. */
const COMMON_PAYMENT_GUIDE = '3739'

export function Footer({ showBottom, ...meeting }: MeetJoinState) {
  const { meetInfo, meetingStatus, registration } = meeting
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()

  // Looks up the meeting's columns at the moment of the press. The column with the columnId 'zxjf'
  // supplies the page; if there is none, the common guide is opened.
  const { submit: openPayment } = useSubmit(async () => {
    const columns = await dispatch(getMeetDetailList(meetInfo.id))
    const id = columns.find(({ columnId }) => columnId === 'zxjf')?.id ?? COMMON_PAYMENT_GUIDE
    navigate('Meet', { screen: 'HelperDetail', params: { id, title: '在线缴费' } })
  }, '打开失败')

  // Passed to ThemedButtons as onJoined. Confirming takes the same route as the payment button.
  const askToPay = () =>
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '您已成功报名，请去缴费',
      okText: '去缴费',
      onOk: openPayment,
    })

  // Tested before showBottom, so this status shows the payment button even when the themed buttons
  // would be available.
  if (meetingStatus === 'JOIN_PAY_OK') {
    return <GradientButton gradient={BLUE} label="去缴费（已缴费请忽略）" onPress={openPayment} />
  }
  if (showBottom) return <ThemedButtons {...meeting} gradient={BLUE} onJoined={askToPay} />
  if (!registration.offersLogin) return null
  return (
    <GradientButton
      gradient={BLUE}
      label="立即报名"
      disabled={disabledStatus.includes(meetingStatus)}
      onPress={registration.signIn}
    />
  )
}

const BLUE: Gradient = {
  colors: ['#258ADC', '#199BEE'],
  start: { x: 0.1, y: 0 },
  end: { x: 0.9, y: 0 },
}
