import {
  DefaultTheme,
  LinkingContext,
  NavigationContainer,
  type NavigationState,
} from '@react-navigation/native'
import { type ReactNode, useEffect, useState } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { setNoTokenVerify } from '@/api/session'
import { BelowPanels, PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import RootNavigator, { loadPage } from '@/navigation/RootNavigator'
import { saveNavigation } from '@/navigation/savedState'
import { VisitRecording } from '@/pages/Plus/Recording'
import { pageAddress } from '@/platform/webPage'
import { findScreen, linking } from '@/routes/paths'
import { rootNavigation } from '@/routes/rootNavigation'
import { type Start, start } from '@/startup/start'
import { Welcome } from '@/startup/Welcome'
import { store } from '@/store'

const navigationTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: theme.backgroundColor },
}

/**
 * Gives the links on a page their addresses. It isn't passed as the container's `linking`, because the
 * library would then also write the browser's history. `useBrowserHistory` does that.
 */
const linkAddresses = { options: Platform.OS === 'web' ? linking : undefined }

function remember(state: NavigationState | undefined) {
  // The login of somebody who has only opened a link, and no other page yet, keeps its usual short life.
  setNoTokenVerify()
  saveNavigation(state)
}

/** Components that come later in the tree are drawn over the earlier ones, such as toasts over the pages. */
export function App() {
  const [startState, setStartState] = useState<Start>()
  useEffect(() => {
    start().then(setStartState)
    // On a weak network, this saves time: the page's code loads while the app is still starting.
    if (Platform.OS === 'web') loadPage(findScreen(new URL(pageAddress())))
  }, [])
  if (!startState) return null

  return (
    <Provider store={store}>
      <Column>
        <BelowPanels>
          <NavigationContainer
            ref={rootNavigation}
            theme={navigationTheme}
            initialState={startState.navigation}
            onStateChange={remember}
            documentTitle={{ formatter: (options) => options?.title || 'Pelura' }}
          >
            <LinkingContext value={linkAddresses}>
              {startState.hasWelcome ? (
                <Welcome onShowMain={() => setStartState({ hasWelcome: false })} />
              ) : (
                <RootNavigator />
              )}
            </LinkingContext>
          </NavigationContainer>
        </BelowPanels>
        <PanelHost />
        <VisitRecording />
        <ToastHost />
      </Column>
    </Provider>
  )
}

/** Centres the app in a wide window. Dialogs and toasts also stay inside. */
function Column({ children }: { children: ReactNode }) {
  const maxWidth = usePageWidth()
  return <SafeAreaProvider style={[styles.column, { maxWidth }]}>{children}</SafeAreaProvider>
}

const styles = StyleSheet.create({
  column: {
    width: '100%',
    marginHorizontal: 'auto',
    overflow: 'hidden',
    boxShadow: '0 0 24px rgba(31, 31, 57, 0.1)',
  },
})
