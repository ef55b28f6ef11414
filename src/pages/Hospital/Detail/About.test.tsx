import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { About } from './About'

test('a user calls the hospital by pressing the phone icon', async () => {
  const dial = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  render(<About hospital={{ id: '1', userId: 'A', userName: '市立医院', cellPhone: '0570-1' }} />)
  await act(async () => void fireEvent.press(screen.getByLabelText('致电')))
  expect(dial).toHaveBeenCalledWith('tel:0570-1')
})
