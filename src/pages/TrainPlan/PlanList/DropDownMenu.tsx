/*
 * Draws a button that looks like a closed drop-down menu, with the current choice and an arrow. It
 * holds no state: the year and department menus open their own sheets when it is pressed.
 */
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type DropDownMenuProps = {
  /** The current choice. */
  text: string
  /** Names the menu for screen readers. */
  label: string
  /**
   * Should open the choice; nothing opens by itself.
   */
  onPress: () => void
}

export const DropDownMenu = ({ text, label, onPress }: DropDownMenuProps) => (
  <Touch aria-label={`${label} ${text}`} style={styles.menu} onPress={onPress}>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <Icon name="down" size={14} color={theme.slate} />
  </Touch>
)

/**
 * `flex: 1` gives menus in one row equal widths, and `flexShrink` cuts a long text off before the
 * arrow.
 */
const styles = StyleSheet.create({
  menu: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  text: { ...theme.text.normal, flexShrink: 1, color: theme.black },
})
