import { View } from 'react-native'

export default function AIChat() {
  return <View />
}
