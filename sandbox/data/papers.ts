/*
 * Defines the exam papers, with the questions inside each one. `real` supplies the defaults,
 * `mock` calls it with a few of them changed, and the fields given for a single paper override
 * both.
 */
import type { PaperItem, TestPaper } from '@/services/exam/types'
import { manyQuestions, type Question, questions } from './questions'

export type Paper = PaperItem &
  Omit<TestPaper, 'questions'> & {
    /** Papers of courses, meetings and battles are of the kind `other`. No list contains them. */
    kind: 'real' | 'mock' | 'other'
    /**
     * Replaces the `questions` of `TestPaper` with the type from `./questions`.
     */
    questions: Question[]
    /** Days from today until the paper can be taken. */
    opensIn?: number
    /**
     * Days since the paper closed: 40 means that it ended 40 days ago.
     */
    daysSinceEnd?: number
  }

/** The client replaces "index" with a line break or a space. */
const notes = '考核期间请勿切换到其他应用index考核时间结束系统将自动交卷'

const real = (id: string, paperName: string, more: Partial<Paper>): Paper => ({
  id,
  kind: 'real',
  paperName,
  questionTimes: 60,
  passScore: 10,
  paperContent: notes,
  questions: questions.slice(0, 4),
  ...more,
})
/**
 * Setting `passScore` and `paperContent` to undefined is deliberate work: spread copies undefined
 * values too, so they erase the defaults of `real`. Leaving the keys out would keep 60 minutes'
 * notes and the pass score.
 */
const mock = (id: string, paperName: string, more: Partial<Paper>) =>
  real(id, paperName, { kind: 'mock', passScore: undefined, paperContent: undefined, ...more })

/**
 * The id is what identifies a paper, not its kind: 301 and 302 are built by `real`, but `kind:
 * 'other'` overrides its default.
 */
export const papers: Paper[] = [
  real('101', '护理“三基”理论考核', {
    showScore: 'Y',
    questions: questions.slice(0, 7),
    allowLeaf: 'N',
    allowLeafCount: 3,
  }),
  real('102', '静脉治疗专科考核', { showScore: 'X', questionTimes: 2 }),
  real('103', '院感防控知识考核', { showScore: 'W' }),
  real('104', '护理核心制度考核', { showScore: 'N' }),
  real('105', '护士执业准入考核', { showScore: 'Y', startType: 'examinerScan' }),
  real('106', '急救技能理论考核', { showScore: 'Y', startType: 'examineeScan' }),
  real('107', '危重症护理考核', { showScore: 'Y', startType: 'allScan' }),
  real('108', '下半年层级晋升考核', { showScore: 'Y', opensIn: 30 }),
  real('109', '上半年层级晋升考核', { showScore: 'Y', daysSinceEnd: 40 }),
  mock('201', '静脉输液模拟卷', { showScore: 'Y' }),
  mock('202', '基础护理模拟卷', { showScore: 'X' }),
  mock('203', '急诊分诊模拟卷', { showScore: 'W' }),
  mock('204', '用药安全模拟卷', { showScore: 'N' }),
  mock('205', '综合模拟卷（200题）', { showScore: 'Y', questions: manyQuestions }),
  real('301', '静脉治疗考核', {
    kind: 'other',
    showScore: 'Y',
    questionTimes: 30,
    paperContent: '请独立完成index限时三十分钟',
  }),
  real('302', '课程结业考核', { kind: 'other', showScore: 'X' }),
]
