import { ownStorage } from '@/api/ownStorage'
import { eventBus } from '@/utils/eventBus'

type Runtime = {
  /** The recorded visit. It stays while the connection is broken. */
  session?: { orderId: string; startedAt: number }
  /** The room hears her now. */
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

// The device remembers whose visit it is, should the app be closed in the middle of it. Where it can't,
// the recording goes on all the same.

const KEY = 'realtime-audio-session'

export const rememberOrder = (orderId: string) =>
  ownStorage()
    .save(KEY, { orderId })
    .catch(() => {})

export const forgetOrder = () =>
  ownStorage()
    .delete(KEY)
    .catch(() => {})

/** The order whose visit has the microphone, or should have it. */
export async function getRecordedOrder(): Promise<string | undefined> {
  if (runtime.session) return runtime.session.orderId
  const kept = ownStorage().get<{ orderId: string }>(KEY)
  return (await kept.catch(() => undefined))?.orderId
}
