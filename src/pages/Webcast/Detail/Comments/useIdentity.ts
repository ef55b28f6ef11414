import { useEffect, useState } from 'react'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import type { UserInfo } from '@/services/auth'
import { findUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'

const KEY = 'USER_RANDOM_INFO'

/** What the device has made up for whoever isn't signed in. */
async function visitorId(): Promise<string> {
  const known = await Storage.get<{ rId?: string }>(KEY).catch(() => undefined)
  if (known?.rId) return known.rId
  const rId = randomUUID().replaceAll('-', '')
  // On a full device she is somebody else the next time.
  await Storage.save(KEY, { rId }).catch(() => {})
  return rId
}

/** Under which she takes part in a chat room: her account, or the visitor's id of this device. */
export function useIdentity(): string | undefined {
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)
  const known = useSelector(({ auth }) => (auth.token ? auth.userInfo.userId : undefined))
  const [found, setFound] = useState<{ token: string; id: string }>()

  useEffect(() => {
    if (known) return
    let isAwaited = true
    async function find() {
      const nobody: UserInfo = {}
      const { userId } = await dispatch(findUser({ noLoginPopup: true })).catch(() => nobody)
      const id = userId ?? (await visitorId())
      if (isAwaited) setFound({ token, id })
    }
    find()
    return () => {
      isAwaited = false
    }
  }, [dispatch, token, known])

  return known ?? (found?.token === token ? found.id : undefined)
}
