import type { SettlementRecord } from '@/services/plus/types'
import { resolveOrderSettlementStatus } from '../Income/settlement'

type Step = { title: string; text?: string; isDone: boolean; hasFailed?: boolean }

export function stepsOf(record: Partial<SettlementRecord>): Step[] {
  const { fillDate, arrivalTime, updateDate, refuseReason } = record
  const { state, isReleased } = resolveOrderSettlementStatus(record)
  const begun = { title: '发起提现申请', text: fillDate || '--', isDone: true }

  if (state === 'paid') {
    return [begun, { title: '到账成功', text: arrivalTime || updateDate || '--', isDone: true }]
  }
  if (state === 'rejected') {
    const text = refuseReason ? `驳回原因：${refuseReason}` : updateDate || '--'
    return [begun, { title: '已驳回', text, isDone: true, hasFailed: true }]
  }
  const text = isReleased ? '审核已通过，正在安排打款，请耐心等待' : '您的提现正在审核，请耐心等待'
  return [
    begun,
    { title: '提现处理中', text, isDone: state === 'processing' },
    { title: '到账成功', isDone: false },
  ]
}
