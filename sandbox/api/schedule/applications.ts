/*
 * Takes applications for swaps, leave, overtime and shift changes from request to decision. All
 * kinds share one list on the ward's schedule, newest first, and row.dataType tells them apart.
 * The function routesOf builds the same routes for each kind. A new application waits with status
 * 'W'; the update route checks who decides, stores the decision and, for 'Y', lets carryOut change
 * the plan. The approval list at the end shows all kinds together to the person who may decide on
 * them.
 */
import type { ApplicationStatus, ApprovalRow } from '@/services/schedule/applications'
import { asDay } from '@/utils/days'
import { now } from '../../clock'
import { found, page, Refusal, userRoutes } from '../../routes'
import type { User } from '../../users'
import { type Application, daysOf, entriesOn, nextId, scheduleOf, setEntries } from '../../ward'

type Kind = ApprovalRow['dataType']

const time = () => now().format('YYYY-MM-DD HH:mm')
/**
 * Overtime keeps its status in a different field from the other kinds, so code that needs the
 * status of any application should ask here.
 */
const statusOf = ({ row }: Application) =>
  row.dataType === 'overtime' ? row.verifyStatus : row.adminVerifyStatus

/**
 * Ids are counted separately for each kind, so a swap and a leave request can have the same id.
 * The kind is needed to pick the right one.
 */
const find = (user: User, dataType: Kind, id: unknown) =>
  found(
    scheduleOf(user).applications.find(
      ({ row }) => row.dataType === dataType && row.id === Number(id),
    ),
  )

/** The colleague decides on a swap, the head nurse on everything else. */
const canDecide = (user: User, { targetUserId }: Application) =>
  targetUserId ? targetUserId === user.info.userId : Boolean(user.isHeadNurse)

/** Changes the plan when an application is approved. */
function carryOut(user: User, { row, userId, targetUserId = '' }: Application) {
  // Overtime has no branch below: its approval is recorded, but the plan stays as it is.
  const ward = scheduleOf(user)
  if (row.dataType === 'transfer') {
    const day = asDay(row.date)
    // Must be read before the first setEntries, which overwrites this day. Otherwise the colleague
    // would get her own shifts back. With a day shift here and a night shift there, the two end up
    // exchanged.
    const ownShifts = entriesOn(ward, userId, day)
    setEntries(ward, userId, day, entriesOn(ward, targetUserId, day))
    setEntries(ward, targetUserId, day, ownShifts)
  } else if (row.dataType === 'vacation') {
    const { vacationName = '' } = row
    const leave = { name: vacationName, color: '#FC7032', mode: 1, vacation: [{ vacationName }] }
    // The leave takes the place of the shifts planned on each of these days.
    for (const day of daysOf(asDay(row.startDate), asDay(row.endDate))) {
      setEntries(ward, userId, day, [leave])
    }
  } else if (row.dataType === 'change') {
    const day = asDay(row.date)
    // Only the shift that is to be exchanged is replaced; others on that day stay. With shifts 3
    // and 5, oldTypeId 3 and newTypeId 4, the day becomes 4 and 5.
    const entries = entriesOn(ward, userId, day).map((entry) =>
      entry.id === row.oldTypeId
        ? found(ward.shiftTypes.find(({ id }) => id === row.newTypeId))
        : entry,
    )
    setEntries(ward, userId, day, entries)
  }
}

