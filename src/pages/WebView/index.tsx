import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BridgeWebView } from '@/components/BridgeWebView'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { config } from '@/config'

/** A page on which developers try what web pages can ask of the app. */
export default function WebViewPage() {
  const { top } = useSafeAreaInsets()
  useDarkStatusBar()
  return <BridgeWebView source={{ uri: config.developerUrl }} style={{ marginTop: top }} />
}
