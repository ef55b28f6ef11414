import { gzipSync } from 'node:zlib'
import { type Browser, chromium, devices } from '@playwright/test'
import { startSandbox } from '../sandbox/server'
import { findChromium, installChromium } from './chromium'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

const RUNS = 5

/** Opens the Home tab as somebody who saw the welcome pictures, but has nothing in her cache. */
async function visit(browser: Browser, address: string) {
  const context = await browser.newContext({ ...devices['Pixel 7'], locale: 'zh-CN' })
  const page = await context.newPage()
  const home = page.getByText('首页').first()
  await page.goto(address)
  await page.getByRole('button', { name: '立即体验' }).click()
  await home.waitFor()

  const devtools = await context.newCDPSession(page)
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
  const scripts: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() !== 'script') return
    scripts.push(response.body().then((body) => gzipSync(body).length))
  })
  const start = performance.now()
  await page.reload({ waitUntil: 'commit' })
  await home.waitFor()
  const drawn = performance.now() - start
  await page.waitForLoadState('networkidle')
  const script = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0)

  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  await context.close()
  return { script, drawn, memory: usedSize }
}

main(async () => {
  await Promise.all([buildWeb(), installChromium()])
  const platform = await startSandbox({ port: 0, webRoot: WEB_ROOT })
  const browser = await chromium.launch({
    executablePath: findChromium(),
    chromiumSandbox: process.getuid?.() !== 0,
  })
  const visits: Awaited<ReturnType<typeof visit>>[] = []
  for (let run = 0; run < RUNS; run++) {
    visits.push(await visit(browser, `http://localhost:${platform.port}`))
  }
  await browser.close()
  await platform.close()

  const median = (figure: keyof (typeof visits)[0]) =>
    visits.map((one) => one[figure]).sort((a, b) => a - b)[Math.floor(RUNS / 2)] ?? 0
  console.log(`The Home tab with an empty cache, the middle one of ${RUNS}:`)
  console.log(`  ${Math.round(median('script') / 1024)} KB of compressed JavaScript (aim: 365 KB)`)
  console.log(`  ${Math.round(median('drawn'))} ms to the first drawn Home screen`)
  console.log(`  ${Math.round(median('memory') / 1024 / 1024)} MB of memory`)
})
