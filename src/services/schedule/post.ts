import { asList } from '../page'
import { request } from '../request'

/** Names one record to the server. */
export type ById = { id: number | string }

/**
 * Makes the creator of a request that sends what it is given, and that no slice follows. Nearly all
 * requests of the schedule are of this kind. `read` makes the answer what its type says.
 */
export const post =
  <Body, Reply = unknown>(path: string, read?: (answer: Reply) => Reply) =>
  (data: Body) =>
    request<Reply>((api) => api.post<Reply>(path, { data }).then(read))

/** The same for a whole list; `read` gets each row. */
export const postForList =
  <Body, Row>(path: string, read = (row: Row) => row) =>
  (data: Body) =>
    request(async (api) => asList(await api.post<Row[]>(path, { data })).map(read))
