import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens } from '@/routes/routes'
import { getExamDetail, getTestMsg, getUserExam } from '@/services/exam/papers'
import type { TestPaper, UndoneExam } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { type Occasion, openPaperDraft, type PaperDraft, type SavedAnswers } from '../paperDraft'
import { type QuestionItem, readQuestion } from '../questions'

export type OpenPaper = {
  id: string
  paper: TestPaper
  occasion: Occasion
  questions: QuestionItem[]
  /** The answers that the server has. */
  saved: SavedAnswers
  draft: PaperDraft
}

/** The code of a failure that trying again can't solve. */
export const REFUSED = 88

/** Loads a paper with its earlier answers, which are handed in with the new ones. */
export function usePaper(params: ExamScreens['ExamDetail']) {
  const { id } = params
  const dispatch = useDispatch()

  async function load(shown?: OpenPaper): Promise<OpenPaper> {
    if (!id) throw { code: REFUSED, msg: '试卷不存在' }
    const current = shown?.draft
    // The user may go on answering while the paper reloads. Only the current draft gets these answers.
    const draft = current?.hasSameUser() ? current : await openPaperDraft(id)
    // Home may still offer a paper that has just been handed in. Loading it would start a new attempt.
    if (params.isFromHome && !draft.kept.occasion) {
      const unfinished = await dispatch(getUserExam())
      const isUnfinished = String(unfinished?.paperId) === String(id)
      if (!isUnfinished) throw { code: REFUSED, msg: '该考试已交卷或已结束' }
    }
    const askedAt = Date.now()
    const [paper, undone] = await Promise.all([
      dispatch(getExamDetail(id)),
      dispatch(getUserExam()),
    ])
    if (!paper?.questions?.length) throw { code: REFUSED, msg: '试卷信息尚未初始化' }

    const { type, meetId, courseId, battleRoomId } = params
    const { occasion = { type: 'REAL' } } = draft.kept
    const isFormal = (type ?? occasion.type) === 'REAL'
    const isNewAttempt = draft !== current && !isFormal && (await dropExpiredAnswers(draft))
    const total = paper.questions.length
    return {
      id,
      paper,
      // Home and the QR code scanner open a paper without a `type`.
      occasion: type ? { type, meetId, courseId, battleRoomId } : occasion,
      questions: paper.questions.map((question, index) =>
        readQuestion(question, { index, total, isInPaper: true }),
      ),
      saved: isNewAttempt ? {} : answersOf(id, askedAt, undone),
      draft,
    }
  }

  /**
   * Deletes the stored answers if their attempt ended after the user had left the paper, and the server has
   * started a new one. Returns whether the answers were deleted.
   */
  async function dropExpiredAnswers({ kept, keep }: PaperDraft) {
    const { endTime, wasSent } = kept
    if (wasSent || !endTime || endTime > Date.now()) return false
    const attempt = await dispatch(getTestMsg(id))
    if (!attempt?.remainingTime) return false
    keep({ answers: {} })
    return true
  }

  // The server starts the time of an exam when it sends the paper.
  return useRecord(id, load, undefined, { asksOnce: true })
}

/** `undone` is the only unfinished paper that the server names. It may be another one than `id`. */
function answersOf(id: string, savedAt: number, undone?: UndoneExam): SavedAnswers {
  if (String(undone?.paperId) !== String(id)) return {}
  const answers = undone?.examineQuestAnswerRecordModels ?? []
  return Object.fromEntries(
    answers.map(({ questionId, userAnswer = '' }) => [questionId, { text: userAnswer, savedAt }]),
  )
}
