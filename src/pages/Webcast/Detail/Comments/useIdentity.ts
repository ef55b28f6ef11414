import { useEffect, useState } from 'react'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import type { UserInfo } from '@/services/auth'
import { findUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'

const KEY = 'USER_RANDOM_INFO'

/** A random id for visitors, which stays the same on this device. */
async function visitorId(): Promise<string> {
  const known = await Storage.get<{ rId?: string }>(KEY).catch(() => undefined)
  if (known?.rId) return known.rId
  const rId = randomUUID().replaceAll('-', '')
  // If the device's storage is full, the visitor gets another id the next time.
  await Storage.save(KEY, { rId }).catch(() => {})
  return rId
}

/** The id with which the user joins a chat room: her account, or a visitor's random id. */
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
