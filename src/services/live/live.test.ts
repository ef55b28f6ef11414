/*
 * Tests how webcast data is read when its JSON texts are broken, empty or missing, and how the
 * `live` reducer reacts when a webcast is opened twice.
 */
import { carryOut } from '../testing'
import { live } from '.'
import { getLiveInfo, mainSponsor, venuesOf, webcastCredits } from './webcasts'

jest.mock('@/platform/uuid', () => jest.requireActual('node:crypto'))

const mainHall = { cvName: '主会场', cvId: 'v1' }
const sideHall = { cvName: '护理分会场', cvId: 'v2' }

test.each([
  [
    'several halls',
    { id: 'g', videoId: 'v1', partVideo: JSON.stringify([sideHall]) },
    [mainHall, sideHall],
  ],
  ['one hall', { id: 'g', videoId: 'v1', partVideo: '' }, [mainHall]],
  ['invalid JSON', { id: 'g', videoId: 'v1', partVideo: '[{"cvName":' }, [mainHall]],
  ['no group', undefined, []],
])('the halls of a webcast with %s', (_, liveGroup, halls) => {
  expect(venuesOf({ liveGroup })).toEqual(halls)
})

test('a webcast gets a new request id each time it is opened', async () => {
  // The id is drawn when `getLiveInfo` is called, so each opening needs its own call; carrying out
  // one action twice would repeat the id.
  const [first, second] = [getLiveInfo('1'), getLiveInfo('1')]
  const opened = await carryOut(first, { reply: { isNeedPay: 'Y' } }, live)
  // Starts from the state that holds `isNeedPay`. Since this request fails, only its request step
  // can have emptied `liveInfo`.
  const reopened = await carryOut(second, { failure: {} }, live, opened.after)
  expect(reopened.after?.liveInfo).toEqual({})
  expect(reopened.after?.requestId).not.toBe(opened.after?.requestId)
})

test.each([
  ['["中华护理学会","市医院"]', '中华护理学会'],
  ['市医院', '市医院'],
  ['[]', ''],
  [undefined, ''],
])('the main sponsor of %s is "%s"', (sponsor, name) => {
  expect(mainSponsor({ sponsor })).toBe(name)
})

test('the credits of a webcast are lists, even if their JSON is invalid or missing', () => {
  const credits = webcastCredits({ sponsor: '["市医院"]', teacher: '王芳' })
  expect(credits).toEqual({ sponsors: ['市医院'], organisers: [], partners: [], lecturers: [] })
})
