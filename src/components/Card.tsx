import { StyleSheet, View, type ViewProps } from 'react-native'
import { theme } from './theme'

/** The white box behind dialogs, sheets and many rows. */
export const Card = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.card, style]} />
)

const styles = StyleSheet.create({
  card: {
    paddingVertical: 15,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: theme.white,
    boxShadow: '0 0 12px rgba(184, 184, 210, 0.12)',
  },
})
