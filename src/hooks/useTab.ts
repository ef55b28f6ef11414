import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'

type Value = string | number

/**
 * The tab that is chosen on a page. It is also in the page's URL, so that it stays after a reload.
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
    // If a link leads to another tab of this page, that tab is shown. Otherwise the chosen tab is written into
    // the URL: it may be missing there after the user has returned to this page.
    if (isNamed && isFocused()) setChosen(tab)
    else setParams({ tab: chosen } as object)
  }, [chosen, tab, setParams, isFocused])

  // A URL holds only texts, and the user may have changed it.
  const shown = tabs.find(({ value }) => String(value) === String(chosen))
  const choose = (value: Of) => setChosen(value === first ? undefined : value)
  return [shown ? shown.value : first, choose] as const
}
