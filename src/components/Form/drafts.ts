import { type OwnOptions, ownStorage } from '@/api/ownStorage'
import type { Answers } from '@/services/formRecord'

/*
 * What the user types into a form stays on the device until it has been sent: nurses are often called away,
 * and phones close apps in the background.
 */
const DRAFTS = 'DRAFT_'
const SENT = 'SENT_'
const PROFILE = 'PROFILE_'

const textOf = (value: unknown) => String(value ?? '')

/** The draft of a form that the device keeps for the current user. */
export function openDraft(name: string, options?: OwnOptions) {
  const entry = (key: string, more?: OwnOptions) => {
    const own = ownStorage({ ...options, ...more })
    return {
      read: () => own.get<Answers>(key).catch(() => undefined),
      // Failures are ignored: the form also works if the device has no space for the draft.
      keep: (answers?: Answers) =>
        (answers ? own.save(key, answers) : own.delete(key)).catch(() => {}),
    }
  }
  const typed = entry(DRAFTS + name, { isTyped: true })
  const sent = entry(SENT + name)
  /** The user's profile when she typed. */
  const earlierProfile = entry(PROFILE + name, { isTyped: true })
  /** What the device has stored. Only changes are written: opening a form alone stores nothing. */
  let storedText = '{}'
  return {
    /** Leaves out the answers that would replace a newer value of the `profile`. */
    async read(profile?: Answers) {
      const answers = await typed.read()
      storedText = JSON.stringify(answers ?? {})
      const earlier = profile && answers && (await earlierProfile.read())
      if (!earlier) return answers
      const isNewer = (field: string) =>
        !!textOf(profile[field]) && textOf(profile[field]) !== textOf(earlier[field])
      return Object.fromEntries(Object.entries(answers).filter(([field]) => !isNewer(field)))
    },
    async keep(answers: Answers, profile?: Answers) {
      const text = JSON.stringify(answers)
      if (text === storedText) return
      storedText = text
      const isEmpty = text === '{}'
      await typed.keep(isEmpty ? undefined : answers)
      if (profile) await earlierProfile.keep(isEmpty ? undefined : profile)
    },
    /** The answers that were sent, but got no response. */
    sent,
    discard() {
      typed.keep()
      sent.keep()
      earlierProfile.keep()
    },
  }
}

/** Removes one answer from a draft, because the user has given a newer one on another page. */
export async function forgetAnswer(name: string, field: string) {
  const draft = openDraft(name)
  const { [field]: _, ...others } = (await draft.read()) ?? {}
  await draft.keep(others)
}

export const hasDrafts = async () => (await ownStorage().names(DRAFTS)).length > 0
