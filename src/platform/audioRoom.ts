import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { Platform } from 'react-native'
import { pause } from '@/utils/pause'

// An outside service records what is said in an audio room. Its SDK needs a native module that a build
// links under the name "TRTCCloud"; without it nothing can be recorded.

type RoomEvents = {
  /** A negative `result` means that the user couldn't enter the room. */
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

/** Called when the room begins to receive the user's voice, or no longer does, sometimes with a reason. */
type OnJoinedChange = (isJoined: boolean, reason?: string) => void

/** Removes the listeners of the current room, and skips what is left of the steps to enter it. */
let cancelEntry = () => {}

/**
 * Enters a room that receives the sound of the microphone. The sound of the room isn't played. The user has
 * joined only when `onJoinedChange` reports it.
 */
export async function enterRoom(access: RoomAccess, onJoinedChange: OnJoinedChange): Promise<void> {
  const room = requireOptionalNativeModule<RoomModule>('TRTCCloud')
  if (!room) throw { msg: '此版本不支持实时录音' }
  const listeners = [
    room.addListener('onEnterRoom', ({ result = 0 }) =>
      result < 0 ? onJoinedChange(false, `TRTC 入房失败(${result})`) : onJoinedChange(true),
    ),
    room.addListener('onExitRoom', () => onJoinedChange(false)),
    room.addListener('onConnectionRecovery', () => onJoinedChange(true)),
    room.addListener('onError', ({ errCode, errMsg }) =>
      onJoinedChange(false, errMsg || `TRTC 错误(${errCode})`),
    ),
  ]
  const steps = [
    () => room.setDefaultStreamRecvMode?.(false, false),
    () => room.setAudioRoute('TRTC_AUDIO_ROUTE_SPEAKER'),
    () => room.enterRoom({ ...access, role: 'TRTCRoleAnchor' }, 'TRTC_APP_SCENE_AUDIOCALL'),
    () => room.startLocalAudio('TRTC_AUDIO_QUALITY_DEFAULT'),
    () => room.muteAllRemoteAudio(true),
  ]
  cancelEntry = () => {
    for (const listener of listeners) listener.remove()
    steps.length = 0
  }
  for (const step of steps) await step()
}

/** Turns the microphone off. Rejects if it may still be on. */
export async function leaveRoom(): Promise<void> {
  cancelEntry()
  const room = requireOptionalNativeModule<RoomModule>('TRTCCloud')
  await room?.stopLocalAudio().catch(() => {})
  await room?.exitRoom().catch(() => {})
  // The service needs a moment to leave the room.
  await pause(300)
  await room?.destroySharedInstance()
}

/** Android mutes the microphone of a background app, unless a notification shows that the app runs. */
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
