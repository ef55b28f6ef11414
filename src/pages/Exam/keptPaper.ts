import { isUnanswered } from '@/api/failure'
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

/** `wasSent`: with an earlier attempt, whose answer got lost. */
type Task<Answer> = (wasSent?: boolean) => Promise<Answer>

export type KeptPaper = Awaited<ReturnType<typeof openKeptPaper>>

/** What is being handed in, by the ids of the papers. She may leave one meanwhile, and begin it again. */
const underWay = new Map<string, Promise<unknown>>()

/** What the device keeps of a paper for the nurse who takes it, until it has been handed in. */
export async function openKeptPaper(id: string) {
  await underWay.get(id)
  const { person } = session
  const own = ownStorage({ isLasting: true })
  const name = `EXAM_${id}`
  const kept: Kept = { answers: {}, ...(await own.get<Kept>(name).catch(() => undefined)) }

  let isHandedIn = false

  function keep(change: Partial<Kept>) {
    Object.assign(kept, change)
    // A full store is no reason to disturb her.
    if (!isHandedIn) own.save(name, kept).catch(() => {})
  }
  const forget = () => own.delete(name).catch(() => {})

  async function send<Answer>(task: Task<Answer>) {
    const { wasSent } = kept
    // The page may be reloaded before an answer comes.
    keep({ wasSent: true })
    try {
      const answer = await task(wasSent)
      isHandedIn = true
      forget()
      return answer
    } catch (failure) {
      if (!isUnanswered(failure)) keep({ wasSent })
      throw failure
    }
  }

  return {
    kept,
    keep,
    forget,
    /** Hands the paper in with `task`, and forgets it once the server has it. */
    handIn<Answer>(task: Task<Answer>) {
      const answer = send(task)
      const end = answer.catch(() => {}).then(() => underWay.delete(id))
      underWay.set(id, end)
      return answer
    },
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
