import type { FormApi } from 'final-form'
import type { Answers } from '@/services/formRecord'

type Form = FormApi<Answers>

/** The form library takes points and brackets in a name for a way into a record. */
export const keyOf = (field: string) =>
  /[.[\]]/.test(field) ? `[${JSON.stringify(field)}]` : field

/** The fields of each form whose present answers stay off the device. */
const unkept = new WeakMap<object, Set<string>>()

export type ChangeOptions = {
  /** `false` for a password, and for what is found anew whenever the form is opened. */
  isKept?: boolean
}

export function change(form: Form, field: string, value: unknown, options: ChangeOptions = {}) {
  const fields = unkept.get(form) ?? new Set()
  unkept.set(form, fields)
  if (options.isKept === false) fields.add(field)
  else fields.delete(field)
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

/** The answers that are not the ones with which the form began. */
function changesOf({ values, initialValues }: Answered): [field: string, value: unknown][] {
  const beginning: Answers = { ...initialValues }
  return Object.entries(values).filter(([field, value]) => value !== beginning[field])
}

/** What the device keeps until the form has been sent. */
export const draftOf = (form: object, state: Answered): Answers =>
  Object.fromEntries(changesOf(state).filter(([field]) => !unkept.get(form)?.has(field)))

/** Other answers to begin with take the place of the old ones; what the user has typed stays. */
export function restart(form: Form, initialValues: Answers) {
  const typed = changesOf(form.getState())
  // At one stroke: nobody may see the form without what she has typed.
  form.batch(() => {
    form.initialize(initialValues)
    for (const [field, value] of typed) form.change(keyOf(field), value)
  })
}
