/*
 * Checks a resume section before it is saved. Empty fields are reported together, and the order of
 * the two dates is looked at only when nothing is missing. The result maps field names to
 * messages, or is undefined if there is no mistake.
 */
import type { Education, Job, ResumeSection } from '@/services/recruit'

export type SectionValues = Partial<Education & Job & Record<'address' | 'selfEvaluation', string>>

/** The required fields of each section, in the order of the form. */
const required: Record<ResumeSection, { [field in keyof SectionValues]: string }> = {
  educationInfo: {
    schoolStartTime: '在校开始时间',
    schoolEndTime: '在校结束时间',
    degree: '学历',
    school: '学校名称',
    major: '专业名称',
  },
  jobInfo: {
    unitStartTime: '在职开始时间',
    unitEndTime: '在职结束时间',
    unit: '单位名称',
    occupation: '职业名称',
    jobdes: '工作描述',
  },
  address: { address: '居住地址' },
  selfEvaluation: { selfEvaluation: '自我评价' },
}

/**
 * Chosen as the end of a job that goes on. The month picker offers this very text and the date
 * check skips it, so both must use this constant.
 */
export const UP_TO_NOW = '至今'

/** Years and months are texts such as "2024/03", which sort by time. */
const endsEarly = (start = '', end = '') => end !== UP_TO_NOW && end < start

export function findMistakes(type: ResumeSection, values: SectionValues) {
  const missing = Object.entries(required[type])
    .filter(([field]) => !values[field as keyof SectionValues])
    .map(([field, label]) => [field, `${label}不能为空`])
  if (missing.length) return Object.fromEntries(missing)

  // A section fills one pair of dates at most. The other pair counts as two empty texts, which
  // pass. An end of "2023/12" after a start of "2024/03" is a mistake, but the same month twice is
  // fine.
  const { schoolStartTime, schoolEndTime, unitStartTime, unitEndTime } = values
  const tooEarly = '结束时间不能小于开始时间'
  if (endsEarly(schoolStartTime, schoolEndTime)) return { schoolEndTime: tooEarly }
  if (endsEarly(unitStartTime, unitEndTime)) return { unitEndTime: tooEarly }
}
