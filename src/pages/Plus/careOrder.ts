import dayjs from 'dayjs'
import type { TagType } from '@/components/Tag'
import type { CareOrder, ServiceStatus } from '@/services/plus/types'
import { safeAdd, toTwoDecimals } from '@/utils/numberUtil'

/** How far an order is, as the nurse reads it. */
export const states: { [status in ServiceStatus]: { text: string; type: TagType } } = {
  WAIT: { text: '待接单', type: 'danger' },
  CONFIRM: { text: '待服务', type: 'warn' },
  ARRIVE: { text: '服务中', type: 'primary' },
  COMPLETE: { text: '已服务', type: 'success' },
  REJECT: { text: '已拒绝', type: 'info' },
  CANCEL: { text: '已终止', type: 'info' },
}

/** The time of a visit: "2026-03-01 08:00-10:30". */
export function formatServiceTime(start = '', end = ''): string {
  const [from, to] = [dayjs(start), dayjs(end)]
  if (!start || !end || !from.isValid() || !to.isValid()) return start
  return `${from.format('YYYY-MM-DD HH:mm')}-${to.format('HH:mm')}`
}

/** While the patient's number is masked, or unknown, she may not call. */
export const canCall = ({ patientPhone = '' }: CareOrder) =>
  !!patientPhone && !String(patientPhone).includes('*')

/** What she will earn, and of what it is made. */
export function formatIncome({ orderEarnings, activityEarnings }: CareOrder): string {
  const sum = toTwoDecimals(safeAdd(orderEarnings, activityEarnings))
  return `¥${sum}（服务金${toTwoDecimals(orderEarnings)}+奖励金${toTwoDecimals(activityEarnings)}）`
}
