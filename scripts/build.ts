import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { main, run } from './run'
import { buildWeb } from './web'

async function buildApp(platform: 'android' | 'ios') {
  await run(`expo export --platform ${platform} --output-dir dist/${platform}`)
  console.log(`dist/${platform}`)
}

/** What the native projects are not generated from. */
const NOT_COPIED = ['.expo', '.git', 'android', 'dist', 'ios', 'node_modules']

/** Generates both native projects from `app.config.ts`. Works on a copy, because this changes files. */
async function checkNativeProjects() {
  const copy = mkdtempSync(join(tmpdir(), 'native-'))
  try {
    cpSync('.', copy, { recursive: true, filter: (path) => !NOT_COPIED.includes(path) })
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'))
    await run('expo prebuild --no-install', copy)
    console.log('Both native projects generate.')
  } finally {
    rmSync(copy, { recursive: true })
  }
}

main(async () => {
  await buildWeb({ isTreeShaken: true })
  console.log('dist/web')
  await Promise.all([buildApp('android'), buildApp('ios'), checkNativeProjects()])
})
