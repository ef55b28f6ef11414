import type { Action } from '@reduxjs/toolkit'
import type { BotClient } from '@/api/bot'
import type { SocketClient } from '@/api/chatRoom'
import type { ApiClient } from '@/api/client'
import type { Failure } from '@/api/failure'
import type { State } from './slices'

/** Three kinds of actions ask somebody outside; the store's middlewares carry them out. */
export type RequestAction<Result> = {
  promise: (api: ApiClient, context: RequestContext) => Promise<Result>
  types?: readonly string[]
}
export type BotAction<Result> = {
  aiPromise: (bot: BotClient, context: RequestContext) => Promise<Result>
  types?: readonly string[]
}
export type SocketAction<Result> = {
  wss: (rooms: SocketClient, context: RequestContext) => Result
  types?: readonly string[]
}

export type Thunk<Result> = (dispatch: Dispatch, getState: () => State) => Result

export type Dispatch = {
  <Result>(action: RequestAction<Result>): Promise<Result>
  <Result>(action: BotAction<Result>): Promise<Result>
  <Result>(action: SocketAction<Result>): Result
  <Result>(thunk: Thunk<Result>): Result
  <Plain extends Action>(action: Plain): Plain
}

export type RequestContext = {
  getState: () => State
  dispatch: Dispatch
  /** Hands a plain action on to the reducers. */
  next: (action: Action) => unknown
}

/** Makes plain actions of one type, and tells reducers what they carry. */
type ActionCreator<Content> = {
  (content: Content): Action<string> & Content
  type: string
}

/** The name of an action: the slice it is meant for, and what happens there. */
export function actionCreator<Content>(slice: string, name: string): ActionCreator<Content> {
  const type = `PELURA/${slice}/${name}`
  return Object.assign((content: Content) => ({ type, ...content }), { type })
}

/** The three moments of a request that slices may react to. */
type RequestTypes<Result, Extras = unknown> = {
  /** `isAnother`: than the record that the slice holds or waits for. */
  request: ActionCreator<Extras & { isAnother?: boolean }>
  success: ActionCreator<Extras & { result: Result }>
  failure: ActionCreator<Extras & { error: Failure }>
}

export const requestTypes = <Result, Extras = unknown>(
  slice: string,
  name: string,
): RequestTypes<Result, Extras> => ({
  request: actionCreator(slice, name),
  success: actionCreator(slice, `${name}_SUCCESS`),
  failure: actionCreator(slice, `${name}_FAIL`),
})

/**
 * One call of the REST API. Without `types` only the caller gets the data; with them the slices
 * follow the request, and `extras` travel with each of its actions.
 *
 * Where a slice holds one record of a kind, `record` says which one is wanted. What comes in late about
 * another one, or is older than what the slice has, then changes nothing.
 */
export function request<Result, Extras = unknown>(
  promise: RequestAction<Result>['promise'],
  types?: RequestTypes<Result, Extras>,
  extras?: Extras & { record?: string },
): RequestAction<Result> {
  return {
    ...extras,
    promise,
    types: types && [types.request.type, types.success.type, types.failure.type],
  }
}
