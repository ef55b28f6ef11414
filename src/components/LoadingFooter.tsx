import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { theme } from './theme'

/** Shown while data is loading, in place of the data or at the end of a list. */
export const LoadingFooter = () => (
  <View style={styles.row} role="status">
    <ActivityIndicator size="small" color="#888888" />
    <Text style={styles.text}>加载中</Text>
  </View>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 20,
  },
  text: { ...theme.text.normal, color: '#555555' },
})
