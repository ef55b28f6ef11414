import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { OptionStatus, ShownOption } from '../questions'

type OptionListProps = {
  list: ShownOption[]
  disabled?: boolean
  isMultiple?: boolean
  onPress: (key: string) => void
}

export const OptionList = ({ list, isMultiple, ...props }: OptionListProps) => (
  <View role={isMultiple ? undefined : 'radiogroup'} style={styles.list}>
    {list.map(({ key, value, status }, place) => (
      <OptionItem
        key={key}
        option={key}
        {...{ value, status }}
        letter={String.fromCharCode(65 + place)}
        role={isMultiple ? 'checkbox' : 'radio'}
        {...props}
      />
    ))}
  </View>
)

type OptionItemProps = Pick<OptionListProps, 'disabled' | 'onPress'> &
  Pick<ShownOption, 'value' | 'status'> & {
    /** The option's key. React doesn't pass on a prop with the name `key`. */
    option: string
    letter: string
    role: 'checkbox' | 'radio'
  }

/** `memo`: a press re-renders only the options that it changes. */
const OptionItem = memo(function OptionItem(props: OptionItemProps) {
  const { option, value, status, letter, role, disabled, onPress } = props
  const look = looks[status]
  return (
    <Touch
      role={role}
      aria-checked={!!look}
      aria-label={`${letter} ${value}`}
      disabled={disabled}
      onPress={() => onPress(option)}
    >
      <LinearGradient colors={look?.colors ?? PLAIN} start={LEFT} end={RIGHT} style={styles.option}>
        <View style={[styles.badge, look && styles.chosenBadge]}>
          <Text style={[styles.letter, look && { color: look.letter }]}>{letter}</Text>
        </View>
        <Text style={[styles.text, look && styles.chosenText]}>{value}</Text>
        {/* An option that isn't chosen has a white icon on white, so that choosing it moves no text. */}
        <Icon name={look?.mark ?? 'check'} size={18} color={theme.white} />
      </LinearGradient>
    </Touch>
  )
})

const PLAIN = [theme.white, theme.white] as const
const LEFT = { x: 0, y: 0 }
const RIGHT = { x: 1, y: 0 }

const looks = {
  '': undefined,
  EMPTY: undefined,
  SELECTED: { colors: ['#00C1C9', '#2DDADA'], letter: '#00C1C9', mark: 'check' },
  ERROR: { colors: ['#F36B56', '#FA8E7E'], letter: '#F36B56', mark: 'close' },
  RIGHT: { colors: ['#45C882', '#7AD9A6'], letter: '#32C074', mark: 'check' },
} as const satisfies Record<OptionStatus, unknown>

const styles = StyleSheet.create({
  list: { gap: 12 },
  option: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'rgba(191, 200, 219, 0.3)',
    borderRadius: 8,
  },
  badge: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: '#F2F4F8',
  },
  chosenBadge: { backgroundColor: theme.white },
  letter: { ...theme.text.normal, color: '#A5AEC1', fontWeight: 'bold' },
  text: { ...theme.text.normal, flex: 1, minWidth: 0, color: '#555D6C' },
  chosenText: { color: theme.white, fontWeight: 'bold' },
})
