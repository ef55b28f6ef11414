import type { Locator } from '@playwright/test'
import { changeResponse, clickButton, expireLogin } from './platform'
import { signIn } from './signIn'
import { tapTwice } from './tapTwice'
import { expect, test } from './test'

test('a visitor can still go back after a reload; a page that she opens by its address has a button to Home', async ({
  page,
}) => {
  const back = page.getByRole('link', { name: '返回' })
  const home = page.getByRole('button', { name: '首页' })
  await page.goto('/home')
  await page.getByRole('link', { name: '科研平台' }).click()
  await expect(page).toHaveURL('/Module/Scientific')
  await page.reload()
  await back.click()
  await expect(page).toHaveURL('/home')

  await page.goto('/Plan/Add?id=7')
  await expect(home).toBeVisible()
  await page.goto('/Plan/Add')
  await expect(back).toBeHidden()
  await expect(home).toBeVisible()
  await expect(page).toHaveURL('/Plan/Add')
  await home.click()
  await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
})

test('after a reload, the back button in the header and the one of the phone lead to the same pages', async ({
  page,
}) => {
  const back = page.getByRole('link', { name: '返回' }).last()
  const pressHeaderBack = () => back.click()
  const pressPhoneBack = () => page.evaluate(() => history.back())
  /** `depth` is the number of pages below this one. The browser's history has one entry for each. */
  async function expectPage(address: string, depth: number) {
    await expect(page).toHaveURL(address)
    await expect.poll(() => page.evaluate(() => history.state.number)).toBe(depth)
  }
  await page.goto('/home')
  await page.getByRole('tab', { name: '我的' }).click()
  await signIn(page)
  for (const [first, second] of [
    [pressHeaderBack, pressPhoneBack],
    [pressPhoneBack, pressHeaderBack],
  ] as const) {
    await page.getByRole('button', { name: '设置' }).click()
    await page.getByText('账户安全').click()
    await page.getByText('注销账户', { exact: true }).click()
    await expectPage('/Setting/Security/CancelAccount', 4)
    await page.reload()
    await back.waitFor()
    await first()
    await expectPage('/Setting/Security', 3)
    await second()
    await expectPage('/Setting/MainPage', 2)
    await first()
    await expectPage('/user/info', 1)
  }
  await pressPhoneBack()
  await expect(page).toHaveURL('/home')
})

test("after a reload, the browser's back button closes one page at a time", async ({ page }) => {
  const back = () => page.evaluate(() => history.back())
  await page.goto('/home')
  await page.getByRole('tab', { name: '我的' }).click()
  await signIn(page)
  await page.getByRole('button', { name: '设置' }).click()
  await page.reload()
  const security = page.getByRole('link', { name: '账户安全' })
  for (let time = 0; time < 2; time += 1) {
    await security.click()
    await expect(page).toHaveURL('/Setting/Security')
    await back()
    await expect(page.getByText('注销账户')).toBeHidden()
    await expect(security).toBeVisible()
    await expect(page).toHaveURL('/Setting/MainPage')
  }
  await back()
  await expect(page).toHaveURL('/user/info')
})

test('after a reload, the address is always that of the page that the user sees', async ({
  page,
}) => {
  await page.goto('/home')
  await page.getByRole('tab', { name: '我的' }).click()
  await signIn(page)
  const settings = page.getByRole('button', { name: '设置' })
  const signOut = page.getByRole('button', { name: '退出登录' })
  const security = page.getByText('注销账户').last()
  await settings.click()
  await page.getByText('账户安全').click()
  await security.waitFor()
  await page.reload()
  await security.waitFor()
  for (const [direction, visible, address] of [
    ['back', signOut, '/Setting/MainPage'],
    ['forward', security, '/Setting/Security'],
    ['back', signOut, '/Setting/MainPage'],
    ['back', settings, '/user/info'],
  ] as const) {
    await page.evaluate((direction) => history[direction](), direction)
    await expect(visible).toBeVisible()
    await expect(page).toHaveURL(address)
  }

  await settings.click()
  await signOut.waitFor()
  await page.reload()
  await signOut.click()
  await page.getByLabel('手机号').waitFor()
  await page.reload()
  await expect(page.getByLabel('手机号')).toBeVisible()
  await expect(page).toHaveURL('/Auth/Login')
})

