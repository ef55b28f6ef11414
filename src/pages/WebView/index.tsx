import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BridgeWebView } from '@/components/BridgeWebView'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { config } from '@/config'

/** Opens a page on which developers test the functions that the app offers to web pages. */
export default function WebViewPage() {
  const { top } = useSafeAreaInsets()
  useDarkStatusBar()
  return <BridgeWebView source={{ uri: config.developerUrl }} style={{ marginTop: top }} />
}
