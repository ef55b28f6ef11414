import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { Dimensions, Platform } from 'react-native'
import { config } from '@/config'
import type { CarrierAnswers } from './carrierAnswers'
import { carrierPage } from './carrierPage'

// The mobile carrier vouches for the number of the SIM card. Its SDK needs a native module that a
// build links under the name "CarrierLogin"; without one this way of signing in isn't offered.

/** On some devices the code is a text of digits. */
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
const HAS_NO_PAGE = 600002

/** Gets ready, and tells whether the carrier can vouch for her here. */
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

/** Shows the carrier's page over the app. What she does there comes to the listeners. */
export async function openCarrierPage(): Promise<void> {
  const operator = await carrier?.getOperatorType()
  await carrier?.setUIConfig(carrierPage(operator ?? '', Dimensions.get('window').height))
  await carrier?.onePass()
}

/** Whatever it is busy with. */
export function closeCarrierPage() {
  Promise.allSettled([carrier?.hideLoginLoading(), carrier?.quitLoginPage()])
}

export function onCarrierAnswer({ onToken, onRefusal }: CarrierAnswers): () => void {
  const listeners = [
    carrier?.addListener('onTokenSuccess', ({ code, token = '' }) => {
      if (Number(code) === HAS_TOKEN) onToken(token)
      if (Number(code) === HAS_NO_PAGE) closeCarrierPage()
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
