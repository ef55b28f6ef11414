import { createHash } from 'node:crypto'
import dayjs, { type Dayjs } from 'dayjs'
import type { Manager, UserInfo } from '@/services/auth'
import { Refusal } from './answers'
import { avatar } from './pictures'

export type User = {
  info: UserInfo & { userId: string }
  /** Passwords arrive as digests, and are kept as such. */
  passwordDigest?: string
  /** The last day of her membership, if she is a member. */
  memberUntil?: Dayjs
  manager: Manager
}

const SAMPLE_PASSWORD = 'Pelura2026'

let lastId = 1000
/** Ids of records that users add. */
export const newId = () => String(++lastId)

function newUser(info: UserInfo, more: Partial<User> = {}): User {
  const id = newId()
  return {
    info: { id, userId: `U${id}`, hospital: '', refresherHospital: '', ...info },
    manager: { isManager: 'N', roleType: '' },
    ...more,
  }
}

const passwordDigest = createHash('sha256').update(SAMPLE_PASSWORD).digest('hex')
const inHospital: UserInfo = {
  education: '本科',
  educationLabel: '本科',
  workUnit: '云州市第一人民医院',
  hospitalName: '云州市第一人民医院',
  hospital: 'YZYY01',
  hospitalId: '1',
  verifyStatus: 'Y',
  profession: '护理',
  nation: '1',
  nationLable: '汉族',
  province: '330000',
  provinceLabel: '浙江省',
}

const users = [
  newUser(
    {
      ...inHospital,
      userName: '林晓雯',
      cellPhone: '13800000001',
      headimgurl: avatar(1),
      gender: '2',
      age: '1993/05/12',
      email: 'linxiaowen@yunzhou-hospital.example',
      branch: '101',
      branchName: '心血管内科',
      department: '心血管内科',
      jobTitle: '护士',
      positionTitle: '中级',
    },
    { passwordDigest },
  ),
  newUser(
    {
      userName: '周敏',
      cellPhone: '13800000002',
      headimgurl: avatar(2),
      gender: '2',
      age: '1988/11/03',
      email: 'zhoumin@mail.example',
      workUnit: '清河县中医医院',
      department: '急诊科',
      jobTitle: '护士长',
      positionTitle: '副高',
    },
    { passwordDigest, memberUntil: dayjs().add(200, 'day') },
  ),
  newUser(
    {
      ...inHospital,
      userName: '陈静',
      cellPhone: '13800000003',
      headimgurl: avatar(3),
      gender: '2',
      age: '1979/02/20',
      email: 'chenjing@yunzhou-hospital.example',
      education: '硕士研究生',
      educationLabel: '硕士研究生',
      branch: '100',
      branchName: '护理部',
      department: '护理部',
      jobTitle: '护理部主任',
      positionTitle: '正高',
    },
    {
      passwordDigest,
      memberUntil: dayjs().add(200, 'day'),
      manager: { isManager: 'Y', roleType: 'H,N' },
    },
  ),
  newUser({ userName: '用户13800000004', cellPhone: '13800000004' }, { passwordDigest }),
]

/** A nurse of a hospital. Her colleagues in `users` have the same password. */
export const sampleLogin = { phone: '13800000001', password: SAMPLE_PASSWORD }

export const findUser = (cellPhone: unknown) =>
  users.find(({ info }) => cellPhone && info.cellPhone === cellPhone)

export const userCalled = (name: string) => users.find(({ info }) => info.userName === name)

export const isUser = (userId: unknown) => users.some(({ info }) => info.userId === userId)

/** New users are named after their phone number until they give their name. */
export function register(cellPhone: string): User {
  const user = newUser({ userName: `用户${cellPhone}`, cellPhone })
  users.push(user)
  return user
}

export const removeUser = (user: User) => users.splice(users.indexOf(user), 1)

export const hasProfile = ({ info }: User) =>
  Boolean(info.userName && info.userName !== `用户${info.cellPhone}`)

/** Refuses, with code 90, what needs to know who the user is. */
export function requireProfile(user: User) {
  if (!hasProfile(user)) throw new Refusal('您的个人信息还未完善，请先完善个人信息', 90)
}

/** Keeps something for each user; `create` makes what she begins with. */
export function perUser<Value>(create: (user: User) => Value) {
  const kept = new WeakMap<User, Value>()
  return (user: User): Value => {
    const value = kept.get(user) ?? create(user)
    kept.set(user, value)
    return value
  }
}
