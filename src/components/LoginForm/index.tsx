/*
 * Reads what the device remembers, then shows the sign-in form that fits it. `LoginForm` waits for
 * the accounts and the biometry, because `Fields` uses them as initial state and wouldn't notice a
 * later change. `Fields` creates the form that holds the typed values, while `useSignIn` keeps the
 * mode and supplies the checks and the requests. After a sign-in, by the fields or by the carrier,
 * control returns to `succeed`, which restarts the pages if the user is another one, and then
 * tells the caller.
 */
import { createForm } from 'final-form'
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getBiometryName } from '@/platform/biometry'
import { getCommonLoginCode, giveUpSignIn } from '@/services/auth/signIn'
import { Button } from '../Button'
import { CheckBox } from '../Form/CheckBox'
import { Form } from '../Form/Form'
import { type Credentials, NewPasswordFields } from '../Form/NewPasswordFields'
import { Icon } from '../Icon'
import { MessageBar } from '../MessageBar'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { AgreementCheck } from './agreement'
import { CredentialFields } from './CredentialFields'
import { OneClickLogin } from './OneClickLogin'
import { type RememberedAccount, readAccounts } from './rememberedAccounts'
import type { LoginMode } from './useLoginModes'
import { usePageRestart } from './usePageRestart'
import { useSignIn } from './useSignIn'

type LoginFormProps = {
  /** Runs before a sign-in is sent. A truthy result stops the sign-in. */
  beforeSubmit?: (values: object) => unknown
  /** Gets the typed values, or nothing if the mobile network's operator has confirmed the phone number. */
  onSuccess?: (values?: object) => void
  /** Renders the top. The title changes with the mode of the form, such as "登录" or "找回密码". */
  headerRender?: (header: { title: string }) => ReactNode
}

/**
 * `biometry` is the name to show in the link to that mode, or empty if biometrics can't be used.
 */
type Device = { accounts: RememberedAccount[]; biometry: string }

async function readDevice(): Promise<Device> {
  const accounts = await readAccounts()
  // Biometrics only unlock a remembered password, so without an account there is no need to ask
  // for them. A failure counts as no biometrics, and the form still opens.
  const biometry = accounts.length ? await getBiometryName().catch(() => '') : ''
  return { accounts, biometry }
}

/** The sign-in form of the login page and of the login popup. */
export default function LoginForm({ onSuccess, ...props }: LoginFormProps) {
  const [device, setDevice] = useState<Device>()
  // Must be called while the form opens: it notes who is signed in now, to compare with the user
  // after the sign-in.
  const restartPages = usePageRestart()
  // `void` drops the promise, since React would take a returned value for a cleanup function.
  useEffect(() => void readDevice().then(setDevice), [])
  // Returns `giveUpSignIn` as the cleanup, so it runs when the form is closed and not when it
  // opens.
  useEffect(() => giveUpSignIn, [])

  function succeed(values?: object) {
    // Comes before `onSuccess`: for a new user it closes all panels, which would include a dialog
    // that the caller opens.
    restartPages()
    onSuccess?.(values)
  }
  return device ? <Fields {...props} onSuccess={succeed} device={device} /> : null
}

function Fields({ device, headerRender, ...events }: LoginFormProps & { device: Device }) {
  const { accounts: remembered, biometry } = device
  // The initializer creates the form once, so typed values survive renders. `onSubmit` does
  // nothing because the `Form` component gets `login.send` instead. The phone number starts with
  // the account that signed in last, or stays empty.
  const [form] = useState(() =>
    createForm<Credentials>({ onSubmit() {}, initialValues: { tel: remembered[0]?.value } }),
  )
  const login = useSignIn({ form, remembered, hasBiometry: !!biometry, ...events })
  const { mode, allowed, accounts, needsCodeAndPassword, switchTo, message } = login
  const isResetting = mode === 'RESET'
  // The spaces are for the button only: the header gets "登录/注册" for "登录 / 注册".
  const label = isResetting ? '找回密码' : mode === 'CODE' ? '登录 / 注册' : '登录'

  // Only modes that are allowed and not in use become links. Without biometrics `FINGER` isn't
  // allowed, so its text never appears without a name. `RESET` is missing because "忘记密码" leads
  // there.
  const links: [LoginMode, string][] = [
    ['PWD', '密码登录'],
    ['CODE', '验证码登录'],
    ['FINGER', `${biometry}登录`],
  ]
  // `login.check` and `login.send` depend on the mode, so the same form and button serve a sign-in
  // and a password reset.
  return (
    <Form
      form={form}
      check={login.check}
      onSubmit={login.send}
      failureText={isResetting ? '密码重置失败' : '登录失败'}
      setMessage={login.setRefusal}
    >
      {({ submit, isBusy }) => (
        <>
          {headerRender?.({ title: label.replaceAll(' ', '') })}
          {isResetting ? (
            <NewPasswordFields getCode={getCommonLoginCode} />
          ) : (
            <CredentialFields {...{ mode, accounts, needsCodeAndPassword }} onSubmit={submit} />
          )}
          {(mode === 'PWD' || (needsCodeAndPassword && !isResetting)) && (
            <View style={styles.row}>
              {mode === 'PWD' && (
                <CheckBox
                  option={{ label: '记住密码', value: '' }}
                  isSelect={login.isRemembering}
                  onPress={() => login.setRemembering(!login.isRemembering)}
                />
              )}
              <TextButton text="忘记密码" style={styles.link} onPress={() => switchTo('RESET')} />
            </View>
          )}
          {!isResetting && mode !== 'FINGER' && (
            <AgreementCheck isAgreed={login.isAgreed} onChange={login.setAgreed} />
          )}
          <View style={styles.buttons}>
            <MessageBar {...message} />
            <Button
              type="primary"
              label={label}
              loading={isBusy}
              disabled={isBusy}
              onPress={submit}
            >
              {mode === 'FINGER' && <Icon name="fingerprint" size={20} color={theme.white} />}
            </Button>
            {!isResetting && <OneClickLogin onSuccess={events.onSuccess} />}
          </View>
          <View style={styles.links}>
            {links.map(
              ([other, text]) =>
                other !== mode &&
                allowed.includes(other) && (
                  <TextButton
                    key={other}
                    type="primary"
                    text={text}
                    style={styles.link}
                    onPress={() => switchTo(other)}
                  />
                ),
            )}
          </View>
          {mode !== 'CODE' && allowed.includes('CODE') && (
            <View style={[styles.links, styles.question]}>
              <Text style={[styles.link, styles.grey]}>还没有Pelura账号？</Text>
              <TextButton
                type="primary"
                text="立即注册"
                style={styles.link}
                onPress={() => switchTo('CODE')}
              />
            </View>
          )}
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { gap: 20, marginTop: 20 },
  links: { flexDirection: 'row', justifyContent: 'center', gap: 24, marginTop: 20 },
  question: { gap: 0 },
  grey: { color: theme.slate },
  link: theme.text.normal,
})
