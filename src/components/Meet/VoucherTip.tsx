/*
 * Looks up a tip by the registration's `joinStatus`. While the voucher is under review, its button
 * opens the upload at once; after a rejection, it first opens a dialog with the reason, which
 * offers the upload. A finished upload closes the sheet and loads the meeting again, so that the
 * tip follows the new state.
 */
import type { ComponentProps } from 'react'
import { useDialog } from '../Modal/dialog'
import { useSheet } from '../Modal/useSheet'
import { UploadVoucher } from '../Order/UploadVoucher'
import { TipInfo } from '../TipInfo'
import { toast } from '../Toast/toasts'
import type { MeetJoinState } from './MeetJoinWrapper'
import { isPaid } from './status'

type VoucherTipProps = Pick<MeetJoinState, 'meetInfo' | 'initData'> &
  Pick<ComponentProps<typeof TipInfo>, 'style' | 'blockStyle'>

/** Shows how the review of a bank transfer's voucher is going, and lets the user upload another one. */
export function VoucherTip({ meetInfo, initData, ...props }: VoucherTipProps) {
  const { id, joinStatus, errorMsg } = meetInfo
  const { showConfirm } = useDialog()
  const voucher = useSheet()
  const upload = () => voucher.open(true)

  function explain() {
    const title = errorMsg || '转账凭证照片不清晰'
    const answers = { cancelText: '稍后再说', okText: '重新上传', onOk: upload }
    showConfirm({ type: 'warn', title, ...answers })
  }

  function finish() {
    voucher.close()
    toast.show('上传成功')
    initData()
  }

  const tip = {
    JOIN_UPLOAD_VERIFY: {
      msg: '您的转账凭证正在审核中请耐心等待',
      btnText: '重新上传',
      onPress: upload,
    },
    JOIN_UPLOAD_VERIFY_BACK: {
      msg: '您的转账凭证审核失败',
      btnText: '查看原因',
      onPress: explain,
      danger: true,
    },
  }[String(joinStatus)]
  // A missing `joinStatus` becomes the text "undefined", which has no tip. `isPaid` can hold
  // through `payStatus` alone, even while `joinStatus` still has a tip.
  if (!tip || isPaid(meetInfo)) return null
  return (
    <>
      <TipInfo isShowIcon {...tip} {...props} />
      {voucher.content && <UploadVoucher id={id} onClose={voucher.close} onSuccess={finish} />}
    </>
  )
}
