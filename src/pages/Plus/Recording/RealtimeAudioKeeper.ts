import { useEffect } from 'react'
import { AppState } from 'react-native'
import { hasAgreed } from '@/platform/consent'
import { useIsOffline } from '@/platform/network'
import { getOrderDetail, hasEnded } from '@/services/plus/orders'
import { store, useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { closeRealtimeAudioRuntime, startRealtimeAudio, stopRealtimeAudio } from './realtimeAudio'
import { getRealtimeAudioRuntime, getRecordedOrder } from './runtime'

const FIRST_CHECK_DELAY = 1200
const HEARTBEAT = 15_000
/** The shortest time between two checks, while the recording runs and while it is interrupted. */
const CHECK_INTERVALS = { joined: 60_000, interrupted: 2500 }

let lastCheck = 0

/** Resumes the recording of a visit that still lasts, and ends it once the visit is over. */
async function checkVisit() {
  const { session, isJoined } = getRealtimeAudioRuntime()
  // A recording that begins in the background would be silent. Only an interrupted one can resume there.
  if (AppState.currentState !== 'active' && !session) return
  if (Date.now() - lastCheck < CHECK_INTERVALS[isJoined ? 'joined' : 'interrupted']) return
  lastCheck = Date.now()

  const orderId = store.getState().auth.token && (await hasAgreed()) && (await getRecordedOrder())
  if (!orderId) return
  const order = await store.dispatch(getOrderDetail(orderId, { noLoginPopup: true }))
  if (hasEnded(order)) await stopRealtimeAudio({ orderId })
  else if (order.serviceStatus === 'ARRIVE') await startRealtimeAudio({ orderId, isQuiet: true })
}

/** Ignores a failure, because a later heartbeat checks again. */
const tryCheck = () => void checkVisit().catch(() => {})

/** Renders nothing. Makes sure that the microphone is on during a visit, and off after it. */
export function RealtimeAudioKeeper() {
  const token = useSelector(({ auth }) => auth.token)
  const isOffline = useIsOffline()

  useEffect(() => {
    if (!token || isOffline) return
    const timer = setTimeout(tryCheck, FIRST_CHECK_DELAY)
    return () => clearTimeout(timer)
  }, [token, isOffline])

  useEffect(() => {
    const timer = setInterval(tryCheck, HEARTBEAT)
    const appState = AppState.addEventListener('change', tryCheck)
    const stopListening = eventBus.on('@app-logout', closeRealtimeAudioRuntime)
    return () => {
      clearInterval(timer)
      appState.remove()
      stopListening()
    }
  }, [])

  return null
}
