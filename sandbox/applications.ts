import type { Dayjs } from 'dayjs'
import { now } from './clock'
import { perUser, type User } from './users'

/** The one hospital that takes nobody in. */
const FULL = 'YZYY03'

const applications = perUser(() => new Map<'own' | 'refresher', { hospital: string; due: Dayjs }>())

/** Hospitals decide a minute after she has applied. */
export function applyTo(user: User, kind: 'own' | 'refresher', hospital: string) {
  applications(user).set(kind, { hospital, due: now().add(1, 'minute') })
}

export const withdraw = (user: User, kind: 'own' | 'refresher') => applications(user).delete(kind)

/** The user's record, with what the hospitals have decided by now. */
export function decided(user: User): User['info'] {
  for (const [kind, { hospital, due }] of applications(user)) {
    if (now().isBefore(due)) continue
    const isFull = hospital === FULL
    const status = isFull ? 'N' : 'Y'
    const reason = isFull ? '今年的名额已满，请明年再申请' : ''
    Object.assign(
      user.info,
      kind === 'own'
        ? { verifyStatus: status, verifyReason: reason }
        : { refresherVerifyStatus: status, refresherVerifyReason: reason },
    )
    withdraw(user, kind)
  }
  return user.info
}
