/*
 * Builds the menu of a meeting and finds the page or map behind one entry. `columns` makes the
 * full menu afresh for a meeting id, with the page text attached as `detail`. `columnsOf` strips
 * that text for the list, and `columnDetail` builds the same menu again to look it up. The two
 * agree because an entry's id joins the meeting id and the entry's place in the menu, so nothing
 * has to be stored between the calls.
 */
import type { MeetResource, MeetResourceDetail, MeetThemeForm } from '@/services/meet/types'
import { cover, icon, type SymbolName } from '../pictures'
import { fixedMeetings } from './meetings'

type Column = MeetResource & { detail?: MeetResourceDetail }

/**
 * Picked by position: reordering `fixedNames` in `meetings.ts` would give the shorter menu to
 * another meeting.
 */
const RED_MEETING = fixedMeetings[1]?.id

const page = (title: string, text: string): MeetResourceDetail => ({
  content: `<h3>${title}</h3><p>${text}</p>`,
})

const venue = { address: '云州市东湖大道 18 号云州国际会议中心', lng: 120.15, lat: 30.28 }

/** One menu entry for each kind of page. The first eight have the order of the `tiles` in `themePictures.ts`. */
const columns = (meetId: string): Column[] => {
  // The third fixed meeting. The last entry links to it, whichever meeting the menu belongs to.
  const [, , linked] = fixedMeetings
  const rows: [SymbolName, Partial<Column>][] = [
    [
      'clipboard',
      {
        columnId: 'meetNotice',
        title: '会议通知',
        detail: page('会议通知', '报到时间为开幕前一日 14:00 至 20:00，请携带身份证。'),
      },
    ],
    [
      'calendar',
      {
        columnId: 'meetSchedule',
        title: '会议日程',
        detail: page(
          '会议日程',
          '08:30 签到<br>09:00 开幕与主题报告<br>10:30 专题讲座<br>14:00 分组讨论<br>16:30 总结与答疑',
        ),
      },
    ],
    [
      'people',
      {
        columnId: 'meetPoster',
        title: '大会专家',
        resourceType: 'otherurl',
        skipUrl: `{site}/Meet/Expert/${meetId}`,
      },
    ],
    ['cap', { columnId: 'zxkh', title: '在线考核', resourceType: 'assessment' }],
    ['play', { columnId: 'meetLive', title: '会议直播', resourceType: 'url', skipUrl: '1' }],
    [
      'heart',
      { columnId: 'photoLive', title: '照片直播', resourceType: 'photourl', skipUrl: 'album' },
    ],
    [
      'cycle',
      {
        columnId: 'meetTraffic',
        title: '交通指南',
        resourceType: 'otherurl',
        skipUrl: `{site}/Meet/MapDetail?id=${meetId}_map&name=交通指南`,
      },
    ],
    ['hospital', { columnId: 'reservation', title: '住宿预订', resourceType: 'accommodation' }],
    [
      'chart',
      {
        columnId: 'zxjf',
        title: '在线缴费',
        detail: page('在线缴费', '请汇款至云州市护理学会，并注明姓名。'),
      },
    ],
    [
      'book',
      { columnId: 'courseList', title: '课程资料', resourceType: 'meetCourse', needPayed: 'Y' },
    ],
    ['play', { title: '直播回放', resourceType: 'replayurl', skipUrl: '9' }],
    ['shield', { title: '参会证书', resourceType: 'certificateurl', needPayed: 'Y' }],
    ['clipboard', { title: '满意度问卷', resourceType: 'meetForm' }],
    ['book', { title: '论文投稿', resourceType: 'meetContribute' }],
    [
      'people',
      {
        title: '现场签到',
        resourceType: 'otherurl',
        skipUrl: `{site}/sign/${meetId}/现场签到?isNeedSignByHand=Y`,
      },
    ],
    [
      'calendar',
      {
        title: '相关会议',
        resourceType: 'otherurl',
        skipUrl: `{site}/meeting/detail/${linked?.id}`,
      },
    ],
  ]
  // The defaults stand before `...column`, so a row replaces those that it sets. The three rows
  // that keep the default `resourceType` are those with a `detail`. Numbering happens before
  // `columnsOf` filters, so a dropped entry doesn't change the ids of the others.
  return rows.map(([name, column], i) => ({
    id: `${meetId}_${i + 1}`,
    columnName: column.title,
    iconUrl: icon(name, i),
    resourceType: '资料ID',
    needPayed: 'N',
    showNo: i + 1,
    ...column,
  }))
}

/** The red layout finds its pictures by `columnId`, so its meeting only has entries with one. */
const hasPicture = ({ columnId }: MeetResource) => !!columnId

/**
 * For the red meeting this drops the last six of the sixteen rows. A new row without a `columnId`
 * would be missing there too.
 */
export const columnsOf = (meetId: string): MeetResource[] =>
  columns(meetId)
    .filter((column) => hasPicture(column) || meetId !== RED_MEETING)
    .map(({ detail, ...column }) => column)

export function columnDetail(id: string): MeetResourceDetail {
  // "3_2" gives the meeting "3" and the place "2", which is the schedule. This relies on meeting
  // ids that contain no underscore. The place "map" isn't a menu number: it comes from the link of
  // the traffic entry.
  const [meetId = '', place] = id.split('_')
  if (place === 'map') return { resourceType: 'mapSelect', mapJson: JSON.stringify(venue) }
  // The whole id is compared. An unknown id, or an entry without a page, gives an empty object.
  return columns(meetId).find((column) => column.id === id)?.detail ?? {}
}

/** The layouts that organisers have designed for the pages of their meetings, by their id. */
export const themeForms: Record<string, MeetThemeForm> = {
  themed: { pageConfig: { isDefaultTheme: '否' } },
  laidOut: {
    pageConfig: { isDefaultTheme: '是' },
    templateConfig: [
      { id: 'top', is: 'banner' },
      {
        id: 'welcome',
        is: 'lineBlock',
        props: {
          title: '欢迎词',
          imgSrc: icon('heart', 1),
          col: 12,
          margin: 7,
          ...page('欢迎词', '欢迎各位同仁相聚云州。'),
        },
      },
      {
        id: 'hotel',
        is: 'lineBlock',
        props: {
          title: '住宿预订',
          imgSrc: icon('hospital', 2),
          col: 12,
          margin: 7,
          resourceType: 'accommodation',
        },
      },
      { id: 'hidden', is: 'lineBlock', props: { title: '内部资料', isShow: '1' } },
    ],
  },
}

/** The talks at the meeting with the red layout. */
export const programme = [
  {
    date: '05月12日',
    time: '09:00-10:00',
    content: '沈若兰：护理质量与安全',
    detail: cover('people', 5),
  },
  {
    date: '05月12日',
    time: '10:30-11:30',
    content: '顾明远：静脉治疗新进展',
    detail: cover('drip', 5),
  },
]
