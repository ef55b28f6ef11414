import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Badge } from '@/components/Badge'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type TileProps = { picture: ReactNode; title: string; onPress: () => void; badge?: string }

/** A link with a picture. Four of them fill a row. */
export const Tile = ({ picture, title, onPress, badge }: TileProps) => (
  <Touch
    role="link"
    aria-label={badge ? `${title}，${badge}` : title}
    onPress={onPress}
    style={styles.tile}
  >
    <View>
      {picture}
      <Badge value={badge} style={styles.badge} />
    </View>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </Touch>
)

const styles = StyleSheet.create({
  tile: { width: '25%', alignItems: 'center', gap: 6, paddingVertical: 8 },
  badge: { position: 'absolute', top: -8, left: '60%' },
  title: { ...theme.text.small, color: theme.black },
})
