import { useState } from 'react'
import { useRecord } from '@/hooks/useRecord'
import { useDispatch } from '@/store'
import { addDays } from '@/utils/days'
import { readWeek } from '../week/requests'

/** The week before the one that is shown, for whoever wants to see it there. */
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
