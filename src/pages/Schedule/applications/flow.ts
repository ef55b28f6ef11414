import { config } from '@/config'
import {
  delAskLeave,
  delChangeClass,
  deleteOverTimeInfo,
  deleteTransferInfo,
  updateAskLeave,
  updateChangeClass,
  updateOverTimeInfo,
  updateTransferInfo,
} from '@/services/schedule/applications'

export type ApplicationKind = 'TRANSFER' | 'OVERTIME' | 'ASKLEAVE' | 'CHANGE'

/** Who sent an application or decided on it, and when. */
export type Step = { title?: string; info?: string; status?: string }

/** The requests for each kind of application, and the page that a shared link opens. */
export const flows = {
  TRANSFER: {
    decide: updateTransferInfo,
    withdraw: deleteTransferInfo,
    page: '/ShiftScheduleDetail',
  },
  OVERTIME: {
    decide: ({ id, adminVerifyStatus }: Parameters<typeof updateAskLeave>[0]) =>
      updateOverTimeInfo({ id, verifyStatus: adminVerifyStatus }),
    withdraw: deleteOverTimeInfo,
    page: '/OverTimeDetail',
  },
  ASKLEAVE: { decide: updateAskLeave, withdraw: delAskLeave, page: '/AskLeaveDetail' },
  CHANGE: { decide: updateChangeClass, withdraw: delChangeClass, page: '/ChangeClassDetail' },
}

/** The link contains no role: the page finds out the role of the user who opens it. */
export const sharedPage = (type: ApplicationKind, id: number, title: string, reason?: string) => ({
  title,
  description: `申请理由：${reason || '无'}`,
  link: `${config.domain}${config.routerBase}${flows[type].page}?id=${id}`,
  picture: config.applicationShareUrl,
})
