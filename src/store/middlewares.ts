import type { Middleware } from '@reduxjs/toolkit'
import { BotClient } from '@/api/bot'
import { SocketClient } from '@/api/chatRoom'
import { ApiClient } from '@/api/client'
import { session } from '@/api/session'
import type { RequestContext, SocketAction } from '@/services/request'
import { createLatestRequests } from './latestRequests'

type Task<Client> = (client: Client, context: RequestContext) => Promise<unknown>

/**
 * Runs the requests that actions contain under `key`. Slices receive an action when a request begins, and
 * another one when it ends, before the caller gets the result.
 */
function requests<Client>(key: string, slice: string, client: Client): Middleware {
  /** Used for actions that name no types. No slice reacts to them. */
  const defaultTypes = ['COMMON', 'COMMON_SUCCESS', 'COMMON_FAIL'].map(
    (name) => `PELURA/${slice}/${name}`,
  )
  const begin = createLatestRequests()

  return ({ dispatch, getState }) =>
    (next) =>
    (action) => {
      if (!(key in (action as object))) return next(action)

      const { [key]: task, types = [], ...extras } = action as Record<string, unknown>
      const [request, success, failure] = defaultTypes.map(
        (type, i) => (types as string[])[i] || type,
      )
      const person = session.person
      const notify = (type: string | undefined, content?: object) => {
        // If another user has signed in, she must not get what the previous user has requested.
        if (session.person === person) next({ ...extras, ...content, type })
      }

      const { isOtherRecord, accept } = begin(String(request), extras.record)

      notify(request, { isOtherRecord })
      const context = { dispatch, getState, next } as RequestContext
      const answer = (async () => (task as Task<Client>)(client, context))()
      const fail = (error: unknown) => accept({ hasFailed: true }) && notify(failure, { error })
      // If a reducer throws while it handles the result, the slices are notified of a failure.
      answer.then((result) => accept() && notify(success, { result }), fail).catch(fail)
      return answer
    }
}

/** Runs the actions for chat rooms. Messages arrive later, through the callbacks in these actions. */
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
  requests('aiPromise', 'AICHAT', new BotClient()),
  requests('promise', 'COMMON', new ApiClient()),
  chatRooms(new SocketClient()),
]
