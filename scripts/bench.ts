import { gzipSync } from 'node:zlib'
import { type BrowserContextOptions, chromium, devices, type Page } from '@playwright/test'
import { startSandbox } from '../sandbox/server'
import { findChromium, installChromium } from './chromium'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

const RUNS = 5
const SLOWDOWN = 6
const ROWS = 1000

const phone: BrowserContextOptions = { ...devices['Pixel 7'], locale: 'zh-CN' }

const middle = (figures: number[]) =>
  Math.round(figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0)

/** Opens an address with nothing in the cache, and waits for the first thing it draws. */
async function open(page: Page, address: string, drawn: string) {
  const scripts: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.request().resourceType() !== 'script') return
    scripts.push(response.body().then((body) => gzipSync(body).length))
  })
  await page.goto(address, { waitUntil: 'commit' })
  const time = await page.waitForFunction(
    (selector) => document.querySelector(selector) && performance.now(),
    drawn,
  )
  await page.waitForLoadState('networkidle')
  const sizes = await Promise.all(scripts)
  return { time: Number(await time.jsonValue()), size: sizes.reduce((sum, size) => sum + size, 0) }
}

async function memoryOf(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('HeapProfiler.collectGarbage')
  return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024
}

/** Scrolls through a list until all its rows have come. */
async function readLongList(page: Page) {
  await page.route('**/meetInfo/meetInfos', async (route) => {
    const { pageIndex, pageSize } = route.request().postDataJSON()
    const list = Array.from({ length: pageSize }, (_, place) => {
      const id = String((pageIndex - 1) * pageSize + place + 1)
      return {
        id,
        meetName: `第 ${id} 场会议`,
        location: '云州国际会议中心',
        startDate: '2027/01/13',
      }
    })
    await route.fulfill({ json: { code: 0, data: { list, count: ROWS } } })
  })
  await page.getByRole('tab', { name: '会议' }).click()
  await page.getByText('第 1 场会议').hover()
  while (!(await page.getByText(`第 ${ROWS} 场会议`).isVisible())) await page.mouse.wheel(0, 5000)
}

/** Types into a form of 200 fields while the browser is slowed down; times each letter until it shows. */
async function type(page: Page): Promise<number[]> {
  await page.getByLabel('12:00 体温').focus()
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
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  for (const digit of '3.1415926535897932384626433832795') {
    await page.keyboard.press(digit)
    await page.waitForTimeout(100)
  }
  return page.evaluate(() => (window as unknown as { times: number[] }).times)
}

main(async () => {
  await Promise.all([buildWeb(), installChromium()])
  const platform = await startSandbox({ port: 0, webRoot: WEB_ROOT })
  const browser = await chromium.launch({
    executablePath: findChromium(),
    chromiumSandbox: process.getuid?.() !== 0,
  })
  const newPage = async () => (await browser.newContext(phone)).newPage()
  const site = `http://localhost:${platform.port}`

  const home: { time: number; size: number }[] = []
  const empty: number[] = []
  for (let run = 0; run < RUNS; run++) {
    empty.push((await open(await newPage(), `${site}/AILlb`, '#root div div')).time)
    home.push(await open(await newPage(), `${site}/home`, '[role=tab]'))
  }
  const homeTime = middle(home.map(({ time }) => time))
  const emptyTime = middle(empty)
  console.log(`The Home tab with an empty cache, the middle one of ${RUNS}:`)
  console.log(
    `  ${middle(home.map(({ size }) => size / 1024))} KB of compressed JavaScript (aim: 365)`,
  )
  console.log(
    `  ${homeTime} ms to the first drawn Home screen, ${emptyTime} ms to an empty screen:`,
  )
  console.log(`  ${(homeTime / emptyTime).toFixed(2)} times as long (aim: 1.5)`)

  const page = await newPage()
  await open(page, `${site}/home`, '[role=tab]')
  const before = await memoryOf(page)
  await readLongList(page)
  console.log(
    `Memory: ${middle([before])} MB on Home, ${middle([await memoryOf(page)])} MB after ${ROWS} rows`,
  )

  const form = await newPage()
  await form.goto(`${site}/Questionnaire/Detail?id=3`)
  const letters = middle(await type(form))
  console.log(`Typing into a form of 200 fields, with the browser slowed down ${SLOWDOWN} times:`)
  console.log(`  ${letters} ms until a letter shows (aim: 50)`)

  await browser.close()
  await platform.close()
})
