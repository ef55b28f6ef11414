import { type ComponentType, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { startOver } from '@/navigation/rootNavigation'
import { isOutdated, openPage, pageAddress } from '@/platform/webPage'
import { Boundary } from './Boundary'
import { Button } from './Button'
import { theme } from './theme'

/**
 * A screen whose code is loaded when it is first opened. On a weak network that can fail, and a screen
 * can break over what the server sends: the user is told so and tries again, in place of a blank page.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each route, at start.
  return function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded)
    const [tries, setTries] = useState(1)
    const [failures, setFailures] = useState(0)

    useEffect(() => {
      if (Screen) return
      load().then(
        (module) => {
          loaded = module.default
          setScreen(() => module.default)
        },
        async () => {
          if (tries > 1 && (await isOutdated())) openPage(pageAddress())
          else setFailures(tries)
        },
      )
    }, [Screen, tries])

    if (Screen) {
      return (
        <Boundary fallback={(retry) => <Trouble text="页面出错了" onRetry={retry} />}>
          <Screen {...props} />
        </Boundary>
      )
    }
    if (failures === tries) {
      return <Trouble text="页面加载失败，请检查网络" onRetry={() => setTries(tries + 1)} />
    }
    return (
      <View style={styles.page}>
        <ActivityIndicator color={theme.primaryColor} accessibilityLabel="加载中" />
      </View>
    )
  }
}

/** The headers of a feature come with its code, so the way back stands here. */
const Trouble = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <View style={styles.page}>
    <Text style={styles.text}>{text}</Text>
    <Button type="primary" label="重试" onPress={onRetry} />
    <Button label="返回首页" onPress={() => startOver('Home')} />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  text: { color: theme.grey, fontSize: 14 },
})
