import { tabEntry } from '@/platform/storage'
import { emptyOwnStorage, moveVisitorDataTo, ownStorage } from './ownStorage'
import { session } from './session'

/** Does what signing out does with this storage. */
function signOut() {
  const { userId } = session.person
  session.person = { userId: '' }
  return emptyOwnStorage(userId)
}

const typed = { isTyped: true }

test('a visitor who signs in keeps what she has typed, and it is deleted when she signs out', async () => {
  const own = ownStorage(typed)
  own.save('FORM_1', { name: 'half' })
  own.save('FORM_2', { name: '' })
  await moveVisitorDataTo('U1')
  expect(await own.get('FORM_1')).toEqual({ name: 'half' })
  own.save('FORM_1', { name: 'whole' })
  expect(await ownStorage().get('FORM_1')).toEqual({ name: 'whole' })
  expect(await ownStorage().names('FORM_')).toEqual(['FORM_1', 'FORM_2'])

  await signOut()
  expect(await ownStorage().names()).toEqual([])
  // A picture that is uploaded after the sign-out isn't stored.
  await own.save('FORM_1', { picture: 'late' })
  expect(await own.get('FORM_1')).toBeUndefined()
  await moveVisitorDataTo('U1')
  expect(await ownStorage().names()).toEqual([])
  await signOut()
})

test('a user who signs in gets nothing that earlier visitors have left', async () => {
  await ownStorage(typed).save('FORM_1', { name: 'somebody' })
  await ownStorage().save('SENT_2', { name: 'somebody' })
  // The app, or the browser's tab, is closed.
  await tabEntry('TYPED_HERE').delete()
  await ownStorage(typed).save('FORM_3', { name: 'hers' })
  await moveVisitorDataTo('U1')
  expect(await ownStorage().names()).toEqual(['FORM_3'])
  await signOut()
  expect(await ownStorage().names()).toEqual([])
})

test('lasting data is there again for the same nurse, and for nobody else', async () => {
  const lasting = { isLasting: true }
  await ownStorage(lasting).save('SCALE', { of: 'a visitor' })
  await moveVisitorDataTo('U1')
  expect(await ownStorage(lasting).get('SCALE')).toBeUndefined()
  await ownStorage(lasting).save('SCALE', { of: 'U1' })
  await signOut()
  expect(await ownStorage(lasting).get('SCALE')).toEqual({ of: 'a visitor' })
  // The keys of this user must not begin like those of "U1".
  await moveVisitorDataTo('U1/x')
  expect(await ownStorage(lasting).get('SCALE')).toBeUndefined()
  await signOut()
  await moveVisitorDataTo('U1')
  expect(await ownStorage(lasting).get('SCALE')).toEqual({ of: 'U1' })
})
