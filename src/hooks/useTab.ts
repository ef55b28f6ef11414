import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'

type Value = string | number

/**
 * The tab that is chosen on a page. The page's address has it, too, so that a reload shows it again.
 *
 *     const [kind, setKind] = useTab(KINDS, '')
 */
export function useTab<Of extends Value>(tabs: readonly { value: Of }[], first: Of) {
  const { setParams, isFocused } = useNavigation()
  const { tab } = (useRoute().params ?? {}) as { tab?: Value }
  const [chosen, setChosen] = useState(tab)
  const known = useRef(tab)

  useEffect(() => {
    const isNamed = tab !== undefined && tab !== known.current
    known.current = tab
    if (chosen === tab) return
    // A link may lead to another tab of the page that is open. A way back to it may have emptied its address.
    if (isNamed && isFocused()) setChosen(tab)
    else setParams({ tab: chosen } as object)
  }, [chosen, tab, setParams, isFocused])

  // An address holds texts only, and somebody may have changed it.
  const shown = tabs.find(({ value }) => String(value) === String(chosen))
  const choose = (value: Of) => setChosen(value === first ? undefined : value)
  return [shown ? shown.value : first, choose] as const
}
