import type { NavigationState } from '@react-navigation/native'
import { Storage } from '@/platform/storage'
import { saveNavigation } from './savedState.web'

const save = jest.spyOn(Storage, 'save').mockResolvedValue()
const state = (...routes: object[]) => ({ routes, index: routes.length - 1 }) as NavigationState
const home = { name: 'Home', params: { screen: 'Mine' } }

test.each([
  [{ name: 'FeeStatistics', params: { screen: 'FeeStatistics', params: { token: 'secret' } } }],
  [{ name: 'Course', state: state({ name: 'StudyReport', params: { token: 'secret' } }) }],
  [{ name: 'DynamicDetail', params: { onRead() {} } }],
])('a page is not saved if its parameters contain a token or a callback: %j', (route) => {
  saveNavigation(state(home, route))
  expect(save.mock.lastCall?.[1]).toEqual({ routes: [home], index: 0 })
})

test('the current screen of a feature is saved, not the one with which the feature was opened', () => {
  const params = { screen: 'MeetForm' }
  saveNavigation(state({ name: 'Meet', params, state: state({ name: 'MeetDetail' }) }))
  const inner = { routes: [{ name: 'MeetDetail' }], index: 0 }
  expect(save.mock.lastCall?.[1]).toEqual({ routes: [{ name: 'Meet', state: inner }], index: 0 })
})
