import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Button } from './Button'
import { theme } from './theme'

const look = () => StyleSheet.flatten(screen.getByRole('button').props.style)

test('loading alone still takes presses; disabled takes none, and looks so', () => {
  const onPress = jest.fn()
  render(<Button type="primary" label="提交" loading onPress={onPress} />)
  fireEvent.press(screen.getByText('提交'))
  expect(onPress).toHaveBeenCalledTimes(1)

  screen.rerender(<Button type="primary" label="提交" loading disabled onPress={onPress} />)
  fireEvent.press(screen.getByText('提交'))
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(look().backgroundColor).toBe(theme.disabledColor)
})

test('a height of its own wins over the size, whose corners stay', () => {
  render(<Button size="mini" height={40} label="提交" />)
  expect(look()).toMatchObject({ minHeight: 40, borderRadius: 6 })
})
