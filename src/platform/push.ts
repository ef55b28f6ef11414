import JCore from 'jcore-react-native'
import JPush from 'jpush-react-native'

export type PushEvent = { content: string; notificationEventType: string }

type PushOptions = {
  appKey: string
  /** The id under which the server reaches this device. */
  onRegister: (id: string) => void
  onNotification: (event: PushEvent) => void
}

const PAGE = 'HomePage'

/** Whether the service may collect what it needs to know of the device. */
export const allowPush = (isAllowed: boolean) => JCore.setAuth(isAllowed)

export function startPush({ appKey, onRegister, onNotification }: PushOptions): () => void {
  // The id may be there at once, or only after the first connection.
  const askForId = () =>
    JPush.getRegistrationID(({ registerID }) => {
      if (registerID) onRegister(registerID)
    })

  JPush.setLoggerEnable(false)
  JPush.init({ appKey, channel: 'developer-default', production: true })
  JPush.addConnectEventListener(askForId)
  JPush.addNotificationListener(onNotification)
  askForId()
  // The service shows messages of its own on pages that it knows.
  JPush.pageEnterTo(PAGE)

  return () => {
    JPush.removeListener(askForId)
    JPush.removeListener(onNotification)
    JPush.pageLeave(PAGE)
  }
}
