/*
 * Lets the user accept the terms in two ways: with a check box in the form, or in a dialog that
 * asks her. The check box keeps no state of its own: the caller passes `isAgreed` and stores what
 * `onChange` reports. `useSignIn` opens the dialog only if the box isn't ticked when a sign-in is
 * sent.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Agreements } from '../Agreements'
import { CheckBox } from '../Form/CheckBox'
import { dialogs } from '../Modal/dialog'
import { theme } from '../theme'

type AgreementCheckProps = { isAgreed: boolean; onChange: (isAgreed: boolean) => void }

export const AgreementCheck = ({ isAgreed, onChange }: AgreementCheckProps) => {
  // Shared by the box and the text beside it, so that a press on either changes the answer.
  const toggle = () => onChange(!isAgreed)
  return (
    <View style={styles.row}>
      <CheckBox
        aria-label="同意用户协议和隐私条款"
        option={{ label: '', value: '' }}
        isSelect={isAgreed}
        onPress={toggle}
      />
      <Text style={styles.text} onPress={toggle}>
        我已阅读并同意
        <Agreements />
        ，未注册的手机号将自动创建Pelura账号
      </Text>
    </View>
  )
}

/** Asks the user to accept the user agreement and the privacy policy. Resolves to whether she does. */
export const askAgreement = () =>
  dialogs.ask({
    key: 'agreement',
    mustAnswer: true,
    title: '温馨提示',
    extra: (
      <Text style={styles.question}>
        {'我已阅读并同意\n'}
        <Agreements />
      </Text>
    ),
    okText: '同意',
    cancelText: '不同意',
  })

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  text: { ...theme.text.small, flex: 1, color: theme.slate },
  question: { ...theme.text.large, color: theme.black, textAlign: 'center' },
})
