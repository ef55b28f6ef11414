import type { RequestConfig } from '@/api/client'
import { isExpiredLogin, isRefused, isUnanswered } from '@/api/failure'
import { ownStorage } from '@/api/ownStorage'
import { showFailure, toast } from '@/components/Toast/toasts'
import { onNetworkBack } from '@/platform/network'
import { addStudyRecord, addVideoRecord, getCourseInfo } from '@/services/course/lessons'
import type { StudyRecord } from '@/services/course/types'
import { createViewRecord, type ViewRecord } from '@/services/task'
import { store } from '@/store'
import { createQueue } from '@/utils/createQueue'
import { eventBus } from '@/utils/eventBus'

export type Study = {
  record?: StudyRecord
  /** Counts the lesson towards the task it was opened for. */
  view?: ViewRecord
  /** The lesson isn't finished: the user isn't told about failures, and is asked to sign in only once. */
  isUnderWay?: boolean
}

export const VIDEO = 2

const KEPT = '学习记录已保存，稍后自动提交'

const WAITING = 'STUDY_'
const inTurn = createQueue()
let lastSavedAt = 0
/** The expired token for which the user has been asked to sign in. */
let expiredToken = ''

/**
 * Sends what the user has studied. The records stay on the device until the server has responded, and are
 * sent in order: again after a sign-in, when the network is back, or when the app is opened next time.
 *
 * `own` is the storage that was created when the lesson began. So a colleague who has signed in since then gets
 * no credit for it.
 */
export async function submitStudy(study: Study, own = ownStorage()) {
  lastSavedAt = Math.max(lastSavedAt + 1, Date.now())
  const name = `${WAITING}${lastSavedAt}`
  const isKept = await own.save(name, study).then(
    () => true,
    () => false,
  )
  if (isKept) {
    const stuck = await sendWaiting(name, !study.isUnderWay)
    if (!study.isUnderWay && stuck?.has(lessonOf(study))) toast.show(KEPT)
    return
  }
  // The device has no room for the record, so it is sent only once.
  const failure = await inTurn(() => send(study, true, {})).catch((reason) => reason)
  reportEnd(study, failure)
}

export const hasUnsentStudy = async () => (await ownStorage().names(WAITING)).length > 0

/** How far the user has watched a video, according to the records that the server hasn't received yet. */
export async function unsentProgress(lessonId: string) {
  const own = ownStorage()
  let position = 0
  let isLearned = false
  for (const name of await own.names(WAITING).catch(() => [])) {
    const { record, isUnderWay } = (await readOrDrop(name, own)) ?? {}
    if (record?.courseId !== lessonId) continue
    position = Math.max(position, record.playbackProgress)
    isLearned ||= !isUnderWay
  }
  return { position, isLearned }
}

/** Lets the course's page load again, and tells the user if a finished lesson doesn't count. */
function reportEnd({ isUnderWay }: Study, failure?: unknown) {
  if (isUnderWay) return
  if (failure) showFailure(failure, '学习记录提交失败')
  eventBus.emit('@study-recorded')
}

const lessonOf = ({ record, view }: Study) => (record ?? view)?.courseId ?? ''

/** Deletes an entry that can't be decrypted, for example because its key is on the user's old phone. */
const readOrDrop = (name: string, own: ReturnType<typeof ownStorage>) =>
  own.get<Study>(name).catch(async () => void (await own.delete(name)))

/** The longest time until the next attempt after a failure, in seconds. It doubles each time. */
const RETRY_DELAY = { shortest: 30, longest: 900 }
let retryDelay = RETRY_DELAY.shortest

/**
 * Sends the stored records in order. Those from `newest` on are sent for the first time. The server may
 * know the others already, if only its response got lost.
 *
 * If the login has expired, the user is asked to sign in once, and then again at the end of each lesson
 * (`isEnd`). Returns the lessons whose records still wait, or undefined if the login has expired.
 */
const sendWaiting = (newest?: string, isEnd = false) =>
  inTurn(async () => {
    const own = ownStorage()
    const { token } = store.getState().auth
    const cfg = { noLoginPopup: !isEnd && expiredToken === token }
    /** Lessons with a record that got no response. Their later records wait, those of other lessons don't. */
    const stuck = new Set<string>()
    for (const name of (await own.names(WAITING)).sort()) {
      const study = await readOrDrop(name, own)
      const lessonId = lessonOf(study ?? {})
      if (!study || !lessonId || stuck.has(lessonId)) continue
      let refusal: unknown
      try {
        await send(study, !!newest && name >= newest, cfg)
      } catch (reason) {
        if (isExpiredLogin(reason)) {
          expiredToken = token
          return undefined
        }
        if (isUnanswered(reason)) {
          stuck.add(lessonId)
          continue
        }
        refusal = reason
      }
      await own.delete(name)
      reportEnd(study, refusal)
    }
    if (stuck.size) sendSoon(retryDelay)
    retryDelay = stuck.size ? Math.min(retryDelay * 2, RETRY_DELAY.longest) : RETRY_DELAY.shortest
    return stuck
  }).catch(() => undefined)

async function send({ record, view }: Study, isFirstTime: boolean, cfg: RequestConfig) {
  const { dispatch } = store
  if (record) {
    const { courseFid, courseId } = record
    const hasArrived = !isFirstTime && (await isKnown(record))
    if (!hasArrived) await dispatch(addStudyRecord(record, cfg))
    if (record.courseContentType === VIDEO) await dispatch(addVideoRecord({ courseFid, courseId }))
  }
  if (view) await dispatch(createViewRecord(view))
}

/** Whether the server already has this record, or a later one of the same lesson. */
async function isKnown({ courseId, courseContentType, playbackProgress }: StudyRecord) {
  const lesson = await store
    .dispatch(getCourseInfo({ id: courseId }, { noLoginPopup: true }))
    .catch((reason) => {
      // If the server refuses this request, the record is sent anyway. After any other failure it isn't: a
      // colleague may have signed in, and would get the credit.
      if (!isRefused(reason)) throw reason
    })
  if (lesson?.hasStudyStatus === 1) return true
  return courseContentType === VIDEO && Number(lesson?.learnedDuration ?? 0) >= playbackProgress
}

let timer: ReturnType<typeof setTimeout>

/** Waits for a random time, because a whole hospital may get its network back at the same moment. */
function sendSoon(seconds: number) {
  clearTimeout(timer)
  timer = setTimeout(() => sendWaiting(), Math.random() * seconds * 1000)
}

onNetworkBack(() => sendSoon(3))

let lastToken = ''

/** Sends the stored records when this file is loaded, and after each sign-in. */
function followLogin() {
  const { token } = store.getState().auth
  if (token === lastToken) return
  lastToken = token
  if (token) sendWaiting()
}
store.subscribe(followLogin)
followLogin()
