import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { Image } from './Image'

type PhotoProps = {
  src?: string
  /** Shown if there is no picture, or until it has loaded. */
  icon?: IconName
  /** Gives the size, which the picture fills. */
  style?: StyleProp<ViewStyle & ImageStyle>
}

/** A picture from the server, which may be missing. */
export const Photo = ({ src, icon = 'picture', style }: PhotoProps) => (
  <View style={[styles.frame, style]}>
    <Icon name={icon} size={28} color="#A9D9DB" />
    {!!src && <Image source={src} style={StyleSheet.absoluteFill} />}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#E6F5F5',
  },
})
