import { moveVisitorDataTo } from '@/api/ownStorage'
import { session } from '@/api/session'
import { openDraft } from '@/components/Form/drafts'
import { Storage } from '@/platform/storage'
import { findScaleGroup } from './scaleGroups'
import { scaleDraftName, scaleStorage } from './scaleStorage'

jest.mock('@/platform/uuid', () => ({ randomUUID: () => 'device' }))

const group = findScaleGroup('PFDIFORM')
const CODE = 'KY_PFDI_FORM_MYD'
const sent = (words: string) => ({ formId: 'S1', formData: { words } })

/** Hands the device to another user, or to a visitor if `userId` is empty. */
async function switchUser(userId: string) {
  session.person = { userId: '' }
  if (userId) await moveVisitorDataTo(userId)
}
const wordsNow = async () => (await scaleStorage(group).read()).scales[CODE]?.formData?.words

test('each user of a shared device finds only her own answers', async () => {
  for (const userId of ['', 'U1', 'U2']) {
    await switchUser(userId)
    expect(await scaleStorage(group).read()).toEqual({ userId: userId || 'r_device', scales: {} })
    await scaleStorage(group).keep(CODE, sent(`of ${userId}`))
  }
  for (const userId of ['U1', '', 'U2']) {
    await switchUser(userId)
    expect(await wordsNow()).toBe(`of ${userId}`)
  }
})

test("a visitor's answers are stored for visitors, even if she signs in while they are sent", async () => {
  await switchUser('')
  const visitor = scaleStorage(group)
  await moveVisitorDataTo('U3')
  await visitor.keep(CODE, sent('late'))
  expect(await wordsNow()).toBeUndefined()
  await switchUser('')
  expect(await wordsNow()).toBe('late')
})

test('answers stored by an older version are moved to the user whose id they contain', async () => {
  await Storage.save('PFDIFORM', { userId: 'U5', [CODE]: sent('old') })
  await Storage.save('PFDIFORM_VERSION', '2')
  await switchUser('U4')
  expect(await wordsNow()).toBeUndefined()
  await switchUser('U5')
  await scaleStorage(group).begin('2')
  expect(await wordsNow()).toBe('old')
  expect(await Storage.get('PFDIFORM')).toBeUndefined()
})

test('a link with a new version deletes answers and drafts, one without a version keeps them', async () => {
  await switchUser('U6')
  const draft = openDraft(scaleDraftName(CODE, 'U6'), { isLasting: true })
  await scaleStorage(group).begin('1')
  await scaleStorage(group).keep(CODE, sent('first'))
  draft.keep({ words: 'half' })
  await scaleStorage(group).begin()
  await scaleStorage(group).begin('1')
  expect(await wordsNow()).toBe('first')
  expect(await draft.read()).toEqual({ words: 'half' })
  await scaleStorage(group).begin('2')
  expect(await wordsNow()).toBeUndefined()
  expect(await draft.read()).toBeUndefined()
})

test('a link with an unknown group changes no other data on the device', async () => {
  await Storage.save('token', 'mine')
  await scaleStorage(findScaleGroup('token')).begin('9')
  expect(await Storage.get('token')).toBe('mine')
})
