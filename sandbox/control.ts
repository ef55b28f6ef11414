import { setTimeout as pause } from 'node:timers/promises'
import { json, type RequestHandler, type Response, Router } from 'express'
import { findWebcast, receivedOf } from './api/live'
import { setAhead } from './clock'
import { lapse, lastCode, senderOf } from './logins'
import { endStream } from './stream'
import { findUser } from './users'

/*
 * Lets tests bring about what users meet by chance.
 *
 *   GET  /sandbox/code/:phone   the last code that was sent to a phone
 *   POST /sandbox/lapse         { phone }: her login lapses on every device
 *   POST /sandbox/clock         { minutes }: the platform's clock runs so far ahead
 *   POST /sandbox/stream        { end }: the live streams end in a way of `StreamEnd`, or go on
 *   GET  /sandbox/webcast/:id   the forms, minutes, questions and complaints of its viewers
 *   POST /sandbox/webcast/:id   what changes in its record: it has ended, or has a recording
 *   POST /sandbox/next          { path, … }: a `Disturbance` of its next answers
 */

/** Delays, replaces or loses answers. */
export type Disturbance = {
  /** Only for requests of this user. */
  phone?: string
  /** How many answers; one unless it says more. */
  times?: number
  /** Milliseconds until the answer. */
  delay?: number
  /** Sent in place of the answer: an envelope such as { code: 1, msg: "…" }, or a text. */
  body?: object | string
  status?: number
  headers?: Record<string, string>
  /** What was asked for happens, but the connection breaks off before the answer. */
  isLost?: boolean
}

/** The path is the whole one, such as "/meetapi/vipCenter/vipInfo". */
const disturbances: (Disturbance & { path: string; isMet?: boolean })[] = []

export const control = Router()
  .use(json())
  .get('/code/:phone', ({ params }, response) => {
    response.json(lastCode(params.phone) ?? null)
  })
  .post('/lapse', ({ body }, response) => {
    const user = findUser(body.phone)
    if (user) lapse(user)
    response.sendStatus(user ? 204 : 404)
  })
  .post('/clock', ({ body }, response) => {
    setAhead(body.minutes)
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
    disturbances.push({ times: 1, ...body })
    response.sendStatus(204)
  })

/** What was to be disturbed, and nobody has asked for. */
export const undisturbed = () =>
  disturbances.filter(({ isMet }) => !isMet).map(({ path }) => `Disturbed in vain: ${path}`)

/** The answer has to begin: without a sign of one, a browser sends the request again by itself. */
function loseAnswer(response: Response) {
  response.send = () => {
    response.socket?.end('HTTP/1.1 200 OK\r\ncontent-length: 1\r\n\r\n')
    return response
  }
}

export const disturb: RequestHandler = async (request, response, next) => {
  const phone = senderOf(request.get('token') ?? '', true)?.info.cellPhone
  const found = disturbances.find(
    (one) => one.path === request.path && (!one.phone || one.phone === phone),
  )
  if (!found) return next()
  found.isMet = true
  found.times = (found.times ?? 1) - 1
  if (!found.times) disturbances.splice(disturbances.indexOf(found), 1)

  await pause(found.delay ?? 0)
  if (found.isLost) loseAnswer(response)
  if (found.body === undefined && !found.status) next()
  else
    response
      .status(found.status ?? 200)
      .set(found.headers)
      .send(found.body ?? '')
}
