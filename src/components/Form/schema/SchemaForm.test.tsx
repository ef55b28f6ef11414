/*
 * Checks `SchemaForm` from opening to sending: what a draft keeps, when it is dropped, and what
 * `onSubmit` is told. Most tests open the form, type, unmount it and open it again, as a user does
 * who leaves the page and returns. All share one store, one draft name and one `send` mock, so a
 * draft left by one test would show up in the next. Many therefore end by signing out, which
 * deletes it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { toast } from '@/components/Toast/toasts'
import { logout } from '@/services/auth'
import type { Answers, FormSchema } from '@/services/formRecord'
import { store } from '@/store'
import { press } from '../testForm'
import type { EarlierAttempt } from '../unanswered'
import type { DraftOptions } from '../useDraftForm'
import { SchemaForm } from './SchemaForm'

// Replaces the device's file picker with a single source that returns a small picture at once.
jest.mock('@/platform/filePicker', () => ({
  fileSources: () => [{ pick: async () => ({ uri: 'file:///c.png', name: 'c.png' }) }],
  filePart: async () => new Blob(['picture']),
}))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const send = jest.fn(async (_: Answers, _earlierAttempt: EarlierAttempt) => {})

/**
 * `place` is computed from `ward`, which has no field of its own and comes only from the initial
 * values.
 */
const schema = (initialValues: Answers = {}): FormSchema => ({
  form: [
    { name: 'patient', type: 'input', label: '姓名' },
    { name: 'note', type: 'textarea', label: '备注' },
    { name: 'pin', type: 'input', inputType: 'password', label: '密码' },
    { name: 'place', type: 'input', label: '科室', valueExpr: 'ward' },
    { name: 'files', type: 'upload', label: '照片' },
  ],
  rules: { patient: [{ required: true, message: '请输入姓名' }] },
  initialValues,
})

type Options = DraftOptions & { agree?: () => Promise<boolean> }

const page = (initialValues?: Answers, options?: Options) => (
  <Provider store={store}>
    <SchemaForm
      schema={schema(initialValues)}
      draft="test"
      submitText="提交"
      failureText="提交有误"
      onSubmit={send}
      {...options}
    />
  </Provider>
)

/** Opens the form, and waits until its draft has been read. */
async function open(initialValues?: Answers, options?: Options) {
  // The draft is read asynchronously, so the fields can't be relied on before the following `act`
  // has finished.
  const view = render(page(initialValues, options))
  await act(async () => {})
  return view
}
const box = (label: string) => screen.getByLabelText(label)

test('typed answers survive leaving the page, new initial values and a failure', async () => {
  const first = await open({ patient: '' })
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  first.unmount()

  const { rerender } = await open({ patient: '' })
  // The draft restored only the note. The required name is still empty, so the check stops the
  // submission.
  await press('提交')
  expect(screen.getByText('请输入姓名')).toBeTruthy()
  // New initial values fill the name, which nobody has typed, but don't replace the typed note.
  rerender(page({ patient: '王建国', note: '无' }))
  expect(box('姓名').props.value).toBe('王建国')
  expect(box('备注').props.value).toBe('夜间咳嗽')

  // A message from the server takes precedence over `failureText`. The answers stay, so the next
  // press can send them again.
  send.mockRejectedValueOnce({ msg: '系统繁忙' })
  await press('提交')
  expect(toasts).toHaveBeenLastCalledWith('系统繁忙')
  await press('提交')
  // `toEqual` ignores properties that are undefined, so unanswered fields needn't be listed.
  expect(send.mock.lastCall?.[0]).toEqual({ patient: '王建国', note: '夜间咳嗽' })
})

test('while a question is open, the button is not busy, and nothing is sent before the user agrees', async () => {
  send.mockClear()
  // Collects the function that answers each question, so the test decides when and how the user
  // replies.
  const answers: ((agrees: boolean) => void)[] = []
  const agree = () => new Promise<boolean>((resolve) => void answers.push(resolve))
  await open({ patient: '王建国' }, { agree })
  await press('提交')
  expect(screen.getByRole('button', { name: '提交' })).not.toBeBusy()
  // The first question is declined. The second press must ask again, and still nothing may be sent
  // until that question is accepted.
  await act(async () => answers[0]?.(false))
  await press('提交')
  expect(send).not.toHaveBeenCalled()
  await act(async () => answers[1]?.(true))
  expect(send).toHaveBeenCalledTimes(1)
})

test('the draft is deleted when the form has been sent or the user signs out', async () => {
  const { unmount } = await open()
  // The first test typed a note and sent it under the same draft name. An empty field here shows
  // that sending deleted the draft, so this line depends on the order of the tests.
  expect(box('备注').props.value).toBe('')
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  unmount()
  await act(async () => store.dispatch(logout()))
  await open()
  expect(box('备注').props.value).toBe('')
})

test('the draft contains neither passwords nor computed items', async () => {
  const { unmount } = await open({ ward: '儿科' })
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  fireEvent.changeText(box('密码'), 'Pelura2026')
  expect(box('科室').props.value).toBe('儿科')
  await act(async () => unmount())
  await open({ ward: '内科' })
  const kept = ['备注', '密码', '科室'].map((label) => box(label).props.value)
  // The note comes back, the password doesn't, and the computed item follows the new `ward`
  // instead of its earlier value.
  expect(kept).toEqual(['夜间咳嗽', '', '内科'])
  await act(async () => store.dispatch(logout()))
})

