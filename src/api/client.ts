import { Platform } from 'react-native'
import { config } from '@/config'
import { isWeapp } from '@/platform/browser'
import { Storage } from '@/platform/storage'
import { encodeFields, type Fields } from '@/utils/encodeFields'
import { eventBus, type LoginPrompt } from '@/utils/eventBus'
import { dropNulls } from '@/utils/json'
import { expiredLogin, type Failure } from './failure'
import { getNoTokenVerify, readToken, renewToken, session } from './session'

export type RequestConfig = {
  /** "anon": the request needs no login, so it is sent even if the login has expired. */
  auth?: 'anon'
  /**
   * The request fails without opening the login prompt. If there is no login, it isn't even sent, unless it
   * is "anon". A function decides at the last moment: the user may have left the page by then.
   */
  noLoginPopup?: boolean | (() => boolean)
  loginPopup?: LoginPrompt
  /** Sent in place of the device's own token. The response neither renews nor ends the device's login. */
  token?: string
  isUpload?: boolean
}

export type RequestOptions = {
  /** The query of the URL. */
  params?: Fields
  /** The JSON body, or the `FormData` of an upload. */
  data?: unknown
  /** A URL-encoded body; `data` replaces it. */
  form?: Fields
  cfg?: RequestConfig
  headers?: Record<string, string>
  responseType?: 'arraybuffer' | 'blob'
}

type ResponseEnvelope = { code: number; msg?: string; data?: unknown }

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

/** Sends the requests of the REST API. They resolve with the response's data, or reject with a `Failure`. */
export class ApiClient {
  get = <Data>(path: string, options?: RequestOptions) => send<Data>('GET', path, options)
  post = <Data>(path: string, options?: RequestOptions) => send<Data>('POST', path, options)
  put = <Data>(path: string, options?: RequestOptions) => send<Data>('PUT', path, options)
  patch = <Data>(path: string, options?: RequestOptions) => send<Data>('PATCH', path, options)
  del = <Data>(path: string, options?: RequestOptions) => send<Data>('DELETE', path, options)
}

async function send<Data>(method: Method, path: string, options: RequestOptions = {}) {
  const { cfg = {}, responseType } = options
  const { person } = session
  const hasOwnToken = cfg.token !== undefined
  if (session.isOverdue && cfg.auth !== 'anon' && !hasOwnToken) throw expiredLogin()
  const token = cfg.token ?? (await readToken().catch(() => ''))
  if (!token && isSilent(cfg) && cfg.auth !== 'anon') throw expiredLogin()

  const address = path.startsWith('/') ? config.api + path : path
  const isOwn = isOwnServer(address)
  const identity = isOwn ? await identityHeaders(token) : {}
  const { type, body } = bodyOf(options)
  const reply = await exchange(address + queryOf(options.params), cfg.isUpload, responseType, {
    method,
    headers: { ...identity, ...type, ...options.headers, ...(isOwn && clientKind()) },
    body: method === 'GET' ? undefined : body,
    // A redirect could send the token to another host.
    redirect: isOwn && token ? 'error' : 'follow',
    // To use its cache, a browser delays a request until the previous one to the same URL has its response.
    // One stuck request would then block every retry.
    cache: Platform.OS === 'web' ? 'no-store' : undefined,
  })

  // Another user may have signed in since the request was sent. The caller must not continue, because its
  // next requests would be sent with the new user's login.
  if (session.person !== person) throw expiredLogin()
  const renewed = isOwn && token && !hasOwnToken && reply.headers.get('newtoken')
  if (renewed) await renewToken(token, renewed).catch(() => {})
  if (!reply.ok) throw statusFailure(reply.status, address)
  if (typeof reply.content !== 'string') return reply.content as Data

  const { code, msg, data } = parseEnvelope(reply.content)
  if (code === 0) return data as Data
  // The login prompt can't renew a request's own token, so the page shows the server's message.
  if (hasOwnToken) throw { code, msg, data } satisfies Failure
  if (code === 99) {
    await announceExpiredLogin(token, msg, cfg)
    throw expiredLogin()
  }
  if (code === 90) announceMissingProfile(msg)
  throw { code, msg, data } satisfies Failure
}

// Requests -------------------------------------------------------------------------------------

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase()

/** Only the platform's own servers learn who the user is. */
const isOwnServer = (address: string) =>
  [config.api, config.commentApi].map(originOf).includes(originOf(address) ?? '')

