import { clickButton } from './platform'
import { expect, test } from './test'

/** The screen `WebView` over the Home tab. It has no address, so the test stores this state and opens Home. */
const openPages = JSON.stringify({
  index: 1,
  routes: [{ name: 'Home', params: { screen: 'Home' } }, { name: 'WebView' }],
})

test("a web page of the platform can open screens of the app, and a page of another site can't", async ({
  page,
  baseURL,
}) => {
  const frame = page.locator('iframe')
  const web = frame.contentFrame()
  const messages = page.getByRole('heading', { name: '消息中心' })
  async function show(address: string) {
    const navigation = page.waitForEvent('framenavigated')
    await frame.evaluate((element, src) => Object.assign(element, { src }), address)
    await navigation
  }

  // The app doesn't run on this page, so it can't overwrite the stored state.
  await page.goto('/developer.html')
  await page.evaluate(
    (state) => sessionStorage.setItem('@orvanta:NAVIGATION_STATE', state),
    openPages,
  )
  await page.goto('/home')
  await expect(web.getByText('应用已连接')).toBeVisible()

  // For the browser, the same page under another host name is another site.
  await show(`${baseURL?.replace('127.0.0.1', 'localhost')}/developer.html`)
  await web.locator('body').evaluate(() => {
    parent.postMessage(JSON.stringify({ type: 'navigate', params: ['RealTime'] }), '*')
  })

  await show(`${baseURL}/developer.html`)
  await expect(web.getByText('应用已连接')).toBeVisible()
  await web.getByRole('button', { name: '发送并取回' }).click()
  await expect(web.getByText('收到 {"id":1}')).toBeVisible()
  await expect(messages).toBeHidden()
  await web.getByRole('button', { name: '打开消息中心' }).click()
  await expect(messages).toBeVisible()
  await clickButton(page, '关闭')
  await page.goBack()
  await expect(messages).toBeHidden()

  // The web page can also open a tab by the name of its route.
  await web.locator('body').evaluate(() => {
    parent.postMessage(JSON.stringify({ type: 'navigate', params: ['Lesson'] }), '*')
  })
  await expect(page.getByRole('tab', { name: '课程', exact: true, selected: true })).toBeVisible()
  await expect(frame).toBeHidden()
})
