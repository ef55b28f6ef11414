import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { IconButton } from '../IconButton'
import { MeetingSearchInput } from './MeetingSearchInput'

/**
 * Puts a search into the header of its screen, and answers what is searched for: nothing until the
 * user sends a text, and again when she closes the search.
 */
export function useHeaderSearch(): string {
  const navigation = useNavigation()
  const [keyword, setKeyword] = useState('')
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <HeaderSearch onSearch={setKeyword} /> })
  }, [navigation])
  return keyword
}

function HeaderSearch({ onSearch }: { onSearch: (keyword: string) => void }) {
  const [isOpen, setOpen] = useState(false)

  function close() {
    setOpen(false)
    onSearch('')
  }
  return (
    <>
      <IconButton icon="search" label="搜索" onPress={() => setOpen(true)} />
      <MeetingSearchInput
        active={isOpen}
        onSubmitEditing={({ nativeEvent }) => onSearch(nativeEvent.text ?? '')}
        onCancelPress={close}
      />
    </>
  )
}
