/*
 * Defines the user's profile as form items and connects it with other forms. The keys of `items`
 * decide throughout what belongs to the profile: they select the values taken from the user's
 * record, and they split submitted answers into profile and other answers. Empty initial values
 * can be filled in before a form is shown, and the name and the email can be checked afterwards.
 */
import type { UserInfo } from '@/services/auth'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'
import { pick } from '@/utils/pick'
import { validators } from '@/utils/validators'
import { findChoice } from '../choices'
import type { Mistakes } from '../Form'
import type { PickerOption } from '../field'
import {
  educationOptions,
  nationOptions,
  personalJobOptions,
  positiontitleOptions,
  professionOptions,
  provinceOptions,
} from '../optionTables'

const isRequired = (message: string) => [{ required: true, message }]

/**
 * `satisfies` checks the items but keeps their exact keys, which the type of `PROFILE_FIELDS`
 * relies on. A key added here also becomes part of `initUserInfo` and `pickUserInfo`. Items with
 * an `action` instead of `options` get their options by that path.
 */
const items = {
  userName: { label: '姓名', type: 'input', required: true },
  gender: {
    label: '性别',
    type: 'radio',
    required: true,
    options: [
      { label: '男', value: '1' },
      { label: '女', value: '2' },
    ],
  },
  email: { label: '邮箱', type: 'input', required: true },
  age: { label: '出生日期', type: 'date', format: 'YYYY/MM/DD' },
  education: { label: '学历', type: 'picker', options: educationOptions },
  workUnit: { label: '单位', type: 'input' },
  department: { label: '科室', type: 'input' },
  profession: { label: '职业', type: 'action-sheet', options: professionOptions },
  jobTitle: { label: '职务', type: 'picker', options: personalJobOptions },
  positionTitle: { label: '职称', type: 'picker', options: positiontitleOptions },
  nation: { label: '民族', type: 'picker', action: '/local/nation' },
  province: { label: '省份', type: 'picker', action: '/local/province' },
} satisfies Record<string, Omit<FormItem, 'name'>>

/** The fields of the user's profile. In every form, fields with these names are filled in from it. */
const PROFILE_FIELDS = Object.keys(items) as (keyof typeof items)[]

/**
 * The placeholder comes from the type and the label, so `email` gets "请输入邮箱" and `education` gets
 * "请选择学历". An item's own placeholder would win, because `item` is spread last. For the same
 * reason, `gender` must follow the empty initial values, which would otherwise overwrite it.
 */
export const userInfoFormSchema: FormSchema = {
  form: Object.entries(items).map(([name, item]) => ({
    name,
    placeholder: `${item.type === 'input' ? '请输入' : '请选择'}${item.label}`,
    ...item,
  })),
  rules: {
    userName: isRequired('姓名不能为空'),
    gender: isRequired('性别不能为空'),
    email: isRequired('邮箱不能为空'),
  },
  initialValues: {
    ...Object.fromEntries(PROFILE_FIELDS.map((name) => [name, ''])),
    gender: '2',
  },
  formTitle: '直播签到',
}

export const initUserInfo = (user: UserInfo = {}): Answers => pick(user, PROFILE_FIELDS)

/** Adds the labels of the chosen options to the user's record, because other pages show them. */
export const withLabels = (record: UserInfo): UserInfo => ({
  ...record,
  educationLabel: labelOf(educationOptions, record.education),
  nationLable: labelOf(nationOptions, record.nation),
  provinceLabel: labelOf(provinceOptions, record.province),
})

/**
 * Gives undefined if no option is found for the value.
 */
const labelOf = (options: readonly PickerOption[], value?: string) =>
  findChoice(options, value)?.label

/** Replaces empty initial values with those of the user's profile. */
export function fillFromProfile(initialValues: Answers, user?: UserInfo): Answers {
  const profile = initUserInfo(user)
  // Going through the initial values, not the profile, ensures that no field is added. A `gender`
  // of "1" stays even if the profile has "2", and a value that the profile lacks is kept.
  const entries = Object.entries(initialValues)
  return Object.fromEntries(
    entries.map(([name, value]) => [name, hasContent(value) ? value : (profile[name] ?? value)]),
  )
}

/**
 * Both keys are always present, and undefined means that there is no mistake. A missing name
 * counts only if the form has that field, and an empty email passes, because only its format is
 * checked here.
 */
export const findProfileMistakes = (answers: Answers): Mistakes => ({
  userName: 'userName' in answers && !answers.userName ? '姓名不能为空' : undefined,
  email: answers.email && !validators.email(answers.email) ? '邮箱格式错误' : undefined,
})

/** Returns only the first mistake. */
export function checkUserForm(answers: Answers): string | undefined {
  // With two mistakes, the one about the name wins.
  const { userName, email } = findProfileMistakes(answers)
  return userName ?? email
}

/**
 * Each answer ends up in exactly one of the two objects, so together they hold all answers.
 */
export function pickUserInfo(answers: Answers): [profile: Answers, others: Answers] {
  const isProfile = ([name]: [string, unknown]) => name in items
  const entries = Object.entries(answers)
  return [
    Object.fromEntries(entries.filter(isProfile)),
    Object.fromEntries(entries.filter((entry) => !isProfile(entry))),
  ]
}

export const useUserInfo = () => ({ initUserInfo, checkUserForm, pickUserInfo })
