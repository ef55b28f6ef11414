/*
 * Draws one selectable option as a pressable row: a box or circle, the label and, on request, an
 * arrow. Both exported components pass their role to the shared row, and that role alone decides
 * the shape and the mark inside. The row keeps no state: a press hands the option to the caller,
 * and the mark changes once the caller passes a new `isSelect`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '../Icon'
import { Touch, type TouchProps } from '../Touch'
import { theme } from '../theme'
import type { PickerOption } from './field'

export type CheckBoxProps = Omit<TouchProps, 'onPress' | 'children' | 'style' | 'role'> & {
  option: PickerOption
  isSelect?: boolean
  /** Shows an arrow: a press opens the sub-options of this option. */
  arrow?: boolean
  /** "row": each option on a line of its own. */
  arrangeStyle?: string
  /**
   * Gets the whole option, chosen or not, so the caller decides whether a press ticks or unticks
   * it.
   */
  onPress?: (option: PickerOption) => void
}

export const CheckBox = (props: CheckBoxProps) => <Option role="checkbox" {...props} />

export const Radio = (props: CheckBoxProps) => <Option role="radio" {...props} />

type OptionProps = CheckBoxProps & { role: 'checkbox' | 'radio' }

/**
 * The remaining props are spread before `onPress` and `style`, so they can't replace these two.
 */
function Option({ option, isSelect, arrow, arrangeStyle, onPress, ...props }: OptionProps) {
  const isRound = props.role === 'radio'
  return (
    <Touch
      aria-checked={!!isSelect}
      {...props}
      onPress={() => onPress?.(option)}
      style={[styles.option, arrangeStyle === 'row' && styles.wide]}
    >
      <View style={[styles.box, isRound && styles.round, isSelect && styles.chosen]}>
        {isSelect && !isRound && <Icon name="check" size={16} color={theme.white} />}
        {isSelect && isRound && <View style={styles.dot} />}
      </View>
      <Text style={styles.label}>{option.label}</Text>
      {arrow && <Icon name="down" size={16} color={theme.grey} />}
    </Touch>
  )
}

/**
 * A radius of half the side makes a circle: 12 for the box of 24, 4 for the dot of 8.
 */
const styles = StyleSheet.create({
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  wide: { width: '100%' },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: theme.outline,
    borderRadius: 6,
  },
  round: { borderRadius: 12 },
  chosen: { borderColor: theme.primaryColor, backgroundColor: theme.primaryColor },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.white },
  label: { ...theme.text.normal, flexShrink: 1, color: theme.black },
})
