import { ownStorage } from '@/api/ownStorage'
import { eventBus } from '@/utils/eventBus'

/** The state of the audio recording since the app was started. */
type Runtime = {
  /** The recorded visit. It is kept while the connection is interrupted. */
  session?: { orderId: string; startedAt: number }
  /** Whether the device is connected to the audio room. */
  isJoined: boolean
}

let runtime: Runtime = { isJoined: false }

const CHANGE = '@realtime-audio-runtime-change'

export const getRealtimeAudioRuntime = () => runtime
export const subscribeRealtimeAudioRuntime = (listener: () => void) => eventBus.on(CHANGE, listener)

export function updateRuntime(change: Partial<Runtime>) {
  runtime = { ...runtime, ...change }
  eventBus.emit(CHANGE)
}

// The device remembers the recorded order, so that the recording can resume if the app is closed during the
// visit. If the device can't store it, the recording continues all the same.

const KEY = 'realtime-audio-session'

export const rememberOrder = (orderId: string) =>
  ownStorage()
    .save(KEY, { orderId })
    .catch(() => {})

export const forgetOrder = () =>
  ownStorage()
    .delete(KEY)
    .catch(() => {})

/** The order that is being recorded, or whose recording was interrupted. */
export async function getRecordedOrder(): Promise<string | undefined> {
  if (runtime.session) return runtime.session.orderId
  const stored = ownStorage().get<{ orderId: string }>(KEY)
  return (await stored.catch(() => undefined))?.orderId
}
