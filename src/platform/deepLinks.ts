import { type NativeModule, requireOptionalNativeModule } from 'expo'

type DeepLinkSettings = {
  debug: boolean
  linkUrl: string
  appKey: string
  channel: string
  isProduction: boolean
}

/** The service has no package of its own for this kind of app: a build links its SDK in this form. */
declare class DeepLinkModule extends NativeModule<{
  link: (event: { params?: { json?: string } }) => void
}> {
  init(settings: DeepLinkSettings): void
}

/** Hears the payloads of the links that open the app. Without the SDK there are none. */
export function onDeepLink(
  settings: DeepLinkSettings,
  listener: (payload: string) => void,
): () => void {
  const service = requireOptionalNativeModule<DeepLinkModule>('JMLinkModule')
  const subscription = service?.addListener('link', ({ params }) => listener(params?.json ?? ''))
  service?.init(settings)
  return () => subscription?.remove()
}
