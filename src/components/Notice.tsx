import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { type Failure, isExpiredLogin, isGone } from '@/api/failure'
import { navigateByRoot } from '@/routes/rootNavigation'
import { Button } from './Button'
import { useDrawnFailure } from './drawnFailures'
import { Empty } from './Empty'
import { LoadingFooter } from './LoadingFooter'
import { theme } from './theme'

export type NoticeProps = {
  isLoading: boolean
  failure?: Failure
  reload: () => void
  /** What to say where there is no such record. */
  gone?: string
  /** One line, where the rest of the page stands already. */
  isSmall?: boolean
}

/**
 * Stands in the place of a record that isn't there: it is on its way, the request failed, she must
 * sign in to see it, or it is gone.
 *
 *     if (!meet) return <Notice {...loading} gone="会议不存在" />
 */
export function Notice({ isLoading, failure, reload, gone = '暂无内容', isSmall }: NoticeProps) {
  const { isLate, beginAgain } = usePatience(isLoading)
  useDrawnFailure(failure)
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
      <Message text={failure?.msg || '请先完善个人信息'} button={COMPLETION} isSmall={isSmall} />
    )
  }
  if (!failure || isGone(failure)) return <Message text={failure?.msg ?? gone} isSmall={isSmall} />
  return <Message text={failure.msg || '加载失败'} button={retryButton} isSmall={isSmall} />
}

/** Imported on a press: the login popup shows a `Notice` itself, while its form is being loaded. */
const askForLogin = async () => (await import('./LoginPopup')).loginPopup.askForLogin()

/** For what only signed-in users may see. Screens load again once somebody has signed in. */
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

/** The server wants to know more of her first. */
const COMPLETION = {
  label: '去完善',
  onPress: () => void navigateByRoot('Auth', { screen: 'Personal', params: { back: true } }),
}

type MessageProps = {
  text: string
  button?: { label: string; onPress: () => void }
  isSmall?: boolean
}

/** One thing to say, and the way on where there is one. */
export const Message = ({ text, button, isSmall }: MessageProps) =>
  isSmall ? (
    <View style={styles.line}>
      <Text style={styles.text}>{text}</Text>
      {button && <Button size="mini" {...button} />}
    </View>
  ) : (
    <Empty text={text}>
      {button && <Button type="primary" style={styles.button} {...button} />}
    </Empty>
  )

const PATIENCE = 10_000

/** A request may be stuck where the next one gets through. */
function usePatience(isLoading: boolean) {
  const [isLate, setLate] = useState(false)
  if (isLate && !isLoading) setLate(false)
  useEffect(() => {
    if (!isLoading || isLate) return
    const timer = setTimeout(() => setLate(true), PATIENCE)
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
