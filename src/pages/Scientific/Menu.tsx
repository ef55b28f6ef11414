/*
 * Provides a header button and the menu that it opens. Neither knows whether the menu is open: the
 * parent holds that state, renders Menu while it is open, and removes it on `onClose`. A choice, a
 * press beside the card and the back key all end in the same `close`.
 */
import { useEffect } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import { useStable } from '@/hooks/useStable'
import { onBackPress } from '@/platform/backPress'

type MenuButtonProps = { text: string; onPress: () => void }

/** Stands in the header, and opens the menu below it. */
export const MenuButton = ({ text, onPress }: MenuButtonProps) => (
  <Pressable role="button" aria-label={`${text}，切换`} style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
    <Icon name="down" size={14} color={theme.white} />
  </Pressable>
)

type MenuProps = {
  /**
   * The texts serve as React keys and are compared with `current`, so they must be distinct.
   */
  items: string[]
  current: string
  onSelect: (item: string) => void
  onClose: () => void
}

export function Menu({ items, current, onSelect, onClose }: MenuProps) {
  const close = useStable(onClose)
  // The effect returns what `onBackPress` returns, so React runs that as the cleanup when the menu
  // is removed. It depends on `close`, and a new function on each render would register the
  // handler again each time.
  useEffect(() => onBackPress(close), [close])

  function select(item: string) {
    // Called even for the item that is already current, so `onSelect` must cope with an unchanged
    // choice.
    onSelect(item)
    close()
  }
  return (
    <Pressable style={StyleSheet.absoluteFill} aria-label="关闭菜单" onPress={close}>
      <Card style={styles.menu}>
        {items.map((item) => (
          <Pressable
            key={item}
            role="menuitem"
            aria-selected={item === current}
            style={styles.item}
            onPress={() => select(item)}
          >
            <Text style={[styles.itemText, item === current && styles.currentText]}>{item}</Text>
          </Pressable>
        ))}
      </Card>
    </Pressable>
  )
}

/**
 * The button's padding of 12 enlarges the area that reacts to a press, and the margin of -12 takes
 * the same amount back, so its neighbours don't move.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 12, margin: -12 },
  buttonText: { color: theme.white, fontSize: 16 },
  menu: {
    position: 'absolute',
    top: 4,
    right: 12,
    minWidth: 120,
    paddingHorizontal: 0,
    paddingVertical: 4,
  },
  item: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  itemText: { color: theme.black, fontSize: 14, lineHeight: 20 },
  currentText: { color: theme.primaryColor, fontWeight: 'bold' },
})
