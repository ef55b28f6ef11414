import { createForm, type FormApi } from 'final-form'
import { createContext, type ReactNode, useEffect, useState } from 'react'
import { Form as FinalForm } from 'react-final-form'
import { Keyboard } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { toast } from '../Toast/toasts'
import { leadTo } from './places'
import { type Doubt, sendInDoubt } from './unanswered'
import { finishUploads } from './upload/underWay'

/** What there is to mend, by the names of the fields that will say so. */
export type Mistakes = { [field in string]?: string }

type FormProps<Values> = {
  /** One that `useDraftForm` has made; others forget what is typed when they are closed. */
  form?: FormApi<Values>
  initialValues?: Values
  /** Looks at the answers before they are sent. */
  check?: (values: Values) => Mistakes | undefined | Promise<Mistakes | undefined>
  onSubmit: (values: Values, doubt: Doubt<Values>) => unknown
  /** Tells that sending has failed, where the server doesn't. */
  failureText?: string
  /** Takes over from the toast, as in `useSubmit`. */
  tell?: (text: string) => void
  children: (sending: {
    form: FormApi<Values>
    submit: () => Promise<void>
    isBusy: boolean
  }) => ReactNode
}

const firstOf = (mistakes: Mistakes) => Object.keys(mistakes).find((field) => mistakes[field])

/** Whether the form around a component is being sent. */
export const Sending = createContext(false)

/**
 * The fields of a form, and what sends them.
 *
 *     <Form check={findMistakes} onSubmit={save} failureText="保存失败">
 *       {({ submit, isBusy }) => (
 *         <>
 *           <FormField name="userName" component={Input} label="姓名" required />
 *           <Button label="保存" loading={isBusy} disabled={isBusy} onPress={submit} />
 *         </>
 *       )}
 *     </Form>
 *
 * While it is being sent, it takes no typing: what she sees is what arrives. A field that is wrong
 * says so until it is changed, and the page moves to the first one.
 */
export function Form<Values extends object>({
  initialValues,
  form: given,
  check,
  onSubmit,
  failureText = '提交失败',
  tell,
  children,
}: FormProps<Values>) {
  const [form] = useState(() => given ?? createForm<Values>({ onSubmit() {}, initialValues }))

  const { submit: send, isClosed } = useSubmit(
    (values: Values) => sendInDoubt(form, (doubt) => onSubmit(values, doubt)),
    failureText,
    tell,
  )

  const attempt = useStableCallback(async () => {
    const unsent = await finishUploads(form)
    const { values } = form.getState()
    const mistakes = { ...(await check?.(values)), ...unsent }
    if (firstOf(mistakes)) {
      tell?.('')
      return mistakes
    }
    if (!(await send(values))) return
    // Once they have arrived, the answers are what a later change starts from. Where she has left and
    // opened the form again meanwhile, it begins anew: filled in, it would go out a second time.
    const { initialValues } = form.getState()
    form.initialize((sent) => (isClosed() && initialValues ? (initialValues as Values) : sent))
  })
  useEffect(() => form.setConfig('onSubmit', attempt), [form, attempt])

  async function submit() {
    Keyboard.dismiss()
    const mistakes: Mistakes = (await form.submit()) ?? {}
    const field = firstOf(mistakes)
    if (field && !leadTo(form, field)) toast.show(mistakes[field] ?? '')
  }

  return (
    <FinalForm form={form} onSubmit={attempt} subscription={{ submitting: true }}>
      {({ submitting: isBusy = false }) => (
        <Sending value={isBusy}>{children({ form, submit, isBusy })}</Sending>
      )}
    </FinalForm>
  )
}
