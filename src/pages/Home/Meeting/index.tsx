import { View } from 'react-native'

export default function Meeting() {
  return <View />
}
