/*
 * Serves the meetings and lets users register for them. The meetings are shared and stay
 * unchanged: joinMeet writes to the registrations of the user, and seenBy lays these over a
 * meeting together with its current phase. Lists, details and the user's joined meetings all pass
 * through seenBy, so they agree about the status. The open answers cope with a missing user, while
 * those in own rely on one.
 */
import type {
  checkLogin,
  getBannerList,
  getMeetDetailList,
  getMeetDynamicForm,
  getMeetInfo,
  getMeetList,
  getMeetRegistrationtype,
} from '@/services/meet'
import type { MeetInfo } from '@/services/meet.types'
import { answers, found, openAnswers, page, type Reply } from '../answers'
import { meetings, phaseOf } from '../data/meetings'
import { cover } from '../pictures'
import { hasProfile, perUser, type User } from '../users'

/**
 * The fields of a meeting that differ between users; seenBy spreads them over the meeting,
 * replacing 'JOIN_NOT'.
 */
type Registration = Pick<MeetInfo, 'joinStatus' | 'payStatus' | 'docNo'>

/** The registrations of each user, by the id of the meeting. */
export const registrations = perUser(
  () => new Map<string, Registration>([['2', { joinStatus: 'JOIN_OK' }]]),
)

export const findMeeting = (id: string) => found(meetings.find((meeting) => meeting.id === id))

/** A meeting as this user sees it. */
const seenBy = (user: User | undefined, meeting: MeetInfo): MeetInfo => ({
  ...meeting,
  meetStatus: phaseOf(meeting),
  joinStatus: 'JOIN_NOT',
  ...(user && registrations(user).get(meeting.id)),
})

/**
 * Follows the order in which the user registered, because a Map keeps the order of insertion.
 */
export const joinedMeetings = (user: User) =>
  [...registrations(user).keys()].map((id) => seenBy(user, findMeeting(id)))

const OWN_HOSPITAL = 1
const RECOMMENDED = 2
const ENDED = 1

const open = openAnswers({
  'POST /meetInfo/meetInfos': ({ user, body }): Reply<typeof getMeetList> => {
    const { dataType, isBefore } = body
    // A meeting must pass both conditions. With isBefore 1 and dataType 2, the ended meetings with
    // platformSupport 'Y' remain. A missing isBefore or another dataType switches off its
    // condition.
    const matching = meetings.filter(
      (meeting) =>
        (!isBefore || (phaseOf(meeting) === 'MEETING_END') === (isBefore === ENDED)) &&
        (dataType !== OWN_HOSPITAL || meeting.createUser === user?.info.hospital) &&
        (dataType !== RECOMMENDED || meeting.platformSupport === 'Y'),
    )
    const rows = matching.map((meeting) => seenBy(user, meeting))
    return page(rows, body, 'meetName')
  },

  'GET /meetInfo/banners/meet': (): Reply<typeof getBannerList> => [
    { picUrl: cover('people', 1) },
    { picUrl: cover('heart', 0) },
    { picUrl: cover('cap', 3) },
  ],

  'GET /meetInfo/getMeetInfoById/:id': ({ user, params }): Reply<typeof getMeetInfo> =>
    seenBy(user, findMeeting(params.id)),

  'GET /meetInfo/getMeetResourceList/:id': (): Reply<typeof getMeetDetailList> => [],

  'GET /checkToken': ({ user }): Reply<typeof checkLogin> => {
    // 89 stands for no user, 90 for a user whose profile is incomplete, 0 for one who can go on.
    if (!user) return 89
    return hasProfile(user) ? 0 : 90
  },
})

const own = answers({
  'GET /meetRegistrationtype/getRegistrationtypes/:id': (): Reply<
    typeof getMeetRegistrationtype
  > => [],

  'GET /meetInfo/getMeetDynamicForm/:id': (): Reply<typeof getMeetDynamicForm> => ({}),

  'POST /meetInfo/joinMeet': ({ user, body }) => {
    const { id, money } = findMeeting(body.meetId)
    // Cancelling removes the entry, so seenBy falls back to 'JOIN_NOT'.
    if (body.joinStatus === 2) registrations(user).delete(id)
    else {
      // A meeting with a fee starts as waiting for payment, although joinStatus is 'JOIN_OK' at
      // once.
      const payStatus = money ? 'JOIN_PAY_WAIT' : undefined
      registrations(user).set(id, { joinStatus: 'JOIN_OK', payStatus })
    }
  },
})

export const meet = [...open, ...own]
