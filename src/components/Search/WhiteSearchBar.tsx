/*
 * Puts the shared search field into a white row, with a cancel button if the caller asks for one.
 * The field keeps the typed text and reports it through the callbacks passed on to it.
 */
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { SearchField, type SearchFieldProps } from './SearchField'

/**
 * Without `isShowCancel` there is no button, so `onCancel` alone has no effect.
 */
type WhiteSearchBarProps = SearchFieldProps & { isShowCancel?: boolean; onCancel?: () => void }

/** The search bar above a list. */
export const WhiteSearchBar = ({ isShowCancel, onCancel, ...props }: WhiteSearchBarProps) => (
  <View style={styles.bar}>
    <SearchField {...props} />
    {isShowCancel && <TextButton text="取消" style={styles.cancel} onPress={onCancel} />}
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 10,
    paddingHorizontal: 20,
    backgroundColor: theme.white,
  },
  cancel: { ...theme.text.normal, color: theme.slate },
})