test('the Tab key keeps the focus inside a dialog, and Escape closes it', async ({ page }) => {
  await page.goto('/home')
  const messages = page.getByRole('button', { name: '消息' })
  await messages.click()
  const dialog = page.getByRole('dialog', { name: '提示' })
  await expect(dialog).toBeVisible()
  const focused = () => page.evaluate(() => document.activeElement?.textContent)
  const focusedButtons: unknown[] = []
  for (let press = 0; press < 3; press += 1) {
    await page.keyboard.press('Tab')
    focusedButtons.push(await focused())
  }
  expect(focusedButtons).toEqual(['随便看看', '确定', '随便看看'])
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(messages).toBeFocused()
})

test("the browser's back button first closes a dialog, and then leaves the page", async ({
  page,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true, selected: true })
  const back = () => page.evaluate(() => history.back())
  await page.goto('/course/list')
  for (const name of ['首页', '会议', '首页']) await page.getByRole('tab', { name }).click()
  await page.getByRole('button', { name: '消息' }).click()
  const dialog = page.getByRole('dialog', { name: '提示' })
  await expect(dialog).toBeVisible()
  await back()
  await expect(dialog).toBeHidden()
  await expect(page).toHaveURL('/home')
  await expect(tab('首页')).toBeVisible()
  await back()
  await expect(page).toHaveURL('/meeting/list')
  await expect(tab('会议')).toBeVisible()
})

test("on the first page that a user opens, the browser's back button also closes a dialog first", async ({
  page,
}) => {
  const back = () => page.evaluate(() => history.back())
  const signatureArea = page.getByLabel('签名区域')
  await page.goto('/sign/1/护理论坛?isNeedSignByHand=Y')
  await page.getByLabel('姓名').fill('外院护士')
  await page.getByRole('button', { name: /手写签名/ }).click()
  await expect(signatureArea).toBeVisible()
  await back()
  await expect(signatureArea).toBeHidden()
  await expect(page.getByLabel('姓名')).toHaveValue('外院护士')
  await back()
  await expect(page).toHaveURL('about:blank')
})

test("a dialog that closes together with its page leaves no entry in the browser's history", async ({
  page,
}) => {
  await page.goto('/home')
  await page.getByRole('tab', { name: '我的' }).click()
  await signIn(page, '13800000005')
  await page.goto('/home')
  await page.getByText('急诊分诊能力提升工作坊').first().click()
  const question = page.getByRole('dialog')
  await question.getByRole('button', { name: '关闭' }).click()
  await expect(question).toBeHidden()
  await expect(page).toHaveURL('/home')
  expect(await page.evaluate(() => history.state.number)).toBe(0)
})

test("on a page without an address of its own, the browser's back button also closes a dialog first", async ({
  page,
}) => {
  await page.goto('/Schedule/AskLeave')
  await signIn(page)
  await clickButton(page, '申请')
  for (const hasReloaded of [false, true]) {
    if (hasReloaded) await page.reload()
    await clickButton(page, '请假类型 请选择')
    const types = page.getByRole('dialog')
    await types.waitFor()
    await page.evaluate(() => history.back())
    await expect(types).toBeHidden()
    await expect(page.getByRole('button', { name: '立即提交' })).toBeVisible()
  }
  await page.evaluate(() => history.back())
  await expect(page.getByRole('button', { name: '申请', exact: true })).toBeVisible()
})

