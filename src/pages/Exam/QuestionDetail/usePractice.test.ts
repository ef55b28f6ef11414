/*
 * Tests `usePractice` without a server: the mocked store ignores what is dispatched and returns
 * the next result of `mockAsk`, so each test decides which question arrives and when. One test
 * covers the form of the question type, the other follows a practice from its first question to
 * its end.
 */
import { act, renderHook } from '@testing-library/react-native'
import { usePractice } from './usePractice'

const mockAsk = jest.fn()
jest.mock('@/store', () => ({
  useDispatch: () => () => mockAsk(),
  useSelector: (pick: (all: object) => unknown) => pick({ auth: { token: 'token' } }),
}))

const question = { id: 'q', questionType: 31, questionName: '双人核对', questionKey: '对' }
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))

test.each([
  ['QUESTION', '31'],
  [undefined, 31],
] as const)('the question type is a text for a bank, and a number otherwise: %s', (type, sent) => {
  // A request that never settles, since only the type matters here and no question is needed.
  mockAsk.mockReturnValueOnce(new Promise(() => {}))
  const { result } = renderHook(() => usePractice({ type, questionType: '31' }))
  expect(result.current.questionType).toBe(sent)
})

test('an answer is judged even if the user goes on at once, and at the end the last question stays on screen', async () => {
  jest.useFakeTimers()
  mockAsk.mockResolvedValueOnce({ ...question, count: 37, totalCount: 120 })
  const params = { type: 'QUESTION', questionType: '31', questionTag: '题库', uuid: 'SEQ' } as const
  const { result } = renderHook(() => usePractice(params))
  await wait(0)
  // `count` starts at 1, so 37 becomes 36, and 36 of 120 are 30 percent. `index` is 0
  // nevertheless, because it counts the questions loaded in this practice.
  expect(result.current.question).toMatchObject({ index: 0, qIndex: 36, percentage: 30 })

  let answer = (_?: object) => {}
  mockAsk.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  act(() => result.current.answer('对'))
  // The list has one question, so this requests the next one before the 100 ms until the judgement
  // have passed.
  act(() => result.current.show(1))
  await wait(100)
  await act(async () => answer({ ...question, id: 'r' }))
  // A plain 'r' also shows that the new question's status is an empty text: undefined would give
  // 'rundefined'.
  expect(result.current.list.map(({ id, status }) => id + status)).toEqual(['qRIGHT', 'r'])

  mockAsk.mockResolvedValueOnce(undefined)
  await act(async () => result.current.show(2))
  expect(result.current).toMatchObject({ isComplete: true, place: 1 })
})
