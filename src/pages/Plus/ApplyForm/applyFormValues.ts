import type { Mistakes } from '@/components/Form/Form'
import { config } from '@/config'
import type { Branch } from '@/services/hospital'
import { readNurseInfo } from '@/services/plus/certification'
import type { NurseInfo, StoredFile } from '@/services/plus/types'

type Station = {
  label: string
  value: string
  /** The station comes from the server's record, which also has its branch, so the branch isn't asked for again. */
  isStored?: boolean
}

export type ApplyFormValues = Omit<NurseInfo, 'professionSkills' | 'certificate' | 'hospital'> & {
  professionSkills?: string[]
  certificate?: StoredFile[]
  hospital?: Station
  /** What the server has read from the last photo of the identity card. */
  read?: Pick<NurseInfo, 'userName' | 'idCardNum'>
}

export const valuesOf = (info: NurseInfo): ApplyFormValues => ({
  id: info.id,
  headimgurl: info.headimgurl,
  idCardImageFront: info.idCardImageFront,
  idCardImageBack: info.idCardImageBack,
  userName: info.userName,
  idCardNum: info.idCardNum,
  professionSkills: readNurseInfo(info).skills,
  hospital:
    info.hospital && info.hospitalName
      ? { label: info.hospitalName, value: info.hospital, isStored: true }
      : undefined,
  workYear: info.workYear === undefined ? undefined : String(info.workYear),
  registrationPlace: info.registrationPlace,
  certificate:
    info.certificate
      ?.split(',')
      .filter(Boolean)
      .map((url) => ({ url })) ?? [],
  referralCode: info.referralCode,
  marks: info.marks,
})

export const recordOf = ({ read: _, ...values }: ApplyFormValues): NurseInfo => ({
  ...values,
  professionSkills: values.professionSkills?.join() ?? '',
  hospital: values.hospital?.value,
  certificate: values.certificate?.map(({ url }) => url).join() ?? '',
})

/** All nurses of the station `config.certStation` belong to the same branch. */
export const branchOf = ({ label }: Station, branches: Branch[]) =>
  label.includes(config.certStation) ? config.certStationBranch : (branches[0]?.value ?? '')

const REQUIRED: [keyof ApplyFormValues, string][] = [
  ['headimgurl', '个人彩色照'],
  ['idCardImageFront', '身份证国徽面'],
  ['idCardImageBack', '身份证人像面'],
  ['userName', '姓名'],
  ['idCardNum', '身份证号码'],
  ['professionSkills', '专业技能'],
  ['hospital', '认证站点'],
  ['workYear', '从业年限'],
  ['registrationPlace', '资格证注册地'],
  ['certificate', '从业证书'],
]

/**
 * A certified nurse can no longer change these fields. So they aren't required of her: an older record may
 * lack some of them.
 */
const LOCKED: (keyof ApplyFormValues)[] = [
  'idCardImageFront',
  'idCardImageBack',
  'userName',
  'idCardNum',
  'hospital',
  'certificate',
]

const isMissing = (value: unknown) => !value || (Array.isArray(value) && !value.length)

export function findMistakes(values: ApplyFormValues, isCertified = false): Mistakes {
  const missing = REQUIRED.filter(
    ([field]) => isMissing(values[field]) && !(isCertified && LOCKED.includes(field)),
  )
  return Object.fromEntries(missing.map(([field, label]) => [field, `${label}不能为空`]))
}
