import type { HospitalInfo } from '@/services/hospital'
import { findApplicationMistakes, getApplicationForm } from './applicationForm'

const hospital: HospitalInfo = { id: '1', userId: 'YZYY01', userName: '市立医院' }
const hospitalForm = {
  form: [{ name: 'years', type: 'input', label: '工作年限' }],
  rules: { userName: [{ required: true, message: '姓名？' }], years: [{ required: true }] },
  initialValues: { years: 1 },
  relatedList: { years: { branch: '3' } },
}

test.each([
  [
    'a hospital without a form of its own',
    '',
    false,
    'userName branch profession jobTitle positionTitle',
  ],
  [
    'a refresher hospital without a form of its own',
    '',
    true,
    'userName branch nurseType profession refresherJobTitle positionTitle',
  ],
  ['a hospital with its own form', JSON.stringify(hospitalForm), false, 'userName branch years'],
  ['a hospital whose own form cannot be read', '{"form":[', false, 'userName branch'],
])('%s asks for the right fields', (_, formJson, isRefresher, names) => {
  const { form } = getApplicationForm({ ...hospital, formJson }, isRefresher)
  expect(form.map(({ name }) => name).join(' ')).toBe(names)
})

test("a hospital's own rules replace the common ones", () => {
  const formJson = JSON.stringify(hospitalForm)
  const { rules, initialValues, relatedList } = getApplicationForm({ ...hospital, formJson }, false)
  expect(Object.keys(rules ?? {})).toEqual(['branch', 'userName', 'years'])
  expect(rules?.userName?.[0]?.message).toBe('姓名？')
  expect(initialValues).toEqual({ userName: '', branch: '', years: 1 })
  expect(relatedList).toEqual(hospitalForm.relatedList)
})

test('an invalid e-mail address is reported only if the form has a field for it', async () => {
  const answers = { userName: '林晓雯', branch: '3', email: 'wrong' }
  const form = getApplicationForm(hospital, false)
  expect(Object.values(await findApplicationMistakes(form, answers)).filter(Boolean)).toEqual([])
  const email = { name: 'email', type: 'input' } as const
  const withEmail = { ...form, form: [...form.form, email] }
  expect(await findApplicationMistakes(withEmail, answers)).toMatchObject({ email: '邮箱格式错误' })
})
