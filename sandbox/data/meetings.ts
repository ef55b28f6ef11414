/*
 * Turns short seeds into full meetings and tells which phase a meeting is in. Dates are derived
 * from the day on which the module loads, so there are past, current and future meetings whenever
 * it starts. `toMeeting` serves both the listed meetings and the fixed ones that only links reach.
 * `phaseOf` is independent of both: it compares a meeting's formatted dates with `now()` at each
 * call.
 */
import dayjs from 'dayjs'
import type { MeetInfo, MeetPhase } from '@/services/meet/types'
import { now } from '../clock'
import { cover } from '../pictures'

/**
 * The `userId` of the first entry in `hospitals.ts`, which the hospital's staff in `people.ts`
 * carry as `hospital`.
 */
const HOSPITAL = 'YZYY01'
const SOCIETY = 'PELURA'

type Seed = {
  name: string
  location: string
  /** Days from today until the first day of the meeting. */
  start: number
  /**
   * Length in days, counting the first one. It is 1 if left out.
   */
  days?: number
  money?: number
  /**
   * The id of the organiser, which is the society if left out.
   */
  host?: string
  /** The fields that differ from those of other meetings. */
  more?: Partial<MeetInfo>
}

/** Current and future meetings come first, then those that have ended, the latest first. */
const seeds: Seed[] = [
  {
    name: '第十二届云州心血管护理学术会议',
    location: '云州国际会议中心',
    start: 12,
    days: 3,
    money: 600,
  },
  { name: '静脉治疗专科护理论坛', location: '清河大酒店三层', start: -1, days: 3 },
  { name: '院内三基培训：心肺复苏与除颤', location: '门诊楼六层示教室', start: 3, host: HOSPITAL },
  {
    name: '护理科研设计与论文写作研修班',
    location: '临江大学护理学院',
    start: 7,
    days: 2,
    money: 380,
    more: { formId: 'research' },
  },
  {
    name: '老年护理与安宁疗护研讨会',
    location: '云州国际会议中心',
    start: 9,
    more: { formId: 'guests', needLogin: 'N' },
  },
  {
    name: '新入职护士岗前培训（第二期）',
    location: '行政楼报告厅',
    start: 10,
    days: 5,
    host: HOSPITAL,
  },
  { name: '伤口造口失禁护理新进展', location: '东湖宾馆会议楼', start: 15, days: 2, money: 260 },
  {
    name: '手术室护理质量与安全年会',
    location: '云州市图书馆报告厅',
    start: 18,
    days: 2,
    money: 480,
  },
  {
    name: '急诊分诊能力提升工作坊',
    location: '市急救中心',
    start: 20,
    money: 120,
    more: { meetType: '2', money: 0 },
  },
  {
    name: '儿科护理沟通技巧沙龙',
    location: '市妇幼保健院',
    start: 22,
    more: { themeFormId: 'laidOut' },
  },
  { name: '护理质控数据分析培训', location: '行政楼二层会议室', start: 24, host: HOSPITAL },
  {
    name: '重症监护镇静镇痛护理学习班',
    location: '清河大酒店二层',
    start: 27,
    days: 2,
    money: 320,
  },
  {
    name: '互联网+护理服务经验交流会',
    location: '高新区会展中心',
    start: 30,
    more: { themeFormId: 'themed' },
  },
  {
    name: '糖尿病专科护士继续教育课程',
    location: '临江大学附属医院',
    start: 35,
    days: 3,
    money: 450,
    more: { followCodeUrl: cover('people', 4) },
  },
  { name: '护理管理者领导力研修班', location: '东湖宾馆会议楼', start: 41, days: 2, money: 880 },
  { name: '血液净化护理实践论坛', location: '云州国际会议中心', start: 70, days: 2, money: 360 },
  {
    name: '全国护理教育与教学创新大会',
    location: '临江大学大礼堂',
    start: 95,
    days: 3,
    money: 980,
  },
  { name: '护士节学术报告会', location: '门诊楼一层大厅', start: -8, host: HOSPITAL },
  { name: '肿瘤护理多学科协作会议', location: '市肿瘤医院', start: -15, days: 2, money: 300 },
  { name: '助产技能竞赛观摩会', location: '市妇幼保健院', start: -21 },
  { name: '呼吸康复护理培训班', location: '清河县中医医院', start: -33, days: 2, money: 200 },
  { name: '中医护理适宜技术推广会', location: '清河县中医医院', start: -46 },
  { name: '患者安全目标解读', location: '行政楼报告厅', start: -60, host: HOSPITAL },
  { name: '神经外科护理病例讨论会', location: '临江大学附属医院', start: -75, money: 150 },
  { name: '基层护理人才培养论坛', location: '云州国际会议中心', start: -90, days: 2 },
]

