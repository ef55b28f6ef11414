import dayjs from 'dayjs'
import type { Answers } from '@/services/formRecord'
import type { ResearchRecord } from '@/services/questionnaire'

/**
 * Returns the record of a participant with new answers in one of its sections. Throws a message for the
 * user if the record or the name of the section is invalid.
 */
export function changeSection(
  record: ResearchRecord | undefined,
  section: string | undefined,
  answers: Answers,
): string {
  if (!record?.data) throw { msg: '未找到您的数据！' }
  const sections = readSections(record.data)
  if (!section) throw { msg: '问卷表单名称不能为空！' }
  if (!/^form([1-9]|1[0-2])$/.test(section)) throw { msg: '问卷表单名称有误！' }

  const updateDate = dayjs().format('YYYY/MM/DD HH:mm:ss')
  const changed = { createDate: updateDate, ...sections[section], ...answers }
  return JSON.stringify({ ...sections, [section]: { ...changed, updateDate, isCache: 'N' } })
}

/** Keeps each null, which `parseJson` would drop: the whole record is sent back to the server. */
function readSections(text: string): Record<string, Answers | null> {
  try {
    const sections = JSON.parse(text)
    if (typeof sections === 'object' && sections && !Array.isArray(sections)) return sections
  } catch {}
  throw { msg: '您的数据有误！' }
}
