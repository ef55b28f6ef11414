/*
 * Defines the forms around a nurse's home visit as data: what fields they have and which of them
 * must be filled in. Orders refer to a form by its key in `careForms`, while `depositForm` is
 * exported by itself. The `name` of a field is also its key in the answers, which are stored as
 * JSON elsewhere, so renaming a field separates it from existing answers.
 */
import type { FormItem, FormSchema } from '@/services/formRecord'

/**
 * A mandatory field is marked twice in these forms: by its own `required` and by such a rule in
 * `rules`, under the name of the field.
 */
const isRequired = (message: string) => [{ required: true, message }]
/**
 * Splits at single spaces, so a label can't contain one. The label is also the value: choosing 需协助
 * stores exactly this text, as the sample answers in `collectInfo` of the care orders do.
 */
const options = (labels: string) => labels.split(' ').map((label) => ({ label, value: label }))

/**
 * Sets only the field's own mark. The form that uses it has to add the rule, as `assessment` does
 * for `temperature` and `pulse`.
 */
const number = (name: string, label: string): FormItem => ({
  name,
  label,
  type: 'input',
  inputType: 'number',
  valueType: 'number',
  required: true,
  placeholder: `请输入${label}`,
})

/** What customers fill in when they order a visit. */
const reservation: FormSchema = {
  form: [
    { name: 'state', type: 'radio', label: '行动能力', options: options('能自理 需协助 卧床') },
    { name: 'tubes', type: 'checkbox', label: '留置导管', options: options('胃管 尿管 PICC 无') },
    { name: 'wish', type: 'textarea', label: '特别说明' },
  ],
}

/** The nurse's assessment of the patient. The client adds a field for the result. */
const assessment: FormSchema = {
  form: [
    number('temperature', '体温（℃）'),
    number('pulse', '脉搏（次/分）'),
    {
      name: 'mind',
      type: 'radio',
      label: '意识状态',
      required: true,
      options: options('清醒 嗜睡 昏迷'),
    },
  ],
  rules: {
    temperature: isRequired('请输入体温'),
    pulse: isRequired('请输入脉搏'),
    mind: isRequired('请选择意识状态'),
  },
}

/**
 * The sample orders contain finished answers to this form in `nurseRecord`, with the keys `care`
 * and `advice`.
 */
const record: FormSchema = {
  form: [
    {
      name: 'care',
      type: 'textarea',
      label: '护理过程',
      required: true,
      rows: 4,
      placeholder: '请输入护理过程',
    },
    { name: 'advice', type: 'textarea', label: '健康指导', placeholder: '请输入健康指导' },
    { name: 'photos', type: 'upload', label: '服务照片', accept: 'image/*', fileNum: 3 },
  ],
  rules: { care: isRequired('请输入护理过程') },
}

/**
 * The field for the amount is a slot: the schema gives only the name of the slot, not an input
 * type. The form is registered as `TE_ADD_FEE`, not under the name of this constant.
 */
const fee: FormSchema = {
  form: [
    {
      name: 'fee',
      type: 'slot',
      slotName: 'ADD_FEE_SLOT',
      label: '新增金额',
      required: true,
    },
    {
      name: 'reason',
      type: 'textarea',
      label: '费用说明',
      required: true,
      placeholder: '请输入费用说明',
    },
    { name: 'voucherImg', type: 'upload', label: '凭证', accept: 'image/*', fileNum: 3 },
  ],
  rules: { fee: isRequired('请输入新增金额'), reason: isRequired('请输入费用说明') },
}

/** Asks where to send the service pack, for which the nurse pays a deposit. */
export const depositForm: FormSchema = {
  form: [
    {
      name: 'joinName',
      type: 'input',
      label: '收件人',
      required: true,
      placeholder: '请输入收件人',
    },
    {
      name: 'cellPhone',
      type: 'input',
      label: '联系电话',
      required: true,
      placeholder: '请输入联系电话',
    },
    {
      name: 'remarks',
      type: 'textarea',
      label: '邮寄地址',
      required: true,
      placeholder: '请输入邮寄地址',
    },
  ],
  rules: {
    joinName: isRequired('请输入收件人'),
    cellPhone: isRequired('请输入联系电话'),
    remarks: isRequired('请输入邮寄地址'),
  },
}

/** The forms, by their id or code. */
export const careForms: { [id in string]?: FormSchema } = {
  reservation,
  assessment,
  record,
  TE_ADD_FEE: fee,
}
