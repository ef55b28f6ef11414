/*
 * Puts stored answers into a form object so that `ReadOnlyForm` can read them like those of a live
 * form. Nothing is ever sent.
 */
import type { Answers, FormSchema } from '@/services/formRecord'
import { Form } from '../Form'
import { useDraftForm } from '../useDraftForm'
import { ReadOnlyForm } from './ReadOnlyForm'

type SchemaAnswersProps = { schema: FormSchema; answers: Answers }

/** A whole page with the answers to a form that the server defines. */
export function SchemaAnswers({ schema, answers }: SchemaAnswersProps) {
  // No draft name is passed, unlike in `SchemaForm`.
  const form = useDraftForm(answers)
  // The hook may have no form yet, and then nothing is drawn.
  return (
    form && (
      <Form form={form} onSubmit={() => {}}>
        {() => (
          <ReadOnlyForm
            formData={schema.form}
            relatedList={schema.relatedList}
            form={form}
            paddingBottom={100}
          />
        )}
      </Form>
    )
  )
}
