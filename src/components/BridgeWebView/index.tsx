import { useRef } from 'react'
import { WebView } from 'react-native-webview'
import { pageScript } from './pageScript'
import { type BridgeWebViewProps, useBridge } from './useBridge'

/** Shows a web page. Pages of the platform can call the app. */
export function BridgeWebView(props: BridgeWebViewProps) {
  const view = useRef<WebView>(null)
  const hear = useBridge((script) => view.current?.injectJavaScript(script))
  return (
    <WebView
      ref={view}
      originWhitelist={['*']}
      allowFileAccess
      mixedContentMode="compatibility"
      injectedJavaScript={pageScript}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data, nativeEvent.url)}
      {...props}
    />
  )
}
