import { useEffect } from 'react'
import { ownStorage } from '@/api/ownStorage'
import { config } from '@/config'
import { useManager } from '@/hooks/useManager'
import { useRecord } from '@/hooks/useRecord'
import { payCountCanView } from '@/services/fee'
import { useDispatch, useSelector } from '@/store'
import { parseJson } from '@/utils/json'

const KEY = 'SERVICES'
const NONE = { isManager: false, hasScores: false, hasSchedule: false, hasFees: false }

/**
 * Returns which services the user may open. The device remembers them for the next visit, because a link that
 * appears late would move the others while the user presses one. Undefined until its storage has been read.
 */
export function useAvailableServices(): typeof NONE | undefined {
  const dispatch = useDispatch()
  const { userId, cellPhone, hospital } = useSelector(({ auth }) => auth.userInfo)
  const manager = useManager()
  const feeReader = useRecord(cellPhone, async () => {
    const [entry] = cellPhone ? await dispatch(payCountCanView()) : []
    const readers = parseJson<{ cellPhone?: string }[]>(entry?.dicValue, [])
    return readers.some((reader) => reader.cellPhone === cellPhone)
  })
  const memory = useRecord('own', async () => (await ownStorage().get<typeof NONE>(KEY)) ?? NONE)
  const { change: remember } = memory

  const isOneOf = (hospitals: string[]) =>
    !!manager.record && !!hospital && hospitals.includes(hospital)
  const isKnown = !!userId && [manager, feeReader].every((one) => !one.isLoading && !one.failure)
  const known = JSON.stringify({
    isManager: manager.record?.isManager === 'Y',
    hasScores: isOneOf(config.scoreHospitals),
    hasSchedule: isOneOf(config.scheduleHospitals),
    hasFees: !!feeReader.record,
  })
  useEffect(() => {
    if (!isKnown) return
    const services = JSON.parse(known)
    remember(services)
    ownStorage()
      .save(KEY, services)
      .catch(() => {})
  }, [isKnown, known, remember])
  return memory.record ?? (memory.failure && NONE)
}
