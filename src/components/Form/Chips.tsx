import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touch } from '../Touch'
import { theme } from '../theme'
import type { PickerOption } from './field'

type ChipsProps = {
  options: readonly PickerOption[]
  role: 'radio' | 'checkbox'
  isChosen: (option: PickerOption) => boolean
  onPress: (option: PickerOption) => void
  disabled?: boolean
  /** Applies to each option. A width of "100%" puts each option on a line of its own. */
  optionStyle?: StyleProp<ViewStyle>
}

export const Chips = ({ options, role, isChosen, onPress, disabled, optionStyle }: ChipsProps) => (
  <View style={styles.chips}>
    {options.map((option) => {
      const isSelect = isChosen(option)
      return (
        <Touch
          key={option.value}
          role={role}
          aria-checked={isSelect}
          disabled={disabled || option.disabled}
          onPress={() => onPress(option)}
          style={[styles.cell, optionStyle]}
        >
          <View style={[styles.chip, isSelect && styles.chosen]}>
            <Text style={[styles.label, isSelect && styles.chosenLabel]}>{option.label}</Text>
          </View>
        </Touch>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  // The space around a chip can be pressed, too, because the chip alone is too small for a finger.
  chips: { flexDirection: 'row', flexWrap: 'wrap', margin: -6 },
  cell: { width: '33.333%', padding: 6 },
  chip: {
    flexGrow: 1,
    minHeight: 36,
    justifyContent: 'center',
    padding: 4,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  chosen: { backgroundColor: theme.primaryColor },
  label: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  chosenLabel: { color: theme.white },
})
