/*
 * Wraps the statistics endpoints in request actions that post the caller's filter as `data`. The
 * replies are passed on as they come, except for the papers by branch, whose lists are normalised
 * first. The types describe the replies but check nothing at run time.
 */
import { asList } from './page'
import { request } from './request'

type CourseAnalysis = {
  courseNum: number
  viewCount: number
  /** In minutes. */
  allStudyTime: number
  userViewList: { courseName: string; userViewCount: number }[]
}

type ExamAnalysis = {
  peopleCount: number
  branchCount: number
  averageScore: number
  tallestScore: number
  testQuestionList: { questionName: string; errorCount: number }[]
}

export type BranchPaper = { paperId: string; paperName: string }
export type BranchPapers = { branchId: string; label: string; subList: BranchPaper[] }

type MeetingAnalysis = {
  meetNum: number
  meetJoinNum: number
  /** In yuan. */
  money: number
  /** `value` is the number of people who took part in the meeting. */
  popularMeet: { label: string; value: number }[]
}

export const getCourseAnalysis = (data: { year: number }) =>
  request<CourseAnalysis>((api) =>
    api.post('/statistics/course/hospital/getStatisticsData', { data }),
  )

export const getExamAnalysis = (data: { paperId: string }) =>
  request<ExamAnalysis>((api) => api.post('/statistics/test/hospital/getStatisticsData', { data }))

/**
 * Without an argument, the body is an empty object, so the request has no filter.
 */
export const getBranchTestCount = (data = {}) =>
  request(async (api) => {
    const address = '/statistics/test/hospital/getBranchTestCount'
    const branches = asList(await api.post<BranchPapers[]>(address, { data }))
    // Copies each branch and passes its nested list through asList as well, so callers can treat
    // both levels alike.
    return branches.map((branch) => ({ ...branch, subList: asList(branch.subList) }))
  })

/**
 * Here `year` is a text, while getCourseAnalysis takes a number.
 */
export const getStatisticsMeetData = (data: { year: string }) =>
  request<MeetingAnalysis>((api) => api.post('/statistics/meet/getStatisticsMeetData', { data }))

export const getStatisticsPlanData = (data: object) =>
  request((api) => api.post('/statistics/hospitalPlan/getStatisticsPlanData', { data }))
