import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { AppState, Image, Platform } from 'react-native'
import { config } from '@/config'
import { withTimeout } from '@/utils/withTimeout'
import { isWeChat } from './browser'

/** Each call is answered at once under its `id`; what WeChat has to say comes later, by `type`. */
type Reply = { id: string; success: boolean }
type Message = { type: string; errorCode: number; data?: { extMsg?: string } }
type Events = {
  ResponseData: (reply: Reply) => void
  ResponseFromNotification: (message: Message) => void
}

/**
 * The native half of `expo-native-wechat`. Its other half hides the result of a payment, waits for
 * ever where WeChat isn't installed, and breaks the web build.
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

/** Hears the payloads with which a mini program opens this app. */
export function onWeChatLaunch(listener: (payload: string) => void): () => void {
  register().catch(() => {})
  const subscription = weChat?.addListener('ResponseFromNotification', ({ data }) => {
    if (data?.extMsg) listener(data.extMsg)
  })
  return () => subscription?.remove()
}

const PATIENCE = 3000

/** What WeChat says once she is back: 0 done, -2 cancelled. Nothing when she came back without a word. */
type Answer = { answer: Promise<number | undefined> }

/** Leaves for WeChat with a request. Its answer may bear no type, or that of an earlier one. */
async function leave(operation: Operation, request: object, type?: string): Promise<Answer> {
  await register()
  let stop = () => {}
  const answer = new Promise<number | undefined>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    function end(code?: number) {
      clearTimeout(timer)
      message?.remove()
      state.remove()
      resolve(code)
    }
    const message = weChat?.addListener('ResponseFromNotification', (said) => {
      if (!type || said.type === type) end(said.errorCode)
    })
    // Whoever leaves WeChat by the system's own ways brings no answer along.
    const state = AppState.addEventListener('change', (next) => {
      clearTimeout(timer)
      if (next === 'active') timer = setTimeout(end, PATIENCE)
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
  const { answer } = await leave('requestPayment', payment, 'PayResp')
  return answer
}

/** A page as it looks in a chat. */
export type SharedPage = { title: string; description: string; link: string; picture?: string }

/** Where it goes: 0 to a chat, 1 to the timeline. */
export type ShareScene = 0 | 1

const sayWhy = (error: Error): never => {
  throw { msg: error.message }
}

/** The module closes the app on an iPhone where an address has letters that are not encoded. */
const encoded = (address: string) => encodeURI(address).replaceAll('%25', '%')

/** On Android it does so where an address brings anything else, such as a page that says what is missing. */
const isPicture = (address: string, patience?: number) =>
  withTimeout(
    Image.getSize(address).then(() => true),
    false,
    patience,
  )

/**
 * Hands a page over to WeChat, where she sends it off. Whoever must know whether she did awaits the
 * `answer`, too:
 *
 *     const { answer } = await shareByWeChat(page, scene)
 *     if ((await answer) !== 0) throw { msg: '分享失败' }
 */
export async function shareByWeChat(shared: SharedPage, scene: ShareScene): Promise<Answer> {
  const { title, description, link, picture } = shared
  const send = (coverUrl?: string) =>
    leave('shareWebpage', { title, description, webpageUrl: link, coverUrl, scene })
  // On iPhones the module loads the picture, and then leaves it out.
  const cover = Platform.OS === 'android' && picture ? encoded(picture) : undefined
  // A picture that doesn't load keeps no page back.
  return send(cover && (await isPicture(cover)) ? cover : undefined)
    .catch(() => send())
    .catch(sayWhy)
}

/** The same for a picture, which WeChat's module loads from the web only. */
export async function sharePictureByWeChat(address: string, scene: ShareScene): Promise<Answer> {
  const src = encoded(address)
  if (!(await isPicture(src, 10_000))) throw {}
  return leave('shareImage', { src, scene }).catch(sayWhy)
}
