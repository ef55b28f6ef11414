import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { AppState } from 'react-native'
import { config } from '@/config'

/** Each call is answered at once under its `id`; what WeChat has to say comes later, by `type`. */
type Answer = { id: string; success: boolean }
type Message = { type: string; errorCode: number; data?: { extMsg?: string } }
type Events = {
  ResponseData: (answer: Answer) => void
  ResponseFromNotification: (message: Message) => void
}

/**
 * The native half of `expo-native-wechat`. Its other half hides the result of a payment, waits for
 * ever where WeChat isn't installed, and breaks the web build.
 */
declare class WeChatModule extends NativeModule<Events> {
  registerApp(request: object): void
  requestPayment(request: object): void
  shareWebpage(request: object): void
}
const weChat = requireOptionalNativeModule<WeChatModule>('ExpoNativeWechat')

let lastId = 0

type Operation = 'registerApp' | 'requestPayment' | 'shareWebpage'

function call(operation: Operation, request: object): Promise<void> {
  return new Promise((resolve, reject) => {
    if (!weChat) return reject(new Error('当前版本不支持微信'))
    lastId += 1
    const id = String(lastId)
    const listener = weChat.addListener('ResponseData', (answer) => {
      if (answer.id !== id) return
      listener.remove()
      if (answer.success) resolve()
      else reject(new Error('您的设备上未检测到微信客户端'))
    })
    weChat[operation]({ ...request, id })
  })
}

let registration: Promise<void> | undefined

/** WeChat talks only to apps that have told their name. */
function register(): Promise<void> {
  const { wxPayId: appid, universalLink } = config
  registration ??= call('registerApp', { appid, universalLink }).catch((error) => {
    // She may install WeChat and try again.
    registration = undefined
    throw error
  })
  return registration
}

/** Hears the payloads with which a mini program opens this app. */
export function onWeChatLaunch(listener: (payload: string) => void): () => void {
  register().catch(() => {})
  const subscription = weChat?.addListener('ResponseFromNotification', ({ data }) => {
    if (data?.extMsg) listener(data.extMsg)
  })
  return () => subscription?.remove()
}

type Payment = {
  partnerId: string
  prepayId: string
  nonceStr: string
  timeStamp: string
  sign: string
}

const PATIENCE = 3000

/** WeChat's result of a payment: 0 paid, -2 cancelled. Nothing when she came back without one. */
export async function payByWeChat(payment: Payment): Promise<number | undefined> {
  await register()
  const stops: (() => void)[] = []
  const result = new Promise<number | undefined>((resolve) => {
    const message = weChat?.addListener('ResponseFromNotification', ({ type, errorCode }) => {
      if (type === 'PayResp') resolve(errorCode)
    })
    // Whoever leaves WeChat by the system's own ways brings no result along.
    let timer: ReturnType<typeof setTimeout>
    const state = AppState.addEventListener('change', (next) => {
      clearTimeout(timer)
      if (next === 'active') timer = setTimeout(() => resolve(undefined), PATIENCE)
    })
    stops.push(
      () => message?.remove(),
      () => state.remove(),
      () => clearTimeout(timer),
    )
  })
  try {
    await call('requestPayment', payment)
    return await result
  } finally {
    for (const stop of stops) stop()
  }
}

/** A page as it looks in a chat. */
export type SharedPage = { title: string; description: string; link: string; picture?: string }

/** Where it goes: 0 to a chat, 1 to the timeline. */
export type ShareScene = 0 | 1

/** Hands a page over to WeChat, where she sends it off. */
export async function shareByWeChat(shared: SharedPage, scene: ShareScene): Promise<void> {
  const { title, description, link, picture } = shared
  const send = (coverUrl?: string) =>
    call('shareWebpage', { title, description, webpageUrl: link, coverUrl, scene })
  // iOS reads no address with letters that are not encoded.
  const coverUrl = picture ? encodeURI(picture).replaceAll('%25', '%') : undefined
  try {
    await register()
    // A picture that doesn't load keeps no page back.
    await send(coverUrl).catch(() => send())
  } catch (error) {
    throw { msg: (error as Error).message }
  }
}
