import type { FormApi } from 'final-form'
import type { ReactNode } from 'react'
import { Form, type Mistakes } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { FormPage } from '@/components/Form/schema/FormPage'
import { TextArea } from '@/components/Form/TextArea'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { addOnce, matches } from '@/services/addOnce'
import type { Answers } from '@/services/formRecord'
import type { Page, PageQuery } from '@/services/page'
import type { RequestAction } from '@/services/request'
import { useDispatch } from '@/store'
import { asDay } from '@/utils/days'

type ApplicationFormProps<Body, Row> = {
  form?: FormApi<Answers>
  required: string[]
  check?: () => Mistakes
  /** Returns the body of the request, or throws a failure that says what is missing. */
  read: () => Body
  add: (body: Body) => RequestAction<unknown>
  /** Loads the user's own applications, newest first. */
  list: (query: PageQuery) => RequestAction<Page<Row>>
  children: ReactNode
}

/** The form of all applications. It adds a field for the reason, and leaves the page after sending. */
export function ApplicationForm<Body extends object, Row extends object>({
  form,
  required,
  check,
  read,
  add,
  list,
  children,
}: ApplicationFormProps<Body, Row>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  if (!form) return null

  function findMistakes(values: Answers): Mistakes {
    const missing = required.filter((field) => (values[field] ?? '') === '')
    return { ...Object.fromEntries(missing.map((field) => [field, '请输入必填项'])), ...check?.() }
  }

  /** An earlier attempt with the same answers may have arrived. A second application could undo the first. */
  async function send(values: Answers, { mayHaveArrived: sent }: EarlierAttempt) {
    const body = read()
    const mayHaveArrived = sent && matches(sent)(values)
    const isSame = (row: Row) => isSameApplication(body, row)
    await dispatch(addOnce(add(body), { mayHaveArrived, list, isSame }))
    toast.show('提交成功！')
    goBack()
  }

  return (
    <Form form={form} check={findMistakes} onSubmit={send}>
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            {children}
            <FormField
              name="reason"
              component={TextArea}
              label="理由"
              placeholder="请输入申请理由"
              maxlength={500}
            />
          </FormPage>
          <SubmitBar label="立即提交" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

/** Whether a row is undecided and has the same answers. Rows don't contain all fields of the body. */
function isSameApplication(body: object, row: object): boolean {
  const stored = Object.entries({ ...row })
  const sent = new Map(Object.entries(body))
  return (
    stored.some(([field, value]) => /verifyStatus$/i.test(field) && value === 'W') &&
    stored.every(([field, value]) => !sent.has(field) || textOf(value) === textOf(sent.get(field)))
  )
}

/** The server writes dates in several formats. */
const textOf = (value: unknown) => asDay(String(value)) || String(value ?? '')
