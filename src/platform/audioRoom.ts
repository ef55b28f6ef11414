import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { Platform } from 'react-native'
import { pause } from '@/utils/pause'

// An outside service records what is said in an audio room. Its SDK needs a native module that a build
// links under the name "TRTCCloud"; without it nothing can be recorded.

type RoomEvents = {
  /** A negative result refuses the entry. */
  onEnterRoom: (entry: { result?: number }) => void
  onExitRoom: () => void
  onConnectionRecovery: () => void
  onError: (error: { errCode?: number; errMsg?: string }) => void
}

declare class RoomModule extends NativeModule<RoomEvents> {
  setDefaultStreamRecvMode?(hearsOthers: boolean, seesOthers: boolean): Promise<void>
  setAudioRoute(route: string): Promise<void>
  enterRoom(entry: object, scene: string): Promise<void>
  startLocalAudio(quality: string): Promise<void>
  muteAllRemoteAudio(isMuted: boolean): Promise<void>
  stopLocalAudio(): Promise<void>
  exitRoom(): Promise<void>
  destroySharedInstance(): Promise<void>
}

export type RoomAccess = {
  sdkAppId: number
  userId: string
  userSig: string
  strRoomId: string
  privateMapKey?: string
  businessInfo?: string
}

/** Whether the room hears her now. Where it doesn't, perhaps why. */
type Tell = (isJoined: boolean, reason?: string) => void

/** Ends what is heard of a room, and what is still to be done to enter it. */
let giveUp = () => {}

/** Opens the microphone to a room, from which nothing is heard. Only `tell` says that she is in it. */
export async function enterRoom(access: RoomAccess, tell: Tell): Promise<void> {
  const room = requireOptionalNativeModule<RoomModule>('TRTCCloud')
  if (!room) throw { msg: '此版本不支持实时录音' }
  const listeners = [
    room.addListener('onEnterRoom', ({ result = 0 }) =>
      result < 0 ? tell(false, `TRTC 入房失败(${result})`) : tell(true),
    ),
    room.addListener('onExitRoom', () => tell(false)),
    room.addListener('onConnectionRecovery', () => tell(true)),
    room.addListener('onError', ({ errCode, errMsg }) =>
      tell(false, errMsg || `TRTC 错误(${errCode})`),
    ),
  ]
  const steps = [
    () => room.setDefaultStreamRecvMode?.(false, false),
    () => room.setAudioRoute('TRTC_AUDIO_ROUTE_SPEAKER'),
    () => room.enterRoom({ ...access, role: 'TRTCRoleAnchor' }, 'TRTC_APP_SCENE_AUDIOCALL'),
    () => room.startLocalAudio('TRTC_AUDIO_QUALITY_DEFAULT'),
    () => room.muteAllRemoteAudio(true),
  ]
  giveUp = () => {
    for (const listener of listeners) listener.remove()
    steps.length = 0
  }
  for (const step of steps) await step()
}

/** Turns the microphone off, and rejects where it may still be on. */
export async function leaveRoom(): Promise<void> {
  giveUp()
  const room = requireOptionalNativeModule<RoomModule>('TRTCCloud')
  await room?.stopLocalAudio().catch(() => {})
  await room?.exitRoom().catch(() => {})
  // The service takes a moment to say goodbye.
  await pause(300)
  await room?.destroySharedInstance()
}

/** Android takes the microphone from an app in the background, unless a notification says that it runs. */
declare class BackgroundModule extends NativeModule {
  start(title: string, text: string): Promise<void>
  stop(): Promise<void>
}
const background =
  Platform.OS === 'android'
    ? requireOptionalNativeModule<BackgroundModule>('BackgroundAudioModule')
    : null

export const keepMicrophone = (title: string, text: string) =>
  void background?.start(title, text).catch(() => {})
export const releaseMicrophone = () => void background?.stop().catch(() => {})
