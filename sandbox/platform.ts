import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import compression from 'compression'
import express from 'express'
import { bot } from './bot'
import { openChatRooms } from './chatRoom'
import { control, disturb } from './control'
import { map } from './map'
import { pages } from './pages'
import { pictures } from './pictures'
import { restApi } from './rest'
import { themePictures } from './themePictures'
import { uploads } from './uploads'
import { weChat } from './weChat'

export type Options = {
  /** 0 takes any free port. */
  port: number
  /** The folder of the web build, if the platform is to serve it, too. */
  webRoot?: string
}

export async function startPlatform({ port, webRoot }: Options) {
  const app = express()
  app.use(compression())
  app.use('/sandbox', control)
  app.use(disturb)
  app.use('/meetapi', restApi)
  app.use('/bot', bot)
  app.use('/map', map)
  app.use('/wechat', weChat)
  app.use('/uploads', uploads)
  app.use('/pictures/themes', themePictures)
  app.use('/pictures', pictures)
  app.use(pages)
  app.use(express.static(join(__dirname, 'files')))
  if (webRoot) app.use(webBuild(webRoot))

  const server = createServer(app)
  const chatRooms = openChatRooms(server)
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve)
  })
  return {
    port: (server.address() as AddressInfo).port,
    close: () =>
      new Promise<void>((resolve) => {
        chatRooms.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}

/** Files whose names change with their content may be kept for good. */
const isHashed = (path: string) => /[.-][0-9a-f]{32}\./.test(path)

/** Every path that is no file belongs to the app, which finds the screen for it. */
function webBuild(webRoot: string) {
  const files = express.static(webRoot, {
    index: false,
    setHeaders(response, path) {
      const lifetime = isHashed(path) ? 'public, max-age=31536000, immutable' : 'no-cache'
      response.set('cache-control', lifetime)
    },
  })
  return express
    .Router()
    .use(files)
    .get('/{*path}', ({ path }, response) => {
      if (isHashed(path)) response.sendStatus(404)
      else {
        response.sendFile('index.html', { root: webRoot, headers: { 'cache-control': 'no-cache' } })
      }
    })
}
