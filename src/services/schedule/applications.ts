import { withNumbers } from '../numbers'
import { asPageOf, type Page, type PageQuery } from '../page'
import { type ById, post, postForList } from './post'
import type { ShiftType } from './shiftRecords'

type Decision = 'Y' | 'N'
/** "W" waits for a decision. */
export type ApplicationStatus = 'W' | Decision

type Application = { id: number; reason?: string; applicationTime?: string }
type Decided = { adminVerifyStatus: ApplicationStatus }
type Decide = ById & { adminVerifyStatus: Decision }

// Leave ----------------------------------------------------------------------------------------

type LeaveForm = { vacationId: number; startDate: string; endDate: string; reason?: string }
export type LeaveApplication = Application &
  Decided &
  LeaveForm & { userName?: string; vacationName?: string }

export const getAskLeave = post<PageQuery & { adminVerifyStatus: '' }, Page<LeaveApplication>>(
  '/nurseScheduling/application/vacation/list',
)
export const getAskLeaveDetail = post<ById, LeaveApplication>(
  '/nurseScheduling/application/vacation/infoById',
)
export const addAskLeave = post<LeaveForm>('/nurseScheduling/application/vacation/add')
export const updateAskLeave = post<Decide>('/nurseScheduling/application/vacation/update')
export const delAskLeave = post<ById>('/nurseScheduling/application/vacation/delete')

// Added and deducted hours ---------------------------------------------------------------------

/** `type`: 0 adds hours, 1 deducts them. `date` is sent as "YYYY-MM-DD". */
type OvertimeForm = { type: number; date: string; overtime: number; reason?: string }
export type OvertimeApplication = Application &
  OvertimeForm & {
    userName?: string
    verifyStatus: ApplicationStatus
    verifyTime?: string
    adminUserName?: string
  }

const readHours = <Hours extends OvertimeApplication>(hours: Hours) => withNumbers(hours, ['type'])

export const getOverTimeList = post<PageQuery & { type: number }, Page<OvertimeApplication>>(
  '/nurseScheduling/application/overtime/list',
  asPageOf(readHours),
)
export const getOverTimeInfo = post<ById, OvertimeApplication>(
  '/nurseScheduling/application/overtime/infoById',
  readHours,
)
export const addOverTime = post<OvertimeForm>('/nurseScheduling/application/overtime/add')
export const updateOverTimeInfo = post<ById & { verifyStatus: Decision }>(
  '/nurseScheduling/application/overtime/update',
)
export const deleteOverTimeInfo = post<ById>('/nurseScheduling/application/overtime/delete')

// A change to another shift --------------------------------------------------------------------

type ChangeForm = { date: string; oldTypeId: number; newTypeId: number; reason?: string }
export type ChangeApplication = Application & Decided & ChangeForm & { userName?: string }

export const getChangeClass = post<PageQuery, Page<ChangeApplication>>(
  '/nurseScheduling/application/change/list',
)
export const getChangeClassDetail = post<ById, ChangeApplication>(
  '/nurseScheduling/application/change/infoById',
)
export const addChangeClass = post<ChangeForm>('/nurseScheduling/application/change/add')
export const updateChangeClass = post<Decide>('/nurseScheduling/application/change/update')
export const delChangeClass = post<ById>('/nurseScheduling/application/change/delete')
/** Resolves with the user's shifts on a day, written "YYYY-MM-DD". The first one is the shift to change. */
export const searchScheduleTypes = post<{ date: string }, { types?: ShiftType[] } | undefined>(
  '/nurseScheduling/application/change/types',
)

// A swap with a colleague ----------------------------------------------------------------------

type SwapShifts = { date: string; applicantTypeId: number; targetTypeId: number; reason?: string }
export type SwapApplication = Application &
  Decided &
  SwapShifts & { applicantUserName?: string; targetUserName?: string }

/** `transferQueryType`: 0 swaps that the user has requested, 1 swaps that colleagues have requested. */
export const getShiftScheduleList = post<
  PageQuery & { transferQueryType: number },
  Page<SwapApplication>
>('/nurseScheduling/application/transfer/list')
export const getTransferInfo = post<ById, SwapApplication>(
  '/nurseScheduling/application/transfer/infoById',
)
/** `date` and `shiftDate` are both the day of the swap, written "YYYY/MM/DD". */
export const addTransfer = post<SwapShifts & { shiftDate: string; targetUserId: string }>(
  '/nurseScheduling/application/transfer/add',
)
export const updateTransferInfo = post<Decide>('/nurseScheduling/application/transfer/update')
export const deleteTransferInfo = post<ById>('/nurseScheduling/application/transfer/delete')

// Approvals ------------------------------------------------------------------------------------

/** An application of any kind. Applications of different kinds may have the same id. */
export type ApprovalRow =
  | (SwapApplication & { dataType: 'transfer'; transferQueryType?: number })
  | (LeaveApplication & { dataType: 'vacation' })
  | (OvertimeApplication & { dataType: 'overtime' })
  | (ChangeApplication & { dataType: 'change' })

/** One step of an approval: who submitted the application or decided on it, and when. */
export type ApprovalNode = { createUser: string; fillDate: string; verifyStatus?: string }

/** `approvalStatus`: "N" still needs the user's decision, "Y" has it. */
export const getApprovalList = post<
  PageQuery & { dataType?: ApprovalRow['dataType'] | ''; approvalStatus: Decision },
  Page<ApprovalRow>
>(
  '/nurseScheduling/common/approval/list',
  asPageOf((row) => (row.dataType === 'overtime' ? readHours(row) : row)),
)

/** Applications for added or deducted hours have no approval steps. */
export const approvalNodeList = postForList<
  { businessId: number | string; type: 'vacation' | 'CHANGE' | 'transfer' },
  ApprovalNode
>('/nurseScheduling/approval/node/list', (node) => ({
  ...node,
  createUser: String(node.createUser),
}))
