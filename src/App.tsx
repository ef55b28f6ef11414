import { DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Platform } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { setNoTokenVerify } from '@/api/session'
import { BelowPanels, PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { theme } from '@/components/theme'
import { linking } from '@/navigation/paths'
import RootNavigator from '@/navigation/RootNavigator'
import { rootNavigation } from '@/navigation/rootNavigation'
import { saveNavigation } from '@/navigation/savedState'
import { type Start, start } from '@/startup/start'
import { Welcome } from '@/startup/Welcome'
import { store } from '@/store'

const navigationTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: theme.backgroundColor },
}

function remember(state: NavigationState | undefined) {
  setNoTokenVerify()
  saveNavigation(state)
}

/** Everything a screen lives in: what comes later lies above. */
export function App() {
  const [beginning, setBeginning] = useState<Start>()
  useEffect(() => {
    start().then(setBeginning)
  }, [])
  if (!beginning) return null

  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <BelowPanels>
          <NavigationContainer
            ref={rootNavigation}
            theme={navigationTheme}
            linking={Platform.OS === 'web' ? linking : undefined}
            initialState={beginning.navigation}
            onStateChange={remember}
            documentTitle={{ formatter: (options) => options?.title ?? 'Pelura' }}
          >
            {beginning.hasWelcome ? (
              <Welcome onShowMain={() => setBeginning({ hasWelcome: false })} />
            ) : (
              <RootNavigator />
            )}
          </NavigationContainer>
        </BelowPanels>
        <PanelHost />
        <ToastHost />
      </SafeAreaProvider>
    </Provider>
  )
}
