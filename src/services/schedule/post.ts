import { asList } from '../page'
import { request } from '../request'

/** Names one record to the server. */
export type ById = { id: number | string }

/**
 * Makes the creator of a request that sends what it is given, and that no slice follows. Nearly all
 * requests of the schedule are of this kind.
 */
export const post =
  <Body, Reply = unknown>(path: string) =>
  (data: Body) =>
    request<Reply>((api) => api.post(path, { data }))

/** The same for a whole list. */
export const postForList =
  <Body, Row>(path: string) =>
  (data: Body) =>
    request((api) => api.post<Row[]>(path, { data }).then(asList))
