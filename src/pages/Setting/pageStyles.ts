import { StyleSheet } from 'react-native'
import { theme } from '@/components/theme'

/** Shared by the pages that change the phone number or delete the account. */
export const pageStyles = StyleSheet.create({
  page: {
    flexGrow: 1,
    gap: 16,
    paddingVertical: 40,
    paddingHorizontal: 30,
    backgroundColor: theme.white,
  },
  title: { ...theme.text.huge, color: theme.black, fontWeight: 'bold' },
  button: { width: '100%', marginTop: 12 },
  link: theme.text.normal,
  text: { ...theme.text.normal, color: theme.slate },
})
