import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Card } from './Card'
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
    style={({ pressed }) => [pressed && styles.pressed, style]}
  >
    <Card style={styles.row}>
      <Icon name={icon} color={theme.primaryColor} />
      <Text style={styles.title}>{title}</Text>
      {isArrow && <Icon name="forward" size={16} color={theme.grey} />}
    </Card>
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.7 },
  title: { flex: 1, minWidth: 0, color: theme.black, fontSize: 14, lineHeight: 20 },
})
