import { config } from '@/config'
import { useManager } from '@/hooks/useManager'
import { useRecord } from '@/hooks/useRecord'
import { payCountCanView } from '@/services/auth'
import { useDispatch, useSelector } from '@/store'
import { parseJson } from '@/utils/json'

/** Which services are open to the user who is signed in now. */
export function useGates() {
  const dispatch = useDispatch()
  const { cellPhone, hospital } = useSelector(({ auth }) => auth.userInfo)
  const { record: manager } = useManager()
  const { record: isFeeReader } = useRecord(cellPhone, async () => {
    const [entry] = cellPhone ? await dispatch(payCountCanView()) : []
    const readers = parseJson<{ cellPhone?: string }[]>(entry?.dicValue, [])
    return readers.some((reader) => reader.cellPhone === cellPhone)
  })

  const isIn = (hospitals: string[]) => !!manager && !!hospital && hospitals.includes(hospital)
  return {
    isManager: manager?.isManager === 'Y',
    hasScores: isIn(config.scoreHospitals),
    hasSchedule: isIn(config.scheduleHospitals),
    hasFees: !!isFeeReader,
  }
}
