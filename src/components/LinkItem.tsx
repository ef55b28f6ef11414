import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { theme } from './theme'

type LinkItemProps = {
  icon: IconName
  title: string
  onPress: () => void
  isArrow?: boolean
  style?: StyleProp<ViewStyle>
}

/** A white row that leads to another page. */
export const LinkItem = ({ icon, title, onPress, isArrow = true, style }: LinkItemProps) => (
  <Pressable
    role="link"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
  >
    <Icon name={icon} color={theme.primaryColor} />
    <Text style={styles.title}>{title}</Text>
    {isArrow && <Icon name="forward" size={16} color={theme.grey} />}
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginVertical: 7.5,
    marginHorizontal: 25,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  pressed: { opacity: 0.7 },
  title: { flex: 1, minWidth: 0, color: '#0F1828', fontSize: 14, lineHeight: 20 },
})
