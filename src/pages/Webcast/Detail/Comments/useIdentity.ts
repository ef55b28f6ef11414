import { useEffect, useState } from 'react'
import { isUnanswered } from '@/api/failure'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import { isUserLost, type UserInfo } from '@/services/auth'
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

/** With an expired login, the user takes part as a visitor. Undefined if the network has lost the answer. */
const ifRefused = (reason: unknown): UserInfo | undefined => (isUnanswered(reason) ? undefined : {})

/**
 * The id with which the user joins a chat room: her account, or a visitor's random id. Undefined until it is known
 * who she is, so that nobody who is signed in writes as a visitor.
 */
export function useIdentity(): string | undefined {
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)
  const known = useSelector(({ auth }) => (auth.token ? auth.userInfo.userId : undefined))
  const isLost = useSelector(isUserLost)
  const [found, setFound] = useState<{ token: string; id: string }>()

  useEffect(() => {
    if (known || isLost) return
    let isAwaited = true
    async function find() {
      const user = await dispatch(findUser({ noLoginPopup: true })).catch(ifRefused)
      if (!user) return
      const id = user.userId ?? (await visitorId())
      if (isAwaited) setFound({ token, id })
    }
    find()
    return () => {
      isAwaited = false
    }
  }, [dispatch, token, known, isLost])

  return known ?? (found?.token === token ? found.id : undefined)
}
