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
 * Records a visit as long as it lasts, in an audio room of its own. Only one visit is recorded at a time.
 * `RealtimeAudioKeeper` resumes a recording that was interrupted.
 */

type Result = { error?: unknown }
type Start = { result: Promise<Result>; stop: () => void }

/** The orders whose recording is about to start. */
const starts = new Map<string, Start>()
const inTurn = createQueue()

const JOIN_TIMEOUT = 8000

type StartOptions = {
  orderId: string
  /** The nurse has just arrived at the patient: the recording of any other visit ends. */
  takesOver?: boolean
  /** Doesn't ask for permission to use the microphone. */
  isQuiet?: boolean
}

/** Never rejects. Resolves with an `error` if the recording can't start. */
export function startRealtimeAudio(options: StartOptions): Promise<Result> {
  const { orderId } = options
  const pending = starts.get(orderId)
  if (pending) return pending.result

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
  const isResuming = session?.orderId === orderId
  if (isResuming && isJoined) return

  async function prepare(): Promise<RoomAccess> {
    await rememberOrder(orderId)
    if (session) await leaveRoom().catch(() => {})
    updateRuntime({ session: isResuming ? session : undefined, isJoined: false })
    if (!(await hasMicrophone()) && (isQuiet || !(await requestMicPermission()))) {
      throw { msg: '麦克风权限未开启' }
    }
    return getRoomAccess(orderId)
  }

  try {
    const access = await Promise.race([prepare(), stopped])
    if (access === 'stopped') return
    // Android lets no app turn on the microphone from the background. So an interrupted recording keeps it
    // until it is resumed.
    keepMicrophone('服务录音中', `订单${orderId}后台持续录音中`)
    const outcome = await Promise.race([enter(access), pause(JOIN_TIMEOUT), stopped])
    if (outcome === 'stopped') return
    if (outcome !== 'joined') throw { msg: 'TRTC 入房超时，请检查 userSig 或网络' }
    updateRuntime({ session: { orderId, startedAt: Date.now() } })
  } catch (error) {
    await leaveRoom().catch(() => {})
    updateRuntime({ isJoined: false })
    if (!isResuming) releaseMicrophone()
    throw error
  }
}

/** Resolves once the room has confirmed that the device has joined. */
const enter = (access: RoomAccess) =>
  new Promise<'joined'>((resolve, reject) => {
    function onConnection(isJoined: boolean, msg?: string) {
      updateRuntime({ isJoined })
      if (isJoined) resolve('joined')
      else reject({ msg })
    }
    enterRoom(access, onConnection).catch(reject)
  })

/** Ends the recording of this order, even if it is just starting. Other recordings continue. */
export function stopRealtimeAudio({ orderId }: Pick<StartOptions, 'orderId'>): Promise<Result> {
  starts.get(orderId)?.stop()
  return inTurn(async () => {
    if ((await getRecordedOrder()) === orderId) await close()
  }).then(
    () => ({}),
    (error: unknown) => ({ error }),
  )
}

/** Ends every recording when the user signs out. */
export function closeRealtimeAudioRuntime(): Promise<void> {
  for (const { stop } of starts.values()) stop()
  return inTurn(close).catch(() => {})
}

/**
 * If leaving the room fails, the microphone may still be on. Then the device still remembers the order, and
 * `RealtimeAudioKeeper` tries again.
 */
async function close() {
  try {
    await leaveRoom()
    await forgetOrder()
  } finally {
    releaseMicrophone()
    updateRuntime({ session: undefined, isJoined: false })
  }
}
