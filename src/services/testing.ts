import type { Reducer } from '@reduxjs/toolkit'
import type { ApiClient, RequestOptions } from '@/api/client'
import type { RequestAction, RequestContext } from './request'

export type Sent = [method: string, path: string, options?: RequestOptions]

/**
 * Runs a request with a server that sends `reply` or rejects with `failure`. Returns what was sent, and the
 * slice's state before the response (`asked`) and after it.
 */
export async function carryOut<State>(
  action: RequestAction<unknown>,
  answer: { reply?: unknown; failure?: unknown },
  slice?: Reducer<State>,
  state?: State,
) {
  const { promise, types = [], ...extras } = action
  const sent: Sent[] = []
  const operation =
    (method: string) =>
    async (...call: [string, RequestOptions?]) => {
      sent.push([method, ...call])
      if (answer.failure) throw answer.failure
      return answer.reply
    }
  const api = { get: operation('GET'), post: operation('POST') } as unknown as ApiClient

  const reduce = (current: State | undefined, type = 'none', content?: object) =>
    slice?.(current, { ...extras, ...content, type })
  const asked = reduce(state, types[0], { isOtherRecord: true })
  const context = { dispatch: () => {} } as unknown as RequestContext
  const outcome = await promise(api, context).then(
    (result) => ({ result, after: reduce(asked, types[1], { result }) }),
    (error) => ({ error, after: reduce(asked, types[2], { error }) }),
  )
  return { sent, asked, ...outcome }
}
