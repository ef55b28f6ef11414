/*
 * Tests the middleware in a real Express server, called with `fetch`. The last handler records
 * each body as it arrives after `loosenTypes` and replies with a prepared answer, so both
 * directions can be checked.
 */
import type { AddressInfo } from 'node:net'
import express, { json } from 'express'
import { loosenTypes } from './loose'

test('numbers are sent as texts and empty fields are left out, and returned texts become numbers again', async () => {
  const shift = { id: 1, code: '007', name: '', days: [[], ['白班']], note: null }
  const answers: Record<string, unknown> = { '/shift/list': [shift], '/shift/none': [] }
  const received: unknown[] = []
  const app = express().use(json(), loosenTypes, ({ path, body }, response) => {
    received.push(body)
    response.type('json').send(JSON.stringify({ code: 0, msg: '', data: answers[path] }))
  })
  // Port 0 lets the system choose a free port.
  const server = app.listen(0)
  const { port } = server.address() as AddressInfo
  const ask = async (path: string, body: object) => {
    const headers = { 'content-type': 'application/json' }
    const request = { method: 'POST', headers, body: JSON.stringify(body) }
    return (await fetch(`http://127.0.0.1:${port}${path}`, request)).json()
  }

  const loose = { id: '1', code: '007', days: [[], ['白班']] }
  // The empty `name` and the null `note` disappear, but the empty list inside `days` stays, as its
  // position has a meaning.
  expect(await ask('/shift/list', {})).toEqual({ code: '0', msg: null, data: [loose] })
  expect(await ask('/shift/none', loose)).toEqual({ code: '0', msg: null, data: null })
  await ask('/course/list', loose)
  // Skips the first, empty body. The id becomes a number under `/shift`, but not under `/course`,
  // and '007' stays a text.
  expect(received.slice(1)).toEqual([{ ...loose, id: 1 }, loose])
  server.close()
})
