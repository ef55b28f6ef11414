import type { FormSchema } from '@/services/formRecord'

/** The form that the organiser of a webcast asks viewers to fill in. */
export const webcastForm: FormSchema = {
  formTitle: '观看登记',
  form: [
    { name: 'userName', type: 'input', label: '姓名', required: true, placeholder: '请输入姓名' },
    { name: 'workUnit', type: 'input', label: '单位', required: true, placeholder: '请输入单位' },
    {
      name: 'wound',
      type: 'radio',
      label: '所在科室是否设有伤口护理小组',
      options: ['有', '没有'].map((label) => ({ label, value: label })),
    },
  ],
  rules: {
    userName: [{ required: true, message: '请输入姓名' }],
    workUnit: [{ required: true, message: '请输入单位' }],
  },
  initialValues: { userName: '', workUnit: '', wound: '' },
}
