/*
 * Shows one booth as a picture with its title below, and a play icon over the picture if `isVideo`
 * says that the item can be played. The tile knows nothing of what a tap opens.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { AdvertItem } from '@/services/live/webcasts'
import { isVideo } from '../Introduce/AdvertDetail'

type BoothTileProps = { booth: AdvertItem; onPress: () => void }

/**
 * The inner `View` holds the picture alone, so the overlay that fills it centres the icon on the
 * picture and not on the title.
 */
export const BoothTile = ({ booth, onPress }: BoothTileProps) => (
  <Touch style={styles.tile} onPress={onPress}>
    <View>
      <Photo src={booth.resourcePreImage} style={styles.picture} />
      {isVideo(booth) && (
        <View style={styles.play}>
          <Icon name="play" size={28} color={theme.white} />
        </View>
      )}
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {booth.resourceTitle}
    </Text>
  </Touch>
)

const styles = StyleSheet.create({
  tile: { width: '49%' },
  picture: { height: 90, borderRadius: 12 },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  name: { ...theme.text.small, marginTop: 6, color: theme.black, textAlign: 'center' },
})
