import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { AppState, Image, Platform } from 'react-native'
import { config } from '@/config'
import { withTimeout } from '@/utils/withTimeout'
import { isWeChat } from './browser'

/** The module answers each call at once, with its `id`. WeChat's own message arrives later, with a `type`. */
type Reply = { id: string; success: boolean }
type Message = { type: string; errorCode: number; data?: { extMsg?: string } }
type Events = {
  ResponseData: (reply: Reply) => void
  ResponseFromNotification: (message: Message) => void
}

/**
 * The native module of `expo-native-wechat`. The package's JavaScript isn't used, because it hides the result
 * of a payment, waits forever if WeChat isn't installed, and breaks the web build.
 */
declare class WeChatModule extends NativeModule<Events> {
  registerApp(request: object): void
  isWechatInstalled(request: object): void
  requestPayment(request: object): void
  shareWebpage(request: object): void
  shareImage(request: object): void
}
const weChat = requireOptionalNativeModule<WeChatModule>('ExpoNativeWechat')

let lastId = 0

type Operation =
  'registerApp' | 'isWechatInstalled' | 'requestPayment' | 'shareWebpage' | 'shareImage'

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

function register(): Promise<void> {
  const { wxPayId: appid, universalLink } = config
  registration ??= call('registerApp', { appid, universalLink }).catch((error) => {
    // The user may install WeChat and try again.
    registration = undefined
    throw error
  })
  return registration
}

/** In the web build: whether the page runs in WeChat. */
export async function isWeChatInstalled(): Promise<boolean> {
  if (Platform.OS === 'web') return isWeChat()
  return register()
    .then(() => call('isWechatInstalled', {}))
    .then(
      () => true,
      () => false,
    )
}

/**
 * Calls `listener` with the payload when a mini program opens this app. The installed version of WeChat's module
 * drops that message, so `listener` is called only once another version passes it on.
 */
export function onWeChatLaunch(listener: (payload: string) => void): () => void {
  register().catch(() => {})
  const subscription = weChat?.addListener('ResponseFromNotification', ({ data }) => {
    if (data?.extMsg) listener(data.extMsg)
  })
  return () => subscription?.remove()
}

/** How long the app waits for WeChat's message after the user has returned. */
const ANSWER_TIMEOUT = 3000

/** WeChat's result once the user has returned: 0 done, -2 cancelled, undefined if WeChat has sent none. */
type Answer = { answer: Promise<number | undefined> }

/**
 * Opens WeChat with a request. Without a `type`, any message from WeChat counts as the answer: after a page
 * was shared, WeChat's message may have no type, or the type of an earlier message.
 */
async function openWeChat(operation: Operation, request: object, type?: string): Promise<Answer> {
  await register()
  let stop = () => {}
  const answer = new Promise<number | undefined>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    function end(code?: number) {
      clearTimeout(timer)
      messages?.remove()
      states.remove()
      resolve(code)
    }
    const messages = weChat?.addListener('ResponseFromNotification', (message) => {
      if (!type || message.type === type) end(message.errorCode)
    })
    // WeChat sends no message if the user returns by the phone's back or by switching apps.
    const states = AppState.addEventListener('change', (next) => {
      clearTimeout(timer)
      if (next === 'active') timer = setTimeout(end, ANSWER_TIMEOUT)
    })
    stop = end
  })
  try {
    await call(operation, request)
  } catch (error) {
    stop()
    throw error
  }
  return { answer }
}

type Payment = {
  partnerId: string
  prepayId: string
  nonceStr: string
  timeStamp: string
  sign: string
}

export async function payByWeChat(payment: Payment): Promise<number | undefined> {
  const { answer } = await openWeChat('requestPayment', payment, 'PayResp')
  return answer
}

export type SharedPage = { title: string; description: string; link: string; picture?: string }

/** 0: a chat, 1: the timeline. */
export type ShareScene = 0 | 1

const throwMessage = (error: Error): never => {
  throw { msg: error.message }
}

/** On iPhones, the module crashes the app if an address has characters that are not encoded. */
const encoded = (address: string) => encodeURI(address).replaceAll('%25', '%')

/** On Android, the module crashes the app if an address returns no picture, but an error page for example. */
const isPicture = (address: string, timeout?: number) =>
  withTimeout(
    Image.getSize(address).then(() => true),
    false,
    timeout,
  )

/**
 * Opens WeChat, where the user can send the page. To learn whether she has sent it, await the `answer`, too:
 *
 *     const { answer } = await shareByWeChat(page, scene)
 *     if ((await answer) !== 0) throw { msg: '分享失败' }
 */
export async function shareByWeChat(shared: SharedPage, scene: ShareScene): Promise<Answer> {
  const { title, description, link, picture } = shared
  const send = (coverUrl?: string) =>
    openWeChat('shareWebpage', { title, description, webpageUrl: link, coverUrl, scene })
  // On iPhones, the module loads the picture but doesn't send it.
  const cover = Platform.OS === 'android' && picture ? encoded(picture) : undefined
  // If the picture can't be loaded, the page is shared without it.
  return send(cover && (await isPicture(cover)) ? cover : undefined)
    .catch(() => send())
    .catch(throwMessage)
}

/** Opens WeChat, where the user can send the picture. The module takes only a picture from the web. */
export async function sharePictureByWeChat(address: string, scene: ShareScene): Promise<Answer> {
  const src = encoded(address)
  if (!(await isPicture(src, 10_000))) throw {}
  return openWeChat('shareImage', { src, scene }).catch(throwMessage)
}
