/*
 * Defines the users: seven written out by hand, each with a different role, and a generated group
 * of colleagues. Shared fields come from `inHospital` and `onWard`, which are spread first so that
 * a person can override them. The roles stand beside `info`, not in it, so they aren't part of the
 * user's `UserInfo`.
 */
import type { UserInfo } from '@/services/auth'
import { avatar } from '../pictures'

/**
 * The flags are optional, and a missing one means that the person doesn't have the role.
 */
type Person = {
  info: UserInfo
  /** Describes the user to developers. `npm start` prints only users with a description. */
  about?: string
  isMember?: boolean
  /** "H" manages the whole hospital, and "N" only a department. */
  roleType?: 'H' | 'N'
  /** A head nurse plans the shifts of her ward. */
  isHeadNurse?: boolean
  isExaminer?: boolean
}

/**
 * The name, `hospital` and `hospitalId` all point to the first entry in `hospitals.ts` and have to
 * change together.
 */
const inHospital: UserInfo = {
  gender: '2',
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

/**
 * The branch is held three times, as id, as name and inside the JSON of `hospitalFormData`. All
 * must agree with the department 101 in `hospitals.ts`.
 */
const onWard: UserInfo = {
  ...inHospital,
  branch: '101',
  branchName: '心血管内科',
  hospitalFormData: '{"branch":"101"}',
  department: '心血管内科',
  jobTitle: '护士',
  positionTitle: '中级',
}

/**
 * Plans refer to their author by `cellPhone`: the hospital's manager and the head nurse with
 * `roleType` "N" are the authors in `plans.ts`, so their numbers can't change alone.
 */
const known: Person[] = [
  {
    about: 'a nurse',
    info: {
      ...onWard,
      userName: '林晓雯',
      cellPhone: '13800000001',
      headimgurl: avatar(1),
      age: '1993/05/12',
      level: 'N2',
      email: 'linxiaowen@yunzhou-hospital.example',
    },
  },
  {
    about: 'a member of the platform, in no hospital',
    isMember: true,
    info: {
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
  },
  {
    about: 'manages the hospital, and is a member',
    isMember: true,
    roleType: 'H',
    info: {
      ...inHospital,
      userName: '陈静',
      cellPhone: '13800000003',
      headimgurl: avatar(3),
      age: '1979/02/20',
      email: 'chenjing@yunzhou-hospital.example',
      education: '硕士研究生',
      educationLabel: '硕士研究生',
      branch: '100',
      branchName: '护理部',
      hospitalFormData: '{"branch":"100"}',
      department: '护理部',
      jobTitle: '护理部主任',
      positionTitle: '正高',
    },
  },
  {
    about: 'has just signed up',
    info: { userName: '用户13800000004', cellPhone: '13800000004' },
  },
  {
    about: 'head nurse, and manages her branch',
    roleType: 'N',
    isHeadNurse: true,
    info: {
      ...onWard,
      userName: '吴桂芳',
      cellPhone: '13800000005',
      headimgurl: avatar(4),
      age: '1976/08/30',
      level: 'N4',
      jobTitle: '护士长',
      positionTitle: '副高',
    },
  },
  {
    about: 'the other head nurse of the ward',
    isHeadNurse: true,
    info: {
      ...onWard,
      userName: '孙丽',
      cellPhone: '13800000006',
      headimgurl: avatar(5),
      age: '1984/03/17',
      level: 'N4',
      jobTitle: '副护士长',
    },
  },
  {
    about: 'examiner',
    isExaminer: true,
    info: {
      ...onWard,
      userName: '韩梅',
      cellPhone: '13800000007',
      headimgurl: avatar(0),
      age: '1986/12/09',
      level: 'N3',
      jobTitle: '总带教',
    },
  },
]

/** The other nurses of the ward, which has forty. */
const colleagues =
  '王芳 李娜 张丽华 刘洋 赵雪梅 杨帆 黄晓燕 徐婷 胡月 朱琳 高洁 何雨欣 郭倩 马兰 罗小玲 梁静怡 宋佳 郑爽 谢文静 唐糖 许诺 冯宇 邓紫薇 曹阳 彭湃 曾慧 肖潇 田甜 董晓宇 袁圆 潘玉莲 蒋欣 蔡文 欧阳雪梅 阿依古丽·买买提 余婧'
    .split(' ')
    .map(
      (userName, i): Person => ({
        info: {
          ...onWard,
          userName,
          cellPhone: `${13800000101 + i}`,
          headimgurl: avatar(i),
          age: `${1975 + ((i * 7) % 28)}/0${1 + (i % 9)}/1${i % 10}`,
          positionTitle: i % 3 ? '初级' : '中级',
          level: `N${(i % 4) + 1}`,
        },
      }),
    )

/**
 * The 36 colleagues and the four written out with `onWard` make up the forty of the ward.
 * Generated phone numbers end in 101 to 136 and so don't collide with the first seven. The
 * generated dates stay valid because the month is 1 to 9 and the day 10 to 19: index 10 gives
 * 1989/02/10.
 */
export const people = [...known, ...colleagues]
