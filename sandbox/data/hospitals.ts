import type { FormSchema } from '@/services/formRecord'
import type { Branch, HospitalInfo } from '@/services/hospital'
import { icon } from '../pictures'

const names = [
  ['云州市第一人民医院', '云州市中山路 1 号'],
  ['云州市妇幼保健院', '云州市建设路 26 号'],
  ['云州市肿瘤医院', '云州市北环路 108 号'],
  ['云州市中医医院', '云州市文昌街 15 号'],
  ['云州市第二人民医院', '云州市和平路 77 号'],
  ['临江大学附属医院', '临江市学院路 200 号'],
  ['临江市儿童医院', '临江市滨河路 9 号'],
  ['清河县人民医院', '清河县人民路 33 号'],
  ['清河县中医医院', '清河县东街 12 号'],
  ['东湖区康复医院', '云州市东湖大道 56 号'],
  ['高新区社区卫生服务中心', '云州市科技路 18 号'],
  ['南山护理院', '云州市南山路 5 号'],
] as const

/** Extra questions that one of the hospitals asks its applicants. */
const ownForm: FormSchema = {
  form: [
    { name: 'education', type: 'picker', label: '学历', action: '/local/education' },
    { name: 'years', type: 'input', inputType: 'number', label: '工作年限', required: true },
  ],
  rules: { years: [{ required: true, message: '请输入工作年限' }] },
}

export const hospitals: HospitalInfo[] = names.map(([userName, address], i) => ({
  id: `${i + 1}`,
  userId: `YZYY${String(i + 1).padStart(2, '0')}`,
  userName,
  address,
  logoUrl: icon('hospital', i),
  cellPhone: `0570-0000${String(100 + i)}`,
  description: `${userName}集医疗、教学、科研、预防于一体，设有二十余个护理单元，是本地区护理实习与进修基地。`,
  formJson: userName === '临江大学附属医院' ? JSON.stringify(ownForm) : '',
}))

/** All hospitals have the same departments. */
export const branches: Branch[] = [
  { value: '100', label: '护理部' },
  { value: '101', label: '心血管内科' },
  { value: '102', label: '呼吸内科' },
  { value: '103', label: '普外科' },
  { value: '104', label: '重症医学科' },
  { value: '105', label: '急诊科' },
  { value: '106', label: '手术室' },
  { value: '107', label: '儿科' },
]

const wards: Record<string, Branch[]> = {
  0: branches,
  // The nursing department manages all others.
  100: branches.slice(1),
  101: [
    { value: '1011', label: '心内一病区' },
    { value: '1012', label: '心内二病区' },
  ],
  1011: [{ value: '10111', label: '心脏监护室' }],
  105: [{ value: '1051', label: '急诊留观室' }],
}

/** The departments directly below another one. The hospital itself has the id 0. */
export const branchesBelow = (id: string): Branch[] => wards[id] ?? []

/** The ids of a department and of all departments below it. */
export const branchWithAll = (id: string): string[] => [
  id,
  ...branchesBelow(id).flatMap(({ value }) => branchWithAll(value)),
]
