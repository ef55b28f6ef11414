import { createQueue } from '@/utils/createQueue'
import { parseJson } from '@/utils/json'
import { withNumbers } from '../numbers'
import { asList, asPage, type Page, type PageQuery } from '../page'
import { request, type Thunk } from '../request'
import { GET_DEPARTMENT_USER_LIST, GET_SCHEDULE_ADMIN, GET_SET_DETAIL, UPDATE_SET_DETAIL } from '.'
import { type ById, post, postForList } from './post'

export type DepartmentQuery = { hospital?: string; branch?: string }

// The members of the department ----------------------------------------------------------------

export type DepartmentMember = {
  userId: string
  userName: string
  /** The nursing level, such as "N2". */
  level?: string
  jobTitle?: string
  branch?: string
  branchName?: string
  /** The id of the record that stores the member's position in the list. */
  orderId?: number
}

export const getIsScheduleAdmin = () =>
  request((api) => api.get('/nurseScheduling/info/isAdmin'), GET_SCHEDULE_ADMIN)

export const getDepartmentUserList = (data: DepartmentQuery) =>
  request(async (api) => {
    const address = '/nurseScheduling/info/addressBookUser'
    const members = asList(await api.post<DepartmentMember[] | undefined>(address, { data }))
    return members.map((member) => ({
      ...member,
      userId: String(member.userId),
      userName: member.userName ?? '',
    }))
  }, GET_DEPARTMENT_USER_LIST)

/** `orderNum` is the new position, from 0. */
export const orderDepartmentUserList = post<
  (Pick<DepartmentMember, 'userId' | 'orderId' | 'branch'> & { orderNum: number })[]
>('/nurseScheduling/addressBookOrder/update')

// Settings -------------------------------------------------------------------------------------

export type ScheduleSettings = {
  /** "0" plans by the week, "1" by half months, "2" by months. */
  mode?: string
  /** "周一" to "周六" or "周天", or a day of the month such as "1日"; old records have "MONDAY". */
  firstDayOfCycle?: string
  /** "0" hours, "1" days. */
  workTimeUnit?: string
  cycleWorkingHour?: number
  dailyWorkingHour?: number
  isOvertimeDeductionIncludedInBalance?: string
  isOvertimeDeductionAccurateToMinute?: string
  alertsEnable?: string
  /** The day and the hour of the reminder, as JSON text: {"下周期开始前1日":"18:00"}. */
  alertsDateTime?: string
}

export const alertTime = ({ alertsDateTime }: ScheduleSettings) =>
  parseJson<Record<string, string>>(alertsDateTime, {})

export const getSetDetail = () =>
  request(async (api) => {
    const address = '/nurseScheduling/setting/details'
    const settings = (await api.post<ScheduleSettings | undefined>(address, { data: {} })) ?? {}
    const { mode } = settings
    const hours = withNumbers(settings, ['cycleWorkingHour', 'dailyWorkingHour'])
    return mode === undefined ? hours : { ...hours, mode: String(mode) }
  }, GET_SET_DETAIL)

const inTurn = createQueue()

/** Changes only the given settings. The server takes the whole record, so the latest one is loaded first. */
export const changeSettings =
  (changed: ScheduleSettings): Thunk<Promise<void>> =>
  (dispatch) =>
    inTurn(async () => {
      const stored = await dispatch(getSetDetail())
      await dispatch(updateSetDetail({ ...stored, ...changed }))
    })

/** `settings` is the whole record, which also replaces the one in the store. */
export const updateSetDetail = (settings: ScheduleSettings) =>
  request(
    (api) => api.post('/nurseScheduling/setting/update', { data: settings }),
    UPDATE_SET_DETAIL,
    { settings },
  )

// Rules of the automatic schedule --------------------------------------------------------------

export type ScheduleRule = DepartmentQuery & {
  id?: number
  ruleName?: string
  ruleCode: keyof RuleData
  /** The rule's `RuleData` as JSON text. */
  data: string
}

export type RuleData = {
  /** Members that the automatic schedule leaves out. */
  NOT_JOIN_USER_LIST: { userId: string; userName: string }[]
  /** The shifts that all members work in turn. `groupLineId` is the id of their `ShiftCombination`. */
  CYCLE: { id: number; name: string; groupId?: number; color?: string; groupLineId: number }[]
  /** The minimum number of nurses for each shift: seven lists, one for each day from Sunday on. */
  TYPE_NUM_MIN: { name: string; min: number }[][]
}

export const ruleData = <Code extends keyof RuleData>(rules: ScheduleRule[], code: Code) =>
  parseJson<unknown[]>(rules.find((rule) => rule.ruleCode === code)?.data, []) as RuleData[Code]

export const getScheduleRuleList = postForList<DepartmentQuery, ScheduleRule>(
  '/nurseScheduling/rule/list',
)

const addRule = post<ScheduleRule>('/nurseScheduling/rule/insert')
const changeRule = post<ScheduleRule>('/nurseScheduling/rule/update')

export const updateScheduleRuleList = (rule: ScheduleRule) =>
  rule.id ? changeRule(rule) : addRule(rule)

// Kinds of leave -------------------------------------------------------------------------------

export type LeaveType = { id: number; name: string; description?: string }

export const getVacationList = post<PageQuery, Page<LeaveType>>(
  '/nurseScheduling/vacation/list',
  asPage,
)
export const addVacation = post<Omit<LeaveType, 'id'>>('/nurseScheduling/vacation/add')
export const updateVacation = post<LeaveType>('/nurseScheduling/vacation/update')
export const delVacation = post<ById>('/nurseScheduling/vacation/delete')
