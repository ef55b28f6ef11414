import { Storage } from '@/platform/storage'
import { getParticipant } from './device'

jest.mock('@/platform/uuid', () => ({ randomUUID: () => 'new' }))
const KEY = 'CACHE_Q_FORM_USER'

test.each([
  [undefined, undefined, 'r_new'],
  [undefined, 'U1', 'U1'],
  ['r_old', undefined, 'r_old'],
  ['r_old', 'U1', 'r_old'],
  // On a shared device the last user is somebody else.
  ['U2', 'U1', 'U1'],
  ['U2', undefined, 'r_new'],
])('a device that has kept %s files the answers of %s under %s', async (kept, userId, filed) => {
  await (kept ? Storage.save(KEY, kept) : Storage.delete(KEY))
  expect(await getParticipant(userId)).toBe(filed)
})
