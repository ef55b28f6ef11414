import { useDialog } from '@/components/Modal/dialog'
import { TipInfo } from '@/components/TipInfo'
import type { Membership } from './membership'

/** The state of the user's application. If it was refused, a button shows the reason. */
export function StatusBanner({ verifyStatus, verifyReason }: Membership) {
  const { showAlert } = useDialog()
  const tip = tips[verifyStatus ?? '']
  const explain = () => showAlert({ type: 'warn', title: verifyReason, okText: '知道了' })
  return (
    tip && (
      <TipInfo
        isShowIcon
        enableScroll={false}
        {...tip}
        {...(tip.danger && { btnText: '查看原因', onPress: explain })}
        style={{ width: '100%' }}
      />
    )
  )
}

const tips: { [status in string]?: { msg: string; success?: boolean; danger?: boolean } } = {
  Y: { msg: '您的申请已通过', success: true },
  W: { msg: '您的申请正在处理中请耐心等待' },
  N: { msg: '您的申请已被驳回', danger: true },
}
