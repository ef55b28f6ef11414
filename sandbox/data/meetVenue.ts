/*
 * Supplies the hotels, experts and photos of a meeting. The dates are counted from the day on
 * which the module loads and stay fixed after that. `experts` has one row for each appearance in a
 * session, not for each person, and both `introductionOf` and `tasksOf` search these rows by the
 * expert's id: the first takes one row, the second all that match.
 */
import dayjs from 'dayjs'
import type { ExpertDetail, ExpertRow, ExpertTask, MeetHotel, Photo } from '@/services/meet/types'
import { avatar, cover, type SymbolName } from '../pictures'

/**
 * A negative `after` gives a past day. The second hotel ends its booking period at -2, so it has
 * already closed.
 */
const day = (after: number, format = 'YYYY-MM-DD') => dayjs().add(after, 'day').format(format)

// Hotels ---------------------------------------------------------------------------------------

export const hotels: MeetHotel[] = [
  {
    id: 'lake',
    hotelName: '云州国际酒店',
    hotelLocation: '云州市东湖大道 18 号',
    meetNotice: '<p>会议期间住宿紧张，请尽早预订。</p>',
    openDate: day(-30, 'YYYY/MM/DD'),
    endDate: day(10, 'YYYY/MM/DD'),
    inDate: day(1),
    outDate: day(15),
    singleNum: 20,
    singleDesc: '含单早',
    sleftNum: 0,
    singlePrice: 420,
    doubleNum: 30,
    doubleDesc: '含双早',
    dleftNum: 2,
    doublePrice: 380,
    otherName: '家庭房',
    otherNum: 5,
    oleftNum: 5,
    otherPrice: 560,
  },
  {
    id: 'river',
    hotelName: '清河大酒店',
    hotelLocation: '云州市清河路 6 号',
    openDate: day(-30, 'YYYY/MM/DD'),
    endDate: day(-2, 'YYYY/MM/DD'),
    inDate: day(1),
    outDate: day(15),
    doubleNum: 10,
    dleftNum: 10,
    doublePrice: 260,
  },
]

// Experts --------------------------------------------------------------------------------------

const sessions = [
  { name: '开幕式与主题报告', hall: '一号厅', after: 12 },
  { name: '静脉治疗专场', hall: '二号厅', after: 12 },
  { name: '护理管理论坛', hall: '一号厅', after: 13 },
]

/**
 * The position in this list, plus one, is the expert's id.
 */
const speakers = ['沈若兰', '顾明远', '许文君', '陆清扬', '方佩']

/**
 * Each session takes three speakers and starts one further down the list: 1 to 3, 2 to 4, then 3
 * to 5. Expert 3 therefore has a row in all three sessions. Start times run backwards from 11:00
 * to 09:00, and the first speaker of a session has no portrait.
 */
export const experts: ExpertRow[] = sessions.flatMap(({ name, hall, after }, session) =>
  speakers.slice(session, session + 3).map((expertName, i) => ({
    id: `${speakers.indexOf(expertName) + 1}`,
    expertName,
    headPortait: i ? avatar(i) : undefined,
    workUnit: '云州市第一人民医院护理部',
    scheduleId: `session${session + 1}`,
    scheduleStartTime: `${String(11 - i).padStart(2, '0')}:00`,
    venueName: name,
    venueLocation: hall,
    venueDate: `${day(after)} 09:00`,
  })),
)

export const introductionOf = (expertId: string): ExpertDetail | undefined => {
  // Finds the expert's first row, so the session fields in the result belong to the earliest
  // session in the list.
  const expert = experts.find(({ id }) => id === expertId)
  if (!expert) return undefined
  const briefIntroduction = `<p>${expert.expertName}，主任护师，硕士生导师，从事临床护理与管理工作三十年。</p>`
  return { ...expert, headPortait: avatar(1), briefIntroduction }
}

/**
 * Expert 3 gets three tasks, and an unknown id gets an empty list. `venueDate` also contains a
 * time, so its first ten characters are cut out before the task's own time is added.
 */
export const tasksOf = (expertId: string, isLead: 'Y' | 'N'): ExpertTask[] =>
  experts
    .filter(({ id }) => id === expertId)
    .map(
      ({ scheduleId, scheduleStartTime, venueName, venueLocation, venueDate = '', workUnit }) => ({
        id: scheduleId,
        startTime: `${venueDate.slice(0, 10)} ${scheduleStartTime}`,
        endTime: `${venueDate.slice(0, 10)} 12:00`,
        isLead,
        roleName: '讲者',
        venueName,
        venueLocation,
        teachingTitle: '从循证到床旁',
        unitName: workUnit,
      }),
    )

// Photos ---------------------------------------------------------------------------------------

export const halls = ['一号厅', '二号厅']

const motifs: SymbolName[] = ['people', 'heart', 'cap', 'book', 'drip', 'shield']

/**
 * Halls alternate, so the 95 photos split into 48 and 47. With six motifs, each hall shows its own
 * three of them.
 */
export const photos: (Photo & { hall: string })[] = Array.from({ length: 95 }, (_, i) => ({
  imageIndex: `photo${i + 1}`,
  imageUrl: cover(motifs[i % motifs.length] ?? 'people', i),
  hall: halls[i % 2] ?? '',
}))
