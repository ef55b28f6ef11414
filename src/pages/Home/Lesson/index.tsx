import { View } from 'react-native'

export default function Lesson() {
  return <View />
}
