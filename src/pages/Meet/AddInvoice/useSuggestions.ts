import { useEffect, useState } from 'react'
import { findInvoiceTitles } from '@/services/meet/fee'
import type { InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'

const PAUSE = 300

/** Finds organisations by a part of their name, once the user has typed three characters and pauses. */
export function useSuggestions(text: string): InvoiceTitleRecord[] {
  const dispatch = useDispatch()
  const [titles, setTitles] = useState<InvoiceTitleRecord[]>([])
  const isLong = text.length > 2

  useEffect(() => {
    if (!isLong) return setTitles([])
    let isAwaited = true
    const timer = setTimeout(async () => {
      // Without suggestions, the user can still type the whole title.
      const found = await dispatch(findInvoiceTitles(text)).catch(() => [])
      if (isAwaited) setTitles(found)
    }, PAUSE)
    return () => {
      isAwaited = false
      clearTimeout(timer)
    }
  }, [dispatch, text, isLong])

  return isLong ? titles : []
}
