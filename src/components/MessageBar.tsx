import { StyleSheet, Text } from 'react-native'
import { theme } from './theme'

type MessageBarProps = {
  msg?: string
  /** `primary` for a success, otherwise an error. */
  type?: 'primary' | 'danger'
}

/** Shows beside a form whether it was sent, until the user sends it again. */
export const MessageBar = ({ msg, type }: MessageBarProps) =>
  msg ? (
    <Text role="alert" style={[styles.bar, type === 'primary' && styles.primary]}>
      {msg}
    </Text>
  ) : null

const styles = StyleSheet.create({
  bar: {
    ...theme.text.normal,
    width: '100%',
    padding: 10,
    borderRadius: 8,
    backgroundColor: '#FEE5E9',
    color: '#C9304C',
    overflow: 'hidden',
  },
  primary: { backgroundColor: '#CCF5F5', color: '#007A80' },
})
