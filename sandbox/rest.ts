import { type Request, Router, raw, urlencoded } from 'express'
import { routes } from './api'
import { renewToken, senderOf } from './logins'
import { Refusal } from './routes'
import { readUpload } from './uploads'
import type { User } from './users'

/** The REST API: finds the user by her token, calls the route, and sends its data in an envelope. */
export const restApi = Router()

restApi.use(urlencoded({ extended: false }))
restApi.use(raw({ type: 'multipart/form-data', limit: '50mb' }))

for (const { method, path, isOpen, respond } of routes) {
  restApi[method](path, async (request, response) => {
    const token = request.get('token') ?? ''
    const user = senderOf(token, request.get('noTokenVerify') === 'Y')
    const newToken = user && renewToken(token)
    if (newToken) response.set('newtoken', newToken)

    try {
      if (!user && !isOpen) {
        throw new Refusal(token ? '登录已过期，请重新登录' : '您还未登录，请先登录', 99)
      }
      const { files, fields } = Buffer.isBuffer(request.body)
        ? await readUpload(request)
        : { files: [], fields: request.body ?? request.query }
      const { params } = request
      const data = await respond({ params, body: fields, files, token, user: user as User })
      // A few routes return the bytes of a picture.
      if (Buffer.isBuffer(data)) response.type('png').send(data)
      else response.type('json').send(envelope(request, { code: 0, msg: '', data }))
    } catch (reason) {
      if (!(reason instanceof Refusal)) console.error(reason)
      const { code, msg, data } = reason instanceof Refusal ? reason : new Refusal('请求有误')
      response.type('json').send(envelope(request, { code, msg, data }))
    }
  })
}

/** Requests of the app that have no route. */
export const missingRoutes: string[] = []

restApi.use((request, response) => {
  missingRoutes.push(`Without a route: ${request.method} ${request.path}`)
  const msg = `本地平台还没有模拟这个请求，sandbox/api 里可以添加：${request.method} ${request.path}`
  console.warn(msg)
  response.type('json').send(envelope(request, { code: 404, msg, data: null }))
})

/** In the sample data, "{site}" stands for the address of this server. */
const envelope = (
  { protocol, host }: Request,
  reply: { code: number; msg: string; data: unknown },
) => JSON.stringify(reply).replaceAll('{site}', `${protocol}://${host}`)
