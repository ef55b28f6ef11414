import type { CareOrder } from '@/services/plus/types'

export type Action =
  | '拒绝接单'
  | '确认接单'
  | '终止服务'
  | '服务地点签到'
  | '开始评估'
  | '新增费用'
  | '完成服务'
  | '护理记录'

/** What the nurse can do with an order. The next step comes last. */
export function actionsFor({ serviceStatus, pmhVerifyStatus }: CareOrder): Action[] {
  if (serviceStatus === 'WAIT') return ['拒绝接单', '确认接单']
  if (serviceStatus === 'CONFIRM') return ['终止服务', '服务地点签到']
  if (serviceStatus === 'COMPLETE') return ['护理记录']
  if (serviceStatus !== 'ARRIVE') return []
  if (pmhVerifyStatus === 'Y') return ['终止服务', '新增费用', '完成服务']
  // The patient can't be cared for at home, but the request that ends the order hasn't succeeded.
  if (pmhVerifyStatus === 'N') return ['终止服务']
  return ['终止服务', '开始评估']
}

export function hintFor({ serviceStatus, pmhVerifyStatus }: CareOrder): string | undefined {
  if (serviceStatus === 'CONFIRM') return '服务开始前请先签到'
  if (serviceStatus !== 'ARRIVE' || pmhVerifyStatus === 'N') return undefined
  return pmhVerifyStatus === 'Y' ? '患者评估已通过，开始服务' : '已确认到达服务地点，开始患者评估'
}
