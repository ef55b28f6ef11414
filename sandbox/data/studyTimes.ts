/*
 * Generates study records from the index alone, without random numbers, so the same people and
 * branches give the same list on each start. Remainders spread the nurses over people, branches
 * and the two course groups.
 */
import type { CourseProgress, StudyTime } from '@/services/course/types'
import { branches } from './hospitals'
import { people } from './people'

/**
 * The ids must stay '1' and '2', since `groupId` below alternates between them.
 */
export const courseGroups = [
  { id: '1', groupName: '三基三严' },
  { id: '2', groupName: '专科护理' },
]

/** A thousand nurses, as in a large hospital. */
export const studyTimes: (StudyTime & { branch: string; groupId: string })[] = Array.from(
  { length: 1000 },
  (_, i) => {
    const { userName = '' } = people[i % people.length]?.info ?? {}
    const { value, label } = branches[i % branches.length] ?? { value: '', label: '' }
    // Later rounds add a number to repeated names, starting with 2. For i = 5 there are 35 % 23 =
    // 12 courses and 25小时25分钟.
    return {
      userId: `N${i + 1}`,
      userName: i < people.length ? userName : `${userName}${Math.floor(i / people.length) + 1}`,
      branch: String(value),
      branchName: label,
      groupId: String((i % 2) + 1),
      studyCourseNum: (i * 7) % 23,
      studyTime: `${(i * 13) % 40}小时${(i * 17) % 60}分钟`,
    }
  },
)

export const courseProgress: CourseProgress[] = [
  { courseName: '院内三基：心肺复苏', studyTime: '1小时12分钟', studyProgress: '100%' },
  { courseName: '压力性损伤的预防与护理', studyTime: '38分钟', studyProgress: '40%' },
  { courseName: '电子护理记录书写规范', studyTime: '6分钟', studyProgress: '25%' },
]
