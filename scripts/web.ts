import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { publishSettings, readSettings } from '../src/config/settings'
import { spreadCommonCode } from './chunks'
import { run } from './run'

export const WEB_ROOT = 'dist/web'
const MARK = 'dist/web.built'
const SOURCES =
  'src public index.ts app.config.ts metro.config.js babel.config.js package-lock.json'

const filesIn = (path: string): string[] =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap((name) => filesIn(join(path, name)))
    : [path]

function fingerprint() {
  const hash = createHash('sha256').update(JSON.stringify(publishSettings()))
  for (const file of SOURCES.split(' ').flatMap(filesIn))
    hash.update(file).update(readFileSync(file))
  return hash.digest('hex')
}

/** Bundles the web build, unless neither sources nor settings changed since the last time. */
export async function buildWeb() {
  const sources = fingerprint()
  if (existsSync(MARK) && readFileSync(MARK, 'utf8') === sources) return
  console.log('Building the web build …')
  await run(`expo export --platform web --output-dir ${WEB_ROOT}`)
  spreadCommonCode(WEB_ROOT)
  refuseSecrets(WEB_ROOT, readSettings().secret)
  writeFileSync(MARK, sources)
}

/** Anyone can read the web build. Throws when the value of a secret setting lies in it. */
export function refuseSecrets(folder: string, secrets: Record<string, string>) {
  for (const file of filesIn(folder)) {
    const content = readFileSync(file)
    const leak = Object.entries(secrets).find(([, value]) => value && content.includes(value))
    if (leak) throw new Error(`${file} holds the secret setting "${leak[0]}".`)
  }
}
