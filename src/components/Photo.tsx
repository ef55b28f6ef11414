import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { Image } from './Image'

type PhotoProps = {
  src?: string
  /** Stands in its place while there is none. */
  icon?: IconName
  /** Gives the size; the picture fills it. */
  style?: StyleProp<ViewStyle & ImageStyle>
}

/** A picture of the server. A missing or a slow one leaves no hole. */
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
