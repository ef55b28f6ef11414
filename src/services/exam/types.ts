// Papers ---------------------------------------------------------------------------------------

/** What a paper shows of its result: "Y" all answers, "W" the counts, "X" the score, "N" nothing. */
export type ShowScore = 'Y' | 'W' | 'X' | 'N'

/** Who scans whom before a paper opens; empty when nobody does. */
export type StartType = '' | 'examinerScan' | 'examineeScan' | 'allScan'

/** A paper as lists show it. */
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
  /** "N": the examiner's code is not open yet. */
  showQrStatus?: string
}

/** A paper with its questions, ready to be taken. */
export type TestPaper = {
  paperName: string
  paperIndex?: number | string
  /** Minutes. */
  questionTimes: number
  /** "N": the app may be left `allowLeafCount` times only. */
  allowLeaf?: string
  allowLeafCount?: number
  showScore?: ShowScore
  questions: PaperQuestion[]
}

/** A question; its text may be the JSON text of a `QuestionContent`, and `questionInfo` that of its options. */
export type PaperQuestion = {
  id: string
  /** 11 one choice, 12 several, 21 an essay, 22 blanks to fill, 31 right or wrong. */
  questionType: number | string
  questionName: string
  questionInfo?: string
  /** In some papers the options, where `questionInfo` has none. */
  questionId?: string
  /** The right answer. */
  questionKey?: string
  /** The analysis; in a result, what the user answered. */
  answer?: string
  score?: number
  /** The user's bookmark of this question. */
  collectId?: string
  /** In a result: "Y" for a right answer. */
  isRight?: string
}

export type QuestionContent = { content?: string; videoUrl?: string; imageUrl?: string }
export type QuestionOption = { key: string; value: string }

/** A paper that was begun and not handed in. Without one the server names no paper. */
export type UndoneExam = {
  paperId?: string
  paperName?: string
  examineQuestAnswerRecordModels?: { questionId: string; userAnswer?: string }[]
}

/** An answer on its way, or only the news that the app was left. */
export type AnswerProgress = {
  paperId: string
  paperName?: string
  paperIndex?: number | string
  questionId?: string
  userAnswer?: string
  hasLeafCount?: number
  /** Seconds. */
  remainingTime?: number
}

/** What a paper was taken for. */
export type PaperOccasion = { meetId?: string; courseId?: string; testBattleRoomId?: string }

export type PaperResult = {
  id?: string
  /** Practice names its results so. */
  mongoId?: string
  paperId?: string
  paperName?: string
  finalScore?: number
  totalCount?: number
  rightCount?: number
  errorCount?: number
  /** "Y": the paper has essays; their points come later, with `isShortAnswerScore` "Y". */
  hasShortAnswerQuestion?: string
  isShortAnswerScore?: string
  shortAnswerQuestionScore?: number
  newAnswers?: PaperQuestion[]
  /** Papers of courses: "Y" passed, "N" failed. */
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

/** A year's assessments by month, and how many of each kind a level has to take. */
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

/** Which question comes next: `practiceType` is "SEQ" for the order of the bank, else a time stamp. */
export type Practice = {
  practiceType: string
  questionType: string | number
  questionTag: string
}

/** A question with its place in the bank, from 1. */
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
