import type { Answers, FormSchema } from '@/services/formRecord'

const REASON = 'verifyReason'

/** Adds two fields to the form of an assessment: the result, and the reason if the patient doesn't pass. */
export const withResult = (schema: FormSchema): FormSchema => ({
  ...schema,
  form: [
    ...schema.form,
    {
      name: 'verifyStatus',
      type: 'radio',
      label: '评估结果',
      required: true,
      options: [
        { label: '通过', value: 'Y' },
        { label: '不通过', value: 'N' },
      ],
    },
    {
      name: REASON,
      type: 'textarea',
      label: '评估不通过的原因',
      required: true,
      rows: 4,
      placeholder: '请输入评估不通过的原因',
    },
  ],
  rules: {
    ...schema.rules,
    verifyStatus: [{ required: true, message: '请选择评估结果' }],
    [REASON]: [{ required: true, message: '请输入评估不通过的原因' }],
  },
  relatedList: {
    ...schema.relatedList,
    [REASON]: { verifyStatus: 'N' },
    ...(schema.relatedList?.['@expr'] && {
      '@expr': { ...schema.relatedList['@expr'], [REASON]: "verifyStatus == 'N'" },
    }),
  },
})

/** `report` leaves out a reason that the nurse typed before she changed the result to "通过". */
export function resultOf({ [REASON]: reason, ...answers }: Answers) {
  const hasPassed = answers.verifyStatus === 'Y'
  return {
    hasPassed,
    reason: String(reason ?? ''),
    report: hasPassed ? answers : { ...answers, [REASON]: reason },
  }
}
