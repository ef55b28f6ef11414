import { type Request, Router, raw, urlencoded } from 'express'
import { Refusal } from './answers'
import { routes } from './api'
import { renewed, senderOf } from './logins'
import { readUpload } from './uploads'
import type { User } from './users'

/** The REST API: finds out who asks, lets the slice answer, and wraps what it says. */
export const restApi = Router()

restApi.use(urlencoded({ extended: false }))
restApi.use(raw({ type: 'multipart/form-data', limit: '50mb' }))

for (const { method, path, isOpen, answer } of routes) {
  restApi[method](path, async (request, response) => {
    const token = request.get('token') ?? ''
    const user = senderOf(token, request.get('noTokenVerify') === 'Y')
    const newToken = user && renewed(token)
    if (newToken) response.set('newtoken', newToken)

    try {
      if (!user && !isOpen) {
        throw new Refusal(token ? '登录已过期，请重新登录' : '您还未登录，请先登录', 99)
      }
      const { files, fields } = Buffer.isBuffer(request.body)
        ? await readUpload(request)
        : { files: [], fields: request.body ?? request.query }
      const { params } = request
      const data = await answer({ params, body: fields, files, token, user: user as User })
      // Some requests ask for the bytes of a picture.
      if (Buffer.isBuffer(data)) response.type('png').send(data)
      else response.type('json').send(envelope(request, { code: 0, msg: '', data }))
    } catch (reason) {
      if (!(reason instanceof Refusal)) console.error(reason)
      const { code, msg, data } = reason instanceof Refusal ? reason : new Refusal('请求有误')
      response.type('json').send(envelope(request, { code, msg, data }))
    }
  })
}

/** What the app has asked for, and nobody has an answer to. */
export const unanswered: string[] = []

restApi.use((request, response) => {
  unanswered.push(`Without an answer: ${request.method} ${request.path}`)
  const msg = `本地平台还没有模拟这个请求，sandbox/api 里可以添加：${request.method} ${request.path}`
  console.warn(msg)
  response.type('json').send(envelope(request, { code: 404, msg, data: null }))
})

/** Sample data writes "{site}" for the address at which this server was reached. */
const envelope = (
  { protocol, host }: Request,
  reply: { code: number; msg: string; data: unknown },
) => JSON.stringify(reply).replaceAll('{site}', `${protocol}://${host}`)
