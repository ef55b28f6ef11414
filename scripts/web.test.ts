/*
 * Checks that a web build is refused if it contains a secret or lacks a module. The tests write
 * tiny builds into one temporary folder, which is removed at the end.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { spreadCommonCode } from './chunks'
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

test('a module that is missing in the web build fails the build', () => {
  const scripts = join(folder, '_expo/static/js/web')
  const build = (common: string) => {
    // The previous call left renamed files here, which would otherwise be read as part of this
    // build.
    rmSync(scripts, { recursive: true, force: true })
    mkdirSync(scripts, { recursive: true })
    const start = {
      '__expo-metro-runtime-1.js': 'run()',
      '__common-2.js': common,
      'index-3.js':
        '__d((d)=>load(0)(d[0],d.paths),1,{"0":2,"paths":{"2":"/web/Exam-4.js"}});\n__r(1)',
    }
    const tags = Object.keys(start).map((name) => `<script src="/web/${name}"></script>`)
    writeFileSync(join(folder, 'index.html'), tags.join(''))
    for (const [name, code] of Object.entries({ ...start, 'Exam-4.js': '__d(()=>{},2,[3]);' }))
      writeFileSync(join(scripts, name), code)
    spreadCommonCode(folder)
  }
  build('__d(()=>{},3,[4]);\n__d(()=>{},4,[]);')
  // Modules 3 and 4 are small and needed only by `Exam-4.js`, so they are copied into it. The
  // common file goes away, which leaves three of the four files.
  expect(readdirSync(scripts)).toHaveLength(3)
  // Module 3 still imports 4 here, but no file defines it.
  expect(() => build('__d(()=>{},3,[4]);')).toThrow(/Exam-.* can't load module 4/)
})
