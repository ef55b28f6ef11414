/*
 * Follows one mark through a save and a read that both fail, then through two changes of
 * `session.person`, after which it must be unknown.
 */
import { session } from '@/api/session'
import { Storage } from '@/platform/storage'
import { formMarks } from './formMarks'

test('a device that is full knows her form until somebody else takes over', async () => {
  await formMarks().add('2')
  jest.spyOn(Storage, 'save').mockRejectedValue(new Error())
  await formMarks()
    .add('3')
    .catch(() => {})
  jest.spyOn(Storage, 'get').mockRejectedValueOnce(new Error())
  expect(await formMarks().has(undefined, '3')).toBe(true)
  expect(await formMarks().has('2')).toBe(true)
  // The visitor has signed in.
  session.person.userId = 'U1'
  expect(await formMarks().has('3')).toBe(false)
  // This time the object itself is replaced, where the step before changed a field of the same
  // one.
  session.person = { userId: 'U2' }
  expect(await formMarks().has('3')).toBe(false)
})
