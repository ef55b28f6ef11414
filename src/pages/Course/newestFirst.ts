import { allCourses } from '@/services/course/lists'

/** Courses in the order in which she has begun them. */
export const newestFirst = { ...allCourses, orderBy: 'subscribeDate', isAsc: 0 } as const
