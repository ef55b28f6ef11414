/**
 * What a failed request rejects with. If the server has refused the request, `code`, `msg` and `data`
 * come from its response. Otherwise there is at most a `msg`.
 */
export type Failure = {
  code?: number
  msg?: string
  data?: unknown
  /** 99: the login has expired. The login prompt tells the user so, and no other message is shown. */
  errCode?: 99
}

export const expiredLogin = (): Failure => ({ code: 99, errCode: 99, data: {}, msg: '' })

export const asFailure = (reason: unknown, fallback?: string): Failure => {
  const failure: Failure = typeof reason === 'object' && reason !== null ? reason : {}
  return failure.msg || !fallback ? failure : { ...failure, msg: fallback }
}

/**
 * Whether the request got no valid response. The server may have carried it out all the same. The phone's own
 * errors have a text as their code.
 */
export const isUnanswered = (reason: unknown) => typeof asFailure(reason).code !== 'number'

export const isExpiredLogin = (reason: unknown) => asFailure(reason).errCode === 99

export const isRefused = (reason: unknown) => !isUnanswered(reason) && !isExpiredLogin(reason)

/** The server's message, or else `fallback`. None for an expired login, because a login prompt opens. */
export function failureText(reason: unknown, fallback: string): string | undefined {
  return isExpiredLogin(reason) ? undefined : asFailure(reason).msg || fallback
}

/** Whether a record no longer exists. The server has no error code for that, only messages. */
export const isGone = (reason: unknown) => /不存在|已删除|已下架/.test(asFailure(reason).msg ?? '')

/**
 * A failure that the app finds itself: before it sends anything, or in a response that it can't use. Its code makes
 * `isRefused` true, so the request isn't repeated.
 */
export const refusal = (msg: string): Failure => ({ code: 400, msg })

/**
 * Returns the record of a response, or throws if there is none: for a missing record, the server may send an
 * empty response in place of an error.
 *
 *     existing(await api.get<MeetInfo>(address), '会议不存在')
 */
export function existing<Value>(answer: Value | undefined, gone: string): Value {
  if (answer === undefined) throw { code: 404, msg: gone } satisfies Failure
  return answer
}
