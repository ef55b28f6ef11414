import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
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

/**
 * Turns on tree shaking, which leaves out unused code. The bundler still calls it unstable, and uses only one
 * processor core for it. More memory for short-lived objects makes the build ten seconds faster.
 */
const TREE_SHAKING =
  'EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH=1 EXPO_UNSTABLE_TREE_SHAKING=1 NODE_OPTIONS=--max-semi-space-size=64'

/** In KB, for the compressed scripts that every visitor loads first. */
const LIMIT = 275

/**
 * Does nothing if neither the sources nor the settings have changed since the last build.
 *
 * `isTreeShaken` turns on tree shaking, which takes a minute longer. Use it for a build that is published, or
 * tested as a whole.
 */
export async function buildWeb({ isTreeShaken = false } = {}) {
  const sources = fingerprint()
  const built = existsSync(MARK) ? readFileSync(MARK, 'utf8') : ''
  if (built === `${sources} shaken` || (built === sources && !isTreeShaken)) return
  console.log('Building the web build …')
  await run(
    `${isTreeShaken ? TREE_SHAKING : ''} expo export --platform web --output-dir ${WEB_ROOT}`,
  )
  spreadCommonCode(WEB_ROOT)
  refuseSecrets(WEB_ROOT, readSettings().secret)
  if (isTreeShaken) refuseSlowStart(WEB_ROOT)
  writeFileSync(MARK, isTreeShaken ? `${sources} shaken` : sources)
}

/**
 * Throws if the scripts that every visitor loads first have grown beyond `LIMIT`, for example because a new
 * version of a package imports more.
 */
function refuseSlowStart(folder: string) {
  const html = readFileSync(join(folder, 'index.html'), 'utf8')
  const scripts = [...html.matchAll(/<script src="[^"]*(\/_expo\/[^"]+)"/g)]
  const sizes = scripts.map(([, path = '']) => gzipSync(readFileSync(join(folder, path))).length)
  const size = Math.round(sizes.reduce((sum, one) => sum + one, 0) / 1024)
  if (size <= LIMIT) return
  throw new Error(
    `Every visitor would load ${size} KB of scripts first, and ${LIMIT} KB are the limit.`,
  )
}

/** Throws if the web build contains the value of a secret setting: anyone can read the web build. */
export function refuseSecrets(folder: string, secrets: Record<string, string>) {
  for (const file of filesIn(folder)) {
    const content = readFileSync(file)
    const leak = Object.entries(secrets).find(([, value]) => value && content.includes(value))
    if (leak) throw new Error(`${file} holds the secret setting "${leak[0]}".`)
  }
}
