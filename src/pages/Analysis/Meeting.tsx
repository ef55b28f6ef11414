/*
 * Supplies the meeting request, its totals and its ranking to the shared year page. A row's bar is
 * its count divided by all participants, so 50 of 200 gives 0.25, and a missing count is taken as
 * 0.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { getStatisticsMeetData } from '@/services/analysis'
import { useDispatch } from '@/store'
import { YearStatistics } from './components/YearStatistics'
import { feeFigure } from './feeFigure'

/** The hospital's meetings in one year. The user can choose from the last five. */
export function Meeting() {
  const dispatch = useDispatch()
  // Newest first, because the year page opens with the first entry. State keeps the same array
  // between renders.
  const [years] = useState(() => [0, 1, 2, 3, 4].map((ago) => dayjs().year() - ago))
  return (
    <YearStatistics
      years={years}
      load={(year) => dispatch(getStatisticsMeetData({ year: String(year) }))}
      figuresOf={({ meetNum, meetJoinNum, money }) => [
        { title: '会议总数', number: meetNum, unit: '次' },
        { title: '参会人数', number: meetJoinNum, unit: '人' },
        feeFigure(money),
      ]}
      noun="会议"
      rankingOf={({ popularMeet, meetJoinNum }) =>
        popularMeet?.map(({ label, value = 0 }) => ({
          title: label,
          percent: value / meetJoinNum,
          value: `${value}人`,
        }))
      }
    />
  )
}