test('a head nurse who goes back after a reload is asked before she loses unsaved changes', async ({
  page,
}) => {
  const back = () => page.evaluate(() => history.back())
  const question = page.getByText('有改动尚未保存，离开后将丢失')
  async function change() {
    await changeResponse(page, '/meetapi/nurseScheduling/info/update', { status: 500 })
    await page.getByRole('radio', { name: '林晓雯 第1天' }).click()
    await clickButton(page, '主班')
  }
  await page.goto('/Schedule/MenuPage')
  await signIn(page, '13800000005')
  await page.getByRole('link', { name: '排班发起' }).click()
  await expect(page).toHaveURL('/Schedule/CreateSchedule')
  await page.reload()
  await change()
  for (let time = 0; time < 3; time += 1) {
    await back()
    await expect(question).toBeVisible()
    await back()
    await expect(question).toBeHidden()
    await expect(page).toHaveURL('/Schedule/CreateSchedule')
  }
  await back()
  await clickButton(page, '离开')
  await expect(page).toHaveURL('/Schedule/MenuPage')

  // The page was opened by its address, so it has no page below it, and its header has a button to Home.
  await page.goto('/Schedule/CreateSchedule')
  await change()
  await clickButton(page, '首页')
  await clickButton(page, '离开')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await expect(question).toBeHidden()
})

test('a visitor who reloads a list or returns to it finds the tab that she has chosen', async ({
  page,
}) => {
  const tab = (name: string, selected?: boolean) => page.getByRole('tab', { name, selected })
  await page.goto('/meeting/list')
  await tab('已结束').click()
  await tab('课程').click()
  await tab('会议').click()
  await expect(tab('已结束', true)).toBeVisible()

  // The address stores the chosen tab as text, but the server expects a number.
  await page.goto('/video/list')
  const chosen = page.waitForRequest(
    (request) => request.url().endsWith('/getLiveList') && request.postDataJSON().isBefore === 1,
  )
  await tab('已结束').click()
  await chosen
  const request = page.waitForRequest('**/getLiveList')
  await page.reload()
  await expect(tab('已结束', true)).toBeVisible()
  expect((await request).postDataJSON()).toMatchObject({ isBefore: 1 })
})

test('a page that is opened from the first page shows a back button each time', async ({
  page,
}) => {
  await page.goto('/video/list')
  for (let time = 0; time < 2; time += 1) {
    await page.getByText('静脉').first().click()
    await expect(page).toHaveURL(/video.detail/)
    await clickButton(page, '返回')
    await expect(page).toHaveURL('/video/list')
  }
})

test('a double tap on a button presses nothing on the page that it opens', async ({ page }) => {
  await page.goto('/Exam/BattleRoom')
  await signIn(page)
  await tapTwice(page, page.getByRole('button', { name: '新建作战' }))
  await expect(page.getByLabel('房间名称')).toBeVisible()
  await expect(page.getByText('请输入房间名称')).toBeHidden()
})

test('a link is dimmed while the user presses it with a finger or a key', async ({ page }) => {
  await page.goto('/home')
  const link = page.getByRole('link', { name: '科研平台' })
  const opacity = (value: string) => expect(link).toHaveCSS('opacity', value)
  await link.hover()
  await page.mouse.down()
  await opacity('0.7')
  await page.mouse.move(0, 0)
  await page.mouse.up()
  await opacity('1')
  await link.focus()
  await page.keyboard.down('Enter')
  await opacity('0.7')
  await page.keyboard.up('Enter')
  await opacity('1')
})

test('a page shows its title and its back button while its code is still loading', async ({
  page,
}) => {
  const title = (name: string) => page.getByRole('heading', { name })
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.goto('/home')
  const search = page.getByText('搜索内容')
  await search.waitFor()
  await page.route('**/*.js', (route) => released.then(() => route.continue()))
  await search.click()
  await expect(title('搜索')).toBeVisible()
  await expect(page.getByRole('status')).toHaveText('加载中')
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL('/home')
  await search.click()
  release()
  await expect(page.getByRole('searchbox')).toBeVisible()
})

