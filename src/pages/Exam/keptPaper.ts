import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'
import type { ExamScreens } from '@/routes/routes'

/** What a paper is taken for. */
export type Occasion = Pick<
  ExamScreens['ExamDetail'],
  'type' | 'meetId' | 'courseId' | 'battleRoomId'
>

type Answer = {
  text: string
  /** The server is known to have held this text then. */
  savedAt?: number
}

/** By the ids of the questions. */
export type Answers = { [questionId: string]: Answer | undefined }
export type SavedAnswers = { [questionId: string]: Required<Answer> }

type Kept = {
  answers: Answers
  occasion?: Occasion
  /** It was handed in, and no answer has come: it may have arrived. */
  wasSent?: boolean
  /** When her attempt ends, as long as she hasn't seen it end. */
  endTime?: number
}

export type KeptPaper = Awaited<ReturnType<typeof openKeptPaper>>

/** What the device keeps of a paper for the nurse who takes it, until it has been handed in. */
export async function openKeptPaper(id: string) {
  const { person } = session
  const own = ownStorage({ isLasting: true })
  const name = `EXAM_${id}`
  const kept: Kept = { answers: {}, ...(await own.get<Kept>(name).catch(() => undefined)) }
  return {
    kept,
    keep(change: Partial<Kept>) {
      Object.assign(kept, change)
      // A full store is no reason to disturb her.
      own.save(name, kept).catch(() => {})
    },
    forget: () => own.delete(name).catch(() => {}),
    /** False once somebody else has signed in. */
    isHers: () => session.person === person,
  }
}

/** Remembers for what a paper is going to be taken: whoever scans a code learns only its id. */
export async function noteOccasion(id: string, occasion: Occasion) {
  const { keep } = await openKeptPaper(id)
  keep({ occasion })
}

/**
 * The newest answers: hers, unless the server had confirmed one and was asked again since. Where it
 * holds another by then, she went on elsewhere.
 */
export function newestAnswers(own: Answers, onServer: SavedAnswers): Answers {
  const newer = Object.entries(onServer).filter(([id, { savedAt }]) => {
    const hers = own[id]
    return !hers || (hers.savedAt && hers.savedAt < savedAt)
  })
  return { ...own, ...Object.fromEntries(newer) }
}
