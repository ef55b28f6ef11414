import { useDialog } from '@/components/Modal/dialog'
import { hasJustPaid } from '@/components/Order/payments'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { updateQuestionBuyInfo } from '@/services/exam/banks'
import type { QuestionBank } from '@/services/exam/types'
import { useDispatch, useSelector } from '@/store'

const isFreeBank = ({ price, isFree }: QuestionBank) => isFree === 'Y' || !Number(price)

type Ways = { open: () => void; sell: () => void }

/** Lets her practise with a bank that is free or hers, and sells it otherwise. */
export function useBankAccess(bank: QuestionBank, { open, sell }: Ways) {
  const { id, isPay } = bank
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showConfirm } = useDialog()
  const token = useSelector(({ auth }) => auth.token)

  /** The payment, for the bank or for the membership that opens all of them. */
  const isOnItsWay = async () =>
    (await hasJustPaid({ type: 'QUESTION', id })) || hasJustPaid({ type: 'VIP' })

  const { submit: check, isBusy } = useSubmit(async () => {
    const { hasPay } = await dispatch(updateQuestionBuyInfo(id))
    if (!isFocused()) return
    if (hasPay === 'Y') open()
    else if (await isOnItsWay()) toast.show('支付结果确认中，请稍后再试')
    else sell()
  }, '查询错误，请稍后再试')

  function enter() {
    if (!token) navigate('Auth', { screen: 'Login', params: { back: true } })
    else if (isPay === 'Y' || isFreeBank(bank)) open()
    else check()
  }

  function welcome() {
    showConfirm({
      type: 'ok',
      title: '成功',
      info: '购买成功，开始答题',
      okText: '去答题',
      onOk: () => void check(),
    })
  }
  return { enter, welcome, isBusy }
}
