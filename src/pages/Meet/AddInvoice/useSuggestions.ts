import { useEffect, useState } from 'react'
import { findInvoiceTitles } from '@/services/meet/fee'
import type { InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'

const PAUSE = 300

/** The organisations whose names hold a text of three characters or more, once she pauses. */
export function useSuggestions(text: string): InvoiceTitleRecord[] {
  const dispatch = useDispatch()
  const [titles, setTitles] = useState<InvoiceTitleRecord[]>([])
  const isLong = text.length > 2

  useEffect(() => {
    if (!isLong) return setTitles([])
    let isAwaited = true
    const timer = setTimeout(async () => {
      // She can type the title herself.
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
