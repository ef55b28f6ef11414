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

/** Who did something about an application, and when. */
export type Step = { title?: string; info?: string; status?: string }

/** What can be done about each kind, and the page to which a shared one leads. */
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

/** A link that says nothing of who opens it: the record names who is asked. */
export const sharedPage = (type: ApplicationKind, id: number, title: string, reason?: string) => ({
  title,
  description: `申请理由：${reason || '无'}`,
  link: `${config.domain}${config.routerBase}${flows[type].page}?id=${id}`,
  picture: config.applicationShareUrl,
})
