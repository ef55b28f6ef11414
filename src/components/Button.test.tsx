/*
 * Renders the button with a role query and real presses, and checks what the user gets: whether
 * `onPress` runs, and which styles win once merged.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Button } from './Button'
import { theme } from './theme'

/**
 * Flattens the style array, so that later entries have already replaced earlier ones.
 */
const look = () => StyleSheet.flatten(screen.getByRole('button').props.style)

test("a loading button can be pressed; a disabled one can't, and looks disabled", () => {
  const onPress = jest.fn()
  render(<Button type="primary" label="提交" loading onPress={onPress} />)
  fireEvent.press(screen.getByText('提交'))
  expect(onPress).toHaveBeenCalledTimes(1)

  // The count stays at 1 because the mock still holds the first press.
  screen.rerender(<Button type="primary" label="提交" loading disabled onPress={onPress} />)
  fireEvent.press(screen.getByText('提交'))
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(look().backgroundColor).toBe(theme.disabledColor)
})

test('a `height` replaces only the height of a `size`, not its rounded corners', () => {
  render(<Button size="mini" height={40} label="提交" />)
  expect(look()).toMatchObject({ minHeight: 40, borderRadius: 6 })
})
