import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { HeadRightSearch } from './HeadRightSearch'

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
    <HeadRightSearch
      active={isOpen}
      onShowSearchInput={() => setOpen(true)}
      onSearch={onSearch}
      onCancel={close}
    />
  )
}
