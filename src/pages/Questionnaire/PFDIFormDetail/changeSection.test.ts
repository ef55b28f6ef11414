/*
 * Checks that changeSection replaces one section of a stored record, leaves the others as they
 * were, and throws a message for the user when the record or the section name is invalid.
 */
import type { Answers } from '@/services/formRecord'
import type { ResearchRecord } from '@/services/questionnaire'
import { changeSection } from './changeSection'

const created = '2025/01/06 09:00:00'
const names = Array.from({ length: 12 }, (_, i) => `form${i + 1}`)
/**
 * The nulls are there on purpose: if one got lost on the way through the JSON, the comparison of
 * the other sections would fail.
 */
const sections = {
  ...Object.fromEntries(names.map((name) => [name, { note: name, s1: null, createDate: created }])),
  form12: null,
}
const record = { data: JSON.stringify(sections) }

test('new answers change only their own section', () => {
  const changed = JSON.parse(changeSection(record, 'form10', { s1: 2 }))
  const { form10, ...others } = changed
  const { form10: _, ...before }: Answers = sections
  expect(others).toEqual(before)
  expect(form10).toMatchObject({ note: 'form10', createDate: created, s1: 2, isCache: 'N' })
  expect(form10.updateDate).toMatch(/^\d{4}(\/\d\d){2} \d\d(:\d\d){2}$/)
})

// With no stored section, createDate falls back to the very string used for updateDate, so the two
// are equal even if the clock moves on.
test('the first answers of a section set its creation date', () => {
  const { form1 } = JSON.parse(changeSection({ data: '{}' }, 'form1', {}))
  expect(form1.createDate).toBe(form1.updateDate)
})

/**
 * The first row lacks both record and name, and the missing record is reported first. An array and
 * null are valid JSON but hold no sections. Names must match form1 to form12 exactly, so form01
 * and Form1 fail.
 */
const refusals: [stored: ResearchRecord | undefined, section: string | undefined, msg: string][] = [
  [undefined, undefined, '未找到您的数据！'],
  [{ data: '{"form1":' }, 'form1', '您的数据有误！'],
  [{ data: '[]' }, 'form1', '您的数据有误！'],
  [{ data: 'null' }, 'form1', '您的数据有误！'],
  [record, undefined, '问卷表单名称不能为空！'],
  [record, 'form0', '问卷表单名称有误！'],
  [record, 'form13', '问卷表单名称有误！'],
  [record, 'form01', '问卷表单名称有误！'],
  [record, 'Form1', '问卷表单名称有误！'],
]

test.each(refusals)('answers for the record %j, section %s, are refused', (stored, name, msg) => {
  // What is thrown is a plain object, not an Error, so it is matched by its msg property.
  expect(() => changeSection(stored, name, {})).toThrow(expect.objectContaining({ msg }))
})
