import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'
import { getIsManager, payCountCanView } from '@/services/auth'
import { useDispatch, useSelector } from '@/store'
import { parseJson } from '@/utils/json'
import { useCompletion } from './useCompletion'

/** Which services are open to the user who is signed in now. */
export function useGates() {
  const dispatch = useDispatch()
  const complete = useCompletion()
  const { userId, userName, cellPhone, hospitalId, hospital } = useSelector(
    ({ auth }) => auth.userInfo,
  )
  const hasHospital = !!hospitalId && !!userName

  const { record: manager } = useRecord(
    hasHospital ? userId : '',
    async () => (hasHospital ? dispatch(getIsManager()).catch(complete) : undefined),
    '管理权限查询失败',
  )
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
