/*
 * Lists three training plans, for the year, a quarter and a month, all in the current year.
 * `planType` and `planRange` are JSON in a string, so an edit has to keep them parseable.
 */
import dayjs from 'dayjs'
import type { HospitalPlan } from '@/services/plan/plans'

/**
 * Read once when the module loads, so it doesn't move on at New Year while the process runs.
 */
const year = dayjs().year()

/**
 * Spread last into each plan, so these texts would replace a plan's own fields of the same name.
 */
const texts = {
  planTarget: '全员掌握，理论与操作考核合格率达到95%以上。',
  planMainInfo: '以案例讨论和情景模拟为主，突出临床判断。',
  planRequest: '各病区按计划组织，护士长负责落实并保留签到和照片。',
  planInfo: '理论授课2学时，操作练习4学时，结束后统一考核。',
}

export const plans: HospitalPlan[] = [
  {
    id: '1',
    planName: `${year}年护理人员分层培训`,
    planYear: `${year}`,
    planTime: `${year}年`,
    planType: '{"type":"年度护理培训"}',
    planRange: '{"range":"全院"}',
    createBy: '13800000003',
    hospitalId: '1',
    ...texts,
  },
  {
    id: '2',
    planName: '心肺复苏与除颤',
    planYear: `${year}`,
    planTime: `${year}年1月~3月`,
    planType: '{"type":"季度护理培训","stage":"第一季度"}',
    planRange:
      '{"range":"人员","title":["全部"],"level":["N1","N2"],"education":["全部"],"formal":["正式"]}',
    fid: '1',
    createBy: '13800000003',
    hospitalId: '1',
    isFinish: 'Y',
    finishTime: `${year}/01/15`,
    finishInfo: '应到86人，实到82人，考核合格率97.6%。',
    finishFiles: '{site}/pictures/guide.png',
    ...texts,
  },
  {
    id: '3',
    planName: '急性心肌梗死的早期识别',
    planYear: `${year}`,
    planTime: `${year}年四月`,
    planType: '{"type":"月度护理培训","stage":"四月"}',
    planRange: '{"range":"科室","depart":["1011"],"departId":"1011","departlabel":["心内一病区"]}',
    createBy: '13800000005',
    hospitalId: '1',
    ...texts,
  },
]
