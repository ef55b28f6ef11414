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

/** Organisers type numbers into texts. */
type Numeric = number | string

/** One choice of a picker, a group of boxes, a cascader or an option table. */
export type PickerOption = {
  /** What the user sees. */
  label: string
  /** What the form stores. */
  value: string | number
  /** The choices of the next level. */
  children?: readonly PickerOption[]
  /** A second line in the single picker's list. */
  label2?: string
  /** Action sheets and chips show the choice, but don't take it. */
  disabled?: boolean
}

/** Where the server keeps the options of an item, and which fields of its rows make an option. */
export type OptionSource = {
  url: string
  method?: string
  params?: object
  label?: string
  value?: string
}

/** One line of a form: a question, or a heading between questions. */
export type FormItem = {
  /** The key of the answer, and what relations and expressions call the item. */
  name: string
  type: FormItemType
  label?: string
  required?: boolean
  placeholder?: string
  /** Either one: shown, not asked. */
  readOnly?: boolean
  disabled?: boolean
  /** Computes the answer from the other ones. */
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
  /** A text names one of the app's own tables. */
  action?: OptionSource | string
  multiple?: boolean
  /** A list, however few options there are. */
  isPicker?: boolean
  multipleMax?: Numeric
  multipleMini?: Numeric
  sortable?: boolean
  arrangeStyle?: 'row' | 'column'
  /** The last wheel of a cascader, counted from 0. */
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

  /** Which component asks the question of a "slot". */
  slotName?: string

  // Headings
  fontLevel?: string
  align?: 'left' | 'center' | 'right'
}

/** A rule for an answer, as the validator reads it; the server's trigger marks mean nothing here. */
export type FormRule = { required?: boolean; message?: string; type?: string } & Record<
  string,
  unknown
>

export type Answers = Record<string, unknown>

/** What a form asks, as the organiser has set it up. */
export type FormSchema = {
  form: readonly FormItem[]
  rules?: Record<string, readonly FormRule[]>
  /**
   * When an item is shown: for its name the other fields and the answers that they must have. The
   * entry "@expr" holds expressions in their place.
   */
  relatedList?: Record<string, Record<string, unknown>>
  initialValues?: Answers
  formTitle?: string
  /** `isNeedLogin` "Y": only for signed-in users. */
  formCfg?: { isNeedLogin?: string }
}

/** A form as the server keeps it. */
export type DynamicFormRecord = {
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

/**
 * Whether an answer can be kept under a name. A number would turn the record of answers into a
 * list, and names such as "constructor" already mean something on every record.
 */
const isName = (name: unknown) =>
  typeof name === 'string' && name !== '' && !(name in {}) && !/^\d+$/.test(name)

/** An item that nobody can draw or answer costs itself, not the form. */
const isItem = (item: Partial<FormItem> | null): item is FormItem =>
  ITEM_TYPES.some((type) => type === item?.type) && (item?.type === 'divider' || isName(item?.name))

/** A form that cannot be read has no items. */
export function formSchema({ formBody }: DynamicFormRecord): FormSchema {
  const schema = parseJson<Partial<FormSchema>>(formBody, {})
  return { ...schema, form: Array.isArray(schema.form) ? schema.form.filter(isItem) : [] }
}

/** The same where she must answer: nobody can send a form that can't be read. */
export function readForm(record: DynamicFormRecord | undefined): FormSchema {
  const schema = formSchema(record ?? {})
  if (!schema.form.length) throw { msg: '表单配置错误' }
  return schema
}

export const formAnswers = ({ formData }: DynamicFormRecord) => parseJson<Answers>(formData, {})
