import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { Notice } from '../Notice'
import { theme } from '../theme'
import { pageScript } from './pageScript'
import { type BridgeWebViewProps, useBridge } from './useBridge'

const FAILURE = { msg: '页面加载失败，请检查网络' }

/** Shows a web page. Pages of the platform can call the app. */
export function BridgeWebView(props: BridgeWebViewProps) {
  const view = useRef<WebView>(null)
  const handleMessage = useBridge((script) => view.current?.injectJavaScript(script))
  return (
    <WebView
      ref={view}
      originWhitelist={['*']}
      allowFileAccess
      mixedContentMode="compatibility"
      injectedJavaScript={pageScript}
      onMessage={({ nativeEvent }) => handleMessage(nativeEvent.data, nativeEvent.url)}
      // By default, the web view writes the address with the user's token to the device's log.
      onError={() => {}}
      renderError={() => (
        <View style={styles.failure}>
          <Notice isLoading={false} failure={FAILURE} reload={() => view.current?.reload()} />
        </View>
      )}
      {...props}
    />
  )
}

const styles = StyleSheet.create({
  failure: { ...StyleSheet.absoluteFill, backgroundColor: theme.white },
})
