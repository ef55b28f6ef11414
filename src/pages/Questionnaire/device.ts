import { ownStorage } from '@/api/ownStorage'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import type { Answers } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'

// What the device stores for questionnaires that can be answered without a login.

const ANSWERS = 'CACHE_Q_FORM_DATA_'
const PARTICIPANT = 'CACHE_Q_FORM_USER'

/** Stores the answers of the current user or visitor. */
export function answerStorage(id: string) {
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
 * The id under which answers are sent: one that this device has created, or else the user's own. Older
 * versions stored the id of the first user. It is ignored, because other users may share the device.
 */
export async function getParticipant(userId?: string): Promise<string> {
  const kept = await Storage.getText(PARTICIPANT).catch(() => undefined)
  if (kept?.startsWith('r_')) return kept
  if (userId) return userId
  const created = `r_${randomUUID()}`
  // Even if the device can't store the id, the answers can be sent.
  await Storage.save(PARTICIPANT, created).catch(() => {})
  return created
}
