import { createServer } from 'node:http'
import { createServer as createSecureServer } from 'node:https'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import compression from 'compression'
import express, { json } from 'express'
import { bot } from './bot'
import { openChatRooms } from './chatRoom'
import { changeResponses, control, unusedChanges } from './control'
import { fubei } from './fubei'
import { loosenTypes } from './loose'
import { map } from './map'
import { pages } from './pages'
import { pictures } from './pictures'
import { missingRoutes, restApi } from './rest'
import { stream } from './stream'
import { themePictures } from './themePictures'
import { uploads } from './uploads'
import { weChat } from './weChat'

export type Options = {
  /** With 0, the platform uses any free port. */
  port: number
  /** The folder of the web build, if the platform should serve it, too. */
  webRoot?: string
  /** A key with its certificate. With it, phones in the same network can open the platform over HTTPS. */
  certificate?: string
  /** Whether the types in responses vary as they do on the real server. */
  isLoose?: boolean
}

export async function startPlatform({ port, webRoot, certificate, isLoose }: Options) {
  const app = express()
  app.use(compression())
  app.use('/sandbox', control)
  app.use(changeResponses)
  app.use('/meetapi', json({ limit: '10mb' }))
  if (isLoose) app.use('/meetapi', loosenTypes)
  app.use('/meetapi', restApi)
  app.use('/bot', bot)
  app.use('/map', map)
  app.use('/wechat', weChat)
  app.use('/fubei', fubei)
  app.use('/videos', stream)
  app.use('/uploads', uploads)
  app.use('/pictures/themes', themePictures)
  app.use('/pictures', pictures)
  app.use(pages)
  app.use(express.static(join(__dirname, 'files')))
  if (webRoot) app.use(webBuild(webRoot))

  const server = certificate
    ? createSecureServer({ key: certificate, cert: certificate }, app)
    : createServer(app)
  const chatRooms = openChatRooms(server)
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, certificate ? '0.0.0.0' : '127.0.0.1', resolve)
  })
  return {
    port: (server.address() as AddressInfo).port,
    /** Requests without a route, and changed responses that were never requested: probably misspelt paths. */
    findMistakes: () => [...unusedChanges(), ...missingRoutes],
    close: () =>
      new Promise<void>((resolve) => {
        chatRooms.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}

/** Serves the web build as README.md describes it. */
function webBuild(webRoot: string) {
  const router = express.Router()
  for (const folder of ['/_expo', '/assets']) {
    const files = express.static(join(webRoot, folder), { immutable: true, maxAge: '1y' })
    router.use(folder, files, (_, response) => void response.sendStatus(404))
  }
  return router
    .use((_, response, next) => {
      response.set('cache-control', 'no-cache')
      next()
    })
    .use(express.static(webRoot, { cacheControl: false, index: false }))
    .get('/{*path}', (_, response) => {
      response.sendFile('index.html', { root: webRoot, cacheControl: false })
    })
}
