import type { RequestHandler } from 'express'

/**
 * The fields that were numbers before they were sent, such as "nurseScheduling id": the first part of the
 * path, and the field. Other ids are texts.
 */
const numberFields = new Set<string>()

const isEmpty = (value: unknown) =>
  value === '' || value === null || (typeof value === 'object' && !Object.keys(value).length)

/**
 * Turns numbers into texts, and leaves out empty fields. Lists keep their empty items, and the envelope keeps
 * its fields as null.
 */
function loosen(section: string, answer: string): string {
  const envelope = JSON.parse(answer)
  const loose = JSON.stringify(envelope, function (name, value) {
    if (typeof value === 'number') {
      numberFields.add(`${section} ${name}`)
      return String(value)
    }
    if (Array.isArray(this) || !isEmpty(value)) return value
    return this === envelope ? null : undefined
  })
  // In the schedule, the server may send the ids of users as numbers, also inside the JSON text of a week.
  return section === 'nurseScheduling' ? loose.replace(USER_ID, '$1$2') : loose
}

const USER_ID = /((?:userId|createUser)\\?":)\\?"(\d+)\\?"/g

/** Restores the types in a request: the client sends the values back as it has received them. */
const restoreTypes = (section: string, body: unknown) =>
  JSON.parse(JSON.stringify(body), (name, value) => {
    if (name === 'userId' && typeof value === 'number') return String(value)
    return numberFields.has(`${section} ${name}`) && value === String(Number(value))
      ? Number(value)
      : value
  })

/** Imitates the real server, which may send numbers as texts and leave out empty fields. */
export const loosenTypes: RequestHandler = (request, response, next) => {
  const [, section = ''] = request.path.split('/')
  if (request.body) request.body = restoreTypes(section, request.body)
  const send = response.send.bind(response)
  response.send = (answer) => send(typeof answer === 'string' ? loosen(section, answer) : answer)
  next()
}
