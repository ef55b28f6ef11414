/*
 * Checks how much bottom padding a `ScrollPage` gets when the keyboard opens. The test supplies
 * the header height, the page's layout and the keyboard event itself, because nothing is measured
 * in a test renderer.
 */
import { HeaderHeightContext } from '@react-navigation/elements'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Keyboard, Platform, Text } from 'react-native'
import { ScrollPage } from './ScrollPage'

test('on Android, a page below a header ends where the keyboard begins', async () => {
  const listeners = jest.spyOn(Keyboard, 'addListener')
  render(
    <HeaderHeightContext value={88}>
      <ScrollPage>
        <Text>备注</Text>
      </ScrollPage>
    </HeaderHeightContext>,
  )
  const page = screen.root
  const layout = { x: 0, y: 0, width: 390, height: 700 }
  await act(async () => fireEvent(page, 'layout', { nativeEvent: { layout }, persist() {} }))

  // The page starts at 88 and ends at 788, so a keyboard that begins at 544 covers 244 points of
  // it.
  const keyboard = { screenX: 0, screenY: 544, width: 390, height: 300 }
  const show = listeners.mock.calls.find(([name]) => name.endsWith('Show'))?.[1]
  await act(async () => show?.({ endCoordinates: keyboard, duration: 0, easing: 'keyboard' }))
  // On iOS, the scroll view makes room for the keyboard itself.
  const covered = Platform.OS === 'android' ? 88 + 700 - 544 : 0
  expect(page).toHaveStyle({ paddingBottom: covered })
})
