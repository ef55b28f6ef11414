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

/** What the platform is to learn of a lesson. */
export type Study = {
  record?: StudyRecord
  /** Counts the lesson towards the task it was opened for. */
  view?: ViewRecord
  /** The lesson goes on: no refusal is told, and she is asked to sign in only once. */
  isUnderWay?: boolean
}

export const VIDEO = 2

const KEPT = '学习记录已保存，稍后自动提交'

const WAITING = 'STUDY_'
const inTurn = createQueue()
let lastName = 0
/** The login that has lapsed, and for which she has been asked to sign in. */
let lapsed = ''

/**
 * Hands in what she has studied. It stays on the device until the platform has answered, and goes out
 * in order: again after her sign-in, when the network is back, or when the app is opened next time.
 *
 * Where her work began earlier, `own` is the storage of that moment: nothing reaches whoever came since.
 */
export async function submitStudy(study: Study, own = ownStorage()) {
  lastName = Math.max(lastName + 1, Date.now())
  const name = `${WAITING}${lastName}`
  const isKept = await own.save(name, study).then(
    () => true,
    () => false,
  )
  if (isKept) {
    const stuck = await sendWaiting(name, !study.isUnderWay)
    if (!study.isUnderWay && stuck?.has(lessonOf(study))) toast.show(KEPT)
    return
  }
  // From a device that is full it goes out once.
  const failure = await inTurn(() => send(study, true, {})).catch((reason) => reason)
  tellEnd(study, failure)
}

/** Whether the platform is still to hear of anything. */
export const hasUnsentStudy = async () => (await ownStorage().names(WAITING)).length > 0

/** How far she has come with a video, by what the platform is still to hear. */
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

/** The page of the course shows a lesson that has ended, and she hears of an end that doesn't count. */
function tellEnd({ isUnderWay }: Study, failure?: unknown) {
  if (isUnderWay) return
  if (failure) showFailure(failure, '学习记录提交失败')
  eventBus.emit('@study-recorded')
}

const lessonOf = ({ record, view }: Study) => (record ?? view)?.courseId ?? ''

/** An entry that can't be read never will be: its key has stayed on another phone, for instance. */
const readOrDrop = (name: string, own: ReturnType<typeof ownStorage>) =>
  own.get<Study>(name).catch(async () => void (await own.delete(name)))

/** How long the platform is left alone once it has stumbled, in seconds: longer each time. */
const REST = { shortest: 30, longest: 900 }
let rest = REST.shortest

/**
 * From `newest` on, none has ever left. Of others the platform may know, though its answer got lost.
 * After a lapse only the end of a lesson asks her once more to sign in. Answers with the lessons that
 * still wait.
 */
const sendWaiting = (newest?: string, isEnd = false) =>
  inTurn(async () => {
    const own = ownStorage()
    const { token } = store.getState().auth
    const cfg = { noLoginPopup: !isEnd && lapsed === token }
    /** A lesson over which the server stumbles holds up no other one. */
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
          lapsed = token
          return undefined
        }
        if (isUnanswered(reason)) {
          stuck.add(lessonId)
          continue
        }
        refusal = reason
      }
      await own.delete(name)
      tellEnd(study, refusal)
    }
    if (stuck.size) sendSoon(rest)
    rest = stuck.size ? Math.min(rest * 2, REST.longest) : REST.shortest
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

/** Whether the platform has a record already, or a later one of the same lesson. */
async function isKnown({ courseId, courseContentType, playbackProgress }: StudyRecord) {
  const lesson = await store
    .dispatch(getCourseInfo({ id: courseId }, { noLoginPopup: true }))
    .catch((reason) => {
      // Her login may have ended with her visit: what follows would be credited to the next one.
      if (!isRefused(reason)) throw reason
    })
  if (lesson?.hasStudyStatus === 1) return true
  return courseContentType === VIDEO && Number(lesson?.learnedDuration ?? 0) >= playbackProgress
}

let timer: ReturnType<typeof setTimeout>

/** A whole hospital may get its network back at the same moment. */
function sendSoon(seconds: number) {
  clearTimeout(timer)
  timer = setTimeout(() => sendWaiting(), Math.random() * seconds * 1000)
}

onNetworkBack(() => sendSoon(3))

let sender = ''

function followLogin() {
  const { token } = store.getState().auth
  if (token === sender) return
  sender = token
  if (token) sendWaiting()
}
store.subscribe(followLogin)
followLogin()
