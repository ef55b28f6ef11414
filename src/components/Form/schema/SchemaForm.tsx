import type { ReactNode } from 'react'
import type { Answers, FormSchema } from '@/services/formRecord'
import { SubmitBar } from '../../SubmitBar'
import { Form } from '../Form'
import type { Doubt } from '../unanswered'
import { type DraftOptions, useDraftForm } from '../useDraftForm'
import { DynamicForm } from './DynamicForm'
import { type CustomSlots, slotOf } from './fields'
import { findMistakes } from './rules'

type SchemaFormProps = DraftOptions & {
  schema: FormSchema
  /** Names what the device keeps until it has been sent; each form to fill in has a name of its own. */
  draft: string
  submitText: string
  /** Tells that sending has failed, where the server doesn't. */
  failureText: string
  /** Sends the answers. They are checked; after a failure they stay, ready to be sent again. */
  onSubmit: (answers: Answers, doubt: Doubt) => Promise<unknown>
  customSlot?: CustomSlots
  /** Other buttons beside the one that sends. */
  children?: ReactNode
}

/** A whole page to fill in and send a form that the server defines. */
export function SchemaForm(props: SchemaFormProps) {
  const { schema, draft, submitText, failureText, onSubmit, customSlot, children } = props
  const form = useDraftForm(schema.initialValues, draft, props)

  async function check(answers: Answers) {
    const asked = schema.form.filter((item) => item.type !== 'slot' || slotOf(item, customSlot))
    return findMistakes({ ...schema, form: asked }, answers)
  }

  if (!form) return null
  return (
    <Form form={form} check={check} onSubmit={onSubmit} failureText={failureText}>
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
