import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { type Failure, isExpiredLogin, isGone } from '@/api/failure'
import { navigateByRoot } from '@/routes/rootNavigation'
import { Button } from './Button'
import { Empty } from './Empty'
import { LoadingFooter } from './LoadingFooter'
import { useShownFailure } from './shownFailures'
import { useVanishingButton } from './strayTap'
import { theme } from './theme'

export type NoticeProps = {
  isLoading: boolean
  failure?: Failure
  reload: () => void
  /** The text for a record that doesn't exist. */
  gone?: string
  /** Takes one line only, for a part of a page whose other parts are shown already. */
  isSmall?: boolean
}

/**
 * Takes the place of a missing record and says why it is missing: it is loading, the request failed, the
 * user has to sign in, or the record doesn't exist.
 *
 *     if (!meet) return <Notice {...loading} gone="会议不存在" />
 */
export function Notice({ isLoading, failure, reload, gone = '暂无内容', isSmall }: NoticeProps) {
  const { isLate, beginAgain } = useSlowNetwork(isLoading)
  useShownFailure(failure)
  if (isLoading && !isLate) return <LoadingFooter />

  function retry() {
    beginAgain()
    reload()
  }
  const retryButton = { label: '重试', onPress: retry }
  if (isLoading) return <Message text="网络较慢" button={retryButton} isSmall={isSmall} />
  if (isExpiredLogin(failure)) return <SignInNotice isSmall={isSmall} />
  if (failure?.code === 90) {
    return (
      <Message
        key="profile"
        text={failure?.msg || '请先完善个人信息'}
        button={COMPLETION}
        isSmall={isSmall}
      />
    )
  }
  if (!failure || isGone(failure)) return <Message text={failure?.msg ?? gone} isSmall={isSmall} />
  return <Message text={failure.msg || '加载失败'} button={retryButton} isSmall={isSmall} />
}

/** `LoginPopup` imports this file through `lazyScreen`. A static import would make an import cycle. */
const askForLogin = async () => (await import('./LoginPopup')).loginPopup.askForLogin()

/** Shown in place of a part that needs a login. Screens reload their data after a sign-in. */
export const SignInNotice = ({
  text = '登录后查看',
  isSmall,
}: {
  text?: string
  isSmall?: boolean
}) => (
  <Message
    text={text}
    button={{ label: '登录', onPress: () => void askForLogin() }}
    isSmall={isSmall}
  />
)

/** The server asks for a complete profile first. */
const COMPLETION = {
  label: '去完善',
  onPress: () => void navigateByRoot('Auth', { screen: 'Personal', params: { back: true } }),
}

/** If the button may turn into another one by itself, give each a `key`. */
type MessageProps = {
  text: string
  button?: { label: string; onPress: () => void }
  isSmall?: boolean
}

export function Message({ text, button, isSmall }: MessageProps) {
  useVanishingButton(!!button)
  return isSmall ? (
    <View style={styles.line}>
      <Text style={styles.text}>{text}</Text>
      {button && <Button size="mini" {...button} />}
    </View>
  ) : (
    <Empty text={text}>
      {button && <Button type="primary" style={styles.button} {...button} />}
    </Empty>
  )
}

const TIMEOUT = 10_000

/** After a while, offers to try again: one request may be stuck while the next one succeeds. */
function useSlowNetwork(isLoading: boolean) {
  const [isLate, setLate] = useState(false)
  if (isLate && !isLoading) setLate(false)
  useEffect(() => {
    if (!isLoading || isLate) return
    const timer = setTimeout(() => setLate(true), TIMEOUT)
    return () => clearTimeout(timer)
  }, [isLoading, isLate])
  return { isLate, beginAgain: () => setLate(false) }
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 20,
  },
  text: { ...theme.text.normal, flexShrink: 1, color: theme.slate },
  button: { minWidth: 160, marginTop: 12 },
})
