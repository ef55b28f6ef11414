import { DeviceEventEmitter, NativeModules, Platform } from 'react-native'

// The push service. Its native modules come with the packages `jpush-react-native` and
// `jcore-react-native`; a build that doesn't link them gets no notifications.

export type PushEvent = { content: string; notificationEventType: string }

type PushOptions = {
  appKey: string
  /** The id under which the server reaches this device. */
  onRegister: (id: string) => void
  onNotification: (event: PushEvent) => void
}

const PAGE = 'HomePage'

/** Whether the service may collect what it needs to know of the device. */
export const allowPush = (isAllowed: boolean) => NativeModules.JCoreModule?.setAuth(isAllowed)

export function startPush({ appKey, onRegister, onNotification }: PushOptions): () => void {
  const push = NativeModules.JPushModule
  if (!push) return () => {}
  const isAndroid = Platform.OS === 'android'

  // The id may be there at once, or only after the first connection.
  const askForId = () =>
    push[isAndroid ? 'getRegistrationID' : 'getRegisterId'](
      ({ registerID }: { registerID: string }) => {
        if (registerID) onRegister(registerID)
      },
    )
  const listeners = [
    DeviceEventEmitter.addListener('ConnectEvent', askForId),
    DeviceEventEmitter.addListener('NotificationEvent', onNotification),
  ]

  push.setDebugMode(false)
  if (isAndroid) push.init()
  else push.setupWithConfig({ appKey, channel: 'developer-default', production: 1 })
  askForId()
  // On iOS the service shows messages of its own on pages that it knows.
  push.pageEnterTo?.(PAGE)

  return () => {
    for (const listener of listeners) listener.remove()
    push.pageLeave?.(PAGE)
  }
}
