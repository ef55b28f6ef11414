// Papers ---------------------------------------------------------------------------------------

/** What candidates see of their result: "Y" all of it, "W" all but the answers, "X" only the score, "N" nothing. */
export type ShowScore = 'Y' | 'W' | 'X' | 'N'

/** Who scans a QR code before a paper opens: nobody, the examiner, the candidate, or either of them. */
export type StartType = '' | 'examinerScan' | 'examineeScan' | 'allScan'

export type PaperItem = {
  id: string
  paperName: string
  /** "1" taken, "2" not yet open, "3" open, "4" over. */
  paperStatus?: string
  startTime?: string
  endTime?: string
  /** Minutes. */
  questionTimes?: number
  startType?: StartType
  showScore?: ShowScore
  /** Notes for the candidate. */
  paperContent?: string
  answerId?: string
  finalScore?: number
  passScore?: number
  /** "N": the examiner can't show the QR code yet. */
  showQrStatus?: string
}

export type TestPaper = {
  paperName: string
  paperIndex?: number | string
  /** Minutes. */
  questionTimes: number
  /** "N": candidates may leave the app only `allowLeafCount` times. */
  allowLeaf?: string
  allowLeafCount?: number
  showScore?: ShowScore
  questions: PaperQuestion[]
}

/** `questionName` may be a `QuestionContent` as JSON text, `questionInfo` a list of `QuestionOption`. */
export type PaperQuestion = {
  id: string
  /** 11 single choice, 12 multiple choice, 21 essay, 22 blanks to fill in, 31 right or wrong. */
  questionType: number | string
  questionName: string
  questionInfo?: string
  /** Some papers have the options here instead of in `questionInfo`. */
  questionId?: string
  /** The right answer. */
  questionKey?: string
  /** An explanation of the right answer. In a result: what the user answered. */
  answer?: string
  score?: number
  /** The id that removes the question from the user's collection; empty if she hasn't collected it. */
  collectId?: string
  /** In a result: "Y" for a right answer. */
  isRight?: string
}

export type QuestionContent = { content?: string; videoUrl?: string; imageUrl?: string }
export type QuestionOption = { key: string; value: string }

/** A paper that the user has started but not submitted. If there is none, `paperId` is missing. */
export type UndoneExam = {
  paperId?: string
  paperName?: string
  examineQuestAnswerRecordModels?: { questionId: string; userAnswer?: string }[]
}

/** An answer that is saved during the exam, or only a report that the candidate has left the app. */
export type AnswerProgress = {
  paperId: string
  paperName?: string
  paperIndex?: number | string
  questionId?: string
  userAnswer?: string
  /** How often the candidate has left the app. */
  hasLeafCount?: number
  /** Seconds. */
  remainingTime?: number
}

/** The meeting, course or battle that a paper is taken for. */
export type PaperOccasion = { meetId?: string; courseId?: string; testBattleRoomId?: string }

export type PaperResult = {
  id?: string
  /** The id of a practice result, which has no `id`. */
  mongoId?: string
  paperId?: string
  paperName?: string
  finalScore?: number
  totalCount?: number
  rightCount?: number
  errorCount?: number
  /** "Y": the paper has essays. Once they are marked, `isShortAnswerScore` is "Y". */
  hasShortAnswerQuestion?: string
  isShortAnswerScore?: string
  shortAnswerQuestionScore?: number
  newAnswers?: PaperQuestion[]
  /** Only for papers of courses: "Y" passed, "N" failed. */
  isPass?: string
}

export type PaperAttempt = { id: string; fillDate?: string; finalScore?: number }

// The assessments of a hospital ----------------------------------------------------------------

export type AssessmentYear = { id: string; examYear: string }

export type LevelExam = {
  name: string
  date: string
  /** "A" theory, "B" practice. */
  type: string
  score?: number | string
  /** "Y" when passed. */
  isGood?: string
  examContent?: string
}

/** `standard`: how many exams of each kind a nurse of a level has to take in the year. */
export type LevelResult = {
  standard: { [level: string]: { theory?: number; practice?: number } }
  monthExamMap: { [month: string]: LevelExam[] }
}

export type LevelResultReply = {
  list?: {
    finalResult?: {
      'EXAM-LEVEL'?: { standard?: string; json?: Pick<LevelResult, 'monthExamMap'> }
    }
  }[]
}

// Question banks and practice ------------------------------------------------------------------

export type QuestionBank = {
  id: string
  questionTag: string
  totalCount?: number
  price?: number | string
  iconUrl?: string
  /** "Y" once the user has bought it. */
  isPay?: string
  /** "Y" while it is free for a time. */
  isFree?: string
}

/** `practiceType`: "SEQ" for questions in their order, a timestamp for a random order. */
export type Practice = {
  practiceType: string
  questionType: string | number
  questionTag: string
}

/** `count` is the position of the question, from 1. */
export type PracticeQuestion = PaperQuestion & { count?: number; totalCount?: number }

export type PracticeRecord = Practice & {
  startTime: string
  endTime: string
  totalCount: number
  rightCount: number
  errorCount: number
}

/** A question that the user got wrong, or has collected. */
export type KeptQuestion = {
  id: string
  questionId: string
  questionName: string
  questionTag?: string
  errCount?: number
  fillDate?: string
}

// The assessment of a meeting ------------------------------------------------------------------

export type MeetExamResult = {
  paperStatus?: string
  startTime?: string
  endTime?: string
  showScore?: ShowScore
  finalScore?: number
  /** How often the paper may be taken. */
  testCount?: number
  testPaperResultList?: PaperAttempt[]
  testPaperInfo?: Pick<
    PaperItem,
    'id' | 'paperName' | 'showScore' | 'startType' | 'paperContent' | 'endTime'
  >
}

export type AssessedItem = {
  id: string
  paperName?: string
  operateItems?: string
  operateItem?: string
  score?: number | string
}

export type AssessmentOverview = {
  theoryScore?: number | string
  practiceScore?: number | string
  defenseScore?: number | string
  practiceList?: AssessedItem[]
  defenseList?: AssessedItem[]
}
