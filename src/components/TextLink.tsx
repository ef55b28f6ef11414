/*
 * Renders coloured text that opens its address when pressed; being a `Text`, it can flow within
 * the lines of a surrounding `Text`.
 */
import { StyleSheet, Text } from 'react-native'
import { openLink } from '@/routes/links'
import { theme } from './theme'

/** A link inside a sentence. */
export const TextLink = ({ text, address }: { text: string; address: string }) => (
  <Text role="link" style={styles.link} onPress={() => openLink(address)}>
    {text}
  </Text>
)

const styles = StyleSheet.create({ link: { color: theme.primaryColor } })
