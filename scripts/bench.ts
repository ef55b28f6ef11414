/*
 * Measures how quickly the web app starts and reacts on an imitated cheap phone, and prints the
 * figures. First it loads Home several times for this build, and for another whose folder is given
 * as an argument, with a new platform and browser context per visit. The later measurements share
 * one platform and run one after the other: memory before and after a long list, then the delay of
 * key presses and taps. Those pages load at full speed, because `timeEach` slows the processor
 * down just before the actions.
 */
import { resolve } from 'node:path'
import { gzipSync } from 'node:zlib'
import {
  type BrowserContextOptions,
  chromium,
  devices,
  type Locator,
  type Page,
} from '@playwright/test'
import io from 'socket.io-client'
import { signIn } from '../e2e/signIn'
import { startSandbox } from '../sandbox/server'
import { findChromium, installChromium } from './chromium'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

const RUNS = 7
const ROWS = 1000

/** How many times slower the processor runs, to imitate a cheap phone. */
const SLOWDOWN = 6
/** Imitates the network on a ward. */
const WEAK_NETWORK = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 1_600_000 / 8,
}

const phone: BrowserContextOptions = { ...devices['Pixel 7'], locale: 'zh-CN' }

/**
 * Sorts the given array in place. With an even count it takes the upper of the two middle figures:
 * `[10, 20, 30, 40]` gives 30. An empty list gives 0.
 */
const median = (figures: number[]) =>
  Math.round(figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0)

/**
 * `time` is in milliseconds since the navigation began, `size` in bytes after compression.
 */
type Visit = { time: number; size: number }

/** Opens Home with an empty cache, and waits until it shows data from the server. */
async function visit(page: Page, site: string): Promise<Visit> {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', WEAK_NETWORK)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })

  const scripts: Promise<number>[] = []
  // Listens before the navigation, so that no script is missed. The bodies are compressed here, so
  // the size doesn't depend on how the server sends them.
  page.on('response', (response) => {
    if (response.request().resourceType() !== 'script') return
    scripts.push(response.body().then((body) => gzipSync(body).length))
  })
  // Returns as soon as the answer begins, so that the wait below already runs while the page
  // loads.
  await page.goto(`${site}/home`, { waitUntil: 'commit' })
  // Gives `false` until the text appears, then the page's own clock, which leaves out the time
  // that Playwright needs to report back.
  const time = await page.waitForFunction(
    () => document.body.textContent?.includes('学术直播') && performance.now(),
  )
  const sizes = await Promise.all(scripts)
  return { time: Number(await time.jsonValue()), size: sizes.reduce((sum, size) => sum + size, 0) }
}

async function memoryOf(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  // Without this, objects that are no longer in use would count as well.
  await devtools.send('HeapProfiler.collectGarbage')
  return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024
}

async function readLongList(page: Page) {
  // Answers the list's requests here, with as many rows as the page asks for: page 2 of 10 rows
  // gets the ids 11 to 20.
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
  // The wheel scrolls what is under the mouse, so the mouse must rest on the list first.
  await page.getByText('第 1 场会议').hover()
  while (!(await page.getByText(`第 ${ROWS} 场会议`).isVisible())) await page.mouse.wheel(0, 5000)
}

/** Slows the browser down, and measures how long each action takes until its effect is drawn. */
async function timeEach(page: Page, event: 'keydown' | 'click', actions: (() => Promise<void>)[]) {
  // The listener and `times` live in the current document. A navigation during the actions would
  // lose them.
  await page.evaluate((event) => {
    const times: number[] = []
    addEventListener(
      event,
      ({ timeStamp }) => {
        // The frame callback runs before the frame is drawn, and the timer inside it afterwards,
        // so the figure includes the drawing. Capturing makes the listener run ahead of the page's
        // own handlers.
        requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp)))
      },
      { capture: true },
    )
    Object.assign(window, { times })
  }, event)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  for (const action of actions) {
    await action()
    // Leaves time for the last figure to be stored before the next action or the reading of
    // `times`.
    await page.waitForTimeout(100)
  }
  return median(await page.evaluate(() => (window as unknown as { times: number[] }).times))
}

async function type(page: Page, field: string) {
  await page.getByLabel(field).focus()
  // 33 key presses, so the median is the 17th figure in order of size.
  const digits = [...'3.1415926535897932384626433832795']
  return timeEach(
    page,
    'keydown',
    digits.map((digit) => () => page.keyboard.press(digit)),
  )
}

/**
 * Taps the targets one after the other, three times. Reads all positions first, so that the time for that
 * isn't measured. Each measurement begins when the finger leaves the screen.
 */
async function tap(page: Page, targets: Locator[]) {
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })

  const places = await Promise.all(targets.map((target) => target.boundingBox()))
  // The positions are read once and used in all three rounds, so the targets must not move
  // meanwhile. Three targets make nine taps, and the median is the fifth figure.
  const taps = places.map((place) => async () => {
    if (!place) throw new Error('What is to be tapped is out of sight.')
    await touch('touchStart', [{ x: place.x + place.width / 2, y: place.y + place.height / 2 }])
    await page.waitForTimeout(80)
    // The protocol expects no points when the last finger is lifted. The browser then creates the
    // click that `timeEach` listens for.
    await touch('touchEnd', [])
    // Users don't tap faster than this.
    await page.waitForTimeout(400)
  })
  return timeEach(page, 'click', [...taps, ...taps, ...taps])
}

/** Chooses one answer after the other in an exam with 200 questions. */
async function choose(page: Page) {
  await signIn(page)
  // `all()` doesn't wait for elements, so the paper must be there before the choices are
  // collected.
  await page.getByRole('timer').waitFor()
  return tap(page, await page.getByRole('radio').all())
}

