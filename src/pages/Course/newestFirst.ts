import { allCourses } from '@/services/course/lists'

export const newestFirst = { ...allCourses, orderBy: 'subscribeDate', isAsc: 0 } as const
