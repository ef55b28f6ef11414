import { StyleSheet, View } from 'react-native'
import { Image } from '@/components/Image'
import { Touch } from '@/components/Touch'
import { config } from '@/config'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { MeetResource } from '@/services/meet/types'

/** `x` and `w` are thirds of the grid's width. `y` and `h` are points, if the grid is `WIDTH` wide. */
const tiles: { x: number; y: number; w: number; h: number }[] = [
  { x: 0, y: 0, w: 1, h: 104 },
  { x: 1, y: 0, w: 1, h: 104 },
  { x: 2, y: 0, w: 1, h: 104 },
  { x: 0, y: 104, w: 1, h: 104 },
  { x: 1, y: 104, w: 1, h: 134 },
  { x: 2, y: 104, w: 1, h: 134 },
  { x: 0, y: 208, w: 1, h: 104 },
  { x: 1, y: 238, w: 2, h: 74 },
]
const WIDTH = 356
const HEIGHT = 312
const EDGE = 17

const third = (count: number) => `${(count * 100) / 3}%` as const

type TemplateTileGridProps = {
  columns?: MeetResource[]
  onPress: (column: MeetResource) => void
}

/** Tile 1 opens the entry with `showNo` 1, and so on. Without such an entry, a tile is only a picture. */
export function TemplateTileGrid({ columns = [], onPress }: TemplateTileGridProps) {
  const scale = (usePageWidth() - 2 * EDGE) / WIDTH
  return (
    <View style={[styles.grid, { height: HEIGHT * scale }]}>
      {tiles.map(({ x, y, w, h }, i) => {
        const column = columns.findLast(({ showNo }) => showNo === i + 1)
        const place = { left: third(x), top: y * scale, width: third(w), height: h * scale }
        return (
          <Touch
            key={`${x}-${y}`}
            role={column && 'link'}
            aria-label={column?.title || column?.columnName}
            style={[styles.tile, place]}
            onPress={column && (() => onPress(column))}
          >
            <Image
              source={`${config.meetThemeUrl}/template/${i + 1}.png`}
              contentFit="contain"
              style={styles.picture}
            />
          </Touch>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { marginVertical: 20, marginHorizontal: EDGE },
  tile: { position: 'absolute', padding: 3 },
  picture: { flex: 1 },
})
