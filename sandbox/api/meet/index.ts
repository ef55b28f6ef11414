/*
 * Serves meetings, registration, tests and questionnaires, and adds the routes of the venue. A
 * registration goes through two steps: addMeetTransferInvoice keeps the answers to the form, and
 * joinMeet records the chosen type in registrations, from which seenBy and joinedMeetings work.
 * Meetings without a need to log in skip the second step. The id of the deposit form is accepted
 * in place of a meeting's id and leads to the nurse's record instead. Answers to forms and
 * questionnaires are kept per user and meeting.
 */
import type { myMeetAssessmentOverview, queryMeetTestResult } from '@/services/exam/assessment'
import type { getBannerList, getMeetList } from '@/services/meet/lists'
import type {
  createCert,
  getMeetDetailItem,
  getMeetDetailList,
  getMeetInfo,
} from '@/services/meet/meeting'
import type { getMeetQuestionnaireByformId } from '@/services/meet/questionnaires'
import type {
  checkLogin,
  checkWhiteUser,
  getMeetDynamicForm,
  getMeetRegistrationtype,
} from '@/services/meet/registration'
import { findPaper, MEETING_PAPER, meetingResultsOf } from '../../attempts'
import { depositFormOf, isDepositForm, nurseOf } from '../../care'
import { now } from '../../clock'
import { columnDetail, columnsOf } from '../../data/meetColumns'
import { registrationForms, registrationTypes, satisfaction } from '../../data/meetForms'
import { fixedMeetings, meetings, phaseOf } from '../../data/meetings'
import { cover } from '../../pictures'
import { cancelRegistration, registrations, seenBy } from '../../registrations'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../../routes'
import { hasProfile, perUser, type User } from '../../users'
import { venue } from './venue'

/** The answers of each user to registration forms, by the id of the meeting. */
const registrationAnswers = perUser(() => new Map<string, string>())

/** The users who are invited to exclusive meetings. */
const invited = ['周敏', '陈静']
/**
 * Matches by userName, so everybody with one of these names is invited. Without a user the result
 * is false.
 */
export const isInvited = (user?: User) => invited.includes(user?.info.userName ?? '')

/**
 * The meetings in fixedMeetings can be opened by their id but don't appear in the list, which
 * filters meetings alone. If both contain an id, the one from meetings wins.
 */
export const findMeeting = (id: string) =>
  found([...meetings, ...fixedMeetings].find((meeting) => meeting.id === id))

export const joinedMeetings = (user: User) =>
  [...registrations(user).keys()].map((id) => seenBy(user, findMeeting(id)))

const OWN_HOSPITAL = 1
const RECOMMENDED = 2
const ENDED = 1

const loginExpired = () => new Refusal('登录已过期，请重新登录', 99)

