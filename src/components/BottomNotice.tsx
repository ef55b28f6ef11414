import { StyleSheet } from 'react-native'
import { BottomBar } from './BottomBar'
import { Notice, type NoticeProps } from './Notice'

/** Takes the place of a screen's buttons, as long as it isn't known which ones the user needs. */
export const BottomNotice = (loading: NoticeProps) => (
  <BottomBar style={styles.bar}>
    <Notice {...loading} isSmall />
  </BottomBar>
)

const styles = StyleSheet.create({ bar: { justifyContent: 'center' } })
