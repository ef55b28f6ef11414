/*
 * Shows three figures side by side, each with a link to the page behind it. The earnings come from
 * useEarned, and the order count and the rating from the summary in the store. A figure that is
 * missing or zero is shown as '--'.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getNurseOrder } from '@/services/plus/counts'
import { useDispatch, useSelector } from '@/store'
import { isComplete, totalOf, useEarned } from '../earnings'

/** The nurse's income, her number of orders and her rating. */
export function Income() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // The total is displayed only if isComplete accepts the earnings, so a partly loaded sum doesn't
  // pass for the whole income.
  const { earned } = useEarned()
  const { orderCount, score } = useSelector(({ plus }) => plus.summary)
  // Starts the request only; its result isn't used, as the figures are read from plus.summary
  // above.
  useRecord('summary', () => dispatch(getNurseOrder()))

  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Figure
          label="我的收益"
          value={(isComplete(earned) && totalOf(earned)) || '--'}
          unit="元"
          link="去提现"
          onPress={() => navigate('Plus', { screen: 'WithdrawalRecord' })}
        />
        <Figure
          label="接单量"
          value={orderCount || '--'}
          unit="单"
          link="去查看"
          onPress={() => navigate('Plus', { screen: 'MyOrders', params: { tab: 'COMPLETE' } })}
        />
        <Figure
          label="评分"
          value={score || '--'}
          link="去查看"
          onPress={() => navigate('Plus', { screen: 'EvaluateList' })}
        />
      </View>
    </Card>
  )
}

/**
 * The unit is optional because the rating has none.
 */
type FigureProps = {
  label: string
  value: string | number
  unit?: string
  link: string
  onPress: () => void
}

/**
 * The unit is nested in the value's Text, so both stay on one line and shrink together if the
 * number is too long. Two of the links read 去查看, so the accessible label puts the figure's name
 * first, as in 评分，去查看.
 */
const Figure = ({ label, value, unit, link, onPress }: FigureProps) => (
  <View style={styles.figure}>
    <Text style={styles.text}>{label}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
      {value}
      <Text style={styles.text}>{unit}</Text>
    </Text>
    <TextButton hasArrow text={link} aria-label={`${label}，${link}`} onPress={onPress} />
  </View>
)

/**
 * A flex of 1 gives the three figures equal widths, whatever the length of their numbers.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 8 },
  row: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  text: { ...theme.text.small, color: theme.slate },
  value: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
})
