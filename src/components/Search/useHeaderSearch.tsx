import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { HeadRightSearch } from './HeadRightSearch'

/** Adds a search to the page's header, and returns the keyword: an empty text until the user searches. */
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
