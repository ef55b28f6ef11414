import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import type { Ordering } from './useOrdering'

/** Moves the current row. */
export const MoveButtons = ({ up, down, toTop }: Ordering) => (
  <View style={styles.row}>
    <IconButton icon="up" label="上移" {...look} onPress={up} />
    <IconButton icon="down" label="下移" {...look} onPress={down} />
    <IconButton icon="top" label="置顶" {...look} onPress={toTop} />
  </View>
)

const look = { size: 20, color: theme.white }

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 24, paddingHorizontal: 12 } })
