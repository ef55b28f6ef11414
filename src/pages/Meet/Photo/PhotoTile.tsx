import { StyleSheet, View } from 'react-native'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { usePageWidth } from '@/hooks/usePageWidth'

type PhotoTileProps = { url: string; onPress: () => void; onLongPress?: () => void }

const HEIGHT = 110

/** The photo server crops the picture to the tile's shape, at twice its size for sharp screens. */
const thumbnail = (url: string, width: number) =>
  `${url}?x-oss-process=image/resize,m_fill,h_${2 * HEIGHT},w_${Math.round(2 * width)}`

export function PhotoTile({ url, onPress, onLongPress }: PhotoTileProps) {
  const width = (usePageWidth() - 21) / 2
  return (
    <Touch
      aria-label="照片"
      style={[styles.tile, { width }]}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {/* The picture ignores presses: a long one would open the phone's own menu for pictures. */}
      <View style={styles.untouched}>
        <Photo src={thumbnail(url, width)} style={{ width, height: HEIGHT }} />
      </View>
    </Touch>
  )
}

const styles = StyleSheet.create({
  tile: { height: HEIGHT, userSelect: 'none' },
  untouched: { pointerEvents: 'none' },
})
