import type { ServiceStatus } from '@/services/plus/types'
import { actionsFor } from './actions'

test.each<[ServiceStatus | undefined, string | undefined, string]>([
  ['WAIT', undefined, '拒绝接单 确认接单'],
  ['CONFIRM', undefined, '终止服务 服务地点签到'],
  ['ARRIVE', undefined, '终止服务 开始评估'],
  ['ARRIVE', 'W', '终止服务 开始评估'],
  ['ARRIVE', 'Y', '终止服务 新增费用 完成服务'],
  ['ARRIVE', 'N', '终止服务'],
  ['COMPLETE', 'Y', '护理记录'],
  ['REJECT', 'N', ''],
  ['CANCEL', 'Y', ''],
  [undefined, undefined, ''],
])('an order that is %s, with the assessment %s, offers: %s', (status, assessment, actions) => {
  const order = { serviceStatus: status, pmhVerifyStatus: assessment }
  expect(actionsFor(order).join(' ')).toBe(actions)
})
