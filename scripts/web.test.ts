import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { refuseSecrets } from './web'

const folder = mkdtempSync(join(tmpdir(), 'web-'))
afterAll(() => rmSync(folder, { recursive: true }))

test('a secret in the web build fails the build', () => {
  const secrets = { botToken: 'pat_123', speechSecretKey: 'key_456' }
  writeFileSync(join(folder, 'index.js'), 'const bot = { id: 7 }')
  expect(() => refuseSecrets(folder, secrets)).not.toThrow()
  writeFileSync(join(folder, 'chunk.js'), 'const speech={key:"key_456"}')
  expect(() => refuseSecrets(folder, secrets)).toThrow(/chunk\.js .*speechSecretKey/)
})
