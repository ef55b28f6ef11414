import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { useSubmit } from '@/hooks/useSubmit'
import { changeOrderStatus, rejectOrder } from '@/services/plus/orders'
import type { CareOrder } from '@/services/plus/types'
import { useOrderPages } from '../useOrderPages'
import { type Action, actionsFor } from './actions'
import { askReason } from './reasonDialog'
import { useCheckIn } from './useCheckIn'
import type { Move } from './useOrder'

type ActionBarProps = {
  order: CareOrder
  move: Move
  hasRead: boolean
  showRequirements: () => void
}

/** The buttons for the next steps of an order, from accepting it to the nursing record. */
export function ActionBar({ order, move, hasRead, showRequirements }: ActionBarProps) {
  const { id = '' } = order
  const pages = useOrderPages(order)
  const { showAlert, showConfirm } = useDialog()
  const checkIn = useCheckIn(id, move)

  const { submit: accept } = useSubmit(
    () => move('CONFIRM', changeOrderStatus({ id, serviceStatus: 'CONFIRM' })),
    '操作失败，请稍后重试',
  )
  const { submit: reject } = useSubmit(
    (reason: string) => move('REJECT', rejectOrder(id, reason)),
    '操作失败，请稍后重试',
  )

  function askToAccept() {
    const question = { type: 'warn', title: '提示' } as const
    if (hasRead) showConfirm({ ...question, info: '确定接单？', onOk: accept })
    else showAlert({ ...question, info: '请先阅读服务要求', onOk: showRequirements })
  }

  const handlers: Record<Action, () => void> = {
    拒绝接单: () =>
      askReason({
        title: '确认拒绝该订单？',
        placeholder: '请输入拒绝理由',
        cancelText: '我再想想',
        okText: '确认拒绝',
        missing: '请填写拒绝理由！',
        onOk: reject,
      }),
    确认接单: askToAccept,
    终止服务: () =>
      askReason({
        title: '确认取消服务？',
        info: '服务开始前24小时内取消，总体排名会受影响',
        placeholder: '请输入取消理由',
        cancelText: '我再想想',
        okText: '确认取消',
        missing: '请填写取消理由！',
        onOk: reject,
      }),
    服务地点签到: () => void checkIn.checkIn(),
    开始评估: pages.assess,
    新增费用: pages.addCost,
    完成服务: pages.fileRecord,
    护理记录: pages.openRecord,
  }

  const actions = actionsFor(order)
  if (!actions.length) return null
  return (
    <BottomBar style={styles.bar}>
      {actions.map((action, index) => {
        const isBusy = action === '服务地点签到' && checkIn.isBusy
        return (
          <Button
            key={action}
            label={action}
            type={index === actions.length - 1 ? 'primary' : 'default'}
            loading={isBusy}
            disabled={isBusy}
            style={styles.button}
            labelStyle={styles.label}
            onPress={handlers[action]}
          />
        )
      })}
      {checkIn.notice}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  // With a large font, the last button wraps to a line of its own.
  bar: { flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, flexBasis: 'auto' },
  // Three buttons must fit into the width of a small phone.
  label: { fontSize: 16 },
})
