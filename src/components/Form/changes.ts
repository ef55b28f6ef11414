import type { FormApi } from 'final-form'
import type { Answers } from '@/services/formRecord'
import { perObject } from '@/utils/perObject'

type Form = FormApi<Answers>

/** The form library would read dots and brackets in a field name as a path. This key prevents that. */
export const keyOf = (field: string) =>
  /[.[\]]/.test(field) ? `[${JSON.stringify(field)}]` : field

/** The fields of each form whose current values aren't saved in the draft on the device. */
const undraftedFieldsOf = perObject((_form: object) => new Set<string>())

export type ChangeOptions = {
  /** Whether the draft includes the value. `false` for passwords and for what the form fills in itself. */
  isInDraft?: boolean
}

export function change(form: Form, field: string, value: unknown, options: ChangeOptions = {}) {
  if (options.isInDraft === false) undraftedFieldsOf(form).add(field)
  else undraftedFieldsOf(form).delete(field)
  form.change(keyOf(field), value)
}

export function changeAll(form: Form, answers: Answers, options?: ChangeOptions) {
  const entries = Object.entries(answers)
  if (!entries.length) return
  form.batch(() => {
    for (const [field, value] of entries) change(form, field, value, options)
  })
}

type Answered = { values: object; initialValues?: object }

function changesOf({ values, initialValues }: Answered): [field: string, value: unknown][] {
  const beginning: Answers = { ...initialValues }
  return Object.entries(values).filter(([field, value]) => value !== beginning[field])
}

/** The answers that the device keeps until the form has been sent. */
export const draftOf = (form: object, state: Answered): Answers =>
  Object.fromEntries(changesOf(state).filter(([field]) => !undraftedFieldsOf(form).has(field)))

/** Keeps what the user has typed. */
export function replaceInitialValues(form: Form, initialValues: Answers) {
  const typed = changesOf(form.getState())
  // In one batch: no subscriber may see the form without what the user has typed.
  form.batch(() => {
    form.initialize(initialValues)
    for (const [field, value] of typed) form.change(keyOf(field), value)
  })
}
