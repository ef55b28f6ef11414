import { asList } from '../page'
import { request } from '../request'

export type ById = { id: number | string }

/** Creates a function that posts its argument to `path`. `read` converts the response. */
export const post =
  <Body, Reply = unknown>(path: string, read?: (answer: Reply) => Reply) =>
  (data: Body) =>
    request<Reply>((api) => api.post<Reply>(path, { data }).then(read))

/** Like `post`, for a response that is a list. `read` converts each row. */
export const postForList =
  <Body, Row>(path: string, read = (row: Row) => row) =>
  (data: Body) =>
    request(async (api) => asList(await api.post<Row[]>(path, { data })).map(read))
