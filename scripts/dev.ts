import { once } from 'node:events'
import { watch } from 'node:fs'
import { createServer, type IncomingMessage, request } from 'node:http'
import { connect } from 'node:net'
import { pipeline } from 'node:stream'
import { buffer } from 'node:stream/consumers'
import { startSandbox } from '../sandbox/server'
import { greet, PORT } from './greet'
import { main, runAndShow } from './run'

/** The port of the bundler, which serves the app and tells it about changed code. */
const BUNDLER = PORT + 1

async function forward(port: number, { method, url, headers }: IncomingMessage, body: Buffer) {
  const forwarded = request({ port, method, path: url, headers }).end(body)
  const [answer] = (await once(forwarded, 'response')) as [IncomingMessage]
  return answer
}

/** Calls `onChange` after each change in a folder. If a call fails, the next change tries again. */
function watchFolder(folder: string, onChange: () => Promise<void>) {
  let saved: NodeJS.Timeout | undefined
  const watcher = watch(folder, { recursive: true }, () => {
    // Saving a file once may cause several events.
    clearTimeout(saved)
    saved = setTimeout(() => {
      // Many editors replace the file when they save it, and the new one isn't watched yet.
      watcher.close()
      watchFolder(folder, onChange)
      onChange().catch(console.error)
    }, 100)
  })
}

// As in production, one address serves the platform and the app. The bundler, which serves the app, gets
// the requests that the platform doesn't know.
main(async () => {
  let platform = await startSandbox({ port: 0 })
  watchFolder('sandbox', async () => {
    const old = platform
    platform = await startSandbox({ port: 0 })
    await old.close()
    console.log('The local platform has your changes, and its sample data again. Sign in anew.')
  })
  const server = createServer(async (incoming, response) => {
    try {
      const body = await buffer(incoming)
      let answer = await forward(platform.port, incoming, body)
      if (answer.statusCode === 404) answer = await forward(BUNDLER, incoming, body)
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
  process.exit((await runAndShow(`expo start --localhost --port ${BUNDLER}`)) ? 0 : 1)
})
