import { parseJson } from '@/utils/json'

export type FormItem = { name: string; type: string; label?: string }

/** What a form asks, as the organiser has set it up. */
export type FormSchema = {
  form: FormItem[]
  initialValues?: Record<string, unknown>
  formTitle?: string
  /** `isNeedLogin` "Y": only for signed-in users. */
  formCfg?: { isNeedLogin?: string }
}

/** A form as the server keeps it. */
export type FormRecord = {
  id?: string
  /** The form of a meeting names its id here; empty when the meeting has none. */
  formId?: string
  formName?: string
  /** A `FormSchema` as JSON text. */
  formBody?: string
  /** What the user answered before, as JSON text. */
  formData?: string
  needLogin?: string
}

/** A form that cannot be read has no items. */
export const formSchema = ({ formBody }: FormRecord): FormSchema => ({
  form: [],
  ...parseJson<Partial<FormSchema>>(formBody, {}),
})

export const formAnswers = ({ formData }: FormRecord) =>
  parseJson<Record<string, unknown>>(formData, {})
