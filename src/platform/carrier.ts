import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { Dimensions, Platform } from 'react-native'
import { config } from '@/config'
import type { CarrierListeners } from './carrierListeners'
import { carrierPage } from './carrierPage'

// Sign-in with the phone number of the SIM card, which the mobile carrier confirms. The carrier's SDK needs
// a native module, which a build links under the name "CarrierLogin". Without it, the app doesn't offer this.

/** On some devices, `code` is a string of digits. */
type Answer = { code: number | string; msg?: string; token?: string }
type Events = { onTokenSuccess: (answer: Answer) => void; onTokenFailed: (answer: Answer) => void }

declare class CarrierModule extends NativeModule<Events> {
  init(key: string): Promise<void>
  checkEnvAvailable(): Promise<boolean>
  prefetch(): Promise<void>
  getOperatorType(): Promise<string>
  setUIConfig(page: object): Promise<void>
  onePass(): Promise<void>
  hideLoginLoading(): Promise<void>
  quitLoginPage(): Promise<void>
}
const carrier = requireOptionalNativeModule<CarrierModule>('CarrierLogin')

const HAS_TOKEN = 600000
const MUST_CLOSE_PAGE = 600002

/** Prepares the SDK, and returns whether the carrier can confirm the phone number on this device. */
export async function prepareCarrier(): Promise<boolean> {
  if (!carrier) return false
  try {
    await carrier.init(config.oneClickKey[Platform.OS === 'ios' ? 'ios' : 'android'] ?? '')
    const isAvailable = await carrier.checkEnvAvailable()
    await carrier.prefetch()
    return isAvailable
  } catch {
    return false
  }
}

/** Shows the carrier's page over the app. `onCarrierAnswer` reports what the user does there. */
export async function openCarrierPage(): Promise<void> {
  const operator = await carrier?.getOperatorType()
  await carrier?.setUIConfig(carrierPage(operator ?? '', Dimensions.get('window').height))
  await carrier?.onePass()
}

/** Also closes the page while it is loading. */
export function closeCarrierPage() {
  Promise.allSettled([carrier?.hideLoginLoading(), carrier?.quitLoginPage()])
}

export function onCarrierAnswer({ onToken, onRefusal }: CarrierListeners): () => void {
  const listeners = [
    carrier?.addListener('onTokenSuccess', ({ code, token = '' }) => {
      if (Number(code) === HAS_TOKEN) onToken(token)
      if (Number(code) === MUST_CLOSE_PAGE) closeCarrierPage()
    }),
    carrier?.addListener('onTokenFailed', ({ msg }) => {
      closeCarrierPage()
      onRefusal(msg)
    }),
  ]
  return () => {
    for (const listener of listeners) listener?.remove()
  }
}
