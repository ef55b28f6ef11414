import type { TaskInfo } from '@/services/task'

/** How much of a task is done. The server writes it as a text, such as "57%". */
export const percentOf = ({ overallCourseStudyProgress }: Partial<TaskInfo> = {}) =>
  Number.parseFloat(overallCourseStudyProgress ?? '') || 0
