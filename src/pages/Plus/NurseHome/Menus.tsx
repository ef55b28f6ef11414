/*
 * Draws the list of links at the bottom of the nurse's home page; two of them open the edit form
 * for a single field, and the announcements carry a badge with the notification count from the
 * store.
 */
import { StyleSheet, View } from 'react-native'
import { Badge } from '@/components/Badge'
import { Cell } from '@/components/Cell'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'

export function Menus() {
  const { navigate } = useNavigation()
  const { notification } = useSelector(({ plus }) => plus.statusCounts)
  // The form's name is passed apart from the cell's title, because they differ: 时间设置 opens the
  // form as 空闲时间.
  const edit = (fieldName: 'address' | 'workTimeList', name: string) =>
    navigate('Plus', { screen: 'EditForm', params: { fieldName, name } })
  return (
    <View style={styles.card}>
      <Cell borderBottom title="常住地址" onPress={() => edit('address', '常驻地址')} />
      <Cell borderBottom title="时间设置" onPress={() => edit('workTimeList', '空闲时间')} />
      <Cell borderBottom title="通知公告" onPress={() => navigate('RealTime')}>
        <Badge value={notification} />
      </Cell>
      <Cell borderBottom title="平台服务包" onPress={() => navigate('PlatformService')} />
      <Cell title="推广二维码" onPress={() => navigate('Plus', { screen: 'PromotionDetail' })} />
    </View>
  )
}

/**
 * Clipping the overflow is what makes the square cells follow the rounded corners.
 */
const styles = StyleSheet.create({ card: { borderRadius: 12, overflow: 'hidden' } })