/** Assigns the first shifts in the plan of a ward with sixty nurses. */
async function plan(page: Page) {
  await page.route('**/nurseScheduling/info/details', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    // `details` is JSON inside a JSON answer, so it is parsed separately and turned back into a
    // string below. The `+` keeps the ids of the copied nurses distinct from the real ones.
    const rows: { userId: string }[] = JSON.parse(answer.data.details)
    const more = rows
      .slice(0, 60 - rows.length)
      .map((row) => ({ ...row, userId: `${row.userId}+` }))
    const details = JSON.stringify([...rows, ...more])
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, details } } })
  })
  await signIn(page, '13800000005')
  await page.getByRole('radio', { name: '第1天' }).first().click()
  const shifts = ['白班', '主班', '休息'].map((name) =>
    page.getByRole('button', { name, exact: true }),
  )
  // The shift buttons must be drawn before `tap` reads their positions, because it throws for one
  // without a place.
  await shifts[0]?.waitFor()
  return tap(page, shifts)
}

/** Sends twenty messages a second to the chat of a webcast. Returns a function that stops them. */
function sendMessages(site: string) {
  const query = { userId: 'U0', roomId: 'room-1' }
  const room = io(site, { path: '/socket.io/chatRoom', query, forceNew: true })
  let count = 0
  // An interval of 50 ms makes twenty messages a second. The number in the text lets the caller
  // wait for a certain message.
  const timer = setInterval(() => {
    count += 1
    const c = encodeURIComponent(`第 ${count} 个问题：留置针可以留几天，敷料多久换一次？`)
    room.emit('message', JSON.stringify({ n: 'viewer', u: `U${count}`, c, d: '' }))
  }, 50)
  return () => {
    clearInterval(timer)
    room.close()
  }
}

/** Visits the builds in turn, so that other work on this computer affects them equally. */
async function compare(builds: string[], newPage: () => Promise<Page>) {
  const visits = builds.map((): Visit[] => [])
  for (let run = 0; run < RUNS; run++) {
    for (const [place, webRoot] of builds.entries()) {
      // Port 0 lets the system choose a free port, which is then read from `platform.port`.
      const platform = await startSandbox({ port: 0, webRoot: resolve(webRoot) })
      const page = await newPage()
      visits[place]?.push(await visit(page, `http://localhost:${platform.port}`))
      await page.context().close()
      await platform.close()
    }
  }
  // Other work can only make a visit longer, so the quickest visit is the most exact one.
  return visits.map((done) => ({
    size: Math.round(Math.min(...done.map(({ size }) => size / 1024))),
    time: Math.round(Math.min(...done.map(({ time }) => time))),
  }))
}

main(async () => {
  await Promise.all([buildWeb({ isTreeShaken: true }), installChromium()])
  // Chromium refuses to run as root with its sandbox, so it is switched off there. Where `getuid`
  // doesn't exist, as on Windows, it stays on.
  const browser = await chromium.launch({
    executablePath: findChromium(),
    chromiumSandbox: process.getuid?.() !== 0,
  })
  const newPage = async () => (await browser.newContext(phone)).newPage()

  const [own, other] = await compare([WEB_ROOT, ...process.argv.slice(2)], newPage)
  console.log(`The first visit to Home over a weak network, the quickest of ${RUNS}:`)
  console.log(`  ${own?.size} KB of compressed JavaScript (aim: 290)`)
  console.log(`  ${own?.time} ms until it shows what the server knows`)
  if (own && other) {
    // Below 1 means that this build is quicker: 900 ms against 1200 ms gives 0.75.
    const ratio = (own.time / other.time).toFixed(2)
    console.log(
      `  The other build: ${other.size} KB, ${other.time} ms; this one takes ${ratio} of it`,
    )
  }

  const platform = await startSandbox({ port: 0, webRoot: WEB_ROOT })
  const site = `http://localhost:${platform.port}`
  const page = await newPage()
  await page.goto(`${site}/home`)
  await page.getByText('学术直播').waitFor()
  const before = await memoryOf(page)
  await readLongList(page)
  // `median` of a single figure just rounds it. Both figures come from the same page, so their
  // difference shows what the list adds.
  console.log(
    `Memory: ${median([before])} MB on Home, ${median([await memoryOf(page)])} MB after ${ROWS} rows`,
  )

  const form = await newPage()
  await form.goto(`${site}/Questionnaire/Detail?id=3`)
  const paper = await newPage()
  await paper.goto(`${site}/Exam/Detail?id=205&type=MOCK`)
  console.log(`With the browser slowed down ${SLOWDOWN} times (aim: 50):`)
  console.log(`  ${await type(form, '12:00 体温')} ms until a letter shows in a form of 200 fields`)
  console.log(`  ${await choose(paper)} ms until a choice shows in a paper of 200 questions`)

  const ward = await newPage()
  await ward.goto(`${site}/Schedule/CreateSchedule`)
  console.log(`  ${await plan(ward)} ms until a shift shows in the plan of a ward of sixty`)

  const webcast = await newPage()
  await webcast.goto(`${site}/video/detail/1`)
  await webcast.getByLabel('发言').waitFor()
  // Typing is measured once a hundred messages have come, after about five seconds, and the
  // messages go on until it is done.
  const stopMessages = sendMessages(site)
  await webcast.getByText('第 100 个问题').waitFor()
  console.log(`  ${await type(webcast, '发言')} ms in a chat, beside twenty messages a second`)
  stopMessages()

  await browser.close()
  await platform.close()
})
