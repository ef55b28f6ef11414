import type { Action } from '@reduxjs/toolkit'
import type { BotClient } from '@/api/bot'
import type { SocketClient } from '@/api/chatRoom'
import type { ApiClient } from '@/api/client'
import type { Failure } from '@/api/failure'
import type { State } from './slices'

/** The store's middlewares run these actions: for the REST API, the chat bot and the chat rooms. */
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
  /** Passes a plain action on to the reducers. */
  next: (action: Action) => unknown
}

/** Creates the actions of one type. Reducers infer from it what these actions contain. */
type ActionCreator<Content> = {
  (content: Content): Action<string> & Content
  type: string
}

export function actionCreator<Content>(slice: string, name: string): ActionCreator<Content> {
  const type = `PELURA/${slice}/${name}`
  return Object.assign((content: Content) => ({ type, ...content }), { type })
}

/** The actions that slices receive when a request begins, succeeds or fails. */
type RequestTypes<Result, Extras = unknown> = {
  /** `isOtherRecord`: the request is for another record than the slice holds or waits for. */
  request: ActionCreator<Extras & { isOtherRecord?: boolean }>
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
 * Without `types` only the caller gets the result. With `types` slices receive an action at each step, which
 * also contains the `extras`.
 *
 * `record` is the id of the requested record if a slice holds only one of its kind, such as one meeting. The
 * slice then ignores late responses about another record.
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
