import { createServer } from 'node:http'
import { createServer as createSecureServer } from 'node:https'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import compression from 'compression'
import express, { json } from 'express'
import { bot } from './bot'
import { openChatRooms } from './chatRoom'
import { control, disturb, undisturbed } from './control'
import { fubei } from './fubei'
import { loosely } from './loose'
import { map } from './map'
import { pages } from './pages'
import { pictures } from './pictures'
import { restApi, unanswered } from './rest'
import { stream } from './stream'
import { themePictures } from './themePictures'
import { uploads } from './uploads'
import { weChat } from './weChat'

export type Options = {
  /** 0 takes any free port. */
  port: number
  /** The folder of the web build, if the platform is to serve it, too. */
  webRoot?: string
  /** A key with its certificate: then phones in the same network reach the platform, over https. */
  certificate?: string
  /** Answers as loosely as the server may. */
  isLoose?: boolean
}

export async function startPlatform({ port, webRoot, certificate, isLoose }: Options) {
  const app = express()
  app.use(compression())
  app.use('/sandbox', control)
  app.use(disturb)
  app.use('/meetapi', json({ limit: '10mb' }))
  if (isLoose) app.use('/meetapi', loosely)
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
    /** What whoever uses it has probably misspelt or forgotten. */
    findMistakes: () => [...undisturbed(), ...unanswered],
    close: () =>
      new Promise<void>((resolve) => {
        chatRooms.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}

/** Serves the web build as README asks of every web server. */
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
