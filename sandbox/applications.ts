import type { Dayjs } from 'dayjs'
import { now } from './clock'
import { perUser, type User } from './users'

/** This hospital refuses every application. */
const FULL = 'YZYY03'

/** Users apply to the hospital where they work (`own`), and to one for further training (`refresher`). */
const applications = perUser(() => new Map<'own' | 'refresher', { hospital: string; due: Dayjs }>())

/** The hospital decides after a minute. */
export function applyTo(user: User, kind: 'own' | 'refresher', hospital: string) {
  applications(user).set(kind, { hospital, due: now().add(1, 'minute') })
}

export const withdraw = (user: User, kind: 'own' | 'refresher') => applications(user).delete(kind)

/** Returns the user's record, after adding the decisions that hospitals have made by now. */
export function withDecisions(user: User): User['info'] {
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
