/*
 * Draws one round radio button for each entry of `colorArray` and hands the value of a pressed one
 * to `onChoose`. It keeps no state: the star follows `color`, so a press shows only once the
 * parent passes the new value back.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { colorArray } from '../colors'

type NoteColorsProps = { color?: string; isDisabled: boolean; onChoose: (color: string) => void }

/**
 * `value` is the key, the fill and the compared value at once, so the entries need distinct
 * values. If `color` is undefined or matches no entry, no star is drawn.
 */
export const NoteColors = ({ color, isDisabled, onChoose }: NoteColorsProps) => (
  <View style={[styles.row, isDisabled && styles.disabled]}>
    {colorArray.map(({ label, value }) => (
      <Touch
        key={value}
        role="radio"
        aria-label={label}
        aria-checked={color === value}
        disabled={isDisabled}
        style={[styles.color, { backgroundColor: value }]}
        onPress={() => onChoose(value)}
      >
        {color === value && <Text style={styles.star}>★</Text>}
      </Touch>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 12,
    paddingHorizontal: 24,
  },
  disabled: { opacity: 0.3 },
  color: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
  },
  star: { ...theme.text.small, color: theme.white },
})
