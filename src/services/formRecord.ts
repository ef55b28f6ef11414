import { refusal } from '@/api/failure'
import { parseJson } from '@/utils/json'

const ITEM_TYPES = [
  'input',
  'textarea',
  'radio',
  'checkbox',
  'action-sheet',
  'picker',
  'cascader',
  'date',
  'time',
  'slider',
  'upload',
  'sign',
  'slot',
  'divider',
] as const

export type FormItemType = (typeof ITEM_TYPES)[number]

/** Organisers may have entered the number as text. */
type Numeric = number | string

export type PickerOption = {
  label: string
  value: string | number
  children?: readonly PickerOption[]
  /** A second line in the single picker's list. */
  label2?: string
  /** Action sheets and chips show the option, but the user can't choose it. */
  disabled?: boolean
}

/** The request for the options of an item. `label` and `value` name the fields to read from each row. */
export type OptionSource = {
  url: string
  method?: string
  params?: object
  label?: string
  value?: string
}

/** One line of a form: a question, or a heading between questions. */
export type FormItem = {
  /** The key of the answer. Relations and expressions refer to the item by this name. */
  name: string
  type: FormItemType
  label?: string
  required?: boolean
  placeholder?: string
  /** With `readOnly` or `disabled`, the item is shown but can't be answered. */
  readOnly?: boolean
  disabled?: boolean
  /** An expression that computes the answer from other answers. */
  valueExpr?: string

  // Texts
  inputType?: string
  valueType?: string
  maxlength?: Numeric
  rows?: Numeric
  /** The answer is HTML. */
  useEditor?: boolean

  // Choices
  options?: readonly PickerOption[]
  /** A string names one of the option tables in the app. */
  action?: OptionSource | string
  multiple?: boolean
  /** Shows a list even if there are only a few options. */
  isPicker?: boolean
  multipleMax?: Numeric
  multipleMini?: Numeric
  sortable?: boolean
  arrangeStyle?: 'row' | 'column'
  /** The last level of a cascader, counted from 0. */
  level?: Numeric

  // Dates and times
  format?: string
  dateType?: 'date' | 'time' | 'datetime'
  minDate?: string
  maxDate?: string
  minTime?: string
  maxTime?: string

  // Sliders
  min?: Numeric
  max?: Numeric
  step?: Numeric

  // Files
  /** The largest file, in KB. */
  fileSize?: Numeric
  fileNum?: Numeric
  accept?: string
  uploadAction?: { url?: string }
  tipInfo?: string

  /** The component that a "slot" shows. */
  slotName?: string

  // Headings
  fontLevel?: string
  align?: 'left' | 'center' | 'right'
}

/** A rule for the validator. It ignores `trigger`, which some rules contain. */
export type FormRule = { required?: boolean; message?: string; type?: string } & Record<
  string,
  unknown
>

export type Answers = Record<string, unknown>

export type FormSchema = {
  form: readonly FormItem[]
  rules?: Record<string, readonly FormRule[]>
  /**
   * When to show an item. The key is the item's name, and the value contains the answers that other items
   * must have. Under the key "@expr", there are expressions instead of answers, also by the item's name.
   */
  relatedList?: Record<string, Record<string, unknown>>
  initialValues?: Answers
  formTitle?: string
  /** `isNeedLogin` "Y": only for signed-in users. */
  formCfg?: { isNeedLogin?: string }
}

export type DynamicFormRecord = {
  id?: string
  /** The id of a meeting's form; empty if the meeting has none. */
  formId?: string
  formName?: string
  /** A `FormSchema` as JSON text. */
  formBody?: string
  /** The user's earlier answers as JSON text. */
  formData?: string
  needLogin?: string
}

/**
 * Whether a name can be the key of an answer. For a number, the form library would create a list. Names such
 * as "constructor" exist on every object.
 */
const isName = (name: unknown) =>
  typeof name === 'string' && name !== '' && !(name in {}) && !/^\d+$/.test(name)

/** Invalid items are left out, so that the rest of the form still works. */
const isItem = (item: Partial<FormItem> | null): item is FormItem =>
  ITEM_TYPES.some((type) => type === item?.type) && (item?.type === 'divider' || isName(item?.name))

/** A form with invalid JSON has no items. */
export function formSchema({ formBody }: DynamicFormRecord): FormSchema {
  const schema = parseJson<Partial<FormSchema>>(formBody, {})
  return { ...schema, form: Array.isArray(schema.form) ? schema.form.filter(isItem) : [] }
}

/** Throws if the form has no items: the user couldn't submit it. */
export function readForm(record: DynamicFormRecord | undefined): FormSchema {
  const schema = formSchema(record ?? {})
  if (!schema.form.length) throw refusal('表单配置错误')
  return schema
}

export const formAnswers = ({ formData }: DynamicFormRecord) => parseJson<Answers>(formData, {})
