import { StyleSheet, View } from 'react-native'
import { BottomBar, type BottomBarProps } from './BottomBar'

/** The bottom bar around a `SendField` and the buttons beside it. */
export const SendBar = ({ insets, children }: Pick<BottomBarProps, 'insets' | 'children'>) => (
  <BottomBar insets={insets}>
    <View style={styles.pill}>{children}</View>
  </BottomBar>
)

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingLeft: 16,
    paddingRight: 5,
    borderRadius: 25,
    backgroundColor: '#F1F4F9',
  },
})
