import { HomeListTitle } from '../HomeListTitle'
import { IconButton } from '../IconButton'
import { Tabs, type TabsProps } from '../Tabs'
import { MeetingSearchInput } from './MeetingSearchInput'

type SearchTabsProps<Value> = TabsProps<Value> & {
  /** The text of the empty field and the label of the button, such as "搜索会议". */
  placeholder: string
  /** Undefined while the search is closed. */
  keyword?: string
  onSearch: (keyword?: string) => void
}

/** The tabs over a list, and a search that opens over them. */
export const SearchTabs = <Value extends string | number>({
  placeholder,
  keyword,
  onSearch,
  ...tabs
}: SearchTabsProps<Value>) => (
  <HomeListTitle
    button={<IconButton icon="search" label={placeholder} size={20} onPress={() => onSearch('')} />}
  >
    <Tabs {...tabs} />
    <MeetingSearchInput
      active={keyword !== undefined}
      placeholder={placeholder}
      onSubmitEditing={({ nativeEvent }) => onSearch(nativeEvent.text ?? '')}
      onCancelPress={() => onSearch()}
    />
  </HomeListTitle>
)
