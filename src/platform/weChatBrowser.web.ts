import { config } from '@/config'
import { pause } from '@/utils/pause'
import { isWeapp } from './browser'
import { Storage } from './storage'
import { pageAddress } from './webPage'
import type { SharedPage } from './weChat'
import { callWeChat, configure, loadSdk, type Refusal } from './weChatSdk'

type Signature = {
  appid?: string
  timestamp?: string
  noncestr?: string
  signature?: string
  shareTitle?: string
  shareDescription?: string
  shareLink?: string
  imageShareLink?: string
}

const CALLS = [
  'scanQRCode',
  'updateTimelineShareData',
  'updateAppMessageShareData',
  'onMenuShareAppMessage',
]

/**
 * WeChat accepts calls only from a page whose address the server has signed. On iOS, that is the address that
 * was opened first.
 */
async function signPage(): Promise<Signature> {
  const page = (await Storage.getText('ios-url')) ?? pageAddress()
  const reply = await fetch(`${config.api}/getWxParamater`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    // WeChat compares the address without the part from "#" on.
    body: JSON.stringify({ param: page.split('#')[0] }),
  })
  return (await reply.json()).data ?? {}
}

async function openSdk() {
  const sdk = await loadSdk()
  const signature = await signPage()
  await configure(sdk, {
    debug: false,
    appId: signature.appid || config.appid,
    timestamp: signature.timestamp ?? '',
    nonceStr: signature.noncestr ?? '',
    signature: signature.signature ?? '',
    jsApiList: CALLS,
    openTagList: ['wx-open-launch-app'],
  })
  return { sdk, signature }
}

let lastShare = 0

/**
 * Sets what the user shares by WeChat's own menu: the page that is shown, unless `link` names another one. What
 * the server has set for this address comes first. Returns whether WeChat has accepted it.
 */
export async function weiXinShare(page: Partial<SharedPage>): Promise<boolean> {
  lastShare += 1
  const share = lastShare
  try {
    const { sdk, signature } = await openSdk()
    // A slow response must not replace what a later page has set.
    if (share !== lastShare) return false
    const preview = {
      title: signature.shareTitle || page.title || '',
      link: signature.shareLink || page.link || pageAddress(),
      imgUrl: signature.imageShareLink || page.picture || config.shareUrl,
    }
    const desc = signature.shareDescription || page.description || ''
    const answers = await Promise.all([
      callWeChat((callbacks) => sdk.updateTimelineShareData({ ...preview, ...callbacks })),
      callWeChat((callbacks) => sdk.updateAppMessageShareData({ ...preview, desc, ...callbacks })),
    ])
    return answers.every(Boolean)
  } catch {
    // The user can still share the page, only without its picture and title.
    return false
  }
}

const failure =
  (text: string) =>
  ({ errMsg }: Refusal = {}) => {
    throw { msg: errMsg ? `${text}：${errMsg}` : text }
  }

/** Returns the text of the scanned QR code, or undefined if the user cancels. */
export async function weiXinScan(): Promise<string | undefined> {
  const { sdk } = await openSdk().catch(failure('扫码配置失败'))
  const answer = await callWeChat<{ resultStr: string }>((callbacks) =>
    sdk.scanQRCode({ needResult: 1, scanType: ['qrCode'], ...callbacks }),
  ).catch(failure('扫码接口调用失败'))
  return answer?.resultStr
}

/** Returns whether the user has paid. Once `signal` is aborted, the payment no longer opens. */
export async function payInBrowser(
  payment: { timeStamp: string },
  signal?: AbortSignal,
): Promise<boolean> {
  const request = { ...payment, timestamp: payment.timeStamp }
  const sdk = await loadSdk()
  // Even if WeChat rejects the page here, the payment may work. If it doesn't, its own error says why.
  await configure(sdk, { ...request, jsApiList: ['chooseWXPay'] }).catch(() => {})
  if (signal?.aborted) return false
  const answer = await callWeChat((callbacks) =>
    sdk.chooseWXPay({ ...request, ...callbacks }),
  ).catch(failure('微信未完成支付'))
  return Boolean(answer)
}

let lastTitle = ''

/**
 * If a WeChat mini program shows this page, sets the title with which the user shares the page. On a weak
 * network it tries again, until WeChat's script has loaded or another title is set.
 */
export async function setMiniProgramTitle(title: string): Promise<void> {
  lastTitle = title
  while (isWeapp() && title === lastTitle) {
    const sdk = await loadSdk().catch(() => undefined)
    if (sdk) return sdk.miniProgram.postMessage({ data: { type: 'WX_SHARE', title } })
    await pause(5000)
  }
}

/** Shows a page of the mini program in place of this one. */
export async function openInMiniProgram(url: string): Promise<void> {
  const { miniProgram } = await loadSdk()
  miniProgram.redirectTo({ url })
}
