/*
 * Checks which id getParticipant returns for each mix of stored id and signed-in user.
 */
import { Storage } from '@/platform/storage'
import { getParticipant } from './device'

jest.mock('@/platform/uuid', () => ({ randomUUID: () => 'new' }))
const KEY = 'CACHE_Q_FORM_USER'

test.each([
  [undefined, undefined, 'r_new'],
  [undefined, 'U1', 'U1'],
  ['r_old', undefined, 'r_old'],
  ['r_old', 'U1', 'r_old'],
  // An older version has stored the id of another user.
  ['U2', 'U1', 'U1'],
  ['U2', undefined, 'r_new'],
])('with the stored id %s, answers of user %s are sent under %s', async (stored, userId, sent) => {
  // The first row makes the device store 'r_new'. Without the delete, the second row would find
  // that id instead of getting 'U1'.
  await (stored ? Storage.save(KEY, stored) : Storage.delete(KEY))
  expect(await getParticipant(userId)).toBe(sent)
})
