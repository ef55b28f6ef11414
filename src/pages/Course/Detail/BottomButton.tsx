import { isUnanswered } from '@/api/failure'
import { BottomNotice } from '@/components/BottomNotice'
import { useLoginPopup } from '@/components/LoginPopup'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import type { OpenedCourse } from '@/routes/routes'
import { useSelector } from '@/store'
import type { CourseRecords } from './useCourse'
import type { useExchange } from './useExchange'

type BottomButtonProps = Pick<CourseRecords, 'course' | 'credits'> & {
  opened: OpenedCourse
  exchanging: ReturnType<typeof useExchange>
}

/** Gives the user access to a course: she signs in, pays, or uses one of her credits. */
export function BottomButton({ opened, course, credits, exchanging }: BottomButtonProps) {
  const { record } = course
  const { navigate } = useNavigation()
  const { askForLogin } = useLoginPopup()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  // No button yet: if it changed just before a press, the user could pay or use a credit by mistake.
  if (!record || (credits.isLoading && credits.record === undefined)) return null
  if (exchanging.isUnsettled) {
    return <BottomNotice {...course} isLoading={exchanging.isBusy || course.isLoading} />
  }

  function buy() {
    const { id, meetId, courseTaskId, internshipTaskId } = opened
    const params = { id, meetId, courseTaskId, internshipTaskId }
    navigate('Course', { screen: 'ConfirmPay', params })
  }
  const button = (label: string, onPress?: () => void) => (
    <SubmitBar label={label} submit={onPress} isDisabled={!onPress} />
  )
  if (record.isFree !== 'N' || record.isPayed === 'Y') {
    return isSignedIn ? null : button('开始学习', askForLogin)
  }
  // The user may have a credit. Until the server has responded, the course must not be sold to her.
  if (isSignedIn && credits.record === undefined && isUnanswered(credits.failure)) {
    return <BottomNotice {...credits} />
  }
  if (credits.record) return button('立即兑换', () => exchanging.exchange(record))
  const price = record.afterDiscountPrice
  if (price === undefined) return button('暂不可购买')
  return button(`${price}元立即报名`, isSignedIn ? buy : askForLogin)
}
