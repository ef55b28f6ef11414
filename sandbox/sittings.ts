import type { Dayjs } from 'dayjs'
import type { PaperQuestion, PaperResult } from '@/services/exam/types'
import { found, Refusal } from './answers'
import { now } from './clock'
import { type Paper, papers } from './data/papers'
import type { Question } from './data/questions'
import { newId, perUser, type User } from './users'

type Sitting = { paperId: string; begun: Dayjs; answers: Map<string, string>; leaves: number }

type Sat = PaperResult & { id: string; paperId: string; finalScore: number; fillDate: string }

/** What each candidate does: the papers before her, and those that she has handed in, newest first. */
export const candidates = perUser(() => ({
  sittings: [] as Sitting[],
  results: [] as Sat[],
  /** The papers for which she has checked in. */
  admitted: new Set<string>(),
}))

/** Whose an answer sheet is, by its id. */
const owners = new Map<string, User>()

/** Papers that a battle has made come in beside those of the sample data. */
export const findPaper = (id: string): Paper => found(papers.find((paper) => paper.id === id))

export const resultOf = (user: User, paperId: string) =>
  candidates(user).results.find((result) => result.paperId === paperId)

const isRight = ({ questionKey }: Question, answer = '') =>
  answer.replaceAll('，', ',').replaceAll(' ', '') === questionKey

/** Begins a paper or goes on with it; its clock runs from the first look. */
export function openSitting(user: User, paper: Paper): Sitting {
  const { sittings, admitted } = candidates(user)
  if (paper.kind === 'real' && resultOf(user, paper.id)) {
    throw new Refusal('您已完成过该考核', 88)
  }
  if (paper.startType && !admitted.has(paper.id)) throw new Refusal('请先扫码签到', 88)
  const known = sittings.find(({ paperId }) => paperId === paper.id)
  if (known && (paper.kind === 'real' || timeLeft(known) > 0)) return known
  if (known) sittings.splice(sittings.indexOf(known), 1)
  const sitting = { paperId: paper.id, begun: now(), answers: new Map(), leaves: 0 }
  sittings.unshift(sitting)
  return sitting
}

export const findSitting = (user: User, id: string) =>
  candidates(user).sittings.find(({ paperId }) => paperId === id)

/** In milliseconds. */
export const timeLeft = ({ paperId, begun }: Sitting) =>
  begun.add(findPaper(paperId).questionTimes, 'minute').diff(now())

/** Marks every answer. */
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

/** Takes a paper. A formal one is taken once, and each check-in is good for one attempt. */
export function handIn(user: User, paper: Paper, answers: Map<string, string>): Sat {
  const { sittings, results, admitted } = candidates(user)
  if (paper.kind === 'real' && resultOf(user, paper.id)) throw new Refusal('请勿重复提交')
  const sitting = findSitting(user, paper.id)
  if (sitting) sittings.splice(sittings.indexOf(sitting), 1)
  admitted.delete(paper.id)
  const result = {
    id: newId(),
    paperId: paper.id,
    paperName: paper.paperName,
    fillDate: now().format('YYYY/MM/DD HH:mm'),
    ...mark(paper.questions, answers),
  }
  results.unshift(result)
  owners.set(result.id, user)
  return result
}

/** The candidate may take the paper again. */
export function forgetResult(id: string) {
  const { results } = candidates(found(owners.get(id)))
  owners.delete(id)
  results.splice(
    results.findIndex((result) => result.id === id),
    1,
  )
}
