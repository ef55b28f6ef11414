import { createHash } from 'node:crypto'
import dayjs, { type Dayjs } from 'dayjs'
import type { Manager, UserInfo } from '@/services/auth'
import { people } from './data/people'

export type User = {
  info: UserInfo & { userId: string }
  /** The client sends only the digest of a password. */
  passwordDigest?: string
  /** The last day of the user's membership. */
  memberUntil?: Dayjs
  manager: Manager
  /** A head nurse plans the shifts of her ward. */
  isHeadNurse?: boolean
  isExaminer?: boolean
}

const SAMPLE_PASSWORD = 'Pelura2026'

let lastId = 1000
/** Returns an id for a new record. */
export const newId = () => String(++lastId)

function newUser(info: UserInfo, more: Partial<User> = {}): User {
  const id = newId()
  return {
    info: { id, userId: `7${id}`, hospital: '', refresherHospital: '', ...info },
    manager: { isManager: 'N', roleType: '' },
    ...more,
  }
}

const passwordDigest = createHash('sha256').update(SAMPLE_PASSWORD).digest('hex')
const users = people.map(({ info, roleType, isMember, isHeadNurse, isExaminer }) =>
  newUser(info, {
    passwordDigest,
    memberUntil: isMember ? dayjs().add(200, 'day') : undefined,
    manager: { isManager: roleType ? 'Y' : 'N', roleType: roleType ?? '' },
    isHeadNurse,
    isExaminer,
  }),
)

/** A nurse of a hospital. All others in `people` have the same password. */
export const sampleLogin = { phone: '13800000001', password: SAMPLE_PASSWORD }

export const findUser = (cellPhone: unknown) =>
  users.find(({ info }) => cellPhone && info.cellPhone === cellPhone)

export const userCalled = (name: string) => users.find(({ info }) => info.userName === name)

/** All nurses on the ward of a nurse, including herself. */
export const wardOf = ({ info }: User) =>
  users.filter((one) => one.info.hospital === info.hospital && one.info.branch === info.branch)

export const findUserById = (userId: unknown) => users.find(({ info }) => info.userId === userId)

/** New users are named after their phone number until they give their name. */
export function register(cellPhone: string): User {
  const user = newUser({ userName: `用户${cellPhone}`, cellPhone })
  users.push(user)
  return user
}

export const removeUser = (user: User) => users.splice(users.indexOf(user), 1)

export const hasProfile = ({ info }: User) =>
  Boolean(info.userName && info.userName !== `用户${info.cellPhone}`)

/** Keeps separate data for each user. `create` returns the data with which a user starts. */
export function perUser<Value>(create: (user: User) => Value) {
  const values = new WeakMap<User, Value>()
  return (user: User): Value => {
    const value = values.get(user) ?? create(user)
    values.set(user, value)
    return value
  }
}
