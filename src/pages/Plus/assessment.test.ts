import { findMistakes } from '@/components/Form/schema/rules'
import type { FormSchema } from '@/services/formRecord'
import { resultOf, withResult } from './assessment'

const form: FormSchema['form'] = [{ name: 'pulse', type: 'input' }]

test.each<[string, FormSchema]>([
  ['no rules or relations', { form }],
  ['expressions', { form, rules: {}, relatedList: { pulse: {} } }],
  ['a table of expressions', { form, relatedList: { '@expr': { pulse: '1 == 1' } } }],
])('a form with %s asks for the result, and a reason if the patient fails', async (_, schema) => {
  const mistakes = (answers: object) => findMistakes(withResult(schema), { ...answers })
  expect(await mistakes({})).toEqual({ verifyStatus: '请选择评估结果' })
  expect(await mistakes({ verifyStatus: 'N' })).toEqual({ verifyReason: '请输入评估不通过的原因' })
  expect(await mistakes({ verifyStatus: 'Y' })).toEqual({})
})

test('a passed assessment is sent without a reason for failing', () => {
  const answers = { pulse: 72, verifyReason: '血压过高' }
  expect(resultOf({ ...answers, verifyStatus: 'Y' })).toMatchObject({
    hasPassed: true,
    report: { pulse: 72, verifyStatus: 'Y' },
  })
  expect(resultOf({ ...answers, verifyStatus: 'Y' }).report).not.toHaveProperty('verifyReason')
  expect(resultOf({ ...answers, verifyStatus: 'N' })).toMatchObject({
    hasPassed: false,
    reason: '血压过高',
    report: { ...answers, verifyStatus: 'N' },
  })
})
