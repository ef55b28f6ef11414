import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { toast } from '@/components/Toast/toasts'
import { logout } from '@/services/auth'
import type { Answers, FormSchema } from '@/services/formRecord'
import { store } from '@/store'
import { press } from '../testForm'
import { SchemaForm } from './SchemaForm'

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const send = jest.fn(async (_: Answers) => {})

const schema = (initialValues: Answers = {}): FormSchema => ({
  form: [
    { name: 'patient', type: 'input', label: '姓名' },
    { name: 'note', type: 'textarea', label: '备注' },
  ],
  rules: { patient: [{ required: true, message: '请输入姓名' }] },
  initialValues,
})

const page = (initialValues?: Answers) => (
  <Provider store={store}>
    <SchemaForm
      schema={schema(initialValues)}
      draft="test"
      submitText="提交"
      failureText="提交有误"
      onSubmit={send}
    />
  </Provider>
)

/** Opens the form, as she finds it when she comes back. */
async function open(initialValues?: Answers) {
  const view = render(page(initialValues))
  await act(async () => {})
  return view
}
const box = (label: string) => screen.getByLabelText(label)

test('what is typed outlives the screen, other answers to begin with, and a failure', async () => {
  const first = await open({ patient: '' })
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  first.unmount()

  const { rerender } = await open({ patient: '' })
  await press('提交')
  expect(screen.getByText('请输入姓名')).toBeTruthy()
  rerender(page({ patient: '王建国', note: '无' }))
  expect(box('姓名').props.value).toBe('王建国')
  expect(box('备注').props.value).toBe('夜间咳嗽')

  send.mockRejectedValueOnce({ msg: '系统繁忙' })
  await press('提交')
  expect(toasts).toHaveBeenLastCalledWith('系统繁忙')
  await press('提交')
  expect(send).toHaveBeenLastCalledWith({ patient: '王建国', note: '夜间咳嗽' })
})

test('nothing is left of it once it is sent, or its user has signed out', async () => {
  const { unmount } = await open()
  expect(box('备注').props.value).toBe('')
  fireEvent.changeText(box('备注'), '夜间咳嗽')
  unmount()
  await act(async () => store.dispatch(logout()))
  await open()
  expect(box('备注').props.value).toBe('')
})
