import { View } from 'react-native'

export default function Mine() {
  return <View />
}
