import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { actionSheets } from './ActionSheet'
import { popups } from './BottomPopup'
import { dialogs } from './dialog'
import { BelowPanels, PanelHost } from './PanelHost'
import { Popup } from './popup'

const mockBackHandlers: (() => void)[] = []
jest.mock('@/platform/backPress', () => ({
  onBackPress(handler: () => void) {
    mockBackHandlers.push(handler)
    return () => mockBackHandlers.splice(mockBackHandlers.indexOf(handler), 1)
  },
}))

const { showAlert, showConfirm, dismiss } = dialogs
const { showActionSheet } = actionSheets
const { showPopup, closePopup } = popups

const press = (label: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(label))
  })
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))
const pressBack = () => act(async () => mockBackHandlers.at(-1)?.())

beforeEach(() => {
  jest.useFakeTimers()
  render(
    <View>
      <BelowPanels>
        <Text>首页</Text>
      </BelowPanels>
      <PanelHost />
    </View>,
  )
})
afterEach(async () => {
  await wait(1000)
})

test('two quick presses on OK call `onOk` once, and the dialog stays open if `onOk` fails', async () => {
  let answer = (_isValid: boolean) => {}
  const onOk = jest.fn(() => new Promise((resolve) => (answer = resolve)))
  act(() => showConfirm({ title: '删除班次？', onOk }))
  await press('确定')
  await press('确定')
  expect(onOk).toHaveBeenCalledTimes(1)
  await act(async () => answer(false))
  onOk.mockRejectedValueOnce({ msg: '网络有误' })
  await press('确定')
  await wait(300)
  expect(screen.getByText('删除班次？')).toBeTruthy()
  await press('确定')
  await act(async () => answer(true))
  await wait(300)
  expect(screen.queryByText('删除班次？')).toBeNull()
})

test.each([
  ['取消', () => press('取消')],
  ["the system's back button", () => pressBack()],
])('after %s, a late response to OK closes no other dialog', async (_, leave) => {
  let answer = () => {}
  const onOk = () => new Promise<void>((resolve) => (answer = resolve))
  const onCancel = jest.fn()
  act(() => showConfirm({ title: '第一个', onOk, onCancel }))
  await press('确定')
  await leave()
  expect(onCancel).not.toHaveBeenCalled()
  await wait(200)
  expect(onCancel).toHaveBeenCalledTimes(1)
  act(() => showConfirm({ title: '第二个' }))
  await act(async () => answer())
  await wait(300)
  expect(screen.getByText('第二个')).toBeTruthy()
  await press('取消')
})

test('a second notice is only shown if it has its own key', async () => {
  act(() => {
    showAlert({ title: '考试提醒' })
    showAlert({ title: '被忽略' })
    showAlert({ title: '维护公告', key: 'maintenance', mustAnswer: true })
  })
  expect(screen.queryByText('被忽略')).toBeNull()
  await pressBack()
  expect(screen.getByText('维护公告')).toBeTruthy()
  act(() => {
    dismiss('alert')
    dismiss('maintenance')
  })
})

test("the system's back button cancels a question, and presses OK only if there is no other button", async () => {
  const onCancel = jest.fn()
  const onOk = jest.fn()
  act(() => showConfirm({ title: '退出？', onCancel, onOk }))
  await pressBack()
  await wait(200)
  act(() => showAlert({ title: '未完成的考试', showRightClose: true, onOk }))
  await pressBack()
  await wait(200)
  expect([onCancel.mock.calls.length, onOk.mock.calls.length]).toEqual([1, 0])

  onOk.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 500)))
  act(() => showAlert({ title: '提交成功', onOk }))
  await pressBack()
  await pressBack()
  await wait(800)
  expect(onOk).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('提交成功')).toBeNull()
})

test('a screen reader reaches only the top panel', async () => {
  const reachable = () =>
    ['首页', '班次', '删除？'].filter((text) =>
      screen.queryByText(text, { includeHiddenElements: false }),
    )
  expect(reachable()).toEqual(['首页'])
  act(() => {
    showPopup({ title: '班次' })
    showConfirm({ title: '删除？' })
  })
  expect(reachable()).toEqual(['删除？'])
  await pressBack()
  expect(reachable()).toEqual(['班次'])
  await pressBack()
  expect(reachable()).toEqual(['首页'])
})

test('onSelect gets the chosen action once, after the action sheet has closed', async () => {
  const onSelect = jest.fn()
  const actions = [{ label: '高德地图' }, { label: '百度地图', disabled: true }]
  act(() => showActionSheet({ actions, actionKey: 'label', onSelect }))
  await press('百度地图')
  await wait(300)
  expect(onSelect).not.toHaveBeenCalled()
  const action = screen.getByText('高德地图')
  act(() => {
    fireEvent.press(action)
    fireEvent.press(action)
  })
  await wait(200)
  expect(onSelect.mock.calls).toEqual([['高德地图', actions[0]]])
})

test('bottom popups with different positions are open together, and close one by one', async () => {
  act(() => {
    showPopup({ title: '班次', children: <Text>早班</Text> })
    showPopup({ title: '颜色', position: 'colors' })
  })
  act(() => closePopup({ position: 'colors' }))
  await wait(300)
  expect(screen.queryByText('颜色')).toBeNull()
  expect(screen.getByText('早班')).toBeTruthy()
  act(() => closePopup())
})

test('whenRemoved runs when new content replaces the old, and when the user goes back', async () => {
  const removed: string[] = []
  const show = (name: string) =>
    act(() => Popup.show(<Text>{name}</Text>, () => removed.push(name)))
  show('登录')
  show('更新')
  expect(screen.queryByText('登录')).toBeNull()
  await pressBack()
  expect(removed).toEqual(['登录', '更新'])
})
