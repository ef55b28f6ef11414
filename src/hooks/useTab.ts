import { useNavigation, useRoute } from '@react-navigation/native'

type Value = string | number

/**
 * The tab that is chosen on a page. It lies in the page's address, so that a reload shows it again.
 *
 *     const [kind, setKind] = useTab(KINDS, '')
 */
export function useTab<Of extends Value>(tabs: readonly { value: Of }[], first: Of) {
  const { setParams } = useNavigation()
  const { tab } = (useRoute().params ?? {}) as { tab?: Value }
  // An address holds texts only, and somebody may have changed it.
  const chosen = tabs.find(({ value }) => String(value) === String(tab))
  const choose = (value: Of) => setParams({ tab: value === first ? undefined : value } as object)
  return [chosen ? chosen.value : first, choose] as const
}
