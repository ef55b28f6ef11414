/*
 * Draws one centred, muted line of text in place of figures; `Ranking` uses the default wording,
 * while other pages pass their own.
 */
import { StyleSheet, Text } from 'react-native'
import { theme } from '@/components/theme'

/** Shown when there are no statistics. */
export const AnalysisEmpty = ({ text = '暂无数据' }: { text?: string }) => (
  <Text style={styles.text}>{text}</Text>
)

const styles = StyleSheet.create({
  text: {
    ...theme.text.normal,
    paddingVertical: 40,
    color: 'rgba(255, 255, 255, 0.6)',
    textAlign: 'center',
  },
})
