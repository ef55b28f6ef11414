import { config } from '@/config'
import { isWeapp, isWeChat } from './browser'

export type Refusal = { errMsg?: string }

type Callbacks<Answer> = {
  success: (answer: Answer) => void
  cancel: () => void
  fail: (reason: Refusal) => void
}
type Call<Request, Answer = unknown> = (request: Request & Callbacks<Answer>) => void
type Preview = { title: string; link: string; imgUrl: string }

/** The part of WeChat's script for web pages that this app uses. */
type WeChatSdk = {
  config: (settings: object) => void
  ready: (listener: () => void) => void
  error: (listener: (reason: Refusal) => void) => void
  updateTimelineShareData: Call<Preview>
  updateAppMessageShareData: Call<Preview & { desc: string }>
  scanQRCode: Call<{ needResult: 1; scanType: 'qrCode'[] }, { resultStr: string }>
  chooseWXPay: Call<object>
  miniProgram: {
    postMessage: (message: { data: object }) => void
    redirectTo: (page: { url: string }) => void
  }
}

declare global {
  interface Window {
    wx?: WeChatSdk
  }
}

let loading: Promise<WeChatSdk> | undefined

export async function loadSdk(): Promise<WeChatSdk> {
  if (!isWeChat() && !isWeapp()) throw new Error('This is not the browser of WeChat.')
  loading ??= new Promise<WeChatSdk>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = config.wechatSdkUrl
    script.onload = () => (window.wx ? resolve(window.wx) : reject())
    script.onerror = reject
    document.head.append(script)
  }).catch((reason) => {
    // The next call tries again: the network may be back by then.
    loading = undefined
    throw reason
  })
  return loading
}

/** Resolves once WeChat accepts calls from this page. */
export const configure = (sdk: WeChatSdk, settings: object) =>
  new Promise<void>((resolve, reject) => {
    sdk.config(settings)
    sdk.ready(resolve)
    sdk.error(reject)
  })

/** Turns a call with callbacks into a promise. It resolves to undefined if the user cancels. */
export const callWeChat = <Answer>(call: (callbacks: Callbacks<Answer>) => void) =>
  new Promise<Answer | undefined>((resolve, reject) =>
    call({ success: resolve, cancel: () => resolve(undefined), fail: reject }),
  )
