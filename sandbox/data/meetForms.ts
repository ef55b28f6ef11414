/*
 * Holds the forms of meetings as plain data, together with the ways to take part. A meeting in
 * `meetings.ts` names its registration form by `formId`, so the keys `research` and `guests` have
 * to change in both places.
 */
import type { FormSchema } from '@/services/formRecord'
import type { RegistrationType } from '@/services/meet/types'

const isRequired = (message: string) => [{ required: true, message }]

/**
 * The forms differ only in their title. A field's `name` ties `form`, `rules` and `initialValues`
 * together, so it must be the same in all three.
 */
const registration = (title: string): FormSchema => ({
  formTitle: title,
  form: [
    { name: 'userName', type: 'input', label: '姓名', required: true, placeholder: '请输入姓名' },
    { name: 'workUnit', type: 'input', label: '单位', placeholder: '请输入单位' },
    {
      name: 'topic',
      type: 'textarea',
      label: '想听的内容',
      rows: 3,
      placeholder: '请输入想听的内容',
    },
  ],
  rules: { userName: isRequired('姓名不能为空') },
  initialValues: { userName: '', workUnit: '', topic: '' },
})

/** The registration forms of the meetings, by the form's id. */
export const registrationForms: Record<string, FormSchema> = {
  research: registration('研修班报名表'),
  guests: registration('研讨会报名表'),
}

/** The ways to take part in a meeting, by its id. Most meetings have only one. */
export const registrationTypes: { [meetId in string]?: RegistrationType[] } = {
  1: [
    { id: 1, registrationType: '正式代表', amount: 600 },
    { id: 2, registrationType: '在校学生', amount: 300 },
  ],
}

/**
 * Each option's value is its label, so an answer holds the text that was shown.
 */
export const satisfaction: FormSchema = {
  form: [
    {
      name: 'satisfied',
      type: 'radio',
      label: '您对本次会议是否满意',
      options: ['满意', '一般', '不满意'].map((label) => ({ label, value: label })),
    },
    { name: 'advice', type: 'textarea', label: '您的建议', rows: 3, placeholder: '请输入建议' },
  ],
  initialValues: { satisfied: '', advice: '' },
}
