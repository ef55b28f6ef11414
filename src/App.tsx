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
 * From these, the links on a page know their addresses. As the container's `linking`, they would also have
 * the library write the browser's history, which `useBrowserHistory` does.
 */
const addresses = { options: Platform.OS === 'web' ? linking : undefined }

function remember(state: NavigationState | undefined) {
  setNoTokenVerify()
  saveNavigation(state)
}

/** Everything a screen lives in: what comes later lies above. */
export function App() {
  const [beginning, setBeginning] = useState<Start>()
  useEffect(() => {
    start().then(setBeginning)
    // Over a weak network, the code of the page comes while everything around it is drawn.
    if (Platform.OS === 'web') loadPage(findScreen(new URL(pageAddress())))
  }, [])
  if (!beginning) return null

  return (
    <Provider store={store}>
      <Column>
        <BelowPanels>
          <NavigationContainer
            ref={rootNavigation}
            theme={navigationTheme}
            initialState={beginning.navigation}
            onStateChange={remember}
            documentTitle={{ formatter: (options) => options?.title || 'Pelura' }}
          >
            <LinkingContext value={addresses}>
              {beginning.hasWelcome ? (
                <Welcome onShowMain={() => setBeginning({ hasWelcome: false })} />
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

/** In the middle of a wide window; everything that lies over the screens stays in it, too. */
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
