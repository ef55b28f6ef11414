/*
 * Checks that two presses in a row run `onPress` once if the first one takes the user off the
 * page.
 */
import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { Touch } from './Touch'

type Page = ComponentProps<typeof NavigationContext>['value']

test('a second tap does nothing once the first one has led away from the page', () => {
  // The press handler flips this, so the page reports lost focus before the second tap.
  let isFocused = true
  const page = { isFocused: () => isFocused } as Page
  const pay = jest.fn(() => {
    isFocused = false
  })
  render(
    <NavigationContext value={page}>
      <Touch onPress={pay}>
        <Text>立即支付</Text>
      </Touch>
    </NavigationContext>,
  )
  fireEvent.press(screen.getByText('立即支付'))
  fireEvent.press(screen.getByText('立即支付'))
  expect(pay).toHaveBeenCalledTimes(1)
})
