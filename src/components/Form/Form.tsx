import { createForm, type FormApi } from 'final-form'
import { createContext, type ReactNode, useEffect, useState } from 'react'
import { Form as FinalForm } from 'react-final-form'
import { Keyboard } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { toast } from '../Toast/toasts'
import { scrollToField } from './places'
import { type EarlierAttempt, earlierAttemptOf, sendWithEarlierAttempt } from './unanswered'
import { finishUploads } from './upload/uploads'

/** The error messages of a form, by the names of the fields that show them. */
export type Mistakes = { [field in string]?: string }

type FormProps<Values> = {
  /** A form from `useDraftForm`. Without it, the answers are lost when the page is closed. */
  form?: FormApi<Values>
  initialValues?: Values
  /** Validates the answers before they are sent. */
  check?: (values: Values) => Mistakes | undefined | Promise<Mistakes | undefined>
  /** Asks the user whether to send the answers, once they are valid. They stay in the form if she declines. */
  agree?: (values: Values, earlierAttempt: EarlierAttempt<Values>) => Promise<boolean>
  /** `earlierAttempt` contains what an earlier attempt has sent without getting a response. */
  onSubmit: (values: Values, earlierAttempt: EarlierAttempt<Values>) => unknown
  /** Shown after a failure if the server sends no message. */
  failureText?: string
  /** Shows failures in place of the toast, as in `useSubmit`. */
  setMessage?: (text: string) => void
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
 * Holds the fields of a form, and checks and sends their values.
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
 * The fields can't be changed while the form is being sent. Each wrong field shows its error until it is
 * changed, and the page scrolls to the first one.
 */
export function Form<Values extends object>({
  initialValues,
  form: givenForm,
  check,
  agree,
  onSubmit,
  failureText = '提交失败',
  setMessage,
  children,
}: FormProps<Values>) {
  const [form] = useState(() => givenForm ?? createForm<Values>({ onSubmit() {}, initialValues }))

  const { submit: send, isClosed } = useSubmit(
    (values: Values) => sendWithEarlierAttempt(form, (earlier) => onSubmit(values, earlier)),
    failureText,
    setMessage,
  )

  const [isAsking, setAsking] = useState(false)
  async function isAgreed(values: Values) {
    if (!agree) return true
    const earlier = await earlierAttemptOf(form)
    setAsking(true)
    const answer = await agree(values, earlier)
    setAsking(false)
    return answer
  }

  const checkAndSend = useStableCallback(async () => {
    const uploadMistakes = await finishUploads(form)
    const { values } = form.getState()
    const mistakes = { ...(await check?.(values)), ...uploadMistakes }
    if (firstOf(mistakes)) {
      // Removes the message about the previous attempt.
      setMessage?.('')
      return mistakes
    }
    if (!(await isAgreed(values)) || !(await send(values))) return
    // The sent answers become the initial values, so that only later changes count as unsent. If the user
    // has left the page meanwhile, the form is reset instead: if she opens it again, she must not find the
    // sent answers there and send them twice.
    const { initialValues } = form.getState()
    form.initialize((sent) => (isClosed() && initialValues ? (initialValues as Values) : sent))
  })
  useEffect(() => form.setConfig('onSubmit', checkAndSend), [form, checkAndSend])

  async function submit() {
    Keyboard.dismiss()
    const mistakes: Mistakes = (await form.submit()) ?? {}
    const field = firstOf(mistakes)
    if (field && !scrollToField(form, field)) toast.show(mistakes[field] ?? '')
  }

  return (
    <FinalForm form={form} onSubmit={checkAndSend} subscription={{ submitting: true }}>
      {({ submitting = false }) => (
        <Sending value={submitting}>
          {children({ form, submit, isBusy: submitting && !isAsking })}
        </Sending>
      )}
    </FinalForm>
  )
}
