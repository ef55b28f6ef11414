import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import type { Answers } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'

// What a device remembers of questionnaires that may be answered without a login.

const ANSWERS = 'CACHE_Q_FORM_DATA_'
const PARTICIPANT = 'CACHE_Q_FORM_USER'

export async function readOwnAnswers(id: string): Promise<Answers | undefined> {
  const answers = await Storage.get<Answers>(ANSWERS + id).catch(() => undefined)
  return hasContent(answers) ? answers : undefined
}

export const keepOwnAnswers = (id: string, answers: Answers) => Storage.save(ANSWERS + id, answers)

/**
 * The id under which answers are filed: one that this device has made up, else the user's own. Older
 * versions kept the id of whoever came first; on a shared device that is somebody else's.
 */
export async function getParticipant(userId?: string): Promise<string> {
  const kept = await Storage.getText(PARTICIPANT)
  if (kept?.startsWith('r_')) return kept
  if (userId) return userId
  const created = `r_${randomUUID()}`
  await Storage.save(PARTICIPANT, created)
  return created
}
