/*
 * Draws a pressable row with an icon, a title and, unless it is turned off, an arrow at the end.
 * The outer `Touch` takes the press, and the `Card` inside it lays out the content.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Card } from './Card'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { Touch } from './Touch'
import { theme } from './theme'

type LinkItemProps = {
  icon: IconName
  title: string
  onPress: () => void
  isArrow?: boolean
  /**
   * Goes to the outer `Touch`, not to the card, so it can place the row but doesn't change the
   * card's own padding.
   */
  style?: StyleProp<ViewStyle>
}

/** A white row that opens another page. */
export const LinkItem = ({ icon, title, onPress, isArrow = true, style }: LinkItemProps) => (
  <Touch role="link" onPress={onPress} style={style}>
    <Card style={styles.row}>
      <Icon name={icon} color={theme.primaryColor} />
      <Text style={styles.title}>{title}</Text>
      {isArrow && <Icon name="forward" size={16} color={theme.grey} />}
    </Card>
  </Touch>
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
  title: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black },
})
