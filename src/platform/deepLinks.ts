import { type NativeModule, requireOptionalNativeModule } from 'expo'

type DeepLinkSettings = {
  debug: boolean
  linkUrl: string
  appKey: string
  channel: string
  isProduction: boolean
}

/** The deep-link service has no package for Expo apps. A build links its SDK as this native module. */
declare class DeepLinkModule extends NativeModule<{
  link: (event: { params?: { json?: string } }) => void
}> {
  init(settings: DeepLinkSettings): void
}

/** Calls `listener` with the payload of each link that opens the app. Does nothing without the SDK. */
export function onDeepLink(
  settings: DeepLinkSettings,
  listener: (payload: string) => void,
): () => void {
  const service = requireOptionalNativeModule<DeepLinkModule>('JMLinkModule')
  const subscription = service?.addListener('link', ({ params }) => listener(params?.json ?? ''))
  service?.init(settings)
  return () => subscription?.remove()
}
