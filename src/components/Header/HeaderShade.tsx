import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'

/** Darkens the top of a picture, so that the white icons of the transparent header over it are visible. */
export const HeaderShade = () => <LinearGradient colors={SHADE} style={styles.shade} />

const SHADE = ['rgba(0, 0, 0, 0.35)', 'transparent'] as const

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 60, pointerEvents: 'none' },
})
