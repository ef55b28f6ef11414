import type { ReactNode } from 'react'
import type { Answers, FormSchema } from '@/services/formRecord'
import { SubmitBar } from '../../SubmitBar'
import { Form } from '../Form'
import type { EarlierAttempt } from '../unanswered'
import { type DraftOptions, useDraftForm } from '../useDraftForm'
import { DynamicForm } from './DynamicForm'
import { type CustomSlots, slotOf } from './fields'
import { findMistakes } from './rules'

export type SchemaFormProps = DraftOptions & {
  schema: FormSchema
  /** The name under which the device keeps the draft. It must be different for each form. */
  draft: string
  submitText: string
  /** Shown after a failure if the server sends no message. */
  failureText: string
  /** Sends the answers, which have been checked. After a failure, the user can send them again. */
  onSubmit: (answers: Answers, earlierAttempt: EarlierAttempt) => Promise<unknown>
  /** As in `Form`. */
  agree?: (answers: Answers, earlierAttempt: EarlierAttempt) => Promise<boolean>
  customSlot?: CustomSlots
  /** Other buttons next to the submit button. */
  children?: ReactNode
}

/** A whole page with a form that the server defines, to fill in and send. */
export function SchemaForm(props: SchemaFormProps) {
  const { schema, draft, submitText, failureText, onSubmit, agree, customSlot, children } = props
  const form = useDraftForm(schema.initialValues, draft, props)

  async function check(answers: Answers) {
    const asked = schema.form.filter((item) => item.type !== 'slot' || slotOf(item, customSlot))
    return findMistakes({ ...schema, form: asked }, answers)
  }

  if (!form) return null
  return (
    <Form form={form} check={check} agree={agree} onSubmit={onSubmit} failureText={failureText}>
      {({ submit, isBusy }) => (
        <>
          <DynamicForm
            formData={schema.form}
            relatedList={schema.relatedList}
            form={form}
            customSlot={customSlot}
            paddingBottom={100}
          />
          <SubmitBar label={submitText} submit={submit} isBusy={isBusy}>
            {children}
          </SubmitBar>
        </>
      )}
    </Form>
  )
}
