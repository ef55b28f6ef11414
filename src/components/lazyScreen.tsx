import { HeaderShownContext } from '@react-navigation/elements'
import { NavigationContext } from '@react-navigation/native'
import type { StackNavigationOptions } from '@react-navigation/stack'
import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Failure } from '@/api/failure'
import { usePolling } from '@/hooks/usePolling'
import { useStableCallback } from '@/hooks/useStableCallback'
import { isOutdated, openPage, pageAddress } from '@/platform/webPage'
import { whileShown } from '@/routes/whileShown'
import { eventBus } from '@/utils/eventBus'
import { Boundary } from './Boundary'
import { Header } from './Header'
import { useStatusBar } from './Header/statusBar'
import { Notice } from './Notice'
import { theme } from './theme'

/** A record that `useRecord` loads. */
export type Needed = {
  record?: unknown
  isLoading?: boolean
  failure?: Failure
  reload: () => void
}

/** The record that all screens of a feature need. It loads at the same time as their code. */
export const NeededRecord = createContext<Needed | undefined>(undefined)

/**
 * `load` fetches the code before the component renders. If the component is a navigator with several screens,
 * `screen` names the one to load.
 */
export type LazyComponent<Props = object> = ComponentType<Props> & {
  load: (screen?: string) => Promise<unknown> | undefined
}

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>

/**
 * A component whose code is loaded when it is first rendered. If that fails, or if the component throws while
 * it renders, the user sees an error with a button to try again, not a blank page.
 */
export function lazyComponent<Props extends object>(load: Load<Props>): LazyComponent<Props> {
  let loaded: ComponentType<Props> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: created once, when the app starts.
  function Lazy(props: Props) {
    const [Screen, setScreen] = useState(() => loaded)
    const [tries, setTries] = useState(1)
    const [failedTry, setFailedTry] = useState(0)
    const needed = use(NeededRecord)
    const page = use(NavigationContext)
    const navigation = page && whileShown(page)

    const hasFailed = !Screen && failedTry === tries
    const show = useStableCallback((module: { default: ComponentType<Props> }) => {
      loaded = module.default
      setScreen(() => module.default)
    })

    useEffect(() => {
      if (Screen) return
      load().then(show, async () => {
        // The server no longer has the code of an older build. Reloading the page gets the new build.
        if (tries > 1 && (await isOutdated())) openPage(pageAddress())
        else setFailedTry(tries)
      })
    }, [Screen, tries, show])
    usePolling(hasFailed, async () => show(await load()))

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
    const failure = hasFailed ? { msg: '页面加载失败，请检查网络' } : undefined
    return <Absent failure={failure} reload={() => setTries(tries + 1)} />
  }
  Lazy.load = load
  return Lazy
}

/**
 * A lazy component for a page. When another user signs in, the open page is mounted again, so that it keeps
 * nothing of the previous user. A navigator is no page: it would forget which of its screens are open.
 */
export function lazyScreen<Props extends object>(load: Load<Props>): LazyComponent<Props> {
  const Lazy = lazyComponent(load)

  // biome-ignore lint/correctness/noComponentHookFactories: created once, when the app starts.
  function LazyScreen(props: Props) {
    const isNextUser = useNextUser()
    return !isNextUser && <Lazy {...props} />
  }
  LazyScreen.load = load
  return LazyScreen
}

/**
 * Returns true for one render when another user signs in. A page that unmounts clears the options of its
 * header, and in a single render it would clear those that the new page has already set.
 */
function useNextUser() {
  const [isChanging, setChanging] = useState(false)
  useEffect(() => eventBus.on('@app-next-user', () => setChanging(true)), [])
  useEffect(() => {
    if (isChanging) setChanging(false)
  }, [isChanging])
  return isChanging
}

/** The title of a screen that renders its own header. It is shown until the screen's code has loaded. */
const OwnTitle = createContext<string | undefined>(undefined)

type LayoutProps = { options: StackNavigationOptions; children: ReactNode }

/** The layout of a stack's screens: it shows the title and the back button while a screen's code loads. */
export const lazyLayout = ({ options, children }: LayoutProps) => (
  <>
    <StatusBar tint={options.headerTintColor} />
    <OwnTitle value={options.headerShown ? undefined : options.title}>{children}</OwnTitle>
  </>
)

/** Gives the status bar the colour of the header's text. A screen can change it afterwards. */
function StatusBar({ tint }: { tint?: string }) {
  useStatusBar(tint === theme.white ? 'light-content' : 'dark-content')
  return null
}

function Absent({ isLoading, failure, reload }: Omit<Needed, 'record'>) {
  const title = use(OwnTitle)
  const hasHeader = use(HeaderShownContext) || title !== undefined
  return (
    <View style={[styles.page, !hasHeader && styles.bare]}>
      {title !== undefined && (
        <View style={styles.header}>
          <Header title={title} />
        </View>
      )}
      <Notice isLoading={isLoading || !failure} {...{ failure, reload }} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Covers the page below, which stays visible under a screen with `sideSheetOptions`.
  page: { flex: 1, backgroundColor: theme.backgroundColor },
  header: { paddingBottom: 44 },
  // In the middle, where `public/index.html` shows a loading indicator until the app renders.
  bare: { justifyContent: 'center' },
})
