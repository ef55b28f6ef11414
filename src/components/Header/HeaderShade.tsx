import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'

/** Darkens the top of a picture below a transparent header, whose white icons would be invisible on white. */
export const HeaderShade = () => <LinearGradient colors={SHADE} style={styles.shade} />

const SHADE = ['rgba(0, 0, 0, 0.35)', 'transparent'] as const

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 60, pointerEvents: 'none' },
})
