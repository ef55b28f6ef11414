import dayjs from 'dayjs'
import type { Branch } from '@/services/hospital'
import {
  type DepartmentQuota,
  type Rotation,
  type RotationStage,
  readDepartmentQuotas,
  type TakenPlaces,
} from '@/services/rotation'

/** A stage of a rotation, with the departments to choose from and the places that they have left. */
export type Stage = RotationStage & {
  title: string
  departments: { id: string; label: string; left: number }[]
}

/** Names the second year only if it differs: "2025年3月1日-5月31日". */
function periodOf({ startDate, endDate }: RotationStage): string {
  const isOneYear = startDate.slice(0, 4) === endDate.slice(0, 4)
  const end = dayjs(endDate).format(isOneYear ? 'M月D日' : 'YYYY年M月D日')
  return `${dayjs(startDate).format('YYYY年M月D日')}-${end}`
}

function placesLeft(
  stage: RotationStage,
  id: string,
  quotas: DepartmentQuota[],
  taken: TakenPlaces[],
) {
  const places = quotas.find((quota) => String(quota.id) === id)?.count ?? 0
  return taken
    .filter((one) => String(one.stageId) === String(stage.id) && String(one.departmentId) === id)
    .reduce((left, { count }) => left - count, places)
}

export function readStages(
  rotation: Rotation,
  taken: TakenPlaces[],
  departments: Branch[],
): Stage[] {
  const quotas = readDepartmentQuotas(rotation)
  return rotation.stageData.map((stage) => ({
    ...stage,
    title: periodOf(stage),
    departments: stage.departmentIds.split(',').map((id) => ({
      id,
      label: departments.find(({ value }) => String(value) === id)?.label ?? '',
      left: placesLeft(stage, id, quotas, taken),
    })),
  }))
}
