import { gzipSync } from 'node:zlib'
import { type Browser, chromium, devices } from '@playwright/test'
import { startSandbox } from '../sandbox/server'
import { findChromium, installChromium } from './chromium'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

const RUNS = 5
const SLOWDOWN = 6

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

/** Types into a form of 200 fields while the browser is slowed down; times each letter until it shows. */
async function type(browser: Browser, address: string): Promise<number[]> {
  const context = await browser.newContext({ ...devices['Pixel 7'], locale: 'zh-CN' })
  const page = await context.newPage()
  await page.goto(`${address}/Questionnaire/Detail?id=3`)
  await page.getByLabel('12:00 入量').focus()
  await page.evaluate(() => {
    const times: number[] = []
    addEventListener(
      'keydown',
      ({ timeStamp }) => {
        requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp)))
      },
      { capture: true },
    )
    Object.assign(window, { times })
  })
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  for (const digit of '31415926535897932384') {
    await page.keyboard.press(digit)
    await page.waitForTimeout(100)
  }
  const times = await page.evaluate(() => (window as unknown as { times: number[] }).times)
  await context.close()
  return times
}

const middle = (figures: number[]) =>
  Math.round(figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0)

main(async () => {
  await Promise.all([buildWeb(), installChromium()])
  const platform = await startSandbox({ port: 0, webRoot: WEB_ROOT })
  const browser = await chromium.launch({
    executablePath: findChromium(),
    chromiumSandbox: process.getuid?.() !== 0,
  })
  const address = `http://localhost:${platform.port}`
  const visits: Awaited<ReturnType<typeof visit>>[] = []
  for (let run = 0; run < RUNS; run++) visits.push(await visit(browser, address))
  const letters = await type(browser, address)
  await browser.close()
  await platform.close()

  console.log(`The Home tab with an empty cache, the middle one of ${RUNS}:`)
  const script = middle(visits.map((one) => one.script / 1024))
  console.log(`  ${script} KB of compressed JavaScript (aim: 365 KB)`)
  console.log(`  ${middle(visits.map((one) => one.drawn))} ms to the first drawn Home screen`)
  console.log(`  ${middle(visits.map((one) => one.memory / 1024 / 1024))} MB of memory`)
  console.log(`Typing into a form of 200 fields, with the browser slowed down ${SLOWDOWN} times:`)
  console.log(`  ${middle(letters)} ms until a letter shows (aim: 50 ms)`)
})