/** The routes that every kind of application has. `moreFields` returns what the server adds to a new one. */
function routesOf(
  dataType: Kind,
  moreFields: (user: User, body: Record<string, unknown>) => object,
) {
  const isOvertime = dataType === 'overtime'
  const table = userRoutes({
    'POST /list': ({ user, body }) => {
      // Chooses between the applications addressed to the user and those that she made herself.
      const isReceived = Number(body.transferQueryType) === 1
      const list = scheduleOf(user).applications.filter(
        (one) =>
          one.row.dataType === dataType &&
          (isReceived ? one.targetUserId : one.userId) === user.info.userId &&
          (!isOvertime || (one.row as { type?: number }).type === body.type),
      )
      return page(
        list.map(({ row }) => row),
        body,
      )
    },

    'POST /infoById': ({ user, body }) => find(user, dataType, body.id).row,

    'POST /add': ({ user, body }) => {
      const { applications: all } = scheduleOf(user)
      const { userId, userName } = user.info
      const status: ApplicationStatus = 'W'
      // Passes only the rows of this kind to nextId, which gives each kind its own numbering.
      const id = nextId(all.flatMap(({ row }) => (row.dataType === dataType ? row : [])))
      // The order matters: the body comes first, so a client cannot choose the id, applicant name,
      // time or status. The result of moreFields comes after the body so that it can blank out a
      // field that was sent.
      const row = {
        ...body,
        id,
        dataType,
        userName,
        applicationTime: time(),
        ...moreFields(user, body),
        [isOvertime ? 'verifyStatus' : 'adminVerifyStatus']: status,
      } as ApprovalRow
      const nodes = [{ createUser: userId, fillDate: time(), verifyStatus: status }]
      // The colleague's id is kept beside the row, because the row of a swap goes out without it
      // while canDecide and the list route still need it.
      all.unshift({ row, userId, targetUserId: body.targetUserId, nodes })
    },

    'POST /update': ({ user, body }) => {
      const application = find(user, dataType, body.id)
      // Both checks come before any change. The second one keeps a decided application from being
      // carried out again, which for a swap would undo it.
      if (!canDecide(user, application)) throw new Refusal('您无权审批该申请')
      if (statusOf(application) !== 'W') throw new Refusal('该申请已审批')
      const decision = isOvertime ? body.verifyStatus : body.adminVerifyStatus
      const { userId, userName } = user.info
      // This also moves the status, since the body contains the decision. The stored id is put
      // back because the body may have it as a string, which the strict comparison in find would
      // miss.
      Object.assign(application.row, body, { id: application.row.id })
      if (isOvertime)
        Object.assign(application.row, { verifyTime: time(), adminUserName: userName })
      // The approval list uses this to show people what they have decided.
      application.decidedBy = userId
      application.nodes.unshift({ createUser: userId, fillDate: time(), verifyStatus: decision })
      if (decision === 'Y') carryOut(user, application)
    },

    'POST /delete': ({ user, body }) => {
      const ward = scheduleOf(user)
      const application = find(user, dataType, body.id)
      // Only the applicant can withdraw, and only while no decision has been made, since a
      // deletion does not restore the plan.
      if (application.userId !== user.info.userId) throw new Refusal('只能撤回自己的申请')
      if (statusOf(application) !== 'W') throw new Refusal('该申请已审批，无法撤回')
      ward.applications = ward.applications.filter((one) => one !== application)
    },
  })
  // The table above has only the endings of the paths. For leave, '/list' becomes
  // '/nurseScheduling/application/vacation/list'.
  return table.map((route) => ({
    ...route,
    path: `/nurseScheduling/application/${dataType}${route.path}`,
  }))
}

export const applications = [
  ...routesOf('transfer', (user, { targetUserId }) => {
    const target = scheduleOf(user).members.find(({ info }) => info.userId === targetUserId)
    const { userName } = found(target).info
    // The lists contain the colleague's name, but not her id.
    return {
      applicantUserName: user.info.userName,
      targetUserName: userName,
      targetUserId: undefined,
    }
  }),
  ...routesOf('vacation', (user, { vacationId }) => {
    // The name is copied into the row, so renaming the leave type later does not change this
    // application. It is also the name that carryOut puts into the plan.
    const type = scheduleOf(user).leaveTypes.find(({ id }) => id === vacationId)
    return { vacationName: found(type).name }
  }),
  ...routesOf('overtime', () => ({})),
  ...routesOf('change', () => ({})),

  ...userRoutes({
    'POST /nurseScheduling/application/change/types': ({ user, body }) => ({
      types: entriesOn(scheduleOf(user), user.info.userId, asDay(body.date)),
    }),

    'POST /nurseScheduling/common/approval/list': ({ user, body }) => {
      const { approvalStatus, dataType, param = '' } = body
      // With approvalStatus 'N' these are the applications that still wait for this user,
      // otherwise those that she decided. The search runs over the JSON of the row, so it matches
      // text in any field.
      const list = scheduleOf(user).applications.filter(
        (one) =>
          canDecide(user, one) &&
          (approvalStatus === 'N' ? statusOf(one) === 'W' : one.decidedBy === user.info.userId) &&
          (!dataType || one.row.dataType === dataType) &&
          JSON.stringify(one.row).includes(param),
      )
      // Marks swaps as received ones, in a copy, so the stored row stays as it was.
      const rows = list.map(({ row }) =>
        row.dataType === 'transfer' ? { ...row, transferQueryType: 1 } : row,
      )
      // The search has been done above, so its text is not handed on to page.
      return page(rows, { ...body, param: '' })
    },

    'POST /nurseScheduling/approval/node/list': ({ user, body }) =>
      find(user, body.type.toLowerCase(), body.businessId).nodes,
  }),
]
