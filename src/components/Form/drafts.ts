import { Storage } from '@/platform/storage'
import type { Answers } from '@/services/formRecord'

/*
 * What is typed into a form stays on the device until it has been sent: nurses are called away, and
 * phones close what they don't show. Signing out empties it.
 */
const DRAFTS = 'FORM_DRAFT_'

export const readDraft = (name: string) =>
  Storage.get<Answers>(DRAFTS + name).catch(() => undefined)

export function keepDraft(name: string, answers: Answers) {
  const hasAnswers = Object.keys(answers).length > 0
  const done = hasAnswers ? Storage.save(DRAFTS + name, answers) : Storage.delete(DRAFTS + name)
  // A full store is no reason to disturb her.
  done.catch(() => {})
}

/** Whether anything waits to be sent. */
export const hasDrafts = async () => (await Storage.keys(DRAFTS)).length > 0

export const dropDraft = (name: string) => keepDraft(name, {})
