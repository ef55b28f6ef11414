import { findProfileMistakes } from '@/components/Form/schema/profile'
import { findMistakes } from '@/components/Form/schema/rules'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { type HospitalInfo, readHospitalForm } from '@/services/hospital'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'

const isRequired = (message: string) => [{ required: true, message }]

/** What every hospital asks for. */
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

/** What a hospital without a form of its own asks besides. */
const getDefaultForm = (isRefresher: boolean): FormItem[] =>
  [
    { name: 'profession', label: '职业', action: '/local/profession' },
    {
      // Her post at the other hospital is none of her profile.
      name: isRefresher ? 'refresherJobTitle' : 'jobTitle',
      label: '职务',
      action: '/local/jobtitle',
    },
    { name: 'positionTitle', label: '职称', action: '/local/positiontitle' },
  ].map((item) => ({ ...item, type: 'picker', placeholder: `请选择${item.label}` }))

/** The form with which she applies; of a hospital's own form that can't be read, nothing is asked. */
export function getApplicationForm(hospital: HospitalInfo, isRefresher: boolean): FormSchema {
  const base = getBaseForm(hospital.userId, isRefresher)
  if (!hospital.formJson) {
    const initialValues = { ...base.initialValues, profession: '', jobTitle: '', positionTitle: '' }
    return { ...base, form: [...base.form, ...getDefaultForm(isRefresher)], initialValues }
  }
  const own = readHospitalForm(hospital)
  return {
    ...own,
    form: [...base.form, ...own.form],
    rules: { ...base.rules, ...own.rules },
    initialValues: { ...base.initialValues, ...own.initialValues },
  }
}

/** What she has to mend. A field of her profile that the form doesn't show, she couldn't mend here. */
export async function findApplicationMistakes(schema: FormSchema, answers: Answers) {
  const mistakes = await findMistakes(schema, answers)
  const shown = schema.form.map(({ name }) => name)
  return Object.keys(mistakes).length ? mistakes : findProfileMistakes(pick(answers, shown))
}
