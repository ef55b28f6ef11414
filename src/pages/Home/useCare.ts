import { badgeText } from '@/components/Badge'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { getNurseCertificationInfo } from '@/services/plus/certification'
import { getBadgeCount } from '@/services/plus/counts'
import { useDispatch, useSelector } from '@/store'

/** For badges: `all` counts everything that waits for this nurse in home care, `ratings` only the ratings. */
export function useCareCounts() {
  const dispatch = useDispatch()
  const all = useSelector(({ plus }) => plus.totalCounts)
  const ratings = useSelector(({ plus }) => plus.statusCounts.evaluate)
  useRecord('counts', () => dispatch(getBadgeCount()))
  return { all: badgeText(all), ratings: badgeText(ratings) }
}

const UNKNOWN = '获取互联网+护理审核状态异常'

/** Opens home care if the nurse's hospital takes part in it. */
export function useOpenCare() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  const { submit: check } = useSubmit(async () => {
    const { nurseVerifyStatus: status } = (await dispatch(getNurseCertificationInfo())) ?? {}
    if (!status) toast.show(UNKNOWN)
    else if (status === 'M') toast.show('您所属的医院，未开通此服务')
    else navigate('Plus')
  }, UNKNOWN)

  return () => {
    if (isSignedIn) return void check()
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '您未登录，请先登录',
      okText: '去登录',
      onOk: () => navigate('Auth'),
    })
  }
}
