/*
 * Checks that `Tabs` marks the current tab for screen readers and reports presses.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Tabs } from './Tabs'

test('the current tab is marked, and each press reports the value of its tab', () => {
  const changeTab = jest.fn()
  const tabs = [
    { label: '推荐', value: 0 },
    { label: '已结束', value: 1 },
  ]
  render(<Tabs tabs={tabs} currentTab={0} changeTab={changeTab} />)
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('推荐')
  // The current tab is pressed too: it also reports its value, hence the 0 in the result.
  for (const { label } of tabs) fireEvent.press(screen.getByText(label))
  expect(changeTab.mock.calls).toEqual([[0], [1]])
})
