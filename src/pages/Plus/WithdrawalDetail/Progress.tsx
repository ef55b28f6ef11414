import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import type { SettlementRecord } from '@/services/plus/types'
import { stepsOf } from './steps'

const GREY = '#D7DEE9'

export const Progress = ({ record }: { record: Partial<SettlementRecord> }) => {
  const steps = stepsOf(record)
  return (
    <View style={styles.steps}>
      {steps.map(({ title, text, isDone, hasFailed }, place) => {
        const color = hasFailed ? theme.red : isDone ? theme.primaryColor : GREY
        const next = steps[place + 1]
        return (
          <View key={title} style={styles.step}>
            <View style={styles.track}>
              <View style={[styles.sign, { backgroundColor: color }]}>
                {isDone && (
                  <Icon name={hasFailed ? 'close' : 'check'} size={12} color={theme.white} />
                )}
              </View>
              {next && (
                <View
                  style={[
                    styles.line,
                    { backgroundColor: next.isDone ? theme.primaryColor : GREY },
                  ]}
                />
              )}
            </View>
            <View style={styles.texts}>
              <Text style={[styles.title, hasFailed && styles.failed]}>{title}</Text>
              {text && <Text style={styles.text}>{text}</Text>}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  steps: { flex: 1, minWidth: 0 },
  step: { flexDirection: 'row', gap: 12 },
  track: { alignItems: 'center' },
  sign: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  line: { flex: 1, width: 2 },
  texts: { flex: 1, minWidth: 0, gap: 2, paddingBottom: 20 },
  title: { ...theme.text.normal, color: theme.black },
  failed: { color: theme.red },
  text: { ...theme.text.small, color: theme.slate },
})
