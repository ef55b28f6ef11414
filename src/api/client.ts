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
  /** "anon": goes out even while the login has lapsed. */
  auth?: 'anon'
  /**
   * Never prompts for a login: without one the request fails silently, unless it is "anon". A function is
   * called when the prompt would open, for pages that the user may have left by then.
   */
  noLoginPopup?: boolean | (() => boolean)
  /** Wishes for the login prompt, should the login have lapsed. */
  loginPopup?: LoginPrompt
  /** Goes out in place of the device's own login, which it neither renews nor ends. */
  token?: string
  /** The body is a `FormData`. */
  isUpload?: boolean
}

export type RequestOptions = {
  /** The query of the address. */
  params?: Fields
  /** The JSON body, or the `FormData` of an upload. */
  data?: unknown
  /** A URL-encoded body; `data` replaces it. */
  form?: Fields
  cfg?: RequestConfig
  headers?: Record<string, string>
  /** Asks for the bytes of a file in place of a record. */
  responseType?: 'arraybuffer' | 'blob'
}

type ResponseEnvelope = { code: number; msg?: string; data?: unknown }

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

/** Carries every call of the REST API. A call resolves with the reply's data, or it rejects. */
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
    // It would take the token along to wherever it leads.
    redirect: isOwn && token ? 'error' : 'follow',
    // For its cache a browser lets a request wait until the last one to its address has its reply: a stuck
    // one would hold up every further attempt.
    cache: Platform.OS === 'web' ? 'no-store' : undefined,
  })

  // She has signed out, or somebody else has signed in: whatever follows would be done as her.
  if (session.person !== person) throw expiredLogin()
  const renewed = isOwn && token && !hasOwnToken && reply.headers.get('newtoken')
  if (renewed) await renewToken(token, renewed).catch(() => {})
  if (!reply.ok) throw statusFailure(reply.status, address)
  if (typeof reply.content !== 'string') return reply.content as Data

  const { code, msg, data } = parseEnvelope(reply.content)
  if (code === 0) return data as Data
  // No login prompt can mend a token of its own: the page says what the server says.
  if (hasOwnToken) throw { code, msg, data } satisfies Failure
  if (code === 99) {
    await announceLapse(token, msg, cfg)
    throw expiredLogin()
  }
  if (code === 90) announceMissingProfile(msg)
  throw { code, msg, data } satisfies Failure
}

// What is sent ---------------------------------------------------------------------------------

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

/** Not for a caller to change: the server counts on it. */
const clientKind = () => (Platform.OS === 'ios' ? { from: 'IOS' } : undefined)

const queryOf = (params?: Fields) => (params ? `?${encodeFields(params)}` : '')

function bodyOf({ data, form, cfg }: RequestOptions): { type?: HeadersInit; body?: BodyInit } {
  // The transport itself names the type of an upload, with the border between its parts.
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

// What comes back ------------------------------------------------------------------------------

const SECOND = 1000
const TOO_SLOW: Failure = { msg: '请求数据超时，请刷新页面重试' }

/**
 * Sends a request and waits for the whole reply, but not for ever. Some replies take long to prepare,
 * such as the drafted schedule of a ward.
 */
async function exchange(
  address: string,
  isUpload: boolean | undefined,
  responseType: RequestOptions['responseType'],
  request: RequestInit,
) {
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), (isUpload ? 600 : 60) * SECOND)
  try {
    const response = await fetch(address, { ...request, signal: patience.signal })
    const { ok, status, headers } = response
    const isFile = responseType && !headers.get('content-type')?.includes('json')
    const content = !isFile
      ? await response.text()
      : responseType === 'blob'
        ? await response.blob()
        : await response.arrayBuffer()
    return { ok, status, headers, content }
  } catch {
    throw patience.signal.aborted ? TOO_SLOW : noReply()
  } finally {
    clearTimeout(timer)
  }
}

/**
 * At a first start iOS asks whether the app may use the network, and requests fail meanwhile. No
 * complaint about the network then: each screen says in its own words what it could not do.
 */
const noReply = (): Failure => (Platform.OS === 'ios' ? {} : { msg: '网络有误' })

const STATUS_TEXTS: Record<number, string> = {
  401: '请登录',
  500: '服务器错误',
  502: '请求数据超时，请刷新页面重试',
  503: '服务器错误',
}

const statusFailure = (status: number, address: string): Failure => ({
  msg: status === 404 ? `请求地址出错: ${address}` : STATUS_TEXTS[status],
})

/**
 * Every reply is a record of `code`, which may be written as a text, `msg` and `data`; anything else
 * comes from a proxy or is cut.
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

async function announceLapse(sent: string, msg: string | undefined, cfg: RequestConfig) {
  // A late reply may speak of a login that the user has replaced since.
  const isCurrent = sent === (await readToken().catch(() => ''))
  if (isSilent(cfg) || session.isOverdue || !isCurrent) return
  session.isOverdue = true
  // Some requests tell visitors, too, that their login has expired.
  const reason = sent ? msg : '您还未登录，请先登录'
  eventBus.emit('@app-login-overdue', { msg: reason, ...cfg.loginPopup })
}

function announceMissingProfile(msg: string | undefined) {
  if (session.isNoUserInfo) return
  session.isNoUserInfo = true
  eventBus.emit('@app-no-userinfo', msg)
}
