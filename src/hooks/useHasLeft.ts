import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'

/**
 * Returns a function that checks whether the user has left this page. In a dialog, which has no page, it
 * returns false.
 */
export function useHasLeft() {
  const page = useContext(NavigationContext)
  return () => !!page && !page.isFocused()
}
