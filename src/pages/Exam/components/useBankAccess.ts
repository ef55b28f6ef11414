import { isRefused } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { hasJustPaid } from '@/components/Order/payments'
import { showFailure, toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { updateQuestionBuyInfo } from '@/services/exam/banks'
import type { QuestionBank } from '@/services/exam/types'
import { useDispatch, useSelector } from '@/store'

const FAILED = '查询错误，请稍后再试'

const isFreeBank = ({ price, isFree }: QuestionBank) => isFree === 'Y' || !Number(price)

type Callbacks = { open: () => void; sell: () => void }

/** Calls `open` for a question bank that the user may practise with, and `sell` for any other. */
export function useBankAccess(bank: QuestionBank, { open, sell }: Callbacks) {
  const { id, isPay } = bank
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { ask, showConfirm } = useDialog()
  const token = useSelector(({ auth }) => auth.token)

  /**
   * Returns false if the server refuses the request, so the bank is offered for sale. Throws if the server
   * doesn't respond: the user may have bought the bank already, and would pay twice.
   */
  async function hasBought() {
    try {
      return (await dispatch(updateQuestionBuyInfo(id))).hasPay === 'Y'
    } catch (reason) {
      if (!isRefused(reason)) throw reason
      showFailure(reason, FAILED)
      return false
    }
  }

  /** A new membership includes this bank, but may begin days later. So the user can still buy the bank. */
  const wantsSingleBank = async () =>
    !(await hasJustPaid({ type: 'VIP' })) ||
    ask({
      type: 'warn',
      title: '您刚刚购买了会员',
      info: '会员生效后题库全免，可能还在等待支付确认或拼团成功。要单独购买这个题库吗？',
      okText: '单独购买',
    })

  const { submit: check, isBusy } = useSubmit(async () => {
    const canOpen = await hasBought()
    if (!isFocused()) return
    if (canOpen) open()
    else if (await hasJustPaid({ type: 'QUESTION', id })) toast.show('支付结果确认中，请稍后再试')
    else if (await wantsSingleBank()) sell()
  }, FAILED)

  function enter() {
    if (!token) navigate('Auth', { screen: 'Login', params: { back: true } })
    else if (isPay === 'Y' || isFreeBank(bank)) open()
    else check()
  }

  function showPurchased() {
    showConfirm({
      type: 'ok',
      title: '成功',
      info: '购买成功，开始答题',
      okText: '去答题',
      onOk: () => void check(),
    })
  }
  return { enter, showPurchased, isBusy }
}
