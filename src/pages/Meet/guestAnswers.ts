import { ownStorage } from '@/api/ownStorage'
import type { Answers } from '@/services/formRecord'

const KEY = 'CACHE_MEET_FORM'

/** A visitor's answers to the form of a meeting without a login. Only her device can find them again. */
export function guestAnswers(meetId: string) {
  const own = ownStorage()
  const readAll = async () => (await own.get<Record<string, Answers>>(KEY)) ?? {}
  return {
    /** If the device can't read the answers, the form starts empty. */
    read: async () => (await readAll().catch(() => undefined))?.[meetId],
    save: async (answers: Answers) => own.save(KEY, { ...(await readAll()), [meetId]: answers }),
  }
}
