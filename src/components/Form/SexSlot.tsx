import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'

type SexSlotProps = FormFieldProps<string> & {
  /** What the form stores for a man and for a woman. */
  dict?: [string, string]
}

export function SexSlot({ input, label = '性别', dict = ['男', '女'], ...props }: SexSlotProps) {
  const [man, woman] = dict
  const card = (key: string, name: string, icon: IconName) => {
    const isChosen = input.value === key
    return (
      <Touch
        role="radio"
        aria-checked={isChosen}
        onPress={() => input.onChange(key)}
        style={[styles.card, isChosen && styles.chosen]}
      >
        <Icon name={icon} size={20} color={isChosen ? theme.primaryColor : theme.grey} />
        <Text style={styles.name}>{name}</Text>
        {isChosen && <Icon name="check" size={16} color={theme.primaryColor} />}
      </Touch>
    )
  }
  return (
    <FieldBlock {...props} label={label}>
      <View role="radiogroup" aria-label={label} style={styles.row}>
        {card(man, '男', 'man')}
        {card(woman, '女', 'woman')}
      </View>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  card: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: theme.backgroundColor,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  chosen: {
    borderColor: '#00D4D4',
    backgroundColor: theme.white,
    boxShadow: '0 0 6px rgba(0, 212, 212, 0.3)',
  },
  name: { ...theme.text.normal, flex: 1, color: theme.black },
})
