import type { CourseTask, Task } from '@/services/task'

type Target = Pick<Task, 'id' | 'targetId' | 'name' | 'startDate' | 'endDate'> & {
  /** The department that has set the target. */
  branch: string
  courses: string[]
}

const numbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, i) => String(first + i))

/** The courses that the departments of a hospital want their nurses to learn. */
export const targets: Target[] = [
  {
    id: '1',
    targetId: 'T1',
    name: '新护士岗前培训',
    branch: '100',
    courses: numbers(17, 28),
    startDate: '2026-03-01',
    endDate: '2027-06-30',
  },
  {
    id: '2',
    targetId: 'T2',
    name: '心血管内科季度学习',
    branch: '101',
    courses: ['31', '20'],
    startDate: '2026-10-01',
    endDate: '2027-03-31',
  },
]

/** Tasks of the platform. `courseFid` lists the ids of their courses. */
export const courseTasks: CourseTask[] = [
  {
    id: '501',
    taskName: '心肺复苏年度复训',
    courseFid: '31',
    courseName: '院内三基：心肺复苏',
    startTime: '2026-09-01 08:00:00',
    endTime: '2027-08-31 18:00:00',
    publishStatus: 'Y',
    remark: '视频须完整看完，不能拖动进度。',
  },
  {
    id: '502',
    taskName: '专科护理选修（任选一门）',
    courseFid: '17, 18, 21',
    courseName: '经外周静脉置管维护, 压力性损伤的预防与护理, 糖尿病患者教育',
    startTime: '2026-11-01 08:00:00',
    endTime: '2027-01-31 18:00:00',
    publishStatus: 'Y',
  },
  { id: '503', taskName: '年终总结学习', publishStatus: 'N' },
]
