import { StyleSheet } from 'react-native'
import { theme } from '@/components/theme'

/** The white pages that take one step after the other. */
export const pageStyles = StyleSheet.create({
  page: {
    flexGrow: 1,
    gap: 16,
    paddingVertical: 40,
    paddingHorizontal: 30,
    backgroundColor: theme.white,
  },
  title: { color: theme.black, fontSize: 24, lineHeight: 34, fontWeight: 'bold' },
  button: { width: '100%', marginTop: 12 },
  link: { fontSize: 14, lineHeight: 20 },
  text: { color: theme.slate, fontSize: 14, lineHeight: 20 },
})
