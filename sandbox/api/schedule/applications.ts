import type { ApplicationStatus, ApprovalRow } from '@/services/schedule/applications'
import { asDay } from '@/utils/days'
import { answers, found, page, Refusal } from '../../answers'
import { now } from '../../clock'
import type { User } from '../../users'
import { daysOf, entriesOn, type Filed, scheduleOf, setEntries } from '../../ward'

type Kind = ApprovalRow['dataType']

const time = () => now().format('YYYY-MM-DD HH:mm')
const statusOf = ({ row }: Filed) =>
  row.dataType === 'overtime' ? row.verifyStatus : row.adminVerifyStatus

const find = (user: User, dataType: Kind, id: unknown) =>
  found(
    scheduleOf(user).filed.find(({ row }) => row.dataType === dataType && row.id === Number(id)),
  )

/** Whether an application waits for this nurse's word, or once did. */
const isFor = (user: User, { targetUserId }: Filed) =>
  targetUserId ? targetUserId === user.info.userId : Boolean(user.isHeadNurse)

/** What an application has changed in the plan once it is approved. */
function carryOut(user: User, { row, userId, targetUserId = '' }: Filed) {
  const ward = scheduleOf(user)
  if (row.dataType === 'transfer') {
    const day = asDay(row.date)
    const own = entriesOn(ward, userId, day)
    setEntries(ward, userId, day, entriesOn(ward, targetUserId, day))
    setEntries(ward, targetUserId, day, own)
  } else if (row.dataType === 'vacation') {
    const { vacationName = '' } = row
    const leave = { name: vacationName, color: '#FC7032', mode: 1, vacation: [{ vacationName }] }
    for (const day of daysOf(asDay(row.startDate), asDay(row.endDate))) {
      setEntries(ward, userId, day, [leave])
    }
  } else if (row.dataType === 'change') {
    const day = asDay(row.date)
    const entries = entriesOn(ward, userId, day).map((entry) =>
      entry.id === row.oldTypeId
        ? found(ward.shiftTypes.find(({ id }) => id === row.newTypeId))
        : entry,
    )
    setEntries(ward, userId, day, entries)
  }
}

/** The six answers that each kind of application has. */
function answersOf(
  dataType: Kind,
  complete: (user: User, body: Record<string, unknown>) => object,
) {
  const isHours = dataType === 'overtime'
  const table = answers({
    'POST /list': ({ user, body }) => {
      const isReceived = Number(body.transferQueryType) === 1
      const list = scheduleOf(user).filed.filter(
        (one) =>
          one.row.dataType === dataType &&
          (isReceived ? one.targetUserId : one.userId) === user.info.userId &&
          (!isHours || (one.row as { type?: number }).type === body.type),
      )
      return page(
        list.map(({ row }) => row),
        body,
      )
    },

    'POST /infoById': ({ user, body }) => find(user, dataType, body.id).row,

    'POST /add': ({ user, body }) => {
      const { filed } = scheduleOf(user)
      const { userId, userName } = user.info
      const status: ApplicationStatus = 'W'
      const id = filed.filter(({ row }) => row.dataType === dataType).length + 1
      const row = {
        ...body,
        id,
        dataType,
        userName,
        applicationTime: time(),
        ...complete(user, body),
        [isHours ? 'verifyStatus' : 'adminVerifyStatus']: status,
      } as ApprovalRow
      const nodes = [{ createUser: userId, fillDate: time(), verifyStatus: status }]
      filed.unshift({ row, userId, targetUserId: body.targetUserId, nodes })
    },

    'POST /update': ({ user, body }) => {
      const application = find(user, dataType, body.id)
      if (!isFor(user, application)) throw new Refusal('您无权审批该申请')
      if (statusOf(application) !== 'W') throw new Refusal('该申请已审批')
      const decision = isHours ? body.verifyStatus : body.adminVerifyStatus
      const { userId, userName } = user.info
      Object.assign(application.row, body, { id: application.row.id })
      if (isHours) Object.assign(application.row, { verifyTime: time(), adminUserName: userName })
      application.decidedBy = userId
      application.nodes.unshift({ createUser: userId, fillDate: time(), verifyStatus: decision })
      if (decision === 'Y') carryOut(user, application)
    },

    'POST /delete': ({ user, body }) => {
      const ward = scheduleOf(user)
      const application = find(user, dataType, body.id)
      if (application.userId !== user.info.userId) throw new Refusal('只能撤回自己的申请')
      if (statusOf(application) !== 'W') throw new Refusal('该申请已审批，无法撤回')
      ward.filed = ward.filed.filter((one) => one !== application)
    },
  })
  return table.map((route) => ({
    ...route,
    path: `/nurseScheduling/application/${dataType}${route.path}`,
  }))
}

export const applications = [
  ...answersOf('transfer', (user, { targetUserId }) => {
    const target = scheduleOf(user).members.find(({ info }) => info.userId === targetUserId)
    const { userName } = found(target).info
    // The lists name the colleague by her name alone.
    return {
      applicantUserName: user.info.userName,
      targetUserName: userName,
      targetUserId: undefined,
    }
  }),
  ...answersOf('vacation', (user, { vacationId }) => {
    const type = scheduleOf(user).leaveTypes.find(({ id }) => id === vacationId)
    return { vacationName: found(type).name }
  }),
  ...answersOf('overtime', () => ({})),
  ...answersOf('change', () => ({})),

  ...answers({
    'POST /nurseScheduling/application/change/types': ({ user, body }) => ({
      types: entriesOn(scheduleOf(user), user.info.userId, asDay(body.date)),
    }),

    'POST /nurseScheduling/common/approval/list': ({ user, body }) => {
      const { approvalStatus, dataType, param = '' } = body
      const list = scheduleOf(user).filed.filter(
        (one) =>
          isFor(user, one) &&
          (approvalStatus === 'N' ? statusOf(one) === 'W' : one.decidedBy === user.info.userId) &&
          (!dataType || one.row.dataType === dataType) &&
          JSON.stringify(one.row).includes(param),
      )
      const rows = list.map(({ row }) =>
        row.dataType === 'transfer' ? { ...row, transferQueryType: 1 } : row,
      )
      return page(rows, { ...body, param: '' })
    },

    'POST /nurseScheduling/approval/node/list': ({ user, body }) =>
      find(user, body.type.toLowerCase(), body.businessId).nodes,
  }),
]
