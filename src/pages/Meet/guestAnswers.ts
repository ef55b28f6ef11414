import { ownStorage } from '@/api/ownStorage'
import type { Answers } from '@/services/formRecord'

const KEY = 'CACHE_MEET_FORM'

/** What a guest has answered to a meeting that asks for no login: only her device knows it. */
export function guestAnswers(meetId: string) {
  const own = ownStorage()
  const readAll = async () => (await own.get<Record<string, Answers>>(KEY)) ?? {}
  return {
    /** Where the device can't say, she answers anew. */
    read: async () => (await readAll().catch(() => undefined))?.[meetId],
    save: async (answers: Answers) => own.save(KEY, { ...(await readAll()), [meetId]: answers }),
  }
}
