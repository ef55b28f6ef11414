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

type Ways = { open: () => void; sell: () => void }

/** Lets her practise with a bank that is free or hers, and sells it otherwise. */
export function useBankAccess(bank: QuestionBank, { open, sell }: Ways) {
  const { id, isPay } = bank
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { ask, showConfirm } = useDialog()
  const token = useSelector(({ auth }) => auth.token)

  /** Where the platform refuses to say, the bank is for sale. Without an answer she might pay twice. */
  async function isHers() {
    try {
      return (await dispatch(updateQuestionBuyInfo(id))).hasPay === 'Y'
    } catch (reason) {
      if (!isRefused(reason)) throw reason
      showFailure(reason, FAILED)
      return false
    }
  }

  /** A membership opens all banks, but whoever buys it with others may wait for them for days. */
  const wantsOnlyThis = async () =>
    !(await hasJustPaid({ type: 'VIP' })) ||
    ask({
      type: 'warn',
      title: '您刚刚购买了会员',
      info: '会员生效后题库全免，可能还在等待支付确认或拼团成功。要单独购买这个题库吗？',
      okText: '单独购买',
    })

  const { submit: check, isBusy } = useSubmit(async () => {
    const canOpen = await isHers()
    if (!isFocused()) return
    if (canOpen) open()
    else if (await hasJustPaid({ type: 'QUESTION', id })) toast.show('支付结果确认中，请稍后再试')
    else if (await wantsOnlyThis()) sell()
  }, FAILED)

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
