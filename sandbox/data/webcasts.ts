import dayjs from 'dayjs'
import type { StreamState, Webcast } from '@/services/live'
import { cover } from '../pictures'

/** Title, days from today, state. */
type Row = [name: string, day: number, state: StreamState]

const rows: Row[] = [
  ['静脉治疗专科护理论坛（主会场）', 0, 'playing'],
  ['专科护士直播课堂：伤口评估', 0, 'playing'],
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
]

const symbols = ['play', 'people', 'heart', 'drip', 'cap'] as const

export const webcasts: Webcast[] = rows.map(([meetName, day, streamState], i) => {
  const start = dayjs().add(day, 'day')
  const picture = cover(symbols[i % symbols.length] ?? 'play', i + 1)
  return {
    id: `${i + 1}`,
    meetName,
    streamState,
    hls: '{site}/videos/lesson.m3u8',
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
  }
})
