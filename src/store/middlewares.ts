import type { Middleware } from '@reduxjs/toolkit'
import { BotClient } from '@/api/bot'
import { SocketClient } from '@/api/chatRoom'
import { ApiClient } from '@/api/client'
import { session } from '@/api/session'
import type { RequestContext, SocketAction } from '@/services/request'
import { createNewest } from './newest'

type Ask<Client> = (client: Client, context: RequestContext) => Promise<unknown>

/**
 * Carries out the actions that hold a question under `mark`: tells the slices that it is asked,
 * asks, and tells them how it ended before the caller hears of it.
 */
function questions<Client>(mark: string, slice: string, client: Client): Middleware {
  /** No slice follows these; they stand in for the types that an action doesn't name. */
  const common = ['COMMON', 'COMMON_SUCCESS', 'COMMON_FAIL'].map(
    (name) => `PELURA/${slice}/${name}`,
  )
  const ask = createNewest()

  return ({ dispatch, getState }) =>
    (next) =>
    (action) => {
      if (!(mark in (action as object))) return next(action)

      const { [mark]: task, types = [], ...extras } = action as Record<string, unknown>
      const [request, success, failure] = common.map((type, i) => (types as string[])[i] || type)
      const asker = session.person
      const tell = (type: string | undefined, content?: object) => {
        // What one user asked for is nothing to the next one.
        if (session.person === asker) next({ ...extras, ...content, type })
      }

      const { isAnother, counts } = ask(String(request), extras.record)

      tell(request, { isAnother })
      const context = { dispatch, getState, next } as RequestContext
      const answer = (async () => (task as Ask<Client>)(client, context))()
      const fail = (error: unknown) => counts({ hasFailed: true }) && tell(failure, { error })
      // A reducer that stumbles over the data makes the request a failure, too.
      answer.then((result) => counts() && tell(success, { result }), fail).catch(fail)
      return answer
    }
}

/** Chat rooms answer in their own time, through the callbacks that an action brings along. */
function chatRooms(client: SocketClient): Middleware {
  return ({ dispatch, getState }) =>
    (next) =>
    (action) => {
      if (!('wss' in (action as object))) return next(action)
      const { wss, types, ...extras } = action as SocketAction<unknown>
      if (types?.[0]) next({ ...extras, type: types[0] })
      return wss(client, { dispatch, getState, next } as RequestContext)
    }
}

export const createMiddlewares = () => [
  questions('aiPromise', 'AICHAT', new BotClient()),
  questions('promise', 'COMMON', new ApiClient()),
  chatRooms(new SocketClient()),
]
