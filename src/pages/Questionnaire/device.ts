import { ownStorage } from '@/api/ownStorage'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import type { Answers } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'

// What a device remembers of questionnaires that may be answered without a login.

const ANSWERS = 'CACHE_Q_FORM_DATA_'
const PARTICIPANT = 'CACHE_Q_FORM_USER'

/** What whoever uses the device now has answered. */
export function ownAnswers(id: string) {
  const own = ownStorage({ isLasting: true })
  return {
    async read(): Promise<Answers | undefined> {
      const answers = await own.get<Answers>(ANSWERS + id).catch(() => undefined)
      return hasContent(answers) ? answers : undefined
    },
    keep: (answers: Answers) => own.save(ANSWERS + id, answers),
  }
}

/**
 * The id under which answers are filed: one that this device has made up, else the user's own. Older
 * versions kept the id of whoever came first; on a shared device that is somebody else's.
 */
export async function getParticipant(userId?: string): Promise<string> {
  const kept = await Storage.getText(PARTICIPANT).catch(() => undefined)
  if (kept?.startsWith('r_')) return kept
  if (userId) return userId
  const created = `r_${randomUUID()}`
  // A full store keeps nobody from answering.
  await Storage.save(PARTICIPANT, created).catch(() => {})
  return created
}
