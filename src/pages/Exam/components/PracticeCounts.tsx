import { StyleSheet, View } from 'react-native'
import { Tag } from '@/components/Tag'
import type { PracticeRecord } from '@/services/exam/types'

export const PracticeCounts = ({ errorCount, rightCount }: PracticeRecord) => (
  <View style={styles.row}>
    <Tag type="danger" text={`错误题数: ${errorCount}`} />
    <Tag text={`正确题数: ${rightCount}`} />
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8, marginVertical: 4 } })
