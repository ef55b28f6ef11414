import { LinkingContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { openLink } from '@/routes/links'
import { isWebAddress } from '@/utils/links'
import { Message } from '../Notice'
import { pageScript } from './pageScript'
import { type BridgeWebViewProps, useBridge } from './useBridge'

export function BridgeWebView({ source, style, onLoadEnd }: BridgeWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const handleMessage = useBridge(run)
  const isScreen = useIsScreen(source.uri)

  function run(script: string) {
    try {
      const page = frame.current?.contentWindow as (Window & Pick<typeof globalThis, 'eval'>) | null
      page?.eval(script)
    } catch {
      // The browser forbids to run a script in a page of another site.
    }
  }

  useEffect(() => {
    function listen({ data, origin, source }: MessageEvent) {
      if (source === frame.current?.contentWindow) handleMessage(data, origin)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [handleMessage])

  if (!isWebAddress(source.uri)) return null
  if (isScreen) {
    const button = { label: '打开页面', onPress: () => void openLink(source.uri) }
    return <Message text="此页面需单独打开" button={button} />
  }
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        src={source.uri}
        title="网页"
        style={{ flex: 1, border: 0 }}
        onLoad={() => {
          run(pageScript)
          onLoadEnd?.()
        }}
      />
    </View>
  )
}

/** Whether the address belongs to a screen of this app. Such a screen isn't shown in a frame. */
function useIsScreen(address: string): boolean {
  const { options } = use(LinkingContext)
  const { origin, pathname } = new URL(address, window.location.href)
  return (
    origin === window.location.origin &&
    !!options?.getStateFromPath?.(pathname, options.config as never)
  )
}
