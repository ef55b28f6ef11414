import { useState } from 'react'
import { useRecord } from '@/hooks/useRecord'
import { useDispatch } from '@/store'
import { addDays } from '@/utils/days'
import { readWeek } from '../week/requests'

/** The week before the shown one. It is only loaded while the user wants to see it. */
export function useLastWeek(days: string[]) {
  const dispatch = useDispatch()
  const [isShown, setShown] = useState(false)
  const lastDays = days.map((day) => addDays(day, -7))
  const { record } = useRecord(
    isShown ? lastDays[0] : '',
    async () => (isShown ? dispatch(readWeek(lastDays)) : undefined),
    '加载上周失败',
  )
  return { isShown, toggle: () => setShown(!isShown), rows: record?.rows }
}
