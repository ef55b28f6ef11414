/*
 * Draws a search bar over a paged list and reports searches and presses to its caller. It holds no
 * state: the rows come in through `list`, the search text goes out through `onSearch`, and
 * `isTicked` is asked again at each rendering. Passing `isTicked` also turns the rows from buttons
 * into checkboxes.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import type { PagedRows } from '@/hooks/usePagedList'
import { Icon } from '../Icon'
import { PagedList } from '../PagedList'
import { WhiteSearchBar } from '../Search/WhiteSearchBar'
import { Touch } from '../Touch'
import { theme } from '../theme'
import type { SearchRow } from './useSearchRows'

type SearchPickerProps = {
  /** The header shows "选择" and this text. */
  title?: string
  /**
   * Has to show the results of `onSearch`. `useSearchRows` returns a matching pair, `list` and
   * `search`.
   */
  list: PagedRows<SearchRow>
  /**
   * Gets undefined if the button is pressed before anything was typed, which `search` in
   * `useSearchRows` treats as an empty text.
   */
  onSearch: (text?: string) => void
  /**
   * Also called for rows that are ticked already, so the caller decides whether a press adds or
   * removes the row.
   */
  onPress: (row: SearchRow) => void
  /** Only needed if the user may choose several rows. */
  isTicked?: (row: SearchRow) => boolean
}

/** What `SingleSearch` and `MultipleSearch` share: a search above a list that is too long for a sheet. */
export function SearchPicker(props: SearchPickerProps) {
  const { title, list, onSearch, onPress, isTicked } = props
  const navigation = useNavigation()

  useEffect(() => {
    // Without a `title`, the header is left as it is.
    if (title) navigation.setOptions({ title: `选择${title}` })
  }, [title, navigation])

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => onSearch(nativeEvent.text)} />
      <PagedList
        list={list}
        renderRow={(row) => (
          <Touch
            role={isTicked ? 'checkbox' : 'button'}
            aria-checked={isTicked?.(row)}
            style={styles.row}
            onPress={() => onPress(row)}
          >
            <Text numberOfLines={2} style={styles.label}>
              {row.label}
            </Text>
            {row.subLabel && (
              <Text numberOfLines={1} style={styles.subLabel}>
                {row.subLabel}
              </Text>
            )}
            {isTicked?.(row) && <Icon name="check" color={theme.primaryColor} />}
          </Touch>
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
  label: { ...theme.text.large, flex: 1, color: theme.black },
  subLabel: { ...theme.text.normal, flexShrink: 1, color: theme.slate },
})
