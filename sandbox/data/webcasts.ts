/*
 * Builds the sample webcasts from short rows, and the sponsors' booths beside the largest one.
 * Each row gives a name, a day relative to today, a state and any special fields; the mapping adds
 * common defaults, and the special fields then replace them. Dates are worked out once, when the
 * module loads, so they don't move while the process runs.
 */
import dayjs, { type Dayjs } from 'dayjs'
import type { AdvertItem, StreamState, Webcast } from '@/services/live/webcasts'
import { cover } from '../pictures'

export type Sample = Webcast & {
  /** Only signed-in users may watch it. */
  isForUsers?: boolean
  /** Only users who have registered for its meeting and paid the fee may watch it. */
  isForMembers?: boolean
  /** It takes place in a side hall of the event. */
  isHall?: boolean
  /** When it really begins, if the speaker is late. */
  lateStart?: Dayjs
}

/** `day` is counted from today. `more` holds the fields that differ from those of other webcasts. */
type Row = [name: string, day: number, state: StreamState, more?: Partial<Sample>]

const FORMAT = 'YYYY-MM-DD HH:mm:ss'
/**
 * The planned start of the late webcast, one minute after the module loads.
 */
const soon = dayjs().add(1, 'minute')
/**
 * Replaces the usual time from 09:00 to 17:00. If the module loads at 10:00:00, the webcast is
 * announced for 10:01:00 to 11:01:00, but really begins at 10:03:00.
 */
const late: Partial<Sample> = {
  liveTime: `${soon.format(FORMAT)}~${soon.add(1, 'hour').format(FORMAT)}`,
  lateStart: soon.add(2, 'minute'),
}

/**
 * The position sets the id and the cover, so add new webcasts at the end: the first row has the id
 * '1'.
 */
const rows: Row[] = [
  [
    '静脉治疗专科护理论坛（主会场）',
    0,
    'playing',
    { meetId: '2', isRecordViewTime: '1', sponsorUrl: cover('people', 2) },
  ],
  ['专科护士直播课堂：伤口评估', 0, 'playing', { isNeedForm: 2, isRecordViewTime: '1' }],
  ['心血管护理学术会议预告', 12, 'prepare'],
  ['护理科研答疑直播', 2, 'prepare'],
  ['老年照护家属课堂', 4, 'prepare'],
  ['急诊分诊案例分析', 6, 'prepare'],
  ['新生儿护理公开课', 9, 'prepare'],
  ['护理管理者圆桌对话', 14, 'prepare'],
  ['护士节学术报告会', -8, 'replay'],
  ['助产技能竞赛', -21, 'replay'],
  ['呼吸康复护理培训（上）', -33, 'replay'],
  ['呼吸康复护理培训（下）', -34, 'replay'],
  ['患者安全目标解读', -60, 'replay'],
  ['肿瘤护理多学科协作', -15, 'prepareReplay'],
  ['中医护理适宜技术演示', -46, 'replay'],
  ['神经外科护理病例讨论', -75, 'end'],
  ['手术室护理微课堂', -80, 'replay'],
  ['糖尿病教育沙龙', -84, 'replay'],
  ['基层护理人才培养论坛', -90, 'end'],
  ['护理论文投稿经验谈', -97, 'replay'],
  ['静脉治疗专科护理论坛（留置针分会场）', 0, 'playing', { isHall: true }],
  ['静脉治疗专科护理论坛（输液港分会场）', 0, 'playing', { isHall: true }],
  ['护理不良事件案例分享', 0, 'playing', { isForUsers: true, sponsorUrl: '{site}/vip.html' }],
  ['静脉治疗新指南解读', 0, 'playing', { isForUsers: true, meetId: '2' }],
  ['互联网+护理服务经验交流', 0, 'playing', { isForMembers: true, meetId: '13' }],
  ['手术室护理质量与安全年会', 0, 'playing', { isForMembers: true, meetId: '8' }],
  ['护士节学术报告会（精华）', 0, 'playing', { isForMembers: true, meetId: '18' }],
  ['急诊分诊能力提升工作坊', 0, 'playing', { isForMembers: true, meetId: '9' }],
  ['规范化培训直播课：每十分钟签到', 0, 'playing', { needSign: 2, signInterval: 10 }],
  [
    'International Forum on Infusion Nursing',
    0,
    'playing',
    { isEnglish: 2, isNeedForm: 3, warnMsg: 'Please tell us where you work' },
  ],
  ['夜班护士的睡眠管理', 0, 'prepare', late],
  ['重症监护镇静镇痛护理学习班', 0, 'playing', { isForMembers: true, meetId: '12' }],
]

const symbols = ['play', 'people', 'heart', 'drip', 'cap'] as const

export const webcasts: Sample[] = rows.map(([meetName, day, streamState, more], i) => {
  // Negative days lie in the past: -8 is eight days ago.
  const start = dayjs().add(day, 'day')
  // The symbols repeat after five webcasts. The remainder is always a valid index, so the fallback
  // only satisfies the type checker.
  const picture = cover(symbols[i % symbols.length] ?? 'play', i + 1)
  // `more` has to be spread last, or the defaults would win: a row with `isNeedForm: 2` would get
  // 1 again. Only the state 'replay' has a `replayUrl`; 'prepareReplay' has none yet.
  return {
    id: `${i + 1}`,
    meetName,
    streamState,
    hls: '{site}/videos/live.m3u8',
    replayUrl: streamState === 'replay' ? '{site}/videos/lesson.mp4' : undefined,
    picUrl: picture,
    liveTime: `${start.format('YYYY-MM-DD')} 09:00~${start.format('YYYY-MM-DD')} 17:00`,
    shareTitle: meetName,
    shareInfo: '云州市第一人民医院护理部主办，欢迎观看',
    isNeedForm: 1,
    isEnglish: 1,
    showQuestion: 'Y',
    liveContent: `<h3>日程</h3><p>09:00 ${meetName}<br>10:30 专家点评<br>14:00 互动答疑</p>`,
    sponsor: JSON.stringify(['云州市护理学会']),
    undertake: JSON.stringify(['云州市第一人民医院']),
    teacher: JSON.stringify(['沈若兰', '陈静']),
    ...more,
  }
})

/**
 * The number sets both the id and the picture: booth 5 gets symbol 5 % 5 = 0, 'play'. `more`
 * supplies the content, either a film or a text.
 */
const booth = (id: number, resourceTitle: string, more: Partial<AdvertItem>): AdvertItem => ({
  id: `booth${id}`,
  resourceTitle,
  resourcePreImage: cover(symbols[id % symbols.length] ?? 'drip', id),
  ...more,
})
/**
 * A function, because the name appears in the content; `film` is the same for each booth that uses
 * it.
 */
const text = (name: string) => ({
  resourceContent: `<h3>${name}</h3><p>欢迎到展位试用样品，并向临床专员提问。</p>`,
})
const film = { resourceType: 'VIDEO', videoUrl: '{site}/videos/lesson.mp4' }

/** The booths of the sponsors at the largest webcast. */
export const advert = {
  binnerList: [
    booth(1, '安和留置针', film),
    booth(2, '康泽输液泵', text('康泽输液泵')),
    booth(3, '云护随访平台', text('云护随访平台')),
  ],
  infoList: [
    booth(4, '安和无针接头', film),
    booth(5, '安和敷料', text('安和敷料')),
    booth(6, '输液加温器', text('输液加温器')),
    booth(7, '云护移动推车', text('云护移动推车')),
  ],
}
