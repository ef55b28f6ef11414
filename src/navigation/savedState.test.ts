import type { NavigationState } from '@react-navigation/native'
import { tabStore } from '@/platform/stores'
import { saveNavigation } from './savedState.web'

const save = jest.spyOn(tabStore, 'setItem')
const saved = () => JSON.parse(save.mock.lastCall?.[1] ?? '')
const state = (...routes: object[]) => ({ routes, index: routes.length - 1 }) as NavigationState
const home = { name: 'Home', params: { screen: 'Mine' } }

test.each([
  [{ name: 'FeeStatistics', params: { screen: 'FeeStatistics', params: { token: 'secret' } } }],
  [{ name: 'Course', state: state({ name: 'StudyReport', params: { token: 'secret' } }) }],
  [{ name: 'DynamicDetail', params: { onRead() {} } }],
])('a page is not saved if its parameters contain a token or a callback: %j', (route) => {
  saveNavigation(state(home, route))
  expect(saved()).toEqual({ routes: [home], index: 0 })
})

test('the current screen of a feature is saved, not the one with which the feature was opened', () => {
  const params = { screen: 'MeetForm' }
  saveNavigation(state({ name: 'Meet', params, state: state({ name: 'MeetDetail' }) }))
  const inner = { routes: [{ name: 'MeetDetail' }], index: 0 }
  expect(saved()).toEqual({ routes: [{ name: 'Meet', state: inner }], index: 0 })
})
