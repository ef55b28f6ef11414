/*
 * Supplies the course request, three totals and the ranking rows to the shared year page, which
 * does the loading and drawing. A row's share is its own views divided by all views: 30 of 120
 * gives 0.25.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { getCourseAnalysis } from '@/services/analysis'
import { useDispatch } from '@/store'
import { YearStatistics } from './components/YearStatistics'

/** What the nurses of the hospital have studied this year. */
export function Course() {
  const dispatch = useDispatch()
  // The initializer runs once, so the array stays the same object across renders. The header
  // effect of `YearStatistics` depends on that.
  const [years] = useState(() => [dayjs().year()])
  return (
    <YearStatistics
      years={years}
      load={(year) => dispatch(getCourseAnalysis({ year }))}
      figuresOf={({ courseNum, viewCount, allStudyTime }) => [
        { title: '课程总数', number: courseNum, unit: '节' },
        { title: '观看人次', number: viewCount, unit: '人' },
        { title: '学习时长', number: allStudyTime, unit: '分钟' },
      ]}
      noun="课程"
      rankingOf={({ userViewList, viewCount }) =>
        userViewList?.map(({ courseName, userViewCount = 0 }) => ({
          title: courseName,
          percent: userViewCount / viewCount,
          value: `${userViewCount}人次`,
        }))
      }
    />
  )
}
