import type { Page, PageQuery } from '@/services/page'
import type { RequestAction } from '@/services/request'
import { hasProfile, type User } from './users'

/** The parts of a path that stand for a value: "/getCode/:phone" has the parameter `phone`. */
type Params<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & Params<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown

/** What an answer may ask about its request. */
type Request<Path extends string, Sender> = {
  params: Params<Path>
  /** The fields sent along: the body, or the query of a GET. */
  // biome-ignore lint/suspicious/noExplicitAny: anybody may send anything; each answer says what it reads
  body: any
  /** The files of an upload. */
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
  answer: (request: Request<string, User>) => unknown
}

const routes = (table: object, isOpen: boolean): Route[] =>
  Object.entries(table).map(([key, answer]) => {
    const [method, path] = key.split(' ') as [string, string]
    return { method: method.toLowerCase() as Route['method'], path, isOpen, answer }
  })

/**
 * The answers of a slice: "METHOD /path" and what the client gets, or a thrown `Refusal`. Only
 * signed-in users get them.
 */
export const answers = <Path extends string>(table: Table<Path, User>) => routes(table, false)

/** Answers that everybody gets; for somebody who hasn't signed in `user` is undefined. */
export const openAnswers = <Path extends string>(table: Table<Path, User | undefined>) =>
  routes(table, true)

/** What a request creator of the client counts on. An answer declares it, so that both agree. */
export type Reply<Creator extends (...args: never) => RequestAction<unknown>> = Awaited<
  ReturnType<ReturnType<Creator>['promise']>
>

/** Ends a request in a failure. The client shows `msg` to the user. */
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

/** Refuses, with code 90, what needs to know who the user is. */
export function requireProfile(user: User) {
  if (!hasProfile(user)) throw new Refusal('您的个人信息还未完善，请先完善个人信息', 90)
}

/** One page of a list, as its request asks for it; a search looks into the field `searched`. */
export function page<Row>(rows: Row[], query: Partial<PageQuery>, searched?: keyof Row): Page<Row> {
  const { param = '', pageIndex = 1, pageSize = 10 } = query
  const matching = searched ? rows.filter((row) => String(row[searched]).includes(param)) : rows
  const end = Math.max(pageIndex, 1) * pageSize
  return { list: matching.slice(end - pageSize, end), count: matching.length }
}