async function identityHeaders(token: string): Promise<Record<string, string>> {
  const [registerID, longLogin] = await Promise.all([
    Storage.getText('registerID', { crypt: true }).catch(() => undefined),
    getNoTokenVerify().catch(() => ({})),
  ])
  return {
    version: config.version,
    token,
    registerFrom: isWeapp() ? 'Weapp' : Platform.OS === 'web' ? 'H5' : 'APP',
    sysId: 'qvt',
    registerID: registerID ?? '',
    ...longLogin,
  }
}

/** Callers can't replace this header, because the server relies on it. */
const clientKind = () => (Platform.OS === 'ios' ? { from: 'IOS' } : undefined)

const queryOf = (params?: Fields) => (params ? `?${encodeFields(params)}` : '')

function bodyOf({ data, form, cfg }: RequestOptions): { type?: HeadersInit; body?: BodyInit } {
  // `fetch` sets the content type of an upload itself: it contains the boundary between the parts.
  if (cfg?.isUpload) return { body: data as FormData }
  if (data !== undefined) {
    return { type: { 'content-type': 'application/json' }, body: JSON.stringify(data) }
  }
  if (!form) return {}
  return {
    type: { 'content-type': 'application/x-www-form-urlencoded' },
    body: encodeFields(form),
  }
}

// Responses ------------------------------------------------------------------------------------

const SECOND = 1000
const TOO_SLOW = '请求数据超时，请刷新页面重试'

/** The timeout is long, because some responses take the server a while, such as the draft of a schedule. */
async function exchange(
  address: string,
  isUpload: boolean | undefined,
  responseType: RequestOptions['responseType'],
  request: RequestInit,
) {
  const timeout = new AbortController()
  const timer = setTimeout(() => timeout.abort(), (isUpload ? 600 : 60) * SECOND)
  try {
    const response = await fetch(address, { ...request, signal: timeout.signal })
    const { ok, status, headers } = response
    const isFile = responseType && !headers.get('content-type')?.includes('json')
    const content = !isFile
      ? await response.text()
      : responseType === 'blob'
        ? await response.blob()
        : await response.arrayBuffer()
    return { ok, status, headers, content }
  } catch {
    throw timeout.signal.aborted ? { msg: TOO_SLOW } : networkFailure()
  } finally {
    clearTimeout(timer)
  }
}

/**
 * When the app is first started on iOS, requests fail until the user has allowed it to use the network. So on
 * iOS there is no message about the network, and each screen shows its own.
 */
const networkFailure = (): Failure => (Platform.OS === 'ios' ? {} : { msg: '网络有误' })

const STATUS_TEXTS: Record<number, string> = {
  401: '请登录',
  500: '服务器错误',
  502: TOO_SLOW,
  503: '服务器错误',
}

const statusFailure = (status: number, address: string): Failure => ({
  msg: status === 404 ? `请求地址出错: ${address}` : STATUS_TEXTS[status],
})

/**
 * Every response of the server is a record with `code`, which may be a text, `msg` and `data`. Anything else
 * comes from a proxy or is incomplete.
 */
function parseEnvelope(text: string): ResponseEnvelope {
  try {
    const { code, ...rest } = dropNulls(JSON.parse(text)) as Partial<ResponseEnvelope>
    if (typeof code === 'number' || code) return { ...rest, code: Number(code) }
  } catch {}
  throw { msg: '服务器错误' } satisfies Failure
}

const isSilent = ({ noLoginPopup }: RequestConfig) =>
  typeof noLoginPopup === 'function' ? noLoginPopup() : noLoginPopup

async function announceExpiredLogin(token: string, msg: string | undefined, cfg: RequestConfig) {
  // A late response may be about a login that the user has replaced since.
  const isCurrent = token === (await readToken().catch(() => ''))
  if (isSilent(cfg) || session.isOverdue || !isCurrent) return
  session.isOverdue = true
  // The server may say to visitors, too, that their login has expired.
  const reason = token ? msg : '您还未登录，请先登录'
  eventBus.emit('@app-login-overdue', { msg: reason, ...cfg.loginPopup })
}

function announceMissingProfile(msg: string | undefined) {
  if (session.isNoUserInfo) return
  session.isNoUserInfo = true
  eventBus.emit('@app-no-userinfo', msg)
}
