/*
 * Chooses the buttons for an order in a list from its status, and leaves the navigation to the
 * handlers of useOrderPages. An order without a status isn't in IDLE, so it gets the same buttons
 * as an active visit.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import type { CareOrder, ServiceStatus } from '@/services/plus/types'
import { useOrderPages } from './useOrderPages'

/** Visits that the nurse hasn't accepted, or that won't take place: she can't complete them or add a fee. */
const IDLE: (ServiceStatus | undefined)[] = ['WAIT', 'REJECT', 'CANCEL']

/** The buttons below an order in a list. */
export function OrderActions({ order }: { order: CareOrder }) {
  const { openOrder, openHistory, addCost, openRecord } = useOrderPages(order)
  const { serviceStatus, pmhVerifyStatus } = order
  const isDone = serviceStatus === 'COMPLETE'
  // Decides where the main button leads, not what it says: an ARRIVE order whose pmhVerifyStatus
  // is 'Y' opens the record, while a CONFIRM order also reads 完成服务 but opens the order page.
  const hasRecord = isDone || (serviceStatus === 'ARRIVE' && pmhVerifyStatus === 'Y')
  return (
    <View style={styles.row}>
      <Action label="病史资料" onPress={openHistory} />
      {IDLE.includes(serviceStatus) ? (
        <Action isMain label="查看订单" onPress={openOrder} />
      ) : (
        <>
          <Action label="新增费用" onPress={addCost} />
          <Action
            isMain
            label={isDone ? '护理记录' : '完成服务'}
            onPress={hasRecord ? openRecord : openOrder}
          />
        </>
      )}
    </View>
  )
}

type ActionProps = { label: string; isMain?: boolean; onPress: () => void }

/**
 * isMain is taken out of the props because Button knows only its type; the rest is passed on
 * unchanged.
 */
const Action = ({ isMain, ...props }: ActionProps) => (
  <Button size="mini" type={isMain ? 'primary' : 'default'} style={styles.action} {...props} />
)

/**
 * Equal flex values let two or three buttons share the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  action: { flex: 1 },
})
