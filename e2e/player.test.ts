/*
 * Builds the player and its page into one script, then answers `/player` and `/player.js` from
 * routes in the browser. The tests act by mouse, keyboard and touch events, and read position,
 * pause and speed from the `video` element itself. A seek takes effect some time after the action,
 * so its result is polled.
 */
import type { Page } from '@playwright/test'
import { run } from '../scripts/run'
import { expect, test } from './test'

const SCRIPT = 'dist/player.js'
const PAGE = `
  <meta name="viewport" content="width=device-width">
  <style>body { margin: 0 } #root { display: flex; height: 100vh }</style>
  <div id="root"></div>
  <script src="/player.js"></script>`

// One worker builds the page and runs all tests of this file.
test.describe.configure({ mode: 'default' })

test.beforeAll(async () => {
  // Called inside the hook, this extends the hook's own limit to three minutes, for the build.
  test.setTimeout(180_000)
  const entry = '--platform web --dev false --entry-file e2e/pages/player.tsx'
  await run(`expo export:embed ${entry} --bundle-output ${SCRIPT}`)
})

// Playwright tries the handler that was added last first. `/player*` also matches `/player.js`, so
// the script's route must come second, or the script would be answered with HTML.
test.beforeEach(async ({ page }) => {
  await page.route('/player*', (route) => route.fulfill({ contentType: 'text/html', body: PAGE }))
  await page.route('/player.js', (route) => route.fulfill({ path: SCRIPT }))
})

const button = (page: Page, name: string) => page.getByRole('button', { name }).first()
const currentTime = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
const isPaused = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.paused)

async function drag(page: Page, from: [number, number], to: [number, number]) {
  await page.mouse.move(...from)
  await page.mouse.down()
  await page.mouse.move(...to, { steps: 5 })
  await page.mouse.up()
}

test('the user starts a video with a press, and moves it forward and back with a finger', async ({
  page,
}) => {
  await page.goto('/player')
  await button(page, '播放').click()
  await expect.poll(() => currentTime(page)).toBeGreaterThan(0.5)
  await button(page, '暂停').click()
  expect(await isPaused(page)).toBe(true)

  const slider = page.getByRole('slider')
  // A click lands in the middle of the slider, which is 30 s of the one-minute video. The 50
  // pixels from 60 to 110 then add 10 s. At that rate, 280 pixels back would be 56 s, more than
  // the 40 s there are, so the position stops at 0.
  await slider.click()
  await expect.poll(() => currentTime(page)).toBeCloseTo(30, 0)
  await drag(page, [60, 60], [110, 60])
  await expect.poll(() => currentTime(page)).toBeCloseTo(40, 0)
  await drag(page, [300, 60], [20, 60])
  await expect.poll(() => currentTime(page)).toBe(0)
  await expect(page.getByText('00:00')).toBeVisible()
})

for (const canPlayStreams of [true, false]) {
  const browser = canPlayStreams ? 'that can play streams' : 'that needs a library for streams'
  test(`the user changes lesson and speed in full screen, in a browser ${browser}`, async ({
    page,
  }) => {
    if (!canPlayStreams) {
      // The replacement has to be in place before the page's scripts ask the browser what it can
      // play, so it comes before `goto`.
      await page.addInitScript(() => {
        HTMLVideoElement.prototype.canPlayType = () => ''
      })
    }
    await page.goto('/player')
    await button(page, '全屏').click()
    await button(page, '选集').click()
    await expect(page.getByRole('radio', { name: '隔离技术，未解锁' })).toBeDisabled()
    await page.getByRole('radio', { name: '无菌技术' }).click()
    await expect.poll(() => currentTime(page)).toBeGreaterThan(0.5)

    // The video is turned by 90 degrees: a drag down the page moves it forward.
    await drag(page, [300, 100], [300, 200])
    await expect.poll(() => currentTime(page)).toBeGreaterThan(20)
    await button(page, '视频画面').click({ position: { x: 300, y: 100 } })
    await button(page, '视频画面').click({ position: { x: 300, y: 100 } })
    await button(page, '倍速').click()
    const fastest = page.getByRole('radio', { name: '4.0X' })
    // The fastest speed starts at least partly outside the view. The finger then moves from 300 to
    // 100, which has to scroll it in completely.
    await expect(fastest).not.toBeInViewport({ ratio: 1 })
    for (const [type, pageX] of Object.entries({ touchstart: 300, touchmove: 100 })) {
      const touches = [{ identifier: 0, pageX }]
      await fastest.dispatchEvent(type, { touches, changedTouches: touches })
    }
    await expect(fastest).toBeInViewport({ ratio: 1 })
    await page.getByRole('radio', { name: '2.0X' }).click()
    await expect(page.locator('video')).toHaveJSProperty('playbackRate', 2)

    await page.keyboard.press('Escape')
    await expect(button(page, '全屏')).toBeVisible()
    // 390 × 9 / 16 is 219.375, and with 0 decimals a difference below 0.5 passes.
    expect((await page.locator('video').boundingBox())?.height).toBeCloseTo((390 * 9) / 16, 0)
  })
}

test("the user can pause a locked lesson, but can't skip any of it", async ({ page }) => {
  await page.goto('/player?locked')
  await button(page, '播放').click()
  // The length shows that the video has loaded, so the drag has something to act on. With a seek
  // bar, its 200 pixels would add about 40 s.
  await expect(page.getByText('/ 01:00')).toBeVisible()
  await drag(page, [60, 60], [260, 60])
  await button(page, '暂停').click()
  expect(await currentTime(page)).toBeLessThan(10)
  await expect(page.getByRole('slider')).toHaveCount(0)
  await expect(button(page, '倍速')).toHaveCount(0)
})

test('a video that stopped without a network continues where it was', async ({ page, context }) => {
  await page.goto('/player')
  // The video starts from 30 s, so that the limits at the end would reveal a restart from 0.
  await page.getByRole('slider').click()
  await button(page, '播放').click()
  await context.setOffline(true)
  await expect(page.getByText('网络异常，请检查网络设置后重试')).toBeVisible()
  expect(await isPaused(page)).toBe(true)

  await context.setOffline(false)
  await button(page, '重试').click()
  await expect(button(page, '暂停')).toBeVisible()
  await expect.poll(() => currentTime(page)).toBeGreaterThan(30)
  expect(await currentTime(page)).toBeLessThan(40)
})
