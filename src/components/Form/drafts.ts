import { type OwnOptions, ownStorage } from '@/api/ownStorage'
import type { Answers } from '@/services/formRecord'

/*
 * What is typed into a form stays on the device until it has been sent: nurses are called away, and
 * phones close what they don't show.
 */
const DRAFTS = 'DRAFT_'
const SENT = 'SENT_'

/** What the device keeps of one form for whoever fills it in now. */
export function openDraft(name: string, options?: OwnOptions) {
  const entry = (key: string, more?: OwnOptions) => {
    const own = ownStorage({ ...options, ...more })
    return {
      read: () => own.get<Answers>(key).catch(() => undefined),
      // A full store is no reason to disturb her.
      keep: (answers?: Answers) =>
        (answers ? own.save(key, answers) : own.delete(key)).catch(() => {}),
    }
  }
  const typed = entry(DRAFTS + name, { isTyped: true })
  const sent = entry(SENT + name)
  /** As the device has it: whoever only opens a form has typed nothing. */
  let kept = '{}'
  return {
    async read() {
      const answers = await typed.read()
      kept = JSON.stringify(answers ?? {})
      return answers
    },
    async keep(answers: Answers) {
      const text = JSON.stringify(answers)
      if (text === kept) return
      kept = text
      await typed.keep(text === '{}' ? undefined : answers)
    },
    /** What went out and got no answer. */
    sent,
    discard() {
      typed.keep()
      sent.keep()
    },
  }
}

/** Takes one answer out of what waits to be sent: she has given another one elsewhere since. */
export async function forgetAnswer(name: string, field: string) {
  const draft = openDraft(name)
  const { [field]: _, ...others } = (await draft.read()) ?? {}
  await draft.keep(others)
}

/** Whether anything waits to be sent. */
export const hasDrafts = async () => (await ownStorage().names(DRAFTS)).length > 0
