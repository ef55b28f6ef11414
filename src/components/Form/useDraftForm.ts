import { createForm, type FormApi } from 'final-form'
import { useEffect, useState } from 'react'
import type { Answers } from '@/services/formRecord'
import { keepDraft, readDraft } from './drafts'

type FormState = { values: Answers; initialValues?: Answers }

/** The answers that are not the ones with which the form began. */
function changesOf({ values, initialValues = {} }: FormState): Answers {
  const changed = Object.entries(values).filter(([name, value]) => value !== initialValues[name])
  return Object.fromEntries(changed)
}

export function changeAll(form: FormApi<Answers>, answers: Answers) {
  const entries = Object.entries(answers)
  if (!entries.length) return
  form.batch(() => {
    for (const [name, value] of entries) form.change(name, value)
  })
}

/** Other answers to begin with take the place of the old ones; what the user has typed stays. */
function restart(form: FormApi<Answers>, initialValues: Answers) {
  const typed = changesOf(form.getState())
  // At one stroke: nobody may see the form without what she has typed.
  form.batch(() => {
    form.initialize(initialValues)
    changeAll(form, typed)
  })
}

/**
 * A form that loses nothing. Under the name `draft` the device keeps what is typed; the form is
 * there as soon as that is read.
 */
export function useDraftForm(initialValues: Answers = {}, draft?: string) {
  const [form] = useState(() => createForm<Answers>({ onSubmit() {}, initialValues }))
  const [isReady, setReady] = useState(!draft)

  const beginning = JSON.stringify(initialValues)
  useEffect(() => restart(form, JSON.parse(beginning)), [form, beginning])

  useEffect(() => {
    if (!draft) return
    let stop: (() => void) | undefined
    let isLeft = false
    readDraft(draft).then((answers = {}) => {
      if (isLeft) return
      changeAll(form, answers)
      stop = form.subscribe((state) => keepDraft(draft, changesOf(state)), {
        values: true,
        initialValues: true,
      })
      setReady(true)
    })
    return () => {
      isLeft = true
      stop?.()
    }
  }, [form, draft])

  return isReady ? form : undefined
}
