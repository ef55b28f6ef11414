import { createStackNavigator } from '@react-navigation/stack'
import { useEffect } from 'react'
import { defaultScreenOptions, swipeRTL } from '@/components/Header/screenOptions'
import { config } from '@/config'
import type { DownloadScreens } from '@/navigation/routes'
import { openPage } from '@/platform/webPage'

const Stack = createStackNavigator<DownloadScreens>()

/** Addresses on posters and in chats that lead to the pages where the apps are downloaded. */
export default function Download() {
  return (
    <Stack.Navigator screenOptions={{ ...defaultScreenOptions, ...swipeRTL, title: '' }}>
      <Stack.Screen name="AppDownload" component={AppDownload} />
      <Stack.Screen name="GoodsDownload" component={GoodsDownload} />
    </Stack.Navigator>
  )
}

function useLeave(address: string) {
  useEffect(() => openPage(address), [address])
  return null
}

const AppDownload = () => useLeave(config.appDownloadUrl)
const GoodsDownload = () => useLeave(config.goodsDownloadUrl)
