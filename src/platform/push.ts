import JCore from 'jcore-react-native'
import JPush from 'jpush-react-native'

export type PushEvent = { content: string; notificationEventType: string }

type PushOptions = {
  appKey: string
  /** Receives the id by which the server reaches this device. */
  onRegister: (id: string) => void
  onNotification: (event: PushEvent) => void
}

const PAGE = 'HomePage'

/** Sets whether the push service may collect data about the device. */
export const allowPush = (isAllowed: boolean) => JCore.setAuth(isAllowed)

export function startPush({ appKey, onRegister, onNotification }: PushOptions): () => void {
  // The id may be known at once, or only after the first connection.
  const askForId = () =>
    JPush.getRegistrationID(({ registerID }) => {
      if (registerID) onRegister(registerID)
    })

  JPush.setLoggerEnable(false)
  JPush.init({ appKey, channel: 'developer-default', production: true })
  JPush.addConnectEventListener(askForId)
  JPush.addNotificationListener(onNotification)
  askForId()
  // The service shows its in-app messages only on a page that was reported to it.
  JPush.pageEnterTo(PAGE)

  return () => {
    JPush.removeListener(askForId)
    JPush.removeListener(onNotification)
    JPush.pageLeave(PAGE)
  }
}