const symbols = ['heart', 'drip', 'shield', 'book', 'people', 'cap', 'clipboard', 'lungs'] as const

/**
 * `phaseOf` parses these strings again, so the format must stay one that dayjs can read.
 */
const FORMAT = 'YYYY/MM/DD HH:mm'

/**
 * The index becomes the id, counted from 1. Other data refers to these ids, such as the orders for
 * 7, 8 and 19 and the registration types of 1, so a seed inserted in the middle would shift them
 * to other meetings.
 */
function toMeeting(seed: Seed, i: number): MeetInfo {
  const { name, location, start, days = 1, money = 0, host = SOCIETY, more } = seed
  // Midnight of the first day. Dayjs objects don't change, so each date below can start from this
  // one. With `start: -1` and `days: 3` the meeting began yesterday at 08:30 and ends tomorrow at
  // 17:00.
  const first = dayjs().startOf('day').add(start, 'day')
  // `more` is spread last and wins over everything above it, even the id, which is how the fixed
  // meetings get theirs.
  return {
    id: `${i + 1}`,
    meetName: name,
    location,
    money,
    createUser: host,
    platformSupport: host === SOCIETY ? 'Y' : 'N',
    verifyStatus: 'Y',
    meetType: '1',
    showJoinBtn: 'Y',
    needLogin: 'Y',
    headPicUrl: cover(symbols[i % symbols.length] ?? 'heart', i),
    content: '请携带身份证，提前三十分钟到场签到',
    startDate: first.hour(8).minute(30).format(FORMAT),
    endDate: first
      .add(days - 1, 'day')
      .hour(17)
      .format(FORMAT),
    payStartDate: first.subtract(60, 'day').format(FORMAT),
    payEndDate: first.subtract(1, 'day').format(FORMAT),
    shareTitle: name,
    shareDescription: `${location}，诚邀您参加`,
    formQuestionStartDate: first.subtract(60, 'day').format(FORMAT),
    formQuestionEndDate: first.add(30, 'day').format(FORMAT),
    ...more,
  }
}

export const meetings = seeds.map(toMeeting)

/** The app has its own layouts for meetings with these ids. Only links lead to them: no list contains them. */
const fixedNames: Record<string, string> = {
  abd54a812bb94d20bd090f4952d5ef6c: '云州护理学会年会',
  d9346e1a913a47fa8706c5cb668f0745: '红十字护理服务大会',
  '0e507d2113d54f7bac1cc421a7c26557': '全国静脉治疗护理大会',
  '0df0897d32ee4ad2a29fea13dc2c8dbb': '全国血液净化护理大会',
}

/**
 * None of the keys is a plain integer, so `Object.entries` keeps the order in which they are
 * written. `meetColumns.ts` relies on that when it takes the second and third meeting by position.
 */
export const fixedMeetings = Object.entries(fixedNames).map(([id, name], i) =>
  toMeeting({ name, location: '云州国际会议中心', start: 20 + i, money: 500, more: { id } }, i),
)

/** Registration opens two months before a meeting and ends a day before it. */
export function phaseOf({ startDate, endDate }: MeetInfo): MeetPhase {
  const time = now()
  // The end has to be tested before the start, as a meeting that is over is also past its start.
  if (time.isAfter(endDate)) return 'MEETING_END'
  if (time.isAfter(startDate)) return 'MEETING_ON'
  // Counted from the start at 08:30, not from midnight. A meeting 70 days ahead opens in 10 days
  // and is `JOIN_NOT_START`, while one 12 days ahead is `JOIN_START`.
  const opening = dayjs(startDate).subtract(60, 'day')
  if (time.isBefore(opening)) return 'JOIN_NOT_START'
  return time.isBefore(dayjs(startDate).subtract(1, 'day')) ? 'JOIN_START' : 'JOIN_END'
}
