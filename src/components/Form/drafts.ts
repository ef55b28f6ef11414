import { type OwnOptions, ownStorage } from '@/api/ownStorage'
import type { Answers } from '@/services/formRecord'

/*
 * What is typed into a form stays on the device until it has been sent: nurses are called away, and
 * phones close what they don't show.
 */
const DRAFTS = 'DRAFT_'

/** What the device keeps of one form for whoever fills it in now. */
export function openDraft(name: string, options?: OwnOptions) {
  const own = ownStorage(options)
  return {
    read: () => own.get<Answers>(DRAFTS + name).catch(() => undefined),
    keep(answers: Answers) {
      const hasAnswers = Object.keys(answers).length > 0
      const done = hasAnswers ? own.save(DRAFTS + name, answers) : own.delete(DRAFTS + name)
      // A full store is no reason to disturb her.
      done.catch(() => {})
    },
  }
}

/** Whether anything waits to be sent. */
export const hasDrafts = async () => (await ownStorage().names(DRAFTS)).length > 0
