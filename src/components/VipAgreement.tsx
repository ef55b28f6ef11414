import { StyleSheet, Text } from 'react-native'
import { config } from '@/config'
import { TextLink } from './TextLink'
import { theme } from './theme'

/** The agreement that buyers of a membership accept. Shown beside the button that pays. */
export const VipAgreement = () => (
  <Text style={styles.text}>
    购买即视为同意
    <TextLink text="《Pelura会员协议》" address={config.vipIntroduceUrl} />
  </Text>
)

const styles = StyleSheet.create({
  text: { ...theme.text.small, color: theme.slate, textAlign: 'center' },
})
