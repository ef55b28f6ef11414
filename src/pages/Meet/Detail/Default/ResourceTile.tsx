/*
 * Draws one menu entry of a meeting as a tile whose size derives from the page width and the
 * organiser's settings. Content that needs payment is dimmed until the fee is paid, but a press is
 * still reported, so the caller decides what happens.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Image } from '@/components/Image'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { TemplateTile } from '@/services/meet/types'

type ResourceTileProps = {
  menuData: NonNullable<TemplateTile['props']>
  isPaySuccess: boolean
  onPress: () => void
}

/**
 * Settings may be numbers or strings. `'12px'` gives 12, while a missing or unreadable value gives
 * 0, so no `NaN` gets into the layout.
 */
const whole = (size: number | string = 0) => Number.parseInt(String(size), 10) || 0
/** The margin on each side of the grid. */
const EDGE = 7

/** An entry of a meeting's menu, as a square. The organiser sets its width. */
export function ResourceTile({ menuData, isPaySuccess, onPress }: ResourceTileProps) {
  const { title, imgSrc, needPayed, col = 6, margin, borderSize } = menuData
  const isLocked = needPayed === 'Y' && !isPaySuccess
  const grid = usePageWidth() - 2 * EDGE
  // `col` counts 24ths of the grid, and margins and borders are taken off on both sides. On a page
  // 374 wide the grid is 360; `col` 6 gives 90, and a margin of 5 and a border of 1 leave 78.
  const side = (whole(col) / 24) * grid - 2 * whole(margin) - 2 * whole(borderSize)
  return (
    <Touch
      role="link"
      style={[styles.tile, { width: side, minHeight: side, margin: whole(margin) }]}
      onPress={onPress}
    >
      <View style={[styles.content, isLocked && styles.locked]}>
        <Image source={imgSrc} style={styles.icon} />
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
    </Touch>
  )
}

const styles = StyleSheet.create({
  tile: {
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: theme.line,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  content: { alignItems: 'center', gap: 6, paddingHorizontal: 2 },
  locked: { opacity: 0.5 },
  icon: { width: 30, height: 30 },
  title: { ...theme.text.tiny, color: theme.slate, textAlign: 'center' },
})
