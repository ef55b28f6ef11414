import { IconButton } from '../IconButton'
import { MeetingSearchInput } from './MeetingSearchInput'

type HeadRightSearchProps = {
  active?: boolean
  onShowSearchInput?: () => void
  onSearch?: (text: string) => void
  onCancel?: () => void
}

/** A search button in a header, with a search that opens over it. Most pages use `useHeaderSearch`. */
export const HeadRightSearch = ({
  active = false,
  onShowSearchInput,
  onSearch,
  onCancel,
}: HeadRightSearchProps) => (
  <>
    <IconButton icon="search" label="搜索" onPress={onShowSearchInput} />
    <MeetingSearchInput
      active={active}
      onSubmitEditing={({ nativeEvent }) => onSearch?.(nativeEvent.text ?? '')}
      onCancelPress={() => onCancel?.()}
    />
  </>
)
