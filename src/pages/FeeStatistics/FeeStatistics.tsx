/*
 * Shows four fee figures, three amounts and a number of payments, each with its rate of change.
 * The page takes an optional token from the route and hands it to `Figures`, which requests the
 * data and shows a notice until there is a record.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Notice } from '@/components/Notice'
import { PlatformPage } from '@/components/PlatformPage'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { FeeStatisticsScreens, ScreenProps } from '@/routes/routes'
import { getPayCountData } from '@/services/fee'
import { useDispatch } from '@/store'

export const FeeStatistics = ({ route }: ScreenProps<FeeStatisticsScreens, 'FeeStatistics'>) => (
  <PlatformPage path="/Fee/statistics">
    <Figures token={route.params?.token} />
  </PlatformPage>
)

/**
 * The request is made here rather than in the page, so it starts only when `PlatformPage` renders
 * its children.
 */
function Figures({ token }: { token?: string }) {
  const dispatch = useDispatch()
  const { record: fees, ...loading } = useRecord(
    'fees',
    () => dispatch(getPayCountData({ token })),
    '收费统计加载失败',
  )
  // The remaining fields of `useRecord` go to the notice, so it covers every state without a
  // record.
  if (!fees) return <Notice {...loading} />

  const figures = [
    {
      title: '今日收费',
      total: fees.nowDayTotalAmount,
      unit: '元',
      rate: fees.amountDayChangeRate,
    },
    {
      title: '今日笔数',
      total: fees.nowDayTotalCount,
      unit: '笔',
      rate: fees.countDayChangeRate,
    },
    {
      title: '本月收费',
      total: fees.nowMonthTotalAmount,
      unit: '元',
      rate: fees.amountMonthChangeRate,
    },
    {
      title: '本年收费',
      total: fees.nowYearTotalAmount,
      unit: '元',
      rate: fees.amountYearChangeRate,
    },
  ]
  // The titles serve as keys, so they must differ. Only a missing total or rate becomes "-", while
  // 0 is shown as 0.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {figures.map(({ title, total, unit, rate }) => (
        <Card key={title} accessible style={styles.figure}>
          <Text style={styles.label}>{title}</Text>
          <View style={styles.texts}>
            <Text style={styles.total}>
              {total ?? '-'}
              <Text style={styles.label}> {unit}</Text>
            </Text>
            <Text style={styles.label}>变化率 {rate ?? '-'}</Text>
          </View>
        </Card>
      ))}
    </ScrollView>
  )
}

/**
 * The unit is a text nested in the total and would inherit its bold type, so `label` sets the
 * normal weight itself.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  figure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  texts: { flexShrink: 1, alignItems: 'flex-end' },
  total: { ...theme.text.huge, color: theme.black, fontWeight: 'bold' },
  label: { ...theme.text.normal, color: theme.slate, fontWeight: 'normal' },
})
