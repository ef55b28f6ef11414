import { emptyOwnStorage, forgetVisit, ownStorage, takeAlong } from './ownStorage'
import { session } from './session'

/** What signing out does here. */
function leave() {
  const { userId } = session.person
  session.person = { userId: '' }
  return emptyOwnStorage(userId)
}

const typed = { isTyped: true }

test('a visitor takes along what she types, and it is gone when she signs out', async () => {
  const own = ownStorage(typed)
  own.save('FORM_1', { name: 'half' })
  own.save('FORM_2', { name: '' })
  await takeAlong('U1')
  expect(await own.get('FORM_1')).toEqual({ name: 'half' })
  own.save('FORM_1', { name: 'whole' })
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

test('nobody gets what visitors before her have typed, or what any of them has sent', async () => {
  await ownStorage(typed).save('FORM_1', { name: 'somebody' })
  await ownStorage().save('SENT_2', { name: 'somebody' })
  await forgetVisit()
  await ownStorage(typed).save('FORM_3', { name: 'hers' })
  await takeAlong('U1')
  expect(await ownStorage().names()).toEqual(['FORM_3'])
  await leave()
  expect(await ownStorage().names()).toEqual([])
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
