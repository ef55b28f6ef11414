import { createForm, type FormApi } from 'final-form'
import { useEffect, useState } from 'react'
import type { OwnOptions } from '@/api/ownStorage'
import { session } from '@/api/session'
import { useStableCallback } from '@/hooks/useStableCallback'
import { isSameUser } from '@/services/auth/account'
import type { Answers } from '@/services/formRecord'
import { useDispatch, useSelector } from '@/store'
import { perObject } from '@/utils/perObject'
import { withTimeout } from '@/utils/withTimeout'
import { changeAll, draftOf, restart } from './changes'
import { openDraft } from './drafts'
import { unanswered } from './unanswered'
import { finishUploads } from './upload/underWay'

type Form = FormApi<Answers>

/** The forms of somebody that outlive their page, because something of them is still on its way. */
const lateFormsOf = perObject((_person: object) => new Map<string, Form>())

/** Waits until nothing of a form is on its way to the server any more. */
async function finish(form: Form) {
  // The library lets a form sleep with its page, and then it tells nobody of a change.
  await Promise.resolve()
  if (form.isValidationPaused()) form.resumeValidation()
  await finishUploads(form)
  await new Promise<void>((resolve) =>
    form.subscribe(({ submitting }) => submitting || resolve(), { submitting: true }),
  )
}

export type DraftOptions = OwnOptions & {
  /**
   * The form begins with a stored record: who leaves it, discards her changes. What she began before
   * there was one never opens over it.
   */
  changesRecord?: boolean
}

/**
 * A form that loses nothing. Under the name `draft` the device keeps what is typed; the form is
 * there as soon as that is read. Over a lapsed login it begins empty: what is kept waits for her who has
 * typed it.
 */
export function useDraftForm(
  initialValues: Answers = {},
  draft = '',
  { changesRecord, isLasting }: DraftOptions = {},
) {
  const [firstName] = useState(draft)
  const name = firstName && changesRecord ? `${firstName}_stored` : firstName
  const hasRecord = useStableCallback(() => changesRecord)
  const [form] = useState(
    () =>
      lateFormsOf(session.person).get(name) ??
      createForm<Answers>({ onSubmit() {}, initialValues }),
  )
  const [isReady, setReady] = useState(!name)

  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)
  /** The login that had lapsed when the form was opened. Until the next one, nobody knows who fills it in. */
  const [lapsed, setLapsed] = useState<string>()
  const isStrange = lapsed === token
  const giveUp = useStableCallback(() => setLapsed(token))

  const beginning = JSON.stringify(initialValues)
  useEffect(() => restart(form, JSON.parse(beginning)), [form, beginning])

  useEffect(() => {
    if (!name || isStrange) return
    const { read, keep, sent, discard } = openDraft(name, { isLasting })
    const lateForms = lateFormsOf(session.person)
    let stop = () => {}
    let isLeft = false
    let isHers = true
    const isLate = lateForms.get(name) === form

    async function begin() {
      // Who comes back to a late form finds in it more than the device has kept.
      const answers = isLate ? undefined : await read()
      if (answers) {
        const answer = dispatch(isSameUser())
        // While nobody knows, she can begin.
        if (!(await withTimeout(answer, false))) setReady(true)
        isHers = await answer
      }
      if (isLeft) return
      if (!isHers) return giveUp()
      if (answers) changeAll(form, { ...answers, ...draftOf(form, form.getState()) })
      unanswered.set(form, sent)
      const changes = { values: true, initialValues: true }
      stop = form.subscribe((state) => keep(draftOf(form, state)), changes)
      setReady(true)
    }
    begin()

    return () => {
      isLeft = true
      if (!isHers) return
      // Where the record was stored or deleted meanwhile, the form goes on under its other name.
      if (changesRecord || hasRecord()) {
        stop()
        unanswered.delete(form)
        return discard()
      }
      lateForms.set(name, form)
      finish(form).then(() => {
        lateForms.delete(name)
        stop()
      })
    }
  }, [form, name, changesRecord, hasRecord, isLasting, isStrange, giveUp, dispatch])

  return isReady ? form : undefined
}
