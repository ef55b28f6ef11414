/*
 * Names the resume sections for headings, button labels and screen titles.
 */
import type { ResumeSection } from '@/services/recruit'

export const sectionTitles: Record<ResumeSection, string> = {
  address: '居住地址',
  selfEvaluation: '自我评价',
  educationInfo: '教育经历',
  jobInfo: '工作经历',
}
