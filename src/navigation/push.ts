import { useEffect } from 'react'
import { toast } from '@/components/Toast/toasts'
import { config } from '@/config'
import { hasAgreed } from '@/platform/consent'
import { allowPush, type PushEvent, startPush } from '@/platform/push'
import { Storage } from '@/platform/storage'
import { isOnHomeTab } from './homeTab'

export function useAppPush() {
  useEffect(() => {
    const push = hasAgreed().then((agreed) => {
      const isOn = agreed && !!appKey
      allowPush(isOn)
      return isOn ? startPush({ appKey, onRegister, onNotification }) : undefined
    })
    return () => void push.then((stop) => stop?.())
  }, [])
}

const { appKey } = config.jmLinkParams

/** The API client sends the stored id with every request. */
const onRegister = (id: string) => Storage.save('registerID', id, { crypt: true })

/** Only the Home tab shows notifications. Elsewhere, they would cover what the user is working on. */
function onNotification({ content, notificationEventType: type }: PushEvent) {
  if (!isOnHomeTab() || !['notificationArrived', 'notificationOpened'].includes(type)) return
  toast.show(content, {
    type: 'notification',
    placement: 'top',
    duration: 4000,
    isShowIcon: true,
  })
}
