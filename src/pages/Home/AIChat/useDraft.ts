import { useEffect, useState } from 'react'
import { keepDraft, readDraft } from '@/components/Form/drafts'

const NAME = 'assistant'

/** The question that she has not sent yet. It outlives a reload, as the drafts of forms do. */
export function useDraft() {
  const [draft, setDraft] = useState('')

  useEffect(() => {
    readDraft(NAME).then((kept) => setDraft((typed) => typed || String(kept?.question ?? '')))
  }, [])

  function type(question: string) {
    setDraft(question)
    keepDraft(NAME, question ? { question } : {})
  }
  return { draft, type }
}
