/*
 * Shows the shifts of a combination in a wrapping row with a thin line between neighbours. Each
 * line belongs to the shift after it and is left out for the first, so three shifts get two lines.
 * An empty combination still shows the box at its minimum height.
 */
import { Fragment } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import type { ShiftType } from '@/services/schedule/shiftRecords'

export const CombinationNames = ({ types }: { types: ShiftType[] }) => (
  <View style={styles.row}>
    {types.map(({ name }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a shift may appear twice
      <Fragment key={place}>
        {place > 0 && <View style={styles.line} />}
        <Text style={styles.name}>{name}</Text>
      </Fragment>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  line: { width: 1, height: 12, backgroundColor: theme.outline },
  name: { ...theme.text.normal, color: theme.black },
})
