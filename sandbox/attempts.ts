import type { Dayjs } from 'dayjs'
import type { PaperQuestion, PaperResult } from '@/services/exam/types'
import { now } from './clock'
import { type Paper, papers } from './data/papers'
import type { Question } from './data/questions'
import { found, Refusal } from './routes'
import { newId, perUser, type User } from './users'

type Attempt = {
  paperId: string
  start: Dayjs
  answers: Map<string, string>
  /** How often the candidate has left the app. */
  leaveCount: number
}

type StoredResult = PaperResult & {
  id: string
  paperId: string
  finalScore: number
  fillDate: string
} & Occasion

/** The lesson or the meeting whose exam it was. */
type Occasion = { courseId?: string; meetId?: string }

/** The paper of every meeting. */
export const MEETING_PAPER = '301'

/** The papers that each candidate is taking, and those that she has handed in, newest first. */
export const examRecordOf = perUser(() => ({
  attempts: [] as Attempt[],
  results: [
    toResult(findPaper(MEETING_PAPER), new Map(Object.entries({ Q1: 'C', Q2: 'ABC' })), {
      meetId: '2',
    }),
  ],
  /** The papers that the user may start, because a QR code was checked. */
  admitted: new Set<string>(),
}))

/** The candidate of each result, by the id of the result. */
const owners = new Map<string, User>()

export const findPaper = (id: string): Paper => found(papers.find((paper) => paper.id === id))

export const resultOf = (user: User, paperId: string) =>
  examRecordOf(user).results.find((result) => result.paperId === paperId)

/** Whether the user has passed the exam of a lesson. */
export const hasPassed = (user: User, courseId: string) =>
  examRecordOf(user).results.some((one) => one.courseId === courseId && one.isPass === 'Y')

/** The user's attempts at the exam of a meeting, newest first. */
export const meetingResultsOf = (user: User, meetId: string) =>
  examRecordOf(user).results.filter((one) => one.meetId === meetId)

const isRight = ({ questionKey }: Question, answer = '') =>
  answer.replaceAll('，', ',').replaceAll(' ', '') === questionKey

/** Starts or continues a paper. Its time runs from the moment when the candidate first opens it. */
export function openAttempt(user: User, paper: Paper): Attempt {
  const { attempts, admitted } = examRecordOf(user)
  if (paper.kind === 'real' && resultOf(user, paper.id)) {
    throw new Refusal('您已完成过该考核', 88)
  }
  if (paper.startType && !admitted.has(paper.id)) throw new Refusal('请先扫码签到', 88)
  const known = attempts.find(({ paperId }) => paperId === paper.id)
  if (known && (paper.kind === 'real' || timeLeft(known) > 0)) return known
  if (known) attempts.splice(attempts.indexOf(known), 1)
  const attempt = { paperId: paper.id, start: now(), answers: new Map(), leaveCount: 0 }
  attempts.unshift(attempt)
  return attempt
}

export const findAttempt = (user: User, id: string) =>
  examRecordOf(user).attempts.find(({ paperId }) => paperId === id)

/** In milliseconds. */
export const timeLeft = ({ paperId, start }: Attempt) =>
  start.add(findPaper(paperId).questionTimes, 'minute').diff(now())

function mark(questions: Question[], answers: Map<string, string>) {
  const newAnswers: PaperQuestion[] = questions.map((question) => {
    const answer = answers.get(question.id) ?? ''
    return { ...question, answer, isRight: isRight(question, answer) ? 'Y' : 'N' }
  })
  const right = newAnswers.filter((one) => one.isRight === 'Y')
  return {
    newAnswers,
    totalCount: questions.length,
    rightCount: right.length,
    errorCount: questions.length - right.length,
    finalScore: right.reduce((sum, { score = 0 }) => sum + score, 0),
  }
}

function toResult(paper: Paper, answers: Map<string, string>, { courseId, meetId }: Occasion) {
  const marks = mark(paper.questions, answers)
  const result: StoredResult = {
    id: newId(),
    paperId: paper.id,
    paperName: paper.paperName,
    fillDate: now().format('YYYY/MM/DD HH:mm'),
    courseId,
    meetId,
    ...marks,
  }
  // The exam of a lesson is passed with half of the answers.
  if (courseId) result.isPass = marks.rightCount >= marks.errorCount ? 'Y' : 'N'
  return result
}

/** A real exam can be handed in only once. Each check of a QR code admits the candidate to one attempt. */
export function handIn(
  user: User,
  paper: Paper,
  answers: Map<string, string>,
  occasion: Occasion,
): StoredResult {
  const { attempts, results, admitted } = examRecordOf(user)
  if (paper.kind === 'real' && resultOf(user, paper.id)) throw new Refusal('请勿重复提交')
  const attempt = findAttempt(user, paper.id)
  if (attempt) attempts.splice(attempts.indexOf(attempt), 1)
  admitted.delete(paper.id)
  const result = toResult(paper, answers, occasion)
  results.unshift(result)
  owners.set(result.id, user)
  return result
}

/** Deletes a result, so that the candidate can take the paper again. */
export function forgetResult(id: string) {
  const { results } = examRecordOf(found(owners.get(id)))
  owners.delete(id)
  results.splice(
    results.findIndex((result) => result.id === id),
    1,
  )
}
