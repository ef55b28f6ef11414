import { config } from '@/config'
import { isWeapp, isWeChat } from './browser'

export type Refusal = { errMsg?: string }

type Outcome<Answer> = {
  success: (answer: Answer) => void
  cancel: () => void
  fail: (reason: Refusal) => void
}
type Call<Request, Answer = unknown> = (request: Request & Outcome<Answer>) => void
type Preview = { title: string; link: string; imgUrl: string }

/** What this app uses of the script with which WeChat serves the pages in its browser. */
type WeChatSdk = {
  config: (settings: object) => void
  ready: (listener: () => void) => void
  error: (listener: (reason: Refusal) => void) => void
  updateTimelineShareData: Call<Preview>
  updateAppMessageShareData: Call<Preview & { desc: string }>
  scanQRCode: Call<{ needResult: 1; scanType: 'qrCode'[] }, { resultStr: string }>
  chooseWXPay: Call<object>
  /** The mini program around the page. */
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

/** Fetches the script when it is first needed. There is none outside WeChat. */
export async function loadSdk(): Promise<WeChatSdk> {
  if (!isWeChat() && !isWeapp()) throw new Error('This is not the browser of WeChat.')
  loading ??= new Promise<WeChatSdk>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = config.wechatSdkUrl
    script.onload = () => (window.wx ? resolve(window.wx) : reject())
    script.onerror = reject
    document.head.append(script)
  }).catch((reason) => {
    // The network may be back at the next try.
    loading = undefined
    throw reason
  })
  return loading
}

/** Tells WeChat who asks, and waits until it lets the page call. */
export const configure = (sdk: WeChatSdk, settings: object) =>
  new Promise<void>((resolve, reject) => {
    sdk.config(settings)
    sdk.ready(resolve)
    sdk.error(reject)
  })

/** Turns the outcome of a call into a promise: of nothing when the user cancels. */
export const ask = <Answer>(call: (outcome: Outcome<Answer>) => void) =>
  new Promise<Answer | undefined>((resolve, reject) =>
    call({ success: resolve, cancel: () => resolve(undefined), fail: reject }),
  )
