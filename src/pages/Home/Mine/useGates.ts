import { useEffect } from 'react'
import { ownStorage } from '@/api/ownStorage'
import { config } from '@/config'
import { useManager } from '@/hooks/useManager'
import { useRecord } from '@/hooks/useRecord'
import { payCountCanView } from '@/services/fee'
import { useDispatch, useSelector } from '@/store'
import { parseJson } from '@/utils/json'

const KEY = 'SERVICES'
const CLOSED = { isManager: false, hasScores: false, hasSchedule: false, hasFees: false }

/**
 * Which services are open to the user who is signed in now. The device remembers it until it is known
 * again: a service that came later would push others away from under her finger. Until it has
 * remembered, nothing is known.
 */
export function useGates(): typeof CLOSED | undefined {
  const dispatch = useDispatch()
  const { userId, cellPhone, hospital } = useSelector(({ auth }) => auth.userInfo)
  const manager = useManager()
  const feeReader = useRecord(cellPhone, async () => {
    const [entry] = cellPhone ? await dispatch(payCountCanView()) : []
    const readers = parseJson<{ cellPhone?: string }[]>(entry?.dicValue, [])
    return readers.some((reader) => reader.cellPhone === cellPhone)
  })
  const memory = useRecord(
    'own',
    async () => (await ownStorage().get<typeof CLOSED>(KEY)) ?? CLOSED,
  )
  const { change: remember } = memory

  const isIn = (hospitals: string[]) =>
    !!manager.record && !!hospital && hospitals.includes(hospital)
  const isKnown = !!userId && [manager, feeReader].every((one) => !one.isLoading && !one.failure)
  const known = JSON.stringify({
    isManager: manager.record?.isManager === 'Y',
    hasScores: isIn(config.scoreHospitals),
    hasSchedule: isIn(config.scheduleHospitals),
    hasFees: !!feeReader.record,
  })
  useEffect(() => {
    if (!isKnown) return
    const gates = JSON.parse(known)
    remember(gates)
    ownStorage()
      .save(KEY, gates)
      .catch(() => {})
  }, [isKnown, known, remember])
  return memory.record ?? (memory.failure && CLOSED)
}
