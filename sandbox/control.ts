import { setTimeout as pause } from 'node:timers/promises'
import { json, type RequestHandler, type Response, Router } from 'express'
import { findWebcast, receivedOf } from './api/live'
import { setClockAhead } from './clock'
import { endLogins, lastCode, senderOf } from './logins'
import { endStream } from './stream'
import { findUser } from './users'

/*
 * With these requests, tests cause what otherwise happens by chance.
 *
 *   GET  /sandbox/code/:phone   returns the last code that was sent to a phone
 *   POST /sandbox/expire        { phone }: the user's login expires on every device
 *   POST /sandbox/clock         { minutes }: the platform's clock is set ahead of the real time
 *   POST /sandbox/stream        { end }: all live streams end in this way (see `StreamEnd`), or continue
 *   GET  /sandbox/webcast/:id   returns the forms, watched minutes, questions and complaints of the viewers
 *   POST /sandbox/webcast/:id   changes fields of the webcast's record
 *   POST /sandbox/next          { path, … }: changes the next responses of a path (see `ResponseChange`)
 */

export type ResponseChange = {
  /** Only responses to this user are changed. */
  phone?: string
  /** How many responses are changed. The default is 1. */
  times?: number
  /** Milliseconds before the request is handled. */
  delay?: number
  /** Replaces the response: an object such as { code: 1, msg: "…" }, or a text. */
  body?: object | string
  status?: number
  headers?: Record<string, string>
  /** The request is carried out, but the connection breaks off before the response. */
  isLost?: boolean
}

/** `path` is a whole path, such as "/meetapi/vipCenter/vipInfo". */
const changes: (ResponseChange & { path: string; isUsed?: boolean })[] = []

export const control = Router()
  .use(json())
  .get('/code/:phone', ({ params }, response) => {
    response.json(lastCode(params.phone) ?? null)
  })
  .post('/expire', ({ body }, response) => {
    const user = findUser(body.phone)
    if (user) endLogins(user)
    response.sendStatus(user ? 204 : 404)
  })
  .post('/clock', ({ body }, response) => {
    setClockAhead(body.minutes)
    response.sendStatus(204)
  })
  .post('/stream', ({ body }, response) => {
    endStream(body.end)
    response.sendStatus(204)
  })
  .get('/webcast/:id', ({ params }, response) => {
    response.json(receivedOf(params.id))
  })
  .post('/webcast/:id', ({ params, body }, response) => {
    Object.assign(findWebcast(params.id), body)
    response.sendStatus(204)
  })
  .post('/next', ({ body }, response) => {
    changes.push({ times: 1, ...body })
    response.sendStatus(204)
  })

/** Paths whose next response should have been changed, but which nobody has requested. */
export const unusedChanges = () =>
  changes.filter(({ isUsed }) => !isUsed).map(({ path }) => `Changed, but never requested: ${path}`)

/** The response has to begin before the connection ends: otherwise a browser repeats the request by itself. */
function loseResponse(response: Response) {
  response.send = () => {
    response.socket?.end('HTTP/1.1 200 OK\r\ncontent-length: 1\r\n\r\n')
    return response
  }
}

export const changeResponses: RequestHandler = async (request, response, next) => {
  const phone = senderOf(request.get('token') ?? '', true)?.info.cellPhone
  const change = changes.find(
    (one) => one.path === request.path && (!one.phone || one.phone === phone),
  )
  if (!change) return next()
  change.isUsed = true
  change.times = (change.times ?? 1) - 1
  if (!change.times) changes.splice(changes.indexOf(change), 1)

  await pause(change.delay ?? 0)
  if (change.isLost) loseResponse(response)
  if (change.body === undefined && !change.status) next()
  else
    response
      .status(change.status ?? 200)
      .set(change.headers)
      .send(change.body ?? '')
}
