import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens } from '@/routes/routes'
import { getExamDetail, getTestMsg, getUserExam } from '@/services/exam/papers'
import type { TestPaper, UndoneExam } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { type KeptPaper, type Occasion, openKeptPaper, type SavedAnswers } from '../keptPaper'
import { type QuestionItem, readQuestion } from '../questions'

/** A paper that lies open before her. */
export type OpenPaper = {
  id: string
  paper: TestPaper
  occasion: Occasion
  questions: QuestionItem[]
  /** What the server holds of her answers. */
  saved: SavedAnswers
  device: KeptPaper
}

/** The code of a refusal that trying again doesn't change. */
export const REFUSED = 88

/** Loads a paper with everything that was answered before: it would be handed in without it. */
export function usePaper(params: ExamScreens['ExamDetail']) {
  const { id } = params
  const dispatch = useDispatch()

  async function load(shown?: OpenPaper): Promise<OpenPaper> {
    if (!id) throw { code: REFUSED, msg: '试卷不存在' }
    const known = shown?.device
    // What it notes while the paper loads again would be lost to another one.
    const device = known?.isHers() ? known : await openKeptPaper(id)
    // Home may have named it a moment before it arrived: a look at it would begin another attempt.
    if (params.isFromHome && !device.kept.occasion) {
      const unfinished = await dispatch(getUserExam())
      const isIt = String(unfinished?.paperId) === String(id)
      if (!isIt) throw { code: REFUSED, msg: '该考试已交卷或已结束' }
    }
    const askedAt = Date.now()
    const [paper, undone] = await Promise.all([
      dispatch(getExamDetail(id)),
      dispatch(getUserExam()),
    ])
    if (!paper?.questions?.length) throw { code: REFUSED, msg: '试卷信息尚未初始化' }

    const { type, meetId, courseId, battleRoomId } = params
    const { occasion = { type: 'REAL' } } = device.kept
    const isFormal = (type ?? occasion.type) === 'REAL'
    const isAnew = device !== known && !isFormal && (await dropEnded(device))
    const total = paper.questions.length
    return {
      id,
      paper,
      // Home and the scanners know only the id.
      occasion: type ? { type, meetId, courseId, battleRoomId } : occasion,
      questions: paper.questions.map((question, index) =>
        readQuestion(question, { index, total, isInPaper: true }),
      ),
      saved: isAnew ? {} : answersOf(id, askedAt, undone),
      device,
    }
  }

  /** She left a paper halfway, and its time has run out: the server lets her begin anew. */
  async function dropEnded({ kept, keep }: KeptPaper) {
    const { endTime, wasSent } = kept
    if (wasSent || !endTime || endTime > Date.now()) return false
    const attempt = await dispatch(getTestMsg(id))
    if (!attempt?.remainingTime) return false
    keep({ answers: {} })
    return true
  }

  return useRecord(id, load)
}

/** The server tells of one unfinished paper, which may be another one. */
function answersOf(id: string, savedAt: number, undone?: UndoneExam): SavedAnswers {
  if (String(undone?.paperId) !== String(id)) return {}
  const answers = undone?.examineQuestAnswerRecordModels ?? []
  return Object.fromEntries(
    answers.map(({ questionId, userAnswer = '' }) => [questionId, { text: userAnswer, savedAt }]),
  )
}
