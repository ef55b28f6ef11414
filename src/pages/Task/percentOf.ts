import type { TaskInfo } from '@/services/task'

/** Returns the progress of a task. The server sends it as a text, such as "57%". */
export const percentOf = ({ overallCourseStudyProgress }: TaskInfo) =>
  Number.parseFloat(overallCourseStudyProgress ?? '') || 0
