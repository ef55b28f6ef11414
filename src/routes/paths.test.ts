/*
 * Checks the table that links screens and URLs, in both directions, and whether an address leads
 * to the page that is already open. The first test walks the whole table, so a new screen is
 * covered without a test of its own. `read` and `write` go through `linking` and take other
 * options for a build with a base path.
 */
import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native'
import { leadsTo, linking } from './paths'

type State = PartialState<NavigationState>
type Entry = string | { path?: string; alias?: string[]; screens?: Record<string, Entry> }

/** The screens of the table by their names, such as "Home Mine", with all their paths. */
function listScreens(screens: Record<string, Entry>, above = ''): [string, string[]][] {
  // An entry may be just its path. One without a path isn't listed itself, but its name still
  // precedes those of its children, as "Home" does in "Home Mine".
  return Object.entries(screens).flatMap(([name, entry]) => {
    const { path, alias = [], screens = {} } = typeof entry === 'string' ? { path: entry } : entry
    const own: [string, string[]][] = path ? [[above + name, [path, ...alias]]] : []
    return [...own, ...listScreens(screens, `${above}${name} `)]
  })
}

/**
 * Routes side by side are joined by a comma, so a path that opens two screens at one level doesn't
 * match a single name.
 */
const screenOf = ({ routes }: State): string =>
  routes.map(({ name, state }) => (state ? `${name} ${screenOf(state as State)}` : name)).join()

const { config } = linking
const write = (state: State, options = config) => linking.getPathFromState(state, options)
const read = (path: string, options = config) => {
  const state = linking.getStateFromPath(path, options)
  return state && { state, screen: screenOf(state), params: findFocusedRoute(state)?.params }
}

it('opens each screen with all of its paths, and writes the first one', () => {
  for (const [screen, patterns] of listScreens(config.screens as Record<string, Entry>)) {
    // All paths of a screen fill the same object before the first is opened, so each alias must
    // have the same parameters as the main path.
    const params: Record<string, string> = {}
    const [first, ...others] = patterns.map((pattern) =>
      `/${pattern}`.replace('*', 'live/Y').replace(/:(\w+)/g, (_, name) => {
        // The space, the slash and the Chinese characters show that values are encoded and
        // decoded. The name at the end reveals parameters that were swapped.
        params[name] = `护理 1/2 ${name}`
        return encodeURIComponent(params[name])
      }),
    )
    for (const path of [first ?? '', ...others]) {
      const opened = read(path)
      // The path is compared with itself only so that a failure shows which one it was.
      expect([path, opened]).toMatchObject([path, { screen, params }])
      expect(opened && write(opened.state)).toBe(first)
    }
  }
})

it.each([
  ['/Home', 'Home Home', {}],
  ['/Meeting', 'Home Meeting', {}],
  ['/Course', 'Home Lesson', {}],
  ['/Webcast', 'Webcast WebcastList', {}],
  ['/video/detail/7', 'Webcast WebcastDetail', { liveId: '7' }],
  ['/video/detail/7/live/Y?wxError=1', 'Webcast WebcastDetail', { liveId: '7', wxError: '1' }],
  ['/Meet/Form?id=3&cancel=1', 'Meet MeetForm', { id: '3', cancel: '1' }],
  // The link has lost its query.
  ['/Exam/Detail', 'Exam ExamDetail', {}],
])('%s opens %s', (path, screen, params) => {
  expect(read(path)).toMatchObject({ screen, params })
})

it('opens no screen for other pages of the site', () => {
  expect(read('/Module/Contribute')).toBeUndefined()
})

it('starts every path with the base path of the web build', () => {
  const options = { ...config, path: '/nurse/app' }
  const opened = read('/nurse/app/meeting/detail/5', options)
  expect(opened).toMatchObject({ screen: 'Meet MeetDetail', params: { id: '5' } })
  expect(opened && write(opened.state, options)).toBe('/nurse/app/meeting/detail/5')
  // With a base path set, an address without it opens nothing.
  expect(read('/meeting/detail/5', options)).toBeUndefined()
})

it.each([
  ['/Task/MyTask?tab=2', true],
  // Another URL of the screen, with a parameter that WeChat has added.
  ['/Task/Detail?tab=2&from=singlemessage', true],
  ['/Task/MyTask?tab=3', false],
  ['/Task/MyTask', false],
  ['/Task/MyTask?tab=2&id=7', false],
  ['/Task/TaskDetail?tab=2', false],
  ['/Module/Contribute', false],
])('%s leads to the open page: %s', (address, expected) => {
  // The address must name the same screen and the same parameters: a missing `tab` or an
  // additional `id` makes it another page, while `from` is ignored.
  const page = { name: 'Task', state: { routes: [{ name: 'MyTask', params: { tab: '2' } }] } }
  expect(leadsTo(new URL(address, 'https://site.example'), { routes: [page] })).toBe(expected)
})

it('recognises the open payment page when WeChat redirects back without its parameters', () => {
  // `visitWeChat` puts only `type` into the address for the way back, and sends `time` as `state`.
  // The `id` is therefore missing from the address, and `code` and `state` are new, yet it must
  // count as the same page.
  const params = { time: 1, type: 'VIP', id: '3' }
  const payment = { name: 'WXAuth', state: { routes: [{ name: 'Pay', params }] } }
  const back = new URL('https://site.example/WXAuth/Pay?type=VIP&code=7&state=1')
  expect(leadsTo(back, { routes: [payment] })).toBe(true)
})

it('writes only the parameters that a URL can hold', () => {
  const onSelect = () => {}
  const form = { name: 'ApplyForm', params: { type: 'update', modify: true } }
  // These are parameters for a nested screen, given as `screen` and `params` before that navigator
  // has a state. The number is written, while the function and the object are left out.
  const groups = { screen: 'WorkGroup', params: { selectedId: 4, onSelect, filter: { id: 1 } } }
  const picker = { name: 'SingleSearch', params: { title: '站点', api: '/sites', onSelect } }

  expect(write({ routes: [{ name: 'Schedule', params: groups }] })).toBe(
    '/Schedule/WorkGroup?selectedId=4',
  )
  // As a text, "false" would count as set.
  expect(write({ routes: [{ name: 'DynamicDetail', params: { id: '1', isNew: false } }] })).toBe(
    '/Message/Detail?id=1',
  )
  // The picker has no URL, so a reload returns to the form below it.
  expect(write({ routes: [{ name: 'Plus', state: { routes: [form] } }, picker] })).toBe(
    '/Plus/ApplyForm?type=update&modify=true',
  )
  // Without a screen below it, the picker leaves only the root path.
  expect(write({ routes: [picker] })).toBe('/')
})
