/*
 * Draws a step as a row with an icon and a connecting line on the left and a card on the right.
 * Icon, text and colour come from the same table entry, so the two sides agree.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { theme } from '@/components/theme'
import type { Step } from './flow'

/** The icon and the text for each status. A step with another status is shown without them. */
const SIGNS: Record<string, { text: string; color: string; icon: IconName }> = {
  W: { text: '发起申请', color: theme.warnColor, icon: 'clock' },
  Y: { text: '已通过', color: theme.primaryColor, icon: 'check' },
  N: { text: '已驳回', color: '#EE5547', icon: 'close' },
}

/** One step of an application, with a line to the next one. */
export function FlowItem({ title, info, status, isLast }: Step & { isLast: boolean }) {
  // The lookup finds nothing for a step without a status or with an unlisted one, hence the checks
  // on `sign` below.
  const sign = SIGNS[status ?? '']
  return (
    <View style={styles.row}>
      <View style={styles.signs}>
        {sign && <Icon name={sign.icon} size={20} color={sign.color} />}
        {!isLast && <View style={styles.line} />}
      </View>
      <Card style={styles.card}>
        <View style={styles.head}>
          <Text style={styles.title}>{title}</Text>
          {sign && <Text style={{ color: sign.color }}>{sign.text}</Text>}
        </View>
        <Text style={styles.info}>{info}</Text>
      </Card>
    </View>
  )
}

/**
 * The line reaches 28 below its row: 12 for the gap between rows on the detail page and 16 for the
 * top padding of the next icon. Change these numbers together, or the line no longer ends at that
 * icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  signs: { width: 20, alignItems: 'center', paddingTop: 16 },
  line: { flex: 1, width: 1, marginBottom: -28, backgroundColor: theme.outline },
  card: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', gap: 8 },
  title: { ...theme.text.normal, flex: 1, color: theme.black, fontWeight: 'bold' },
  info: { ...theme.text.small, color: theme.slate },
})
