/*
 * Measures the pressed part and opens a card of choices beside it, as a panel with a fixed key.
 * Each press measures anew, then picks the side and direction with more room before `showPanel`
 * gets the finished element. An open menu therefore shows the items of the render in which it was
 * pressed. Choosing an item hands its action to `closePanel`, so closing and acting go through one
 * call.
 */
import { type ReactNode, useRef } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, type View } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { Card } from './Card'
import { Icon } from './Icon'
import { closePanel, showPanel } from './Modal/panels'
import { Touch, type TouchProps } from './Touch'
import { theme } from './theme'

type MenuItem = {
  label: string
  /** Called after the menu has closed. */
  onPress?: () => void
  isCurrent?: boolean
}

type MenuProps = {
  items: MenuItem[]
  /** Tells users of a screen reader what the menu is for. */
  label: string
  /** The part that opens the menu. */
  children: ReactNode
  style?: TouchProps['style']
}

/**
 * Shared by every menu, so `open`, the outside press and the items all address the same panel.
 */
const KEY = 'menu'
/**
 * Both the minimum height of an item and the basis for estimating the menu's height in `open`.
 */
const ROW = 44
const GAP = 4

/** Opens a few choices next to the part that was pressed. */
export function Menu({ items, label, children, style }: MenuProps) {
  const anchor = useRef<View>(null)
  const screen = useWindowDimensions()
  const pageWidth = usePageWidth()

  const open = () =>
    anchor.current?.measureInWindow((x, y, width, height) => {
      // Converts from window to page coordinates, as the page is centred in a wider window. With a
      // window of 1000 and a page of 600, `x` = 700 becomes 700 - 200 = 500.
      const left = x - (screen.width - pageWidth) / 2
      // The space right of the trigger. For `left` = 500 and a width of 60 it is 40, so the menu
      // is tied to the right edge and grows to the left, where there is more room.
      const right = pageWidth - left - width
      const below = y + height + GAP
      // Three items need 132. In a window 800 high, `below` = 640 gives 772 and the menu opens
      // downwards; 680 gives 812 and it opens upwards.
      const hasRoom = below + items.length * ROW < screen.height
      const close = () => closePanel(KEY)
      showPanel({
        key: KEY,
        place: {
          ...(left < right ? { left: Math.max(left, GAP) } : { right: Math.max(right, GAP) }),
          ...(hasRoom ? { top: below } : { bottom: screen.height - y + GAP }),
        },
        label,
        content: <Items items={items} />,
        onBack: close,
        onPressOutside: close,
      })
    })

  return (
    <Touch ref={anchor} aria-label={label} aria-haspopup="menu" style={style} onPress={open}>
      {children}
    </Touch>
  )
}

type MenuTextProps = Pick<MenuProps, 'items'> & { text: string; color?: string }

/** A menu that shows the current choice, such as the year in a header. */
export const TextMenu = ({ items, text, color = theme.white }: MenuTextProps) => (
  <Menu items={items} label={`${text}，切换`} style={styles.anchor}>
    <Text style={[styles.text, { color }]}>{text}</Text>
    <Icon name="down" size={14} color={color} />
  </Menu>
)

/**
 * The label is also the React key, so labels must differ within one menu.
 */
const Items = ({ items }: { items: MenuItem[] }) => (
  <Card style={styles.card}>
    <ScrollView role="menu">
      {items.map(({ label, onPress, isCurrent }) => (
        <Touch
          key={label}
          role="menuitem"
          aria-selected={isCurrent}
          style={styles.item}
          onPress={() => closePanel(KEY, onPress)}
        >
          <Text style={[styles.label, isCurrent && styles.current]}>{label}</Text>
        </Touch>
      ))}
    </ScrollView>
  </Card>
)

/**
 * The card's limit of 7.5 rows is 330, which cuts the eighth row in half; longer lists scroll.
 */
const styles = StyleSheet.create({
  anchor: { minHeight: ROW, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: theme.text.large,
  card: {
    minWidth: 120,
    maxHeight: 7.5 * ROW,
    paddingHorizontal: 0,
    paddingVertical: 0,
    // A strong shadow, because the menu may open over white cards.
    boxShadow: '0 4px 16px rgba(31, 31, 57, 0.16)',
  },
  item: {
    minHeight: ROW,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  label: { ...theme.text.normal, color: theme.black },
  current: { color: theme.primaryColor, fontWeight: 'bold' },
})
