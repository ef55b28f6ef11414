import { createForm, type FormApi } from 'final-form'
import { useEffect, useState } from 'react'
import type { OwnOptions } from '@/api/ownStorage'
import { session } from '@/api/session'
import { useStableCallback } from '@/hooks/useStableCallback'
import { hasValidLogin } from '@/services/auth/account'
import type { Answers } from '@/services/formRecord'
import { useDispatch, useSelector } from '@/store'
import { perObject } from '@/utils/perObject'
import { withTimeout } from '@/utils/withTimeout'
import { changeAll, draftOf, replaceInitialValues } from './changes'
import { openDraft } from './drafts'
import { unansweredStores } from './unanswered'
import { finishUploads } from './upload/uploads'

type Form = FormApi<Answers>

/** For each user, the forms that are still sending answers or files after their page was closed. */
const unfinishedFormsOf = perObject((_person: object) => new Map<string, Form>())

async function waitUntilSent(form: Form) {
  // The library pauses a form when its page unmounts, and a paused form doesn't notify its subscribers.
  await Promise.resolve()
  if (form.isValidationPaused()) form.resumeValidation()
  await finishUploads(form)
  await new Promise<void>((resolve) =>
    form.subscribe(({ submitting }) => submitting || resolve(), { submitting: true }),
  )
}

export type DraftOptions = OwnOptions & {
  /**
   * The form changes a stored record. The changes are discarded when the user leaves the page, and a draft
   * from before the record existed isn't opened.
   */
  changesRecord?: boolean
  /**
   * The user's profile, if the form changes it, too. When she has changed a value there after she had typed
   * another one here, the form opens with the newer one.
   */
  profile?: Answers
}

/**
 * Creates a form whose answers the device keeps under the name `draft`. Returns undefined until the draft
 * has been read. If the login has expired, the draft isn't opened before the next sign-in.
 */
export function useDraftForm(
  initialValues: Answers = {},
  draft = '',
  { changesRecord, isLasting, profile }: DraftOptions = {},
) {
  const [draftName] = useState(draft)
  const name = draftName && changesRecord ? `${draftName}_stored` : draftName
  const latest = useStableCallback(() => ({ hasRecord: changesRecord, profile }))
  const [form] = useState(
    () =>
      unfinishedFormsOf(session.person).get(name) ??
      createForm<Answers>({ onSubmit() {}, initialValues }),
  )
  const [isReady, setReady] = useState(!name)

  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)
  /** Set to the token if it has expired: until the next sign-in, somebody else may be using the device. */
  const [expiredToken, setExpiredToken] = useState<string>()
  const hasExpired = expiredToken === token
  const waitForSignIn = useStableCallback(() => setExpiredToken(token))

  const initialJson = JSON.stringify(initialValues)
  useEffect(() => replaceInitialValues(form, JSON.parse(initialJson)), [form, initialJson])

  useEffect(() => {
    if (!name || hasExpired) return
    const { read, keep, sent, discard } = openDraft(name, { isLasting })
    const unfinishedForms = unfinishedFormsOf(session.person)
    let stop = () => {}
    let isStale = false
    let isLoginValid = true
    const isUnfinished = unfinishedForms.get(name) === form

    async function begin() {
      // A form that is still sending contains all answers, also those that the draft leaves out.
      const answers = isUnfinished ? undefined : await read(latest().profile)
      if (answers) {
        const validity = dispatch(hasValidLogin())
        // The user can start to type while the server checks the login.
        if (!(await withTimeout(validity, false))) setReady(true)
        isLoginValid = await validity
      }
      if (isStale) return
      if (!isLoginValid) return waitForSignIn()
      if (answers) changeAll(form, { ...answers, ...draftOf(form, form.getState()) })
      unansweredStores.set(form, sent)
      const changes = { values: true, initialValues: true }
      stop = form.subscribe((state) => keep(draftOf(form, state), latest().profile), changes)
      setReady(true)
    }
    begin()

    return () => {
      isStale = true
      if (!isLoginValid) return
      // The draft is also discarded if the record was stored or deleted while the form is open. The form then
      // continues with another draft, because `name` depends on `changesRecord`.
      if (changesRecord || latest().hasRecord) {
        stop()
        unansweredStores.delete(form)
        return discard()
      }
      unfinishedForms.set(name, form)
      waitUntilSent(form).then(() => {
        unfinishedForms.delete(name)
        stop()
      })
    }
  }, [form, name, changesRecord, latest, isLasting, hasExpired, waitForSignIn, dispatch])

  return isReady ? form : undefined
}
