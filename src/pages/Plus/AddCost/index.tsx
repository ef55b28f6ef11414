/*
 * Loads the form for an extra fee from the server, shows it with `SchemaForm` and sends the
 * answers as a new order that refers to the current one. Until the schema has arrived, a notice
 * with the loading state takes its place. If an earlier attempt may have reached the server,
 * `agree` asks the user before the form is sent again.
 */
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getDynamicFormByCode } from '@/services/common'
import { type Answers, readForm } from '@/services/formRecord'
import { createCareServiceOrder } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { AmountInput } from './AmountInput'

/** Adds a fee that the customer pays for something that came up during the visit. */
export function AddCost({ route }: ScreenProps<PlusScreens, 'AddCost'>) {
  const { relatedOrderDocNo, userId } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert, ask } = useDialog()
  const { record: schema, ...loading } = useRecord(
    'TE_ADD_FEE',
    async () => readForm(await dispatch(getDynamicFormByCode('TE_ADD_FEE'))),
    '获取表单失败',
  )
  if (!schema) return <Notice {...loading} />

  // The app can't find out whether an earlier attempt has added the fee, and nobody should pay it twice.
  const agree = async (_: Answers, { mayHaveArrived }: EarlierAttempt) =>
    !mayHaveArrived || ask(REPEAT_QUESTION)

  // The two route parameters come after the answers, so a form field of the same name can't
  // replace them. If the request fails, the success message is skipped and the failure goes back
  // to the form.
  async function submit(answers: Answers) {
    await dispatch(createCareServiceOrder({ ...answers, relatedOrderDocNo, userId }))
    showAlert({ type: 'ok', title: '成功', info: '新增费用成功', onOk: goBack })
  }

  // The draft's name contains the order number, so fees begun for different orders don't mix.
  return (
    <SchemaForm
      schema={schema}
      draft={`extra_fee_${relatedOrderDocNo}`}
      submitText="提交"
      failureText="新增费用有误"
      agree={agree}
      onSubmit={submit}
      customSlot={SLOTS}
    />
  )
}

/**
 * Defined outside the component, so the form gets the same object on each render.
 */
const SLOTS = { ADD_FEE_SLOT: AmountInput }

const REPEAT_QUESTION = {
  type: 'warn',
  title: '提示',
  info: '上次提交没有收到回复，费用可能已经新增。请先向客户核实，确定再次提交吗？',
  okText: '再次提交',
} as const
