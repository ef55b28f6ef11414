/*
 * Requests a single waiting order and shows its notice, with buttons to phone the patient and to
 * open the order. It renders nothing unless there is a notice to show, so the home page can
 * include it unconditionally.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { openLink } from '@/routes/links'
import { getNurseWaitStartList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { canCall } from '../careOrder'

/** The order that the nurse has to deal with first, if there is one. */
export function WaitingOrder() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // The two defaults cover two cases: no record yet, and a list without orders. Both end in an
  // empty order, so the fields below can be read without further checks.
  const { record: [order = {}] = [] } = useRecord(
    'waiting',
    () => dispatch(getNurseWaitStartList({ pageIndex: 1, pageSize: 1 })),
    '获取护士待处理订单异常',
  )
  const { id = '', serviceNotice, patientPhone } = order
  // An order without a notice is hidden as well, even if it has an id.
  if (!serviceNotice) return null
  return (
    <Card style={styles.card}>
      <Text numberOfLines={5} style={styles.text}>
        {serviceNotice}
      </Text>
      <View style={styles.row}>
        {canCall(order) && (
          <Button
            size="mini"
            label="一键拨打患者电话"
            onPress={() => void openLink(`tel:${patientPhone}`)}
          />
        )}
        <Button
          size="mini"
          type="primary"
          label="去处理"
          onPress={() => navigate('Plus', { screen: 'OrderDetail', params: { id } })}
        />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, borderLeftWidth: 4, borderLeftColor: theme.warnColor },
  text: { ...theme.text.normal, color: theme.black },
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
})
