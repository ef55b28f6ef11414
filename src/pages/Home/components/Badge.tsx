import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { theme } from '@/components/theme'

/** A short word or a number on the corner of what it belongs to. */
export const Badge = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <LinearGradient colors={['#FE2200', '#F16D64']} style={[styles.badge, style]}>
    <Text style={styles.text}>{text}</Text>
  </LinearGradient>
)

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderWidth: 2,
    borderColor: theme.white,
    borderRadius: 10,
  },
  text: { color: theme.white, fontSize: 10, lineHeight: 14, fontWeight: 'bold' },
})
