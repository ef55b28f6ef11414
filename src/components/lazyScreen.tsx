import { HeaderShownContext } from '@react-navigation/elements'
import { NavigationContext } from '@react-navigation/native'
import type { StackNavigationOptions } from '@react-navigation/stack'
import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Failure } from '@/api/failure'
import { isOutdated, openPage, pageAddress } from '@/platform/webPage'
import { whileShown } from '@/routes/whileShown'
import { Boundary } from './Boundary'
import { Header } from './Header'
import { useStatusBar } from './Header/statusBar'
import { Notice } from './Notice'
import { theme } from './theme'

/** A record as `useRecord` loads it. */
export type Needed = { record?: unknown; failure?: Failure; reload: () => void }

/** What the screens of a feature can't do without. It comes beside their code. */
export const NeededRecord = createContext<Needed | undefined>(undefined)

/** Can be asked for its code, or a feature for that of one of its screens, before it is drawn. */
export type LazyComponent<Props = object> = ComponentType<Props> & {
  load: (screen?: string) => Promise<unknown> | undefined
}

/**
 * A screen whose code is loaded when it is first opened. On a weak network that can fail, and a screen
 * can break over what the server sends: the user is told so and tries again, in place of a blank page.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): LazyComponent<Props> {
  let loaded: ComponentType<Props> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each route, at start.
  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded)
    const [tries, setTries] = useState(1)
    const [failures, setFailures] = useState(0)
    const needed = use(NeededRecord)
    const page = use(NavigationContext)
    const navigation = page && whileShown(page)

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

    if (Screen && needed && !needed.record) return <Absent {...needed} />
    if (Screen) {
      return (
        <Boundary fallback={(retry) => <Absent failure={{ msg: '页面出错了' }} reload={retry} />}>
          <NavigationContext value={navigation}>
            <Screen {...props} {...(navigation && { navigation })} />
          </NavigationContext>
        </Boundary>
      )
    }
    const failure = failures === tries ? { msg: '页面加载失败，请检查网络' } : undefined
    return <Absent failure={failure} reload={() => setTries(tries + 1)} />
  }
  LazyScreen.load = load
  return LazyScreen
}

/** The title of a screen that draws its own header, which comes with its code. */
const OwnTitle = createContext<string | undefined>(undefined)

type LayoutProps = { options: StackNavigationOptions; children: ReactNode }

/** Lies around the screens of a stack: title and way back stand while a screen's code loads. */
export const lazyLayout = ({ options, children }: LayoutProps) => (
  <>
    <StatusBar tint={options.headerTintColor} />
    <OwnTitle value={options.headerShown ? undefined : options.title}>{children}</OwnTitle>
  </>
)

/** Its signs are as light as those of the header. A screen that wants others comes later, and wins. */
function StatusBar({ tint }: { tint?: string }) {
  useStatusBar(tint === theme.white ? 'light-content' : 'dark-content')
  return null
}

function Absent({ failure, reload }: Omit<Needed, 'record'>) {
  const title = use(OwnTitle)
  const hasHeader = use(HeaderShownContext) || title !== undefined
  return (
    <View style={[styles.page, !hasHeader && styles.bare]}>
      {title !== undefined && (
        <View style={styles.header}>
          <Header title={title} />
        </View>
      )}
      <Notice isLoading={!failure} {...{ failure, reload }} />
    </View>
  )
}

const styles = StyleSheet.create({
  // A sheet lets the page below show through.
  page: { flex: 1, backgroundColor: theme.backgroundColor },
  header: { paddingBottom: 44 },
  // Where the web page has shown it until now.
  bare: { justifyContent: 'center' },
})
