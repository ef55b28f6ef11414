import { StyleSheet, View, type ViewProps } from 'react-native'

export const DashedLine = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.window, style]}>
    <View style={styles.dashes} />
  </View>
)

const styles = StyleSheet.create({
  // Android can't draw a single dashed edge, so all four are drawn and only the upper one is visible.
  window: { width: '100%', height: 0.5, overflow: 'hidden' },
  dashes: { height: 10, borderWidth: 1.5, borderStyle: 'dashed', borderColor: '#BFC8DBCC' },
})
