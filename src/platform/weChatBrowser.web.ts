import { config } from '@/config'
import { isWeapp } from './browser'
import { Storage } from './storage'
import { pageAddress } from './webPage'
import type { SharedPage } from './weChat'
import { ask, configure, loadSdk, type Refusal } from './weChatSdk'

/** The server may have its own say in how a page looks when it is shared. */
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

/** WeChat listens only to pages for which the server has signed. */
async function signPage(): Promise<Signature> {
  const page = (await Storage.getText('ios-url')) ?? pageAddress()
  const reply = await fetch(`${config.api}/getWxParamater`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    // What stands behind "#" is no part of the address that WeChat compares.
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
 * Says what WeChat's own menu shares: the page that is shown, unless `link` names another one.
 * Answers whether WeChat has taken it.
 */
export async function weiXinShare(page: Partial<SharedPage>): Promise<boolean> {
  lastShare += 1
  const share = lastShare
  try {
    const { sdk, signature } = await openSdk()
    // A slow answer must not undo what a later page has said.
    if (share !== lastShare) return false
    const preview = {
      title: signature.shareTitle || page.title || '',
      link: signature.shareLink || page.link || pageAddress(),
      imgUrl: signature.imageShareLink || page.picture || config.shareUrl,
    }
    const desc = signature.shareDescription || page.description || ''
    const answers = await Promise.all([
      ask((outcome) => sdk.updateTimelineShareData({ ...preview, ...outcome })),
      ask((outcome) => sdk.updateAppMessageShareData({ ...preview, desc, ...outcome })),
    ])
    return answers.every(Boolean)
  } catch {
    // She can still share the page, only without its picture and title.
    return false
  }
}

const failure =
  (text: string) =>
  ({ errMsg }: Refusal = {}) => {
    throw { msg: errMsg ? `${text}：${errMsg}` : text }
  }

/** Opens WeChat's scanner. Answers with the text of the QR code, or nothing when she cancels. */
export async function weiXinScan(): Promise<string | undefined> {
  const { sdk } = await openSdk().catch(failure('扫码配置失败'))
  const answer = await ask<{ resultStr: string }>((outcome) =>
    sdk.scanQRCode({ needResult: 1, scanType: ['qrCode'], ...outcome }),
  ).catch(failure('扫码接口调用失败'))
  return answer?.resultStr
}

/**
 * Takes a payment in WeChat's browser. Answers whether she has paid. Nothing opens any more once
 * `signal` is aborted.
 */
export async function payInBrowser(
  payment: { timeStamp: string },
  signal?: AbortSignal,
): Promise<boolean> {
  const request = { ...payment, timestamp: payment.timeStamp }
  const sdk = await loadSdk()
  // A page that WeChat hasn't let in may take a payment all the same; a refusal is told there.
  await configure(sdk, { ...request, jsApiList: ['chooseWXPay'] }).catch(() => {})
  if (signal?.aborted) return false
  const answer = await ask((outcome) => sdk.chooseWXPay({ ...request, ...outcome })).catch(
    failure('微信未完成支付'),
  )
  return Boolean(answer)
}

/** Tells the mini program around this page under which title it shares the page. */
export async function setMiniProgramTitle(title: string): Promise<void> {
  const sdk = isWeapp() ? await loadSdk().catch(() => undefined) : undefined
  sdk?.miniProgram.postMessage({ data: { type: 'WX_SHARE', title } })
}

/** Shows a page of the mini program in place of this one. */
export async function openInMiniProgram(url: string): Promise<void> {
  const { miniProgram } = await loadSdk()
  miniProgram.redirectTo({ url })
}
