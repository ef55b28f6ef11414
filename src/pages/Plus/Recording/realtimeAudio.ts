import {
  enterRoom,
  keepMicrophone,
  leaveRoom,
  type RoomAccess,
  releaseMicrophone,
} from '@/platform/audioRoom'
import { hasMicrophone } from '@/platform/microphone'
import { createQueue } from '@/utils/createQueue'
import { pause } from '@/utils/pause'
import { getRoomAccess, requestMicPermission } from './access'
import {
  forgetOrder,
  getRealtimeAudioRuntime,
  getRecordedOrder,
  rememberOrder,
  updateRuntime,
} from './runtime'

/*
 * A visit is recorded for as long as it lasts: in a room of its own, and one visit at a time. What is
 * interrupted, `RealtimeAudioKeeper` takes up again.
 */

type Result = { error?: unknown }
type Start = { result: Promise<Result>; stop: () => void }

/** The orders whose recording is about to start. */
const starts = new Map<string, Start>()
const inTurn = createQueue()

const PATIENCE = 8000

type StartOptions = {
  orderId: string
  /** She has just arrived: whatever else was recorded ends. */
  takesOver?: boolean
  /** Nobody is there to answer. */
  isQuiet?: boolean
}

/** Resolves with the `error` where the visit isn't recorded. */
export function startRealtimeAudio(options: StartOptions): Promise<Result> {
  const { orderId } = options
  const known = starts.get(orderId)
  if (known) return known.result

  let stop = () => {}
  const stopped = new Promise<'stopped'>((resolve) => {
    stop = () => resolve('stopped')
  })
  const result = inTurn(() => record(options, stopped))
    .then(
      () => ({}),
      (error: unknown) => ({ error }),
    )
    .finally(() => starts.delete(orderId))
  starts.set(orderId, { result, stop })
  return result
}

async function record(
  { orderId, takesOver, isQuiet }: StartOptions,
  stopped: Promise<'stopped'>,
): Promise<void> {
  const recorded = await getRecordedOrder()
  if (recorded && recorded !== orderId && !takesOver) return
  const { session, isJoined } = getRealtimeAudioRuntime()
  const isAgain = session?.orderId === orderId
  if (isAgain && isJoined) return

  async function prepare(): Promise<RoomAccess> {
    await rememberOrder(orderId)
    if (session) await leaveRoom().catch(() => {})
    updateRuntime({ session: isAgain ? session : undefined, isJoined: false })
    if (!(await hasMicrophone()) && (isQuiet || !(await requestMicPermission()))) {
      throw { msg: '麦克风权限未开启' }
    }
    return getRoomAccess(orderId)
  }

  try {
    const access = await Promise.race([prepare(), stopped])
    if (access === 'stopped') return
    // It stays for a restart: Android lets no app begin to listen from the background.
    keepMicrophone('服务录音中', `订单${orderId}后台持续录音中`)
    const outcome = await Promise.race([enter(access), pause(PATIENCE), stopped])
    if (outcome === 'stopped') return
    if (outcome !== 'joined') throw { msg: 'TRTC 入房超时，请检查 userSig 或网络' }
    updateRuntime({ session: { orderId, startedAt: Date.now() } })
  } catch (error) {
    await leaveRoom().catch(() => {})
    updateRuntime({ isJoined: false })
    if (!isAgain) releaseMicrophone()
    throw error
  }
}

/** Resolves as soon as the room hears her. */
const enter = (access: RoomAccess) =>
  new Promise<'joined'>((resolve, reject) => {
    function hear(isJoined: boolean, msg?: string) {
      updateRuntime({ isJoined })
      if (isJoined) resolve('joined')
      else reject({ msg })
    }
    enterRoom(access, hear).catch(reject)
  })

/** Ends the recording of this order, also one that is about to start. Others go on. */
export function stopRealtimeAudio({ orderId }: Pick<StartOptions, 'orderId'>): Promise<Result> {
  starts.get(orderId)?.stop()
  return inTurn(async () => {
    if ((await getRecordedOrder()) === orderId) await close()
  }).then(
    () => ({}),
    (error: unknown) => ({ error }),
  )
}

/** Ends every recording: she has signed out. */
export function closeRealtimeAudioRuntime(): Promise<void> {
  for (const { stop } of starts.values()) stop()
  return inTurn(close).catch(() => {})
}

/** Where the microphone may still be on, the device remembers the order, and the keeper tries again. */
async function close() {
  try {
    await leaveRoom()
    await forgetOrder()
  } finally {
    releaseMicrophone()
    updateRuntime({ session: undefined, isJoined: false })
  }
}
