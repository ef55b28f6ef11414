import { StyleSheet, Text, View } from 'react-native'

export default function Home() {
  return (
    <View style={styles.page}>
      <Text>首页</Text>
    </View>
  )
}
const styles = StyleSheet.create({ page: { flex: 1 } })