test("a page that is opened by its address waits for the user's record, but opens without it after a while", async ({
  page,
}) => {
  const path = '/meetapi/user/userInfo'
  const phone = page.getByRole('link', { name: /^手机号/ })
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('link', { name: '智能会议' }).waitFor()
  await changeResponse(page, path, { delay: 1000 })
  await page.goto('/Setting/Security')
  await phone.waitFor()
  expect(await phone.textContent()).toContain('138****0001')

  await changeResponse(page, path, { delay: 60_000 })
  await page.reload()
  await expect(phone).toContainText('--')
  await expect(phone).toContainText('138****0001')

  await expireLogin(page)
  await page.reload()
  await expect(phone).toContainText('--')
  // The page shows her phone number, so it asks her to sign in.
  await expect(page.getByRole('dialog').getByText('登录已过期，请重新登录')).toBeVisible()
})

/** The page may also have loaded by itself meanwhile. */
const pressIfShown = (retry: Locator) => retry.click({ timeout: 2000 }).catch(() => {})

test('a visitor can try again when a page fails to load, even if a new version was published meanwhile', async ({
  page,
}) => {
  const link = page.getByRole('link', { name: '科研平台' })
  const retry = page.getByRole('button', { name: '重试' })
  await page.goto('/home')
  await link.waitFor()
  await page.context().setOffline(true)
  await link.click()
  await retry.click()
  await expect(retry).toBeVisible()
  await page.context().setOffline(false)
  await pressIfShown(retry)
  await expect(page.getByText('检索推荐')).toBeVisible()

  await page.goto('/home')
  await link.waitFor()
  await page.route('**/*.js', (route) => route.fulfill({ status: 404 }))
  await page.route('**/Module/Scientific', async (route) => {
    const reply = await route.fetch()
    if (route.request().isNavigationRequest()) await page.unroute('**/*.js')
    await route.fulfill({ body: (await reply.text()).replaceAll('.js"', '.js?new"') })
  })
  await link.click()
  await retry.click()
  await expect(page.getByText('检索推荐')).toBeVisible()
  await page.getByRole('link', { name: '返回' }).click()
  await expect(page).toHaveURL('/home')
})

test('a visitor whose network damages the scripts of a page can try again until it loads', async ({
  page,
}) => {
  // The browser reports an error for each script that it can't parse.
  page.removeAllListeners('pageerror')
  const scripts = /\.js/
  const retry = page.getByRole('button', { name: '重试' })
  await page.goto('/home')
  await page.getByRole('link', { name: '科研平台' }).waitFor()
  const portal = { contentType: 'text/html', body: '<html>请先登录医院 Wi-Fi</html>' }
  await page.route(/./, (route) => route.fulfill(portal))
  await page.getByRole('link', { name: '科研平台' }).click()
  await retry.click()
  await expect(retry).toBeVisible()

  await page.unroute(/./)
  await page.route(scripts, async (route) => {
    const body = await (await route.fetch()).text()
    await route.fulfill({ contentType: 'text/javascript', body: body.slice(0, body.length / 2) })
  })
  await retry.click()
  await expect(retry).toBeVisible()
  // Some of the scripts may still be on their way.
  await page.unrouteAll({ behavior: 'wait' })
  await pressIfShown(retry)
  await expect(page.getByText('检索推荐')).toBeVisible()
})

test('a visitor who opens the app without a network is told so, and can try again', async ({
  page,
}) => {
  await page.route('**/index-*.js', (route) => route.abort())
  await page.goto('/home')
  await expect(page.getByText('页面加载失败，请检查网络')).toBeVisible()
  await page.unroute('**/index-*.js')
  await pressIfShown(page.getByRole('button', { name: '重试' }))
  await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
})

test('an unknown address opens Home, and "/download" leads to the page where the app can be downloaded', async ({
  page,
}) => {
  await page.goto('/nowhere/to/be/found')
  await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
  await expect(page).toHaveURL('/home')
  await page.goto('/download')
  await page.waitForURL(({ pathname }) => pathname !== '/download')
  await page.goBack()
  await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
})
