/*
 * Lays out a webcast's adverts in one of three ways, chosen by their number, and reports a tap
 * through `onOpen` with the item itself. The layouts share `Banner`, which has no size of its own:
 * the `banner` helper passes each layout's size in as a style.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Carousel } from '@/components/Carousel'
import { Photo } from '@/components/Photo'
import { Strip } from '@/components/Section'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { AdvertItem } from '@/services/live/webcasts'

type BannersProps = { items: AdvertItem[]; onOpen: (item: AdvertItem) => void }

/** One banner over the whole width, two side by side, more in a row that scrolls. */
export function Banners({ items, onOpen }: BannersProps) {
  const width = usePageWidth() - 40
  // Keeps the ratio 335 to 120. A page width of 375 gives 335 by 120, and 415 gives 375 by about
  // 134.
  const height = (width / 335) * 120
  // The key serves the two layouts that map items straight to elements. The carousel takes its
  // keys from `keyOf`.
  const banner = (item: AdvertItem, style: StyleProp<ViewStyle>) => (
    <Banner key={item.id} item={item} style={style} onPress={() => onOpen(item)} />
  )

  if (!items.length) return null
  if (items.length === 1) {
    return (
      <View style={styles.place}>
        <Carousel
          items={items}
          keyOf={({ id }) => id}
          renderItem={(item) => banner(item, { width, height })}
          width={width}
          height={height}
        />
      </View>
    )
  }
  // `half` sets only `flex: 1`, so the two share what the gap of 7 leaves: at a width of 335 each
  // gets 164. Their height comes from the row, which stretches its children.
  if (items.length === 2) {
    return (
      <View style={[styles.place, styles.pair, { width, height }]}>
        {items.map((item) => banner(item, styles.half))}
      </View>
    )
  }
  return (
    <View style={[styles.place, { width }]}>
      <Strip>{items.map((item) => banner(item, styles.tile))}</Strip>
    </View>
  )
}

type BannerProps = { item: AdvertItem; style: StyleProp<ViewStyle>; onPress: () => void }

/**
 * The photo fills the tile absolutely and adds no height, so a style without a size would collapse
 * the tile to nothing unless its parent stretches it. The shade comes after the photo to lie over
 * it and keep the white title readable.
 */
const Banner = ({ item, style, onPress }: BannerProps) => (
  <Touch accessibilityLabel={item.resourceTitle} style={[styles.banner, style]} onPress={onPress}>
    <Photo src={item.resourcePreImage} style={StyleSheet.absoluteFill} />
    <LinearGradient colors={SHADE} style={styles.shade}>
      <Text numberOfLines={1} style={styles.title}>
        {item.resourceTitle}
      </Text>
    </LinearGradient>
  </Touch>
)

const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.3)'] as const

const styles = StyleSheet.create({
  place: { marginTop: 16 },
  pair: { flexDirection: 'row', gap: 7 },
  half: { flex: 1 },
  tile: { width: 120, height: 90 },
  banner: { borderRadius: 12, overflow: 'hidden' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: 8 },
  title: { ...theme.text.small, color: theme.white, fontWeight: 'bold' },
})
