/*
 * Checks that scale answers stay with the person who gave them while visitors and users take turns
 * at one device. Nothing here clears the storage between tests, so each test signs in with user
 * ids of its own.
 */
import { moveVisitorDataTo } from '@/api/ownStorage'
import { session } from '@/api/session'
import { openDraft } from '@/components/Form/drafts'
import { Storage } from '@/platform/storage'
import { draftOf, ownScales } from './ownScales'
import { findScaleGroup } from './scaleGroups'

jest.mock('@/platform/uuid', () => ({ randomUUID: () => 'device' }))

const group = findScaleGroup('PFDIFORM')
const CODE = 'KY_PFDI_FORM_MYD'
const sent = (words: string) => ({ formId: 'S1', formData: { words } })

/** The device changes hands. */
async function comeAs(userId: string) {
  // The session goes back to a visitor first; an empty userId leaves it at that.
  session.person = { userId: '' }
  if (userId) await moveVisitorDataTo(userId)
}
/**
 * Opens the storage anew on each call, so it reads for whoever is at the device now. Undefined if
 * she has no answers to this scale.
 */
const wordsNow = async () => (await ownScales(group).read()).scales[CODE]?.formData?.words

test('everybody at a device finds her own answers, and nobody else does', async () => {
  // The empty id is the visitor, who is expected under 'r_device': the prefix r_ and the mocked
  // UUID.
  for (const userId of ['', 'U1', 'U2']) {
    await comeAs(userId)
    expect(await ownScales(group).read()).toEqual({ userId: userId || 'r_device', scales: {} })
    await ownScales(group).keep(CODE, sent(`of ${userId}`))
  }
  // Another order than that of writing, so finding the latest entry wouldn't be enough to pass.
  for (const userId of ['U1', '', 'U2']) {
    await comeAs(userId)
    expect(await wordsNow()).toBe(`of ${userId}`)
  }
})

test('answers that arrive after a sign-in stay with the visitor who sent them', async () => {
  await comeAs('')
  // Opened before the sign-in and used after it: the storage has to stay with the person it was
  // opened for.
  const visitor = ownScales(group)
  await moveVisitorDataTo('U3')
  await visitor.keep(CODE, sent('late'))
  expect(await wordsNow()).toBeUndefined()
  await comeAs('')
  expect(await wordsNow()).toBe('late')
})

test('what an older version kept goes to whom it was filed under', async () => {
  // The older layout: one entry under the group's name, with the user's id beside the answers, and
  // the version in a second entry.
  await Storage.save('PFDIFORM', { userId: 'U5', [CODE]: sent('old') })
  await Storage.save('PFDIFORM_VERSION', '2')
  await comeAs('U4')
  expect(await wordsNow()).toBeUndefined()
  await comeAs('U5')
  // The same version as the stored one, so the old answers must survive the start and the old
  // entry must be gone afterwards.
  await ownScales(group).begin('2')
  expect(await wordsNow()).toBe('old')
  expect(await Storage.get('PFDIFORM')).toBeUndefined()
})

test('another version begins anew, none changes nothing', async () => {
  await comeAs('U6')
  // The half-typed draft is followed along with the sent answers, since a new version has to drop
  // both.
  const draft = openDraft(draftOf(CODE, 'U6'), { isLasting: true })
  await ownScales(group).begin('1')
  await ownScales(group).keep(CODE, sent('first'))
  draft.keep({ words: 'half' })
  // Neither a start without a version nor a repeat of version 1 may remove anything; version 2
  // below does.
  await ownScales(group).begin()
  await ownScales(group).begin('1')
  expect(await wordsNow()).toBe('first')
  expect(await draft.read()).toEqual({ words: 'half' })
  await ownScales(group).begin('2')
  expect(await wordsNow()).toBeUndefined()
  expect(await draft.read()).toBeUndefined()
})

test('a link can name no other entry of the device', async () => {
  await Storage.save('token', 'mine')
  // The group name can come from a route, so one that equals the key of another entry must leave
  // that entry alone.
  await ownScales(findScaleGroup('token')).begin('9')
  expect(await Storage.get('token')).toBe('mine')
})
