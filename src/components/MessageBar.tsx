import { StyleSheet, Text } from 'react-native'
import { theme } from './theme'

type MessageBarProps = {
  /** Nothing is drawn without it. */
  msg?: string
  /** Good news; otherwise something has to be mended. */
  type?: 'primary' | 'danger'
}

/** Says beside a form what became of it, until she tries again. */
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
