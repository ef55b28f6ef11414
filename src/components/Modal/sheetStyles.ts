import { StyleSheet } from 'react-native'
import { theme } from '../theme'

/** Shared by the panels at the bottom of the screen. */
export const sheetStyles = StyleSheet.create({
  card: {
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  titleRow: {
    minHeight: 60,
    paddingHorizontal: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
