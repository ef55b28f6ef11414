import { isUnanswered } from '@/api/failure'
import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'
import type { ExamScreens } from '@/routes/routes'

/** What a paper belongs to: an exam, a meeting, a course or a battle (a quiz against other users). */
export type Occasion = Pick<
  ExamScreens['ExamDetail'],
  'type' | 'meetId' | 'courseId' | 'battleRoomId'
>

type Answer = {
  text: string
  /** When the server was last known to have this text. */
  savedAt?: number
}

export type Answers = { [questionId: string]: Answer | undefined }
export type SavedAnswers = { [questionId: string]: Required<Answer> }

type Kept = {
  answers: Answers
  occasion?: Occasion
  /** The paper was sent, but no response arrived: the server may have it. */
  wasSent?: boolean
  /** When the time for the paper is over. Deleted once that has happened while the paper was open. */
  endTime?: number
}

/** `wasSent`: an earlier attempt got no response, so the server may have the paper already. */
type Task<Result> = (wasSent?: boolean) => Promise<Result>

export type PaperDraft = Awaited<ReturnType<typeof openPaperDraft>>

/** The papers that are being sent, by their ids. Opening such a paper again waits for the response. */
const submissions = new Map<string, Promise<unknown>>()

/** Opens what the device stores of a paper. It is deleted once the server has the paper. */
export async function openPaperDraft(id: string) {
  await submissions.get(id)
  const { person } = session
  const own = ownStorage({ isLasting: true })
  const name = `EXAM_${id}`
  const kept: Kept = { answers: {}, ...(await own.get<Kept>(name).catch(() => undefined)) }

  let isHandedIn = false

  function keep(change: Partial<Kept>) {
    Object.assign(kept, change)
    // If the device can't store the answers, the user can still hand them in.
    if (!isHandedIn) own.save(name, kept).catch(() => {})
  }
  const discard = () => own.delete(name).catch(() => {})

  async function send<Result>(task: Task<Result>) {
    const { wasSent } = kept
    // The page may be reloaded before the response arrives.
    keep({ wasSent: true })
    try {
      const result = await task(wasSent)
      isHandedIn = true
      discard()
      return result
    } catch (failure) {
      if (!isUnanswered(failure)) keep({ wasSent })
      throw failure
    }
  }

  return {
    kept,
    keep,
    discard,
    /** Sends the paper with `task`, and deletes the draft once the server has the paper. */
    handIn<Result>(task: Task<Result>) {
      const result = send(task)
      const end = result.catch(() => {}).then(() => submissions.delete(id))
      submissions.set(id, end)
      return result
    },
    /** False once the user has signed out, or somebody else has signed in. */
    hasSameUser: () => session.person === person,
  }
}

/** Stores what a paper belongs to, because the examiner's QR code contains only the paper's id. */
export async function noteOccasion(id: string, occasion: Occasion) {
  const { keep } = await openPaperDraft(id)
  keep({ occasion })
}

/**
 * Merges the answers of this device and of the server. A change that the server doesn't have yet is the
 * newest. Otherwise the later answer counts, since the user may have gone on with another device.
 */
export function newestAnswers(onDevice: Answers, onServer: SavedAnswers): Answers {
  const newer = Object.entries(onServer).filter(([id, { savedAt }]) => {
    const local = onDevice[id]
    return !local || (local.savedAt && local.savedAt < savedAt)
  })
  return { ...onDevice, ...Object.fromEntries(newer) }
}
