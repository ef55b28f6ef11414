import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { readToken, setNoTokenVerify } from '@/api/session'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { theme } from '@/components/theme'
import RootNavigator from '@/navigation/RootNavigator'
import { rootNavigation } from '@/navigation/rootNavigation'
import { store } from '@/store'

export function App() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <NavigationContainer ref={rootNavigation}>
          <RootNavigator />
        </NavigationContainer>
        <PanelHost />
        <ToastHost />
      </SafeAreaProvider>
    </Provider>
  )
}
