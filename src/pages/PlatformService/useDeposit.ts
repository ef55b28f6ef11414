import { hasJustPaid } from '@/components/Order/payments'
import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'
import { useWxPay } from '@/hooks/useWxPay'
import {
  type Answers,
  type FormSchema,
  formAnswers,
  formSchema,
  readForm,
} from '@/services/formRecord'
import { addMeetTransferInvoice } from '@/services/meet/fee'
import { getMeetDynamicForm } from '@/services/meet/registration'
import { getPayInfo } from '@/services/order/orders'
import { getDepositPayStatus, packagePay } from '@/services/plus/promotion'
import type { DepositStatus } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { pick } from '@/utils/pick'

/** "reported": WeChat has taken the money, but the server doesn't know it yet. */
type State = 'unpaid' | 'reported' | 'paid'

const PAID = 2
const DEPOSIT = { type: 'MEETING', id: 'PACKAGE' } as const
const ADDRESS_FIELDS = ['joinName', 'cellPhone', 'remarks'] as const

const isPaid = ({ payStatus }: DepositStatus) => Number(payStatus) === PAID

/**
 * Nobody can change the address after the payment. So every required field must be filled in, even if the
 * form from the server has no rule for it.
 */
function askForRequired({ rules, ...schema }: FormSchema): FormSchema {
  const required = schema.form
    .filter((item) => item.required)
    .map(({ name, label = name }) => {
      const rule = { required: true, message: `请填写${label}` }
      return [name, [...(rules?.[name] ?? []), rule]]
    })
  return { ...schema, rules: { ...rules, ...Object.fromEntries(required) } }
}

/** Loads the deposit with the address to which the service pack is sent. `pay` pays it. */
export function useDeposit() {
  const dispatch = useDispatch()

  const { record: deposit, ...loading } = useRecord(
    'deposit',
    async () => {
      const [status, { form, failure }, hasPaid] = await Promise.all([
        dispatch(getDepositPayStatus()),
        dispatch(getMeetDynamicForm(config.depositFormId)).then(
          (form) => ({ form, failure: undefined }),
          (failure) => ({ form: {}, failure }),
        ),
        hasJustPaid(DEPOSIT),
      ])
      const known = Object.entries(pick(status, ADDRESS_FIELDS)).filter(([, value]) => value)
      const answers = { ...formAnswers(form), ...Object.fromEntries(known) }
      const state: State = isPaid(status) ? 'paid' : hasPaid ? 'reported' : 'unpaid'
      if (state !== 'unpaid') return { status, schema: formSchema(form), answers, state }
      // Only a user who still has to pay needs the form.
      if (failure) throw failure
      return { status, schema: askForRequired(readForm(form)), answers, state }
    },
    '押金信息加载失败',
  )
  const { wxPay } = useWxPay(loading.reload)

  async function pay(answers: Answers) {
    // The user may have paid on another device, or the response to an earlier payment was lost.
    if (isPaid(await dispatch(getDepositPayStatus()))) return loading.reload()
    await dispatch(addMeetTransferInvoice(config.depositFormId, JSON.stringify(answers)))
    // If the payment fails, the next attempt doesn't ask for the address again.
    if (deposit) loading.change({ ...deposit, answers })
    const { joinName = '', cellPhone = '', remarks = '' } = answers as DepositStatus
    const { docNo } = (await dispatch(packagePay({ joinName, cellPhone, remarks }))) ?? {}
    if (!docNo) throw { msg: '订单创建失败，请重试' }
    await wxPay({
      ...DEPOSIT,
      docNo,
      getPayInfo: () => dispatch(getPayInfo(docNo)),
      // Prevents the default dialog: the page itself shows that the deposit is paid.
      onSuccess() {},
    })
  }

  return { deposit, pay, ...loading }
}
