/**
 * What a failed request rejects with. The server's own refusals carry `code`, `msg` and `data`;
 * a request that never reached it carries a `msg` where there is something useful to say.
 */
export type Failure = {
  code?: number
  msg?: string
  data?: unknown
  /** 99: the login has lapsed. The login prompt is the message, so nothing else is shown. */
  errCode?: 99
}

export const expiredLogin = (): Failure => ({ code: 99, errCode: 99, data: {}, msg: '' })

export const asFailure = (reason: unknown, fallback?: string): Failure => {
  const failure: Failure = typeof reason === 'object' && reason !== null ? reason : {}
  return failure.msg || !fallback ? failure : { ...failure, msg: fallback }
}

/** Nobody knows whether what was asked for has happened: the answer never came. */
export const isUnanswered = (reason: unknown) => asFailure(reason).code === undefined

export const isExpiredLogin = (reason: unknown) => asFailure(reason).errCode === 99

/** The server has read the request and says no. */
export const isRefused = (reason: unknown) => !isUnanswered(reason) && !isExpiredLogin(reason)

/** What to tell the user: the server's words, else the screen's own, and nothing for a lapsed login. */
export function failureText(reason: unknown, fallback: string): string | undefined {
  return isExpiredLogin(reason) ? undefined : asFailure(reason).msg || fallback
}

/** Whether the server says that a record is no more; it has no code of its own for that. */
export const isGone = (reason: unknown) => /不存在|已删除|已下架/.test(asFailure(reason).msg ?? '')

/** What a page refuses by itself: nothing has been sent, so nothing can have arrived. */
export const refusal = (msg: string): Failure => ({ code: 400, msg })

/**
 * A record that was asked for. Where there is none, the server may also answer with nothing: that
 * rejects like a refusal of its own.
 *
 *     existing(await api.get<MeetInfo>(address), '会议不存在')
 */
export function existing<Value>(answer: Value | undefined, gone: string): Value {
  if (answer === undefined) throw { code: 404, msg: gone } satisfies Failure
  return answer
}
