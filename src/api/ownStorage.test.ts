import { emptyOwnStorage, ownStorage, takeAlong } from './ownStorage'
import { session } from './session'

/** What signing out does here. */
function leave() {
  const { userId } = session.person
  session.person = { userId: '' }
  return emptyOwnStorage(userId)
}

test('a visitor takes along what she began, and it is gone when she signs out', async () => {
  const own = ownStorage()
  own.save('FORM_1', { name: 'half' })
  await takeAlong('U1')
  own.save('FORM_1', { name: 'whole' })
  own.save('FORM_2', { name: '' })
  expect(await ownStorage().get('FORM_1')).toEqual({ name: 'whole' })
  expect(await ownStorage().names('FORM_')).toEqual(['FORM_1', 'FORM_2'])

  await leave()
  expect(await ownStorage().names()).toEqual([])
  // A picture that arrives late belongs to nobody.
  await own.save('FORM_1', { picture: 'late' })
  expect(await own.get('FORM_1')).toBeUndefined()
  await takeAlong('U1')
  expect(await ownStorage().names()).toEqual([])
  await leave()
})

test('what is lasting waits for the same nurse, and for nobody else', async () => {
  const lasting = { isLasting: true }
  await ownStorage(lasting).save('SCALE', { of: 'a visitor' })
  await takeAlong('U1')
  expect(await ownStorage(lasting).get('SCALE')).toBeUndefined()
  await ownStorage(lasting).save('SCALE', { of: 'U1' })
  await leave()
  expect(await ownStorage(lasting).get('SCALE')).toEqual({ of: 'a visitor' })
  await takeAlong('U1/x')
  expect(await ownStorage(lasting).get('SCALE')).toBeUndefined()
  await leave()
  await takeAlong('U1')
  expect(await ownStorage(lasting).get('SCALE')).toEqual({ of: 'U1' })
})
