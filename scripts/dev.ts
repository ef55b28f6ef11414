import { once } from 'node:events'
import { watch } from 'node:fs'
import { createServer, type IncomingMessage, request } from 'node:http'
import { connect } from 'node:net'
import { pipeline } from 'node:stream'
import { buffer } from 'node:stream/consumers'
import { startSandbox } from '../sandbox/server'
import { greet, PORT } from './greet'
import { main, show } from './run'

/** The port of the bundler, which serves the app and tells it about changed code. */
const BUNDLER = PORT + 1

async function ask(port: number, { method, url, headers }: IncomingMessage, body: Buffer) {
  const question = request({ port, method, path: url, headers }).end(body)
  const [answer] = (await once(question, 'response')) as [IncomingMessage]
  return answer
}

/** Takes up each change in a folder; one that breaks off is told, and the next one mends it. */
function follow(folder: string, takeUp: () => Promise<void>) {
  let saved: NodeJS.Timeout | undefined
  const watcher = watch(folder, { recursive: true }, () => {
    // One save may be told several times.
    clearTimeout(saved)
    saved = setTimeout(() => {
      // Many editors put a new file in the place of the old one, and that isn't watched yet.
      watcher.close()
      follow(folder, takeUp)
      takeUp().catch(console.error)
    }, 100)
  })
}

// One address for both, as in production: the bundler gets what the platform doesn't know.
main(async () => {
  let platform = await startSandbox({ port: 0 })
  follow('sandbox', async () => {
    const old = platform
    platform = await startSandbox({ port: 0 })
    await old.close()
    console.log('The local platform has your changes, and its sample data again. Sign in anew.')
  })
  const server = createServer(async (question, response) => {
    try {
      const body = await buffer(question)
      let answer = await ask(platform.port, question, body)
      if (answer.statusCode === 404) answer = await ask(BUNDLER, question, body)
      response.writeHead(answer.statusCode ?? 502, answer.headers)
      pipeline(answer, response, () => {})
    } catch {
      response.writeHead(502).end('The bundler is not ready yet. Please reload.')
    }
  })
  server.on('upgrade', ({ url, rawHeaders }, socket, head) => {
    const target = connect(url?.startsWith('/socket.io/') ? platform.port : BUNDLER, 'localhost')
    const headers = rawHeaders.map((part, i) => part + (i % 2 ? '\r\n' : ': '))
    target.write(`GET ${url} HTTP/1.1\r\n${headers.join('')}\r\n`)
    target.write(head)
    pipeline(socket, target, socket, () => {})
  })
  await once(server.listen(PORT, 'localhost'), 'listening')
  greet()
  process.exit((await show(`expo start --localhost --port ${BUNDLER}`)) ? 0 : 1)
})
