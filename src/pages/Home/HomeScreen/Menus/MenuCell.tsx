/*
 * Draws one entry of the feature grid, and an empty cell of the same size for the time before the
 * entries are known.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Badge } from '@/components/Badge'
import { Card } from '@/components/Card'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type MenuCellProps = {
  picture: ReactNode
  title: string
  onPress: () => void
  /** A short word or a number on the cell's corner. */
  badge?: string
}

/**
 * The label replaces the texts inside for screen readers, so it has to include the badge, as in
 * "在线考试，题库".
 */
export const MenuCell = ({ picture, title, onPress, badge }: MenuCellProps) => (
  <Touch
    role="link"
    aria-label={badge ? `${title}，${badge}` : title}
    onPress={onPress}
    style={styles.place}
  >
    <Card style={styles.cell}>
      {picture}
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </Card>
    <Badge value={badge} style={styles.badge} />
  </Touch>
)

export const MenuPlaceholder = () => (
  <View style={styles.place}>
    <Card style={styles.cell} />
  </View>
)

/**
 * Four cells make a row. In a grid 332 wide, each gets 83 and its card 73 after the padding.
 * `flexGrow` stretches the card if a neighbour with a longer title makes the row higher.
 */
const styles = StyleSheet.create({
  place: { width: '25%', paddingVertical: 6, paddingHorizontal: 5 },
  cell: {
    flexGrow: 1,
    minHeight: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 0,
  },
  title: { ...theme.text.tiny, maxWidth: '100%', color: theme.black, textAlign: 'center' },
  badge: { position: 'absolute', top: -2, right: -4, minWidth: 30 },
})