// With `changesRecord`, unmounting drops the changes, so the second opening shows the stored note.
test('when the user leaves a form that changes an existing record, the changes are discarded', async () => {
  const { unmount } = await open({ note: '无' }, { changesRecord: true })
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  unmount()
  await open({ note: '无' }, { changesRecord: true })
  expect(box('备注').props.value).toBe('无')
})

test('an old draft never replaces a record that was stored later', async () => {
  // This draft is kept, because the form doesn't yet change a record. Opening it with
  // `changesRecord` must show the record and not the shorter draft.
  const { unmount } = await open({ note: '' })
  fireEvent.changeText(box('备注'), '细心')
  unmount()
  await open({ note: '细心，能上夜班' }, { changesRecord: true })
  expect(box('备注').props.value).toBe('细心，能上夜班')
  await act(async () => store.dispatch(logout()))
})

test('typed answers stay until the profile gets a newer value', async () => {
  // Leaves the form and opens it with the given name as both initial value and profile. Returns
  // the name and the note then shown.
  async function reopen(patient: string) {
    await act(async () => screen.unmount())
    await open({ patient }, { profile: { patient } })
    return ['姓名', '备注'].map((label) => box(label).props.value)
  }
  await open({ patient: '王芳' }, { profile: { patient: '王芳' } })
  fireEvent.changeText(box('姓名'), '王小芳')
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  // The profile is unchanged, so the typed name wins.
  expect(await reopen('王芳')).toEqual(['王小芳', '夜间咳嗽'])
  // The profile now has another name, which replaces the typed one. The note isn't part of the
  // profile and stays.
  expect(await reopen('王晓芳')).toEqual(['王晓芳', '夜间咳嗽'])
  await act(async () => store.dispatch(logout()))
})

test.each([
  ['stored', false],
  ['deleted', true],
])(
  'when a record is %s on the server while its form is open, typed answers stay until the form closes',
  async (_, changesRecord) => {
    const { rerender, unmount } = await open({ note: '无' }, { changesRecord })
    fireEvent.changeText(box('备注'), '夜间咳嗽')
    // Flips `changesRecord` while the form stays mounted: false to true when a record has been
    // stored, true to false when it has been deleted.
    await act(async () => rerender(page({ note: '无' }, { changesRecord: !changesRecord })))
    expect(box('备注').props.value).toBe('夜间咳嗽')
    unmount()
    await open({ note: '无' }, { changesRecord })
    // Either way, the typed note is gone after closing.
    expect(box('备注').props.value).toBe('无')
    await act(async () => store.dispatch(logout()))
  },
)

test('after a lost response, later attempts are told what was sent, until one succeeds', async () => {
  const note = '夜间咳嗽'
  /** Submits the form. Returns what `onSubmit` was told about an earlier attempt. */
  async function attempt(failure?: object) {
    if (failure) send.mockRejectedValueOnce(failure)
    await press('提交')
    // The second argument of `onSubmit` carries the answers that an earlier attempt may have
    // delivered.
    return send.mock.lastCall?.[1].mayHaveArrived
  }
  const typed = { patient: '王建国', note }
  const { unmount } = await open()
  fireEvent.changeText(box('姓名'), '王建国')
  fireEvent.changeText(box('备注'), note)
  // A failure with a `code` is a reply from the server, so nothing is in doubt afterwards. One
  // without a `code` may be a lost response.
  expect(await attempt({ code: 1, msg: '系统繁忙' })).toBeUndefined()
  // Still undefined, because the attempt before it was refused. Only this one leaves the outcome
  // open.
  expect(await attempt({ msg: '网络有误' })).toBeUndefined()
  unmount()
  await open()
  // The doubt outlasts reopening the form, and this refusal doesn't remove it: the next attempt is
  // told the same. Only that one's success clears it.
  expect(await attempt({ code: 1, msg: '系统繁忙' })).toEqual(typed)
  expect(await attempt()).toEqual(typed)
  expect(await attempt()).toBeUndefined()
})

test('leaving a form that changes an existing record also forgets what was sent without a response', async () => {
  const changesRecord = true
  const { unmount } = await open({ patient: '王建国' }, { changesRecord })
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  send.mockRejectedValueOnce({ msg: '网络有误' })
  await press('提交')
  unmount()
  await open({ patient: '王建国' }, { changesRecord })
  await press('提交')
  // The form was left after a lost response, yet the new attempt hears nothing of it, unlike with
  // a draft that is kept.
  expect(send.mock.lastCall?.[1]).toEqual({ mayHaveArrived: undefined })
})

test.each(['after', 'before'])('a file uploaded %s the form reopens is kept', async (moment) => {
  // Will be replaced by the function that delivers the upload's response, which lets each case
  // choose the moment.
  let arrive = () => {}
  const answer = { code: 0, data: { filePath: ['/c.png'] } }
  jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = () => resolve(new Response(JSON.stringify(answer)))
    }),
  )
  const { unmount } = await open()
  await act(async () => void fireEvent.press(screen.getByLabelText('上传照片')))
  unmount()
  if (moment === 'before') await act(async () => arrive())
  await open()
  // In the "before" case the promise is already resolved, and this second call has no effect.
  await act(async () => arrive())
  expect(await screen.findByLabelText('查看c.png')).toBeTruthy()
  await act(async () => store.dispatch(logout()))
})
