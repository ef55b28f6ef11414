import { useEffect } from 'react'
import { AppState } from 'react-native'
import { hasAgreed } from '@/platform/consent'
import { useIsOffline } from '@/platform/network'
import { getOrderDetail, hasEnded } from '@/services/plus/orders'
import { store, useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { closeRealtimeAudioRuntime, startRealtimeAudio, stopRealtimeAudio } from './realtimeAudio'
import { getRealtimeAudioRuntime, getRecordedOrder } from './runtime'

const COLD_START = 1200
const HEARTBEAT = 15_000
/** Between two looks at the order: while it is recorded, and while it should be. */
const PAUSES = { joined: 60_000, interrupted: 2500 }

let lastLook = 0

/** Goes on with the recording of a visit that still lasts, and ends it once the visit is over. */
async function look() {
  const { session, isJoined } = getRealtimeAudioRuntime()
  // Without a recording from before, one that begins in the background hears nothing.
  if (AppState.currentState !== 'active' && !session) return
  if (Date.now() - lastLook < PAUSES[isJoined ? 'joined' : 'interrupted']) return
  lastLook = Date.now()

  const orderId = store.getState().auth.token && (await hasAgreed()) && (await getRecordedOrder())
  if (!orderId) return
  const order = await store.dispatch(getOrderDetail(orderId, { noLoginPopup: true }))
  if (hasEnded(order)) await stopRealtimeAudio({ orderId })
  else if (order.serviceStatus === 'ARRIVE') await startRealtimeAudio({ orderId, isQuiet: true })
}

/** What fails now is tried again with the next beat. */
const keep = () => void look().catch(() => {})

/** Draws nothing. As long as the app runs, the microphone is on exactly while a visit lasts. */
export function RealtimeAudioKeeper() {
  const token = useSelector(({ auth }) => auth.token)
  const isOffline = useIsOffline()

  useEffect(() => {
    if (!token || isOffline) return
    const timer = setTimeout(keep, COLD_START)
    return () => clearTimeout(timer)
  }, [token, isOffline])

  useEffect(() => {
    const timer = setInterval(keep, HEARTBEAT)
    const appState = AppState.addEventListener('change', keep)
    const stopListening = eventBus.on('@app-logout', closeRealtimeAudioRuntime)
    return () => {
      clearInterval(timer)
      appState.remove()
      stopListening()
    }
  }, [])

  return null
}
