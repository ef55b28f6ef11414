import { BackHandler, Platform, StyleSheet, Text } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { PANEL_TIME } from '@/components/Modal/panels'
import { TextLink } from '@/components/TextLink'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { hasAgreed } from '@/platform/consent'
import { Storage } from '@/platform/storage'

/**
 * Asks the user to agree to the terms, unless she has done so, and waits until she agrees. Returns whether
 * she was asked. The web build needs no consent.
 */
export async function askConsent(onAgree?: () => void): Promise<boolean> {
  if (Platform.OS === 'web' || (await hasAgreed())) return false
  await new Promise<void>((resolve) => showConsent(onAgree, resolve))
  return true
}

function showConsent(onAgree: (() => void) | undefined, onClosed: () => void) {
  dialogs.showConfirm({
    key: 'consent',
    mustAnswer: true,
    title: '服务协议和隐私政策',
    extra: <Terms />,
    cancelText: '退出应用',
    onCancel() {
      BackHandler.exitApp()
      // iOS doesn't let an app close itself, and Android may keep it in memory. So the question opens again.
      showConsent(onAgree, onClosed)
    },
    okText: '同意并接受',
    onOk() {
      Storage.save('IS_AGREE', 'yes')
      onAgree?.()
      setTimeout(onClosed, PANEL_TIME)
    },
  })
}

const Terms = () => (
  <Text style={styles.terms}>
    {'\u3000\u3000请你务必审慎阅读、充分理解“服务协议”和“隐私政策”各条款，包括但不限于：'}
    {'为了更好的向你提供服务，我们需要收集你的设备标识、操作日志等信息用于分析、优化应用性能。\n'}
    你可阅读
    <TextLink text="《用户协议》" address={config.userAgreementUrl} />
    <TextLink text="《隐私条款》" address={config.privacyPolicyUrl} />
    {'\n了解详细信息。如果你同意，请点击下面按钮开始接受我们的服务。'}
  </Text>
)

const styles = StyleSheet.create({
  terms: { ...theme.text.normal, color: theme.slate },
})
