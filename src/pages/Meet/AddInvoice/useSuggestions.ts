import { useEffect } from 'react'
import { useRecord } from '@/hooks/useRecord'
import { findInvoiceTitles } from '@/services/meet/fee'
import type { InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'

const PAUSE = 300

/** Finds organisations by a part of their name, once the user has typed three characters and pauses. */
export function useSuggestions(text: string): InvoiceTitleRecord[] {
  const dispatch = useDispatch()
  const isLong = text.length > 2
  // While the next suggestions load, the last ones stay.
  const { record: titles = [], reload } = useRecord('suggestions', async () =>
    isLong ? dispatch(findInvoiceTitles(text)) : [],
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the text begins a new pause.
  useEffect(() => {
    const timer = setTimeout(reload, isLong ? PAUSE : 0)
    return () => clearTimeout(timer)
  }, [reload, text, isLong])

  return isLong ? titles : []
}
