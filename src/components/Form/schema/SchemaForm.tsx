import { type ReactNode, useState } from 'react'
import { Form } from 'react-final-form'
import { StyleSheet } from 'react-native'
import { useSubmit } from '@/hooks/useSubmit'
import type { Answers, FormSchema } from '@/services/formRecord'
import { BottomBar } from '../../BottomBar'
import { Button } from '../../Button'
import { dropDraft } from '../drafts'
import { finishUploads } from '../upload/underWay'
import { useDraftForm } from '../useDraftForm'
import { DynamicForm } from './DynamicForm'
import { type CustomSlots, slotOf } from './fields'
import { findMistake, type Mistake } from './rules'

type SchemaFormProps = {
  schema: FormSchema
  /** Names what the device keeps until it has been sent; each form to fill in has a name of its own. */
  draft: string
  submitText: string
  /** Tells that sending has failed, where the server doesn't. */
  failureText: string
  /** Sends the answers. They are checked; after a failure they stay, ready to be sent again. */
  onSubmit: (answers: Answers) => Promise<unknown>
  customSlot?: CustomSlots
  /** Other buttons beside the one that sends. */
  children?: ReactNode
}

/** A whole page to fill in and send a form that the server defines. */
export function SchemaForm(props: SchemaFormProps) {
  const { schema, draft, submitText, failureText, onSubmit, customSlot, children } = props
  const form = useDraftForm(schema.initialValues, draft)
  const [mistake, setMistake] = useState<Mistake>()

  const { submit, isBusy } = useSubmit(async () => {
    await finishUploads()
    const answers = form?.getState().values ?? {}
    const asked = schema.form.filter((item) => item.type !== 'slot' || slotOf(item, customSlot))
    const found = await findMistake({ ...schema, form: asked }, answers)
    setMistake(found)
    if (found) throw found
    await onSubmit(answers)
    // Sent, they are what a later change starts from.
    form?.initialize(answers)
    dropDraft(draft)
  }, failureText)

  if (!form) return null
  return (
    <Form form={form} onSubmit={submit} subscription={{}}>
      {() => (
        <>
          <DynamicForm
            formData={schema.form}
            relatedList={schema.relatedList}
            form={form}
            customSlot={customSlot}
            mistake={mistake}
            paddingBottom={100}
          />
          <BottomBar>
            {children}
            <Button
              type="primary"
              label={submitText}
              disabled={isBusy}
              loading={isBusy}
              style={styles.button}
              onPress={submit}
            />
          </BottomBar>
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
