/*
 * Follows the rules of a form from the visibility of an item to the message that the user gets.
 * The first tests cover `isItemVisible` alone, the next one covers which rules `getFormRules`
 * keeps, and the last table runs single answers through `findMistakes`, which builds on both.
 */
import type { FormItem, FormSchema } from '@/services/formRecord'
import { getFormRules, isItemVisible } from './relations'
import { findMistakes } from './rules'

// Without "OR", all relations must be met: `sex` fits in the sixth row, but 31 isn't 30, so the
// item is hidden. A list fits if it contains the expected value, and a missing answer doesn't fit.
test.each([
  [{ sex: '女' }, { sex: '女' }, true],
  [{ sex: '女' }, { sex: '男' }, false],
  [{ drugs: 'Y' }, { drugs: ['N', 'Y'] }, true],
  [{ drugs: 'Y' }, {}, false],
  // A text that contains the expected one matches, too.
  [{ state: '通过' }, { state: '不通过' }, true],
  [{ sex: '女', age: 30 }, { sex: '女', age: 31 }, false],
  [{ '@relType': 'AND', sex: '女', age: 30 }, { sex: '女', age: 30 }, true],
  [{ '@relType': 'OR', sex: '女', age: 30 }, { sex: '男', age: 30 }, true],
  [{ '@relType': 'OR', sex: '女', age: 30 }, { sex: '男', age: 31 }, false],
])('an item with the relations %j is shown for %j: %s', (relations, answers, isShown) => {
  expect(isItemVisible({ detail: relations }, 'detail', answers)).toBe(isShown)
})

test("an expression replaces the item's other relations, and an invalid one hides the item", () => {
  // The relation of `weeks` contradicts its expression on purpose. If both counted, no answer
  // could show the item.
  const relatedList = {
    '@expr': { weeks: "sex == '女' && age < 50", broken: 'age <' },
    weeks: { sex: '男' },
  }
  const isShown = (name: string, answers = {}) => isItemVisible(relatedList, name, answers)
  expect(isShown('weeks', { sex: '女', age: 30 })).toBe(true)
  expect(isShown('weeks', { sex: '男', age: 30 })).toBe(false)
  expect(isShown('broken', { age: 30 })).toBe(false)
  // An item with neither an expression nor relations has nothing to meet, so it is shown.
  expect(isShown('other')).toBe(true)
})

const required = (message: string) => [{ required: true, message, trigger: ['blur', 'change'] }]
const item = (name: string, more: Partial<FormItem> = {}): FormItem => ({
  name,
  type: 'input',
  ...more,
})

test("no answer is required for items that the user can't see, answer or change", () => {
  const schema: FormSchema = {
    form: [
      item('sex'),
      item('weeks'),
      item('detail'),
      // The user can't answer a choice without options.
      item('mood', { type: 'radio' }),
      item('ward', { readOnly: true }),
    ],
    rules: {
      detail: required('请说明'),
      sex: required('请选择性别'),
      weeks: required('请输入孕周'),
      mood: required('请选择心情'),
      ward: required('请选择科室'),
      gone: required('请输入'),
    },
    relatedList: { '@expr': { weeks: "sex == '女'" }, detail: { sex: '其他' } },
  }
  // Only the names matter here, so the rules themselves are dropped.
  const asked = (answers: object) => Object.keys(getFormRules(schema, { ...answers }) ?? {})
  // `gone` has a rule but no item in the form, so its rule is left out. `detail` is hidden for
  // both answers, as neither contains "其他".
  expect(asked({ sex: '男' })).toEqual(['sex'])
  expect(asked({ sex: '女' })).toEqual(['sex', 'weeks'])
  expect(getFormRules({ form: [] }, {})).toBeNull()
})

// An empty text is checked as a missing answer, so it passes the "array" rule, which isn't
// required. The values 36.5 and false do count as answers. A rule without a message falls back to
// one made from the label.
test.each([
  [required('请输入'), '', '请输入'],
  [required('请输入'), undefined, '请输入'],
  [required('请选择'), [], '请选择'],
  [required('请选择'), ['A'], undefined],
  [required('请输入'), 36.5, undefined],
  [required('请输入'), false, undefined],
  [[{ required: true }], '', '请检查体温'],
  [[{ type: 'array', message: '请选择' }], '', undefined],
  [[{ min: 35, max: 42, message: '35 到 42' }], 48, '35 到 42'],
  [[{ pattern: '^\\d+$', message: '请输入数字' }], '36 度', '请输入数字'],
  // Invalid rules are ignored.
  [[{ pattern: '(', message: '?' }], '36', undefined],
  [[{ type: 'temperature', message: '?' }], '36', undefined],
])('under the rules %j the answer %j has the mistake %j', async (rules, answer, msg) => {
  // The item is a plain input without relations, so `getFormRules` keeps its rules and the result
  // depends on the rule and the answer alone.
  const schema = { form: [item('value', { label: '体温' })], rules: { value: rules } }
  expect(await findMistakes(schema, { value: answer })).toEqual(msg ? { value: msg } : {})
})
