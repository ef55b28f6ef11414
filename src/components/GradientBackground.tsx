/*
 * Draws a gradient whose default colours give way to the caller's, because the props are spread
 * last.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient'
import { theme } from './theme'

const COLORS = [theme.primaryColor, 'rgba(68, 205, 208, 0.8)'] as const

/** The coloured top of a page. */
export const GradientBackground = (props: Partial<LinearGradientProps>) => (
  <LinearGradient colors={COLORS} {...props} />
)
