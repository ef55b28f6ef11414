import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'
import type { ExamScreens } from '@/navigation/routes'

/** What a paper is taken for. */
export type Occasion = Pick<
  ExamScreens['ExamDetail'],
  'type' | 'meetId' | 'courseId' | 'battleRoomId'
>

/** By the ids of the questions. `isSaved`: the server has confirmed that it holds this text. */
export type Answers = { [questionId: string]: { text: string; isSaved?: boolean } | undefined }

type Kept = {
  answers: Answers
  occasion?: Occasion
  /** It was handed in and nobody answered: it may have arrived. */
  wasSent?: boolean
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
 * The newest answers: hers, unless the server has confirmed one and holds another by now, because she
 * went on elsewhere.
 */
export function newestAnswers(own: Answers, onServer: Answers): Answers {
  const isOutdated = (id: string) => own[id]?.isSaved && own[id].text !== onServer[id]?.text
  const newer = Object.entries(onServer).filter(([id]) => !own[id] || isOutdated(id))
  return { ...own, ...Object.fromEntries(newer) }
}
