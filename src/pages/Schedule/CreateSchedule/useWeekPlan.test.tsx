/*
 * Runs the real hook and store against a fake `fetch` that keeps a single week in memory. A write
 * hangs until the test answers it, which makes the order and number of saves visible, and fake
 * timers drive the pauses and the later check. The tests play the colleague by changing
 * `server.week.details` directly. The store is shared by the tests; only the week on the server is
 * reset.
 */
import { act, renderHook, screen } from '@testing-library/react-native'
import { useEffect as mockEffect, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { getWeekDays } from '@/components/Calendar/weeks'
import { store } from '@/store'
import type { Row } from '../week/layOut'
import { useWeekPlan } from './useWeekPlan'

// The hook is rendered without a navigator, so focusing is replaced by a plain effect. Jest lifts
// this call above the imports and lets the factory use outer variables only if their names begin
// with `mock`.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}))

const days = getWeekDays('周一', '2024/06/12')
/**
 * The first two days, so their cells are at places 0 and 1 of a row's `types`.
 */
const [day = '', night = ''] = days
/**
 * 白班 and 夜班 both get id 2 and 小夜班 gets 3, so the name has to tell shifts apart.
 */
const shift = (name: string) => ({ id: name.length, name })

/** A server with one week. Each write waits until `write` answers it. */
const server = {
  week: { startDate: day, endDate: days[6], postStatus: '', details: '' } as Record<
    string,
    unknown
  >,
  writes: [] as { path: string; answer: () => void }[],
}
const rows = () => JSON.parse(String(server.week.details)) as Row[]
const setCell = (userId: string, place: number, name: string) => {
  const changed = rows()
  const row = changed.find((one) => one.userId === userId)
  if (row) row.types[place] = [shift(name)]
  server.week.details = JSON.stringify(changed)
}

// Reading is answered at once. A write changes the week only after its answer, so a read in the
// meantime still gets the old cells. Any write other than `update` gives the week its id.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
  const path = String(url).split('/').at(-1) ?? ''
  const reply = (data: unknown) => new Response(JSON.stringify({ code: 0, data }))
  if (path === 'details') return reply(server.week)
  await new Promise<void>((answer) => server.writes.push({ path, answer }))
  Object.assign(server.week, JSON.parse(String(init?.body)))
  if (path === 'update') return reply(99)
  server.week.id = 7
  return reply({ id: 7 })
})

/**
 * Longer than the 100 ms that a draft save waits before it reads the week.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(150))
/** Answers the only write that is waiting. */
async function write() {
  // Lets the save get as far as its request. Exactly one may be waiting, since saves must not
  // overlap; the second `settle` below lets the next one in the queue come up.
  await settle()
  expect(server.writes).toHaveLength(1)
  const [{ path, answer } = { path: '', answer() {} }] = server.writes.splice(0)
  answer()
  await settle()
  return path
}

beforeEach(() => {
  jest.useFakeTimers()
  // Without an id, the first save has to create the record.
  delete server.week.id
  server.week.postStatus = ''
  server.week.details = JSON.stringify(
    ['林', '王'].map((userName, i) => ({ userId: `U${i}`, userName, types: days.map(() => []) })),
  )
})

async function open() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  )
  // The tests get `result` itself, because `result.current` is replaced with each render.
  const { result } = renderHook(() => useWeekPlan(days), { wrapper })
  await settle()
  return result
}

test('changes in quick succession create one record, and keep what a colleague has changed', async () => {
  const plan = await open()
  act(() => plan.current.change({ U0: { [day]: [shift('白班')] } }))
  await settle()
  // The first save is already waiting for its answer. The next one takes the final 小夜班 for this
  // cell, and the third finds nothing left, so three changes make two writes.
  act(() => plan.current.change({ U0: { [night]: [shift('夜班')] } }))
  act(() => plan.current.change({ U0: { [night]: [shift('小夜班')] } }))
  expect(await write()).toBe('add')
  expect(await write()).toBe('update')

  setCell('U1', 0, '主班')
  act(() => plan.current.change({ U0: { [day]: [shift('休')] } }))
  expect(await write()).toBe('update')
  expect(server.writes).toEqual([])
  expect(rows().map(({ types }) => types.slice(0, 2))).toEqual([
    [[shift('休')], [shift('小夜班')]],
    [[shift('主班')], []],
  ])
  expect(plan.current.rows).toEqual(rows())
  expect(plan.current.week?.id).toBe(7)
  expect(plan.current.hasChanges).toBe(false)
})

test("a cell that a colleague's late save has overwritten is sent again, at most three times", async () => {
  const plan = await open()
  // Putting this text back later acts like a colleague who saves a copy of the week from before
  // the change.
  const before = server.week.details
  const waitForCheck = () => act(() => jest.advanceTimersByTimeAsync(2000))
  act(() => plan.current.change({ U0: { [day]: [shift('白班')] } }))
  await write()
  for (const _ of [1, 2, 3]) {
    server.week.details = before
    await waitForCheck()
    // The lost cell counts as a change again, but its save is running, so the user has nothing to
    // do.
    expect(plan.current.isUnsaved).toBe(false)
    expect(await write()).toBe('update')
    expect(rows()[0]?.types[0]).toEqual([shift('白班')])
  }
  // After three times, the colleague's version stays.
  server.week.details = before
  await waitForCheck()
  expect(server.writes).toEqual([])
  expect(plan.current.rows).toEqual(rows())

  act(() => plan.current.change({ U0: { [day]: [shift('白班')] } }))
  await write()
  await waitForCheck()
  // The cell has been checked. If it changes later, a colleague has changed it on purpose.
  server.week.details = before
  // This save reads the week again and would send the first cell along if it still counted as
  // lost.
  act(() => plan.current.change({ U1: { [day]: [shift('主班')] } }))
  await write()
  await waitForCheck()
  expect(server.writes).toEqual([])
  expect(rows().map(({ types }) => types[0])).toEqual([[], [shift('主班')]])

  act(() => plan.current.change({ U0: { [night]: [shift('夜班')] } }))
  await write()
  // The user leaves the page before the check.
  screen.unmount()
  server.week.details = before
  // The check still runs after the unmount and leads to the write that is answered next.
  await waitForCheck()
  await write()
  expect(rows()[0]?.types[1]).toEqual([shift('夜班')])
})

test('a published week stays published if a change is undone before it is saved', async () => {
  Object.assign(server.week, { id: 7, postStatus: 'Y' })
  const plan = await open()
  act(() => plan.current.change({ U0: { [day]: [shift('白班')] } }))
  // Both changes fall within the pause before the save. The rows then look as stored, so no write
  // takes place that would set `postStatus` to 'N'.
  act(() => plan.current.change({ U0: { [day]: [] } }))
  await settle()
  expect(server.writes).toEqual([])
  expect(plan.current).toMatchObject({ hasChanges: false, week: { postStatus: 'Y' } })
})

test('a stored week that cannot be read is not overwritten', async () => {
  const plan = await open()
  // Broken JSON gives the save no rows to put its cell into, so it ends before writing and the
  // cell stays unsaved.
  server.week.details = '[{'
  act(() => plan.current.change({ U0: { [day]: [shift('白班')] } }))
  await settle()
  expect(server.writes).toEqual([])
  expect(plan.current.isUnsaved).toBe(true)
})
