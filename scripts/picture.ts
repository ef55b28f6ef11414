/*
 * Saves a screenshot of one page of the app under `dist/pictures`. A path is opened on a new web
 * build behind a sandbox of its own, a full address on the server that it names. With `--as`, the
 * browser signs in as that sample user before it opens the page.
 */
import { parseArgs } from 'node:util'
import { chromium, type Page } from '@playwright/test'
import { signIn } from '../e2e/signIn'
import phone from '../playwright.config'
import { startSandbox } from '../sandbox/server'
import { userCalled } from '../sandbox/users'
import { installChromium } from './chromium'
import { main } from './run'
import { buildWeb, WEB_ROOT } from './web'

const USAGE = `npm run picture -- PATH [--as NAME] [--width 390]

PATH is a page such as "/home"; with "http://localhost:8080/home" it comes from the server there.`

/** A page counts as loaded after this time without a request, in milliseconds. */
const QUIET = 1000
/** For pages that never stop loading, such as one with a live stream. */
const TIMEOUT = 10_000

/** Waits until a page has finished its work, and has sent no request for a while. */
async function settle(page: Page) {
  const start = Date.now()
  // Starting the clock here keeps even a page that sends no further request under watch for QUIET.
  let lastRequest = start
  page.on('request', () => {
    lastRequest = Date.now()
  })
  // Each request restarts the quiet time, so a page that asks every 500 ms would hold the loop
  // forever without TIMEOUT.
  while (Date.now() - lastRequest < QUIET && Date.now() - start < TIMEOUT) {
    await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)))
    await page.waitForTimeout(QUIET / 5)
  }
}

/**
 * The caller has to call `close`. It does nothing for a server that was already running, so that
 * one stays up.
 */
async function serve(address: string) {
  if (address.startsWith('http')) return { site: new URL(address).origin, close: async () => {} }
  await Promise.all([buildWeb(), installChromium()])
  const { port, close } = await startSandbox({ port: 0, webRoot: WEB_ROOT })
  return { site: `http://localhost:${port}`, close }
}

main(async () => {
  const { positionals, values } = parseArgs({
    allowPositionals: true,
    options: { as: { type: 'string' }, width: { type: 'string', default: '390' } },
  })
  const [address] = positionals
  if (!address) throw new Error(USAGE)
  const user = values.as && userCalled(values.as)
  if (values.as && !user) throw new Error(`No sample user is called ${values.as}.`)

  const { site, close } = await serve(address)
  const browser = await chromium.launch(phone.use?.launchOptions)
  const page = await browser.newPage({
    ...phone.use,
    viewport: { width: Number(values.width), height: 844 },
  })
  page.on('pageerror', console.error)
  if (user) {
    await page.goto(`${site}/Auth/Login`)
    await signIn(page, user.info.cellPhone)
  }
  await page.goto(new URL(address, site).href)
  await settle(page)

  // At the default width and without `--as`, "/home" becomes "/home  390", then "-home-390", and
  // the file is `home-390.png`.
  const name = [address.replace(/^https?:..[^/]*/, ''), values.as, values.width].join(' ')
  const path = `dist/pictures/${name.replace(/[^\p{L}\d]+/gu, '-').replace(/^-/, '')}.png`
  await page.screenshot({ path, animations: 'disabled' })
  // The path comes from the browser, because a redirect may have led away from `address`.
  console.log(`${path} shows ${new URL(page.url()).pathname}`)
  await browser.close()
  await close()
})
