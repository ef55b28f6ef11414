import type { FormApi } from 'final-form'
import type { Answers } from '@/services/formRecord'
import { perObject } from '@/utils/perObject'

type Form = FormApi<Answers>

/** The form library takes points and brackets in a name for a way into a record. */
export const keyOf = (field: string) =>
  /[.[\]]/.test(field) ? `[${JSON.stringify(field)}]` : field

/** The fields of each form whose present answers stay off the device. */
const unkeptOf = perObject((_form: object) => new Set<string>())

export type ChangeOptions = {
  /** `false` for a password, and for what is found anew whenever the form is opened. */
  isKept?: boolean
}

export function change(form: Form, field: string, value: unknown, options: ChangeOptions = {}) {
  if (options.isKept === false) unkeptOf(form).add(field)
  else unkeptOf(form).delete(field)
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
  Object.fromEntries(changesOf(state).filter(([field]) => !unkeptOf(form).has(field)))

/** Other answers to begin with take the place of the old ones; what the user has typed stays. */
export function restart(form: Form, initialValues: Answers) {
  const typed = changesOf(form.getState())
  // At one stroke: nobody may see the form without what she has typed.
  form.batch(() => {
    form.initialize(initialValues)
    for (const [field, value] of typed) form.change(keyOf(field), value)
  })
}
