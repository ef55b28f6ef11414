import { useState } from 'react'
import type { StatisticsRange } from '@/services/schedule/statistics'
import { firstOfMonth, today } from '@/utils/days'

export function useRange() {
  const [range, setRange] = useState<StatisticsRange>(() => ({
    rangeStartDate: firstOfMonth(today()),
    rangeEndDate: today(),
  }))
  return { range, setRange, name: `${range.rangeStartDate} ${range.rangeEndDate}` }
}
