/*
 * Checks that a mark outlives a failing save through the copy in memory, and that a changed
 * `userId` or a replaced `person` drops that copy.
 */
import { session } from '@/api/session'
import { Storage } from '@/platform/storage'
import { filledForms } from './filledForms'

test("if the device's storage is full, a filled-in form is remembered until somebody signs in", async () => {
  await filledForms().add('2')
  jest.spyOn(Storage, 'save').mockRejectedValue(new Error())
  await filledForms()
    .add('3')
    .catch(() => {})
  // Reading fails once as well, so only the marks in memory can answer here.
  jest.spyOn(Storage, 'get').mockRejectedValueOnce(new Error())
  expect(await filledForms().has(undefined, '3')).toBe(true)
  expect(await filledForms().has('2')).toBe(true)
  // The visitor has signed in.
  session.person.userId = 'U1'
  expect(await filledForms().has('3')).toBe(false)
  session.person = { userId: 'U2' }
  expect(await filledForms().has('3')).toBe(false)
})
