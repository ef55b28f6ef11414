import type { HospitalInfo } from '@/services/hospital'
import { findApplicationMistakes, getApplicationForm } from './applicationForm'

const hospital: HospitalInfo = { id: '1', userId: 'YZYY01', userName: '市立医院' }
const own = {
  form: [{ name: 'years', type: 'input', label: '工作年限' }],
  rules: { userName: [{ required: true, message: '姓名？' }], years: [{ required: true }] },
  initialValues: { years: 1 },
  relatedList: { years: { branch: '3' } },
}

test.each([
  [
    'her hospital without a form of its own',
    '',
    false,
    'userName branch profession jobTitle positionTitle',
  ],
  [
    'such a one that she learns at',
    '',
    true,
    'userName branch nurseType profession refresherJobTitle positionTitle',
  ],
  ['one with its own form', JSON.stringify(own), false, 'userName branch years'],
  ['one whose form cannot be read', '{"form":[', false, 'userName branch'],
])('%s asks for what it needs', (_, formJson, isRefresher, names) => {
  const { form } = getApplicationForm({ ...hospital, formJson }, isRefresher)
  expect(form.map(({ name }) => name).join(' ')).toBe(names)
})

test("a hospital's own rules take the place of the common ones", () => {
  const formJson = JSON.stringify(own)
  const { rules, initialValues, relatedList } = getApplicationForm({ ...hospital, formJson }, false)
  expect(Object.keys(rules ?? {})).toEqual(['branch', 'userName', 'years'])
  expect(rules?.userName?.[0]?.message).toBe('姓名？')
  expect(initialValues).toEqual({ userName: '', branch: '', years: 1 })
  expect(relatedList).toEqual(own.relatedList)
})

test('an e-mail address stops her only where she can mend it', async () => {
  const answers = { userName: '林晓雯', branch: '3', email: 'wrong' }
  const form = getApplicationForm(hospital, false)
  expect(Object.values(await findApplicationMistakes(form, answers)).filter(Boolean)).toEqual([])
  const email = { name: 'email', type: 'input' } as const
  const asking = { ...form, form: [...form.form, email] }
  expect(await findApplicationMistakes(asking, answers)).toMatchObject({ email: '邮箱格式错误' })
})
