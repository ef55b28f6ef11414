import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'

/** Tells whether she has left the page around this. What lies over the pages, as a dialog does, has none. */
export function useHasLeft() {
  const page = useContext(NavigationContext)
  return () => !!page && !page.isFocused()
}