const forAll = openRoutes({
  'POST /meetInfo/meetInfos': ({ user, body }): Reply<typeof getMeetList> => {
    const { dataType, isBefore } = body
    // isBefore 1 keeps the ended meetings, another value such as 2 the rest, and a missing one
    // keeps both. dataType 1 narrows the list to the user's hospital, 2 to the meetings with
    // platformSupport 'Y'.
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

  'GET /meetInfo/getMeetResourceList/:id': ({ params }): Reply<typeof getMeetDetailList> =>
    columnsOf(params.id),

  'GET /meetInfo/getMeetResourceDetail/:id': ({ params }): Reply<typeof getMeetDetailItem> =>
    columnDetail(params.id),

  'GET /meetInfo/checkUser/:id': ({ user }): Reply<typeof checkWhiteUser> => isInvited(user),

  'GET /meetInfo/getMeetDynamicForm/:id': ({ user, params }): Reply<typeof getMeetDynamicForm> => {
    // Has to come before findMeeting, so that a user's deposit form isn't looked up as a meeting.
    if (user && isDepositForm(params.id)) return depositFormOf(user)
    const { formId = '', needLogin } = findMeeting(params.id)
    // Visitors may see the form unless the meeting insists on a login.
    if (!user && needLogin === 'Y') throw loginExpired()
    // If registrationForms has no entry for formId, JSON.stringify returns undefined and the reply
    // has no form. formData brings back the user's earlier answers.
    return {
      formId,
      needLogin,
      formBody: JSON.stringify(registrationForms[formId]),
      formData: user && registrationAnswers(user).get(params.id),
    }
  },

  'POST /meetInfo/addMeetTransferInvoice': ({ user, body }) => {
    // The deposit answers belong to the nurse, so neither the phase of a meeting nor a
    // registration plays a role.
    if (user && isDepositForm(body.meetId)) {
      nurseOf(user).depositAnswers = body.formData
      return
    }
    const meeting = findMeeting(body.meetId)
    // Checked before the login: for a closed meeting, a visitor reads that registration is over
    // and isn't sent to log in first.
    if (phaseOf(meeting) !== 'JOIN_START') throw new Refusal('报名已截止')
    if (!user && meeting.needLogin === 'Y') throw loginExpired()
    // The answers of a visitor are accepted but not kept, as there is no user to file them under.
    // Sending the form again replaces the earlier answers.
    if (user) registrationAnswers(user).set(meeting.id, body.formData)
    // The form alone registers for a meeting that is open to everybody.
    if (user && meeting.needLogin === 'N') registrations(user).set(meeting.id, 0)
  },

  'GET /checkToken': ({ user }): Reply<typeof checkLogin> => {
    if (!user) return 89
    return hasProfile(user) ? 0 : 90
  },
})

const forUsers = userRoutes({
  'GET /meetRegistrationtype/getRegistrationtypes/:id': ({
    params,
  }): Reply<typeof getMeetRegistrationtype> => registrationTypes[params.id] ?? [],

  'POST /meetInfo/joinMeet': ({ user, body }) => {
    const meeting = findMeeting(body.meetId)
    // Applies to cancelling, too: after this phase a registration can be neither made nor
    // withdrawn.
    if (phaseOf(meeting) !== 'JOIN_START') throw new Refusal('报名已截止')
    const { id, createUser, platformSupport } = meeting
    // Comes before the checks below, which would otherwise stop a registered user from cancelling
    // with '您已报名'.
    if (body.joinStatus === CANCEL) return cancelRegistration(user, id)
    // user.info.hospital and createUser both hold the userId of a hospital. Meetings with
    // platformSupport 'Y' are open to users of every hospital.
    if (platformSupport !== 'Y' && createUser !== user.info.hospital) {
      throw new Refusal('医院内部会议，非该医院用户不可参加！')
    }
    // Asks for the key and not for the value, because 0 is a valid value: the form route stores
    // it.
    if (registrations(user).has(id)) throw new Refusal('您已报名')
    // The value is the number of the registration type: '2' from the client is stored as 2.
    registrations(user).set(id, Number(body.registrationType))
  },

  'GET /meetInfo/downloadMeetCertPdf/:id': (): Reply<typeof createCert> => cover('shield', 0),

  'POST /question/getMeetTestResult': ({ user, body }): Reply<typeof queryMeetTestResult> => ({
    paperStatus: '1',
    testCount: 3,
    showScore: 'Y',
    testPaperResultList: meetingResultsOf(user, body.meetId),
    testPaperInfo: {
      ...findPaper(MEETING_PAPER),
      endTime: now().add(7, 'day').format('YYYY/MM/DD HH:mm'),
    },
  }),
  'POST /question/myMeetAssessmentOverview': ({
    user,
    body,
  }): Reply<typeof myMeetAssessmentOverview> => ({
    theoryScore: Math.max(...meetingResultsOf(user, body.meetId).map((one) => one.finalScore)),
    practiceList: [{ id: '1', paperName: '静脉穿刺', operateItem: '留置针', score: 96 }],
    defenseList: [],
  }),

  'POST /question/getQuestionnaire': ({ user, body }) => {
    // Just a check before the form is shown; submitQuestionnaire makes the entry that leads to
    // this refusal.
    if (feedback(user).has(body.meetId)) throw new Refusal('您已填写过该问卷')
  },
  'GET /question/getMeetQuestionnaire/:meetId/:formId': (): Reply<
    typeof getMeetQuestionnaireByformId
  > => ({ formBody: JSON.stringify(satisfaction) }),
  'POST /question/submitQuestionnaire': ({ user, body }) => {
    feedback(user).set(body.meetId, body.formData)
  },
})

/**
 * Declared below the handler that uses it. This works because the handler reads it when a request
 * comes in, after the module has loaded.
 */
const CANCEL = 2

/** The answers of each user to the questionnaire of a meeting, by the id of the meeting. */
const feedback = perUser(() => new Map<string, string>())

export const meet = [...forAll, ...forUsers, ...venue]
