/*
 * Answers the client's requests for statistics on exams, courses and meetings. The names of
 * courses and meetings and the number of courses come from the shared sample data; the other
 * figures are constants or simple formulas. No answer looks at the user, so all who are signed in
 * see the same. The exam answer depends on the `paperId` sent, the meeting answer on the `year`.
 */
import dayjs from 'dayjs'
import type {
  getBranchTestCount,
  getCourseAnalysis,
  getExamAnalysis,
  getStatisticsMeetData,
} from '@/services/analysis'
import { courses } from '../data/courses'
import { meetings } from '../data/meetings'
import { type Reply, userRoutes } from '../routes'

/** Nobody has taken the second exam yet. */
const papers = [
  { paperId: '1', paperName: '2026年护理三基理论考核' },
  { paperId: '2', paperName: '静脉治疗专项考核' },
]

export const analysis = userRoutes({
  'POST /statistics/test/hospital/getBranchTestCount': (): Reply<typeof getBranchTestCount> => [
    { branchId: '100', label: '护理部', subList: papers },
    {
      branchId: '101',
      label: '心血管内科',
      subList: [{ paperId: '3', paperName: '心电图判读考核' }],
    },
  ],

  'POST /statistics/test/hospital/getStatisticsData': ({ body }): Reply<typeof getExamAnalysis> => {
    // Paper 2 keeps its questions but has zeros throughout. Another id, even an unknown one, gets
    // the full figures.
    const isNew = body.paperId === '2'
    return {
      peopleCount: isNew ? 0 : 384,
      branchCount: isNew ? 0 : 21,
      averageScore: isNew ? 0 : 86.5,
      tallestScore: isNew ? 0 : 100,
      testQuestionList: [
        {
          questionName:
            '患者，男，68岁，急性广泛前壁心肌梗死第2天，突发呼吸困难、咳粉红色泡沫痰，下列处理中哪一项不正确？',
          errorCount: isNew ? 0 : 128,
        },
        { questionName: '成人胸外按压的深度是多少？', errorCount: isNew ? 0 : 46 },
        { questionName: '输血前需要核对哪些内容？', errorCount: 0 },
      ],
    }
  },

  'POST /statistics/course/hospital/getStatisticsData': (): Reply<typeof getCourseAnalysis> => ({
    courseNum: courses.length,
    viewCount: 1286,
    allStudyTime: 1056840,
    userViewList: courses.slice(0, 7).map(({ courseName }, index) => ({
      courseName,
      userViewCount: Math.round(480 / (index + 1)),
    })),
  }),

  'POST /statistics/meet/getStatisticsMeetData': ({
    body,
  }): Reply<typeof getStatisticsMeetData> => {
    // There are figures for the last three years.
    const yearsAgo = dayjs().year() - Number(body.year)
    // The formulas below hold for 0 to 2 years ago. With 3, `money` would be 185050 - 270000,
    // below zero.
    const isEmpty = yearsAgo > 2
    // Two years ago gives 10 meetings, 1860 participants and 5050 in money; the fifth meeting then
    // has 820 - 520 - 180 = 120.
    return {
      meetNum: isEmpty ? 0 : 12 - yearsAgo,
      meetJoinNum: isEmpty ? 0 : 2460 - yearsAgo * 300,
      money: isEmpty ? 0 : 185050 - yearsAgo * 90000,
      popularMeet: isEmpty
        ? []
        : meetings.slice(0, 5).map(({ meetName }, index) => ({
            label: meetName,
            value: 820 - index * 130 - yearsAgo * 90,
          })),
    }
  },
})
