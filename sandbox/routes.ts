import type { Page, PageQuery } from '@/services/page'
import type { RequestAction } from '@/services/request'
import { hasProfile, type User } from './users'

/** The parameters of a path: "/getCode/:phone" has one with the name `phone`. */
type Params<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & Params<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown

type Request<Path extends string, Sender> = {
  params: Params<Path>
  /** The fields of the body, or the query parameters of a GET request. */
  // biome-ignore lint/suspicious/noExplicitAny: each route knows which fields it reads
  body: any
  files: File[]
  user: Sender
  token: string
}

type Table<Path extends string, Sender> = {
  [Key in Path]: (request: Request<Key, Sender>) => unknown
}

type Route = {
  method: 'get' | 'post'
  path: string
  isOpen: boolean
  respond: (request: Request<string, User>) => unknown
}

const toRoutes = (table: object, isOpen: boolean): Route[] =>
  Object.entries(table).map(([key, respond]) => {
    const [method, path] = key.split(' ') as [string, string]
    return { method: method.toLowerCase() as Route['method'], path, isOpen, respond }
  })

/**
 * Routes for signed-in users only. Each key is "METHOD /path", and its function returns the data of the
 * response, or throws a `Refusal`.
 */
export const userRoutes = <Path extends string>(table: Table<Path, User>) => toRoutes(table, false)

/** Routes for everybody. `user` is undefined for a visitor. */
export const openRoutes = <Path extends string>(table: Table<Path, User | undefined>) =>
  toRoutes(table, true)

/**
 * The data that a request in `src/services` expects. A route declares it as its return type, so that the
 * compiler finds differences.
 */
export type Reply<Creator extends (...args: never) => RequestAction<unknown>> = Awaited<
  ReturnType<ReturnType<Creator>['promise']>
>

/** Thrown by a route to send an error. The client shows `msg` to the user. */
export class Refusal extends Error {
  constructor(
    readonly msg: string,
    readonly code = 1,
    readonly data: unknown = null,
  ) {
    super(msg)
  }
}

export function found<Row>(row: Row | undefined): Row {
  if (!row) throw new Refusal('记录不存在或已删除')
  return row
}

/** Throws if the user has no name yet. With code 90, the client asks her to complete her profile. */
export function requireProfile(user: User) {
  if (!hasProfile(user)) throw new Refusal('您的个人信息还未完善，请先完善个人信息', 90)
}

/** Returns the requested page of a list. The text of a search has to occur in the field `searched`. */
export function page<Row>(rows: Row[], query: Partial<PageQuery>, searched?: keyof Row): Page<Row> {
  const { param = '', pageIndex = 1, pageSize = 10 } = query
  const matching = searched ? rows.filter((row) => String(row[searched]).includes(param)) : rows
  const end = Math.max(pageIndex, 1) * pageSize
  return { list: matching.slice(end - pageSize, end), count: matching.length }
}
