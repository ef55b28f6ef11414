import { findProfileMistakes } from '@/components/Form/schema/profile'
import { findMistakes } from '@/components/Form/schema/rules'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { type HospitalInfo, readHospitalForm } from '@/services/hospital'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'

const isRequired = (message: string) => [{ required: true, message }]

/** What every hospital asks for. `isRefresher`: the nurse applies for further training, not for a post. */
function getBaseForm(account: string, isRefresher: boolean) {
  const items: FormItem[] = [
    {
      name: 'userName',
      type: 'input',
      label: '姓名',
      placeholder: '请输入姓名',
      required: true,
    },
    {
      name: 'branch',
      type: 'picker',
      label: '科室',
      placeholder: '请选择科室',
      required: true,
      action: { method: 'get', url: path`/user/queryHosManageDepartment/${account}` },
    },
  ]
  const nurseType: FormItem = {
    name: 'nurseType',
    type: 'picker',
    label: '护士类型',
    placeholder: '请选择护士类型',
    required: true,
    action: '/local/nurseType',
  }
  return {
    form: isRefresher ? [...items, nurseType] : items,
    rules: {
      branch: isRequired('请选择科室'),
      userName: isRequired('请输入姓名'),
      ...(isRefresher && { nurseType: isRequired('请选择护士类型') }),
    },
    initialValues: { userName: '', branch: '', ...(isRefresher && { nurseType: 'TRAIN' }) },
  }
}

/** The further fields of a hospital that has no form of its own. */
const getDefaultForm = (isRefresher: boolean): FormItem[] =>
  [
    { name: 'profession', label: '职业', action: '/local/profession' },
    {
      // `jobTitle` is the nurse's post at her own hospital. Her post in further training must not replace it.
      name: isRefresher ? 'refresherJobTitle' : 'jobTitle',
      label: '职务',
      action: '/local/jobtitle',
    },
    { name: 'positionTitle', label: '职称', action: '/local/positiontitle' },
  ].map((item) => ({ ...item, type: 'picker', placeholder: `请选择${item.label}` }))

/** If the hospital's own form can't be read, only the fields that every hospital asks for remain. */
export function getApplicationForm(hospital: HospitalInfo, isRefresher: boolean): FormSchema {
  const base = getBaseForm(hospital.userId, isRefresher)
  if (!hospital.formJson) {
    const initialValues = { ...base.initialValues, profession: '', jobTitle: '', positionTitle: '' }
    return { ...base, form: [...base.form, ...getDefaultForm(isRefresher)], initialValues }
  }
  const hospitalForm = readHospitalForm(hospital)
  return {
    ...hospitalForm,
    form: [...base.form, ...hospitalForm.form],
    rules: { ...base.rules, ...hospitalForm.rules },
    initialValues: { ...base.initialValues, ...hospitalForm.initialValues },
  }
}

/** Of the user's profile, only the fields in this form are checked: she couldn't correct the others here. */
export async function findApplicationMistakes(schema: FormSchema, answers: Answers) {
  const mistakes = await findMistakes(schema, answers)
  const shown = schema.form.map(({ name }) => name)
  return Object.keys(mistakes).length ? mistakes : findProfileMistakes(pick(answers, shown))
}
