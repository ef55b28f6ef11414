import dayjs from 'dayjs'
import type { Answers } from '@/services/formRecord'
import { type ResearchRecord, researchSections } from '@/services/questionnaire'

/**
 * The record of a participant with new answers in one of its sections; all others stay as they are.
 * Throws, with the words for the user, where there is nothing sound to change.
 */
export function changeSection(
  record: ResearchRecord | undefined,
  section: string | undefined,
  answers: Answers,
): string {
  if (!record?.data) throw { msg: '未找到您的数据！' }
  const sections = researchSections(record)
  if (!sections) throw { msg: '您的数据有误！' }
  if (!section) throw { msg: '问卷表单名称不能为空！' }
  if (!/^form([1-9]|1[0-2])$/.test(section)) throw { msg: '问卷表单名称有误！' }

  const updateDate = dayjs().format('YYYY/MM/DD HH:mm:ss')
  const changed = { createDate: updateDate, ...sections[section], ...answers }
  return JSON.stringify({ ...sections, [section]: { ...changed, updateDate, isCache: 'N' } })
}
