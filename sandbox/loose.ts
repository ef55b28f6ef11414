import type { RequestHandler } from 'express'

/** What went out as a number, such as "nurseScheduling id": the ids of other records are texts. */
const numeric = new Set<string>()

const isEmpty = (value: unknown) =>
  value === '' || value === null || (typeof value === 'object' && !Object.keys(value).length)

/** Numbers become texts, and empty fields are left out. Lists keep their places. */
function loosen(slice: string, answer: string): string {
  const envelope = JSON.parse(answer)
  const loose = JSON.stringify(envelope, function (name, value) {
    if (typeof value === 'number') {
      numeric.add(`${slice} ${name}`)
      return String(value)
    }
    if (Array.isArray(this) || !isEmpty(value)) return value
    return this === envelope ? null : undefined
  })
  // The schedule may write the ids of users as numbers, also inside the text of a plan.
  return slice === 'nurseScheduling' ? loose.replace(USER_ID, '$1$2') : loose
}

const USER_ID = /((?:userId|createUser)\\?":)\\?"(\d+)\\?"/g

/** Reads a number also where the text comes back that it went out as, and the other way round. */
const takeBack = (slice: string, body: unknown) =>
  JSON.parse(JSON.stringify(body), (name, value) => {
    if (name === 'userId' && typeof value === 'number') return String(value)
    return numeric.has(`${slice} ${name}`) && value === String(Number(value))
      ? Number(value)
      : value
  })

/** Lets the platform answer as loosely as the server may: clients have to understand both. */
export const loosely: RequestHandler = (request, response, next) => {
  const [, slice = ''] = request.path.split('/')
  if (request.body) request.body = takeBack(slice, request.body)
  const send = response.send.bind(response)
  response.send = (answer) => send(typeof answer === 'string' ? loosen(slice, answer) : answer)
  next()
}
