/*
 * Offers two dialogs that end in the same `send`: a plain confirmation, and one with an input for
 * the address. `send` checks its data, dispatches the request and shows a toast once that has
 * succeeded.
 */
import { DialogInput } from '@/components/Modal/DialogInput'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'
import { findUser } from '@/services/auth/account'
import { sendInvoice } from '@/services/user'
import { useDispatch, useSelector } from '@/store'
import { validators } from '@/utils/validators'

/** `confirm` sends an invoice to the user's e-mail address. `askForAddress` lets her enter another one. */
export function useMailInvoice() {
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()
  // An empty string stands in for a missing address, so the input and `email` start with a string.
  const ownAddress = useSelector(({ auth }) => auth.userInfo.email) ?? ''

  const { submit: send } = useSubmit(async (invoiceDocNo: string, address?: string) => {
    // Without an explicit address the user is fetched again rather than read from the store. An
    // address that was passed in skips this request.
    const email = address ?? (await dispatch(findUser())).email
    if (!invoiceDocNo) throw { msg: '票据信息有误' }
    if (!email) throw { msg: '您还没设置邮箱，请先到个人中心设置邮箱' }
    await dispatch(sendInvoice({ invoiceDocNo, email }))
    toast.show('票据已发送到邮箱，请及时查收')
  }, '票据发送失败')

  /** After a failure the dialog stays open, so that the user can correct the address or try again. */
  function askForAddress(invoiceDocNo: string) {
    // A plain variable is enough, as nothing is rendered from it. It starts with the user's own
    // address, so confirming without typing sends there.
    let email = ownAddress
    showConfirm({
      title: '提示',
      info: '确认发送票据到我的邮箱',
      infoAlign: 'left',
      extra: (
        <DialogInput
          aria-label="邮箱"
          placeholder="请输入您的邮箱"
          defaultValue={ownAddress}
          inputMode="email"
          autoCapitalize="none"
          onChangeText={(text) => {
            email = text.trim()
          }}
        />
      ),
      // A malformed address never reaches `send`: the toast explains it, and `false` tells the
      // dialog that the action didn't complete.
      onOk() {
        if (validators.email(email)) return send(invoiceDocNo, email)
        toast.show('邮箱格式错误')
        return false
      },
    })
  }

  const confirm = (invoiceDocNo: string) =>
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '确认发送票据到我的邮箱',
      onOk: () => send(invoiceDocNo),
    })

  return { askForAddress, confirm }
}
