import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'

type Value = string | number

/**
 * The tab that is chosen on a page. The page's address has it, too, so that a reload shows it again.
 *
 *     const [kind, setKind] = useTab(KINDS, '')
 */
export function useTab<Of extends Value>(tabs: readonly { value: Of }[], first: Of) {
  const { setParams } = useNavigation()
  const { tab } = (useRoute().params ?? {}) as { tab?: Value }
  const [chosen, setChosen] = useState(tab)
  const [named, setNamed] = useState(tab)
  // A link may lead to another tab of the page that is open.
  if (tab !== named) {
    setNamed(tab)
    if (tab !== undefined) setChosen(tab)
  }

  // A way back to the page may have emptied its address.
  useEffect(() => {
    if (chosen !== tab) setParams({ tab: chosen } as object)
  }, [chosen, tab, setParams])

  // An address holds texts only, and somebody may have changed it.
  const known = tabs.find(({ value }) => String(value) === String(chosen))
  const choose = (value: Of) => setChosen(value === first ? undefined : value)
  return [known ? known.value : first, choose] as const
}
