/*
 * Drives Home and the pages reached from it in a browser, as a visitor, a nurse, a head nurse and
 * a manager. A test that needs special answers sets them up first, through page.route() or
 * changeResponse(), and then loads or reopens the page, because a request sent earlier would get
 * the ordinary answer. Where something must not appear or move, the test first waits for a sign
 * that the page has got far enough, since the check could pass at once on an unfinished page.
 */
import { changeResponse, clickButton, holdResponses, REFUSAL } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

test('a new visitor sees the welcome pages once; after that, the app opens on Home', async ({
  page,
}) => {
  const home = page.getByText('首页').first()
  await page.goto('/')
  await page.getByRole('button', { name: '立即体验' }).click()
  await expect(home).toBeVisible()
  await page.reload()
  await expect(home).toBeVisible()
})

test('a nurse is reminded of an unfinished exam once each time she comes to Home', async ({
  page,
}) => {
  const path = '**/paperUser/getUndoneTest'
  const body = { code: 0, data: { paperId: '7', paperName: '三基理论考试' } }
  // Each request gets the same unfinished exam, so how often the reminder opens depends on the
  // page alone.
  await page.route(path, (route) => route.fulfill({ json: body }))
  await page.goto('/Message/Detail?id=202')
  await page.getByRole('button', { name: '收藏' }).click()
  await signIn(page)
  // The answer to the star is held until saveStar() lets it go, so that it arrives after she has
  // closed the reminder on Home.
  const saveStar = await holdResponses(page, '/healthScienceCollect/collectArtical')
  await page.getByRole('button', { name: '收藏' }).click()
  await clickButton(page, '首页')
  const reminder = page.getByRole('dialog')
  await clickButton(reminder, '关闭')
  await expect(reminder).toBeHidden()

  // Home loads again, because it may show what she has changed on the page before.
  const [answer] = await Promise.all([page.waitForResponse(path), saveStar()])
  await answer.finished()
  // toBeHidden() passes at once while the dialog is still closed, so a second reminder gets half a
  // second to show up.
  await page.waitForTimeout(500)
  await expect(reminder).toBeHidden()
  await page.getByRole('tab', { name: '课程' }).click()
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(reminder).toBeVisible()
})

test('a visitor reloads all parts of Home that failed to load with one press', async ({ page }) => {
  const paths = [
    'meetInfo/banners/index',
    'menu/getMobileMenuList/mobileFunction',
    'meetInfo/meetInfos',
    'new/course/courseMainInfoList',
    'healthScience/healthSciences',
  ]
  for (const path of paths) {
    // The test counts on a refusal being used up by one request: the retry must get the ordinary
    // answers.
    await changeResponse(page, `/meetapi/${path}`, REFUSAL)
  }
  await page.goto('/home')
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toHaveCount(5)
  await retry.first().click()
  await expect(retry).toHaveCount(0)
  const meeting = page.getByRole('link', { name: '第十二届云州心血管护理学术会议' })
  // One in a banner, and one in the list of meetings.
  await expect(meeting).toHaveCount(2)
})

test('the menu on Home moves nothing when it arrives late, and is there at once at the next start', async ({
  page,
}) => {
  const below = page.getByRole('link', { name: '我的考试' })
  const menu = page.getByRole('link', { name: '学术直播' })
  await changeResponse(page, '/meetapi/menu/getMobileMenuList/mobileFunction', { delay: 1000 })
  await page.goto('/home')
  await below.waitFor()
  await expect(menu).toBeHidden()
  // Measured while the menu is still on its way, which the delay of one second allows.
  const place = await below.boundingBox()
  await menu.waitFor()
  expect(await below.boundingBox()).toEqual(place)

  // With the request aborted, the menu can only come from what the app kept at the first start.
  await page.route('**/mobileFunction', (route) => route.abort())
  await page.reload()
  await menu.waitFor()
  expect(await below.boundingBox()).toEqual(place)
})

test("the services on a head nurse's own page stay in their places when she reloads it", async ({
  page,
}) => {
  const schedule = page.getByRole('link', { name: '院内排班' })
  const below = page.getByRole('link', { name: '推广员' })
  await page.goto('/user/info')
  await signIn(page, '13800000005')
  await schedule.waitFor()
  const place = await below.boundingBox()
  // The handler neither answers nor aborts, so the request stays open and the page is measured
  // while it waits.
  await page.route('**/getIsManager', () => {})
  await page.reload()
  await below.waitFor()
  expect(await below.boundingBox()).toEqual(place)
})

test('a visitor opens the tabs with all meetings and all courses from Home', async ({ page }) => {
  const data = [{ functionKey: 'Lesson', functionName: '选课中心' }]
  await page.route('**/mobileFunction', (route) => route.fulfill({ json: { code: 0, data } }))
  const tabs = {
    智能会议: '会议',
    选课中心: '课程',
    '会议培训，查看更多': '会议',
    '在线课程，查看更多': '课程',
  }
  for (const [link, tab] of Object.entries(tabs)) {
    await page.goto('/home')
    await page.getByRole('link', { name: link }).click()
    await expect(page.getByRole('tab', { name: tab, selected: true })).toBeVisible()
  }
})

test("every link on Home and on a manager's own page opens a page that works", async ({ page }) => {
  // There are about thirty links.
  test.slow()
  await page.goto('/Auth/Login')
  // This user manages a hospital: nobody else has as many links.
  await signIn(page, '13800000003')
  const dialog = page.getByRole('dialog')
  for (const [address, slowestLink, lastLink] of [
    ['/home', '学会官网', '精彩直播'],
    ['/user/info', '收费统计', '会员兑换'],
  ] as const) {
    await page.goto(address)
    await page.getByRole('link', { name: slowestLink }).waitFor()
    const title = await page.title()
    const links = page.getByRole('link')
    // allInnerTexts() takes the links as they are without waiting, hence the wait for the slowest
    // one.
    const names = await links.allInnerTexts()
    const end = names.findIndex((name) => name.startsWith(lastLink))
    // The last link is included: with end at 4, slice(0, 5) gives the places 0 to 4. Links are
    // found by place, so the page must list them in the same order after each return.
    for (const [place, name] of names.slice(0, end + 1).entries()) {
      await links.nth(place).click()
      await expect
        .poll(async () => (await dialog.isVisible()) || (await page.title()) !== title, name)
        .toBe(true)
      // A dialog opens if the page isn't available yet, or belongs to another site.
      if (await dialog.isVisible()) {
        await page.keyboard.press('Escape')
        continue
      }
      // This waits for loading to end; only then does a missing retry button mean that no part has
      // failed.
      await expect(page.getByText('加载中'), name).toHaveCount(0)
      await expect(page.getByRole('button', { name: '重试' }), name).toHaveCount(0)
      await page.goBack()
      await expect(page).toHaveTitle(title)
    }
  }
})

test('a nurse who has left an exam is asked on Home to finish it, also when the first response is lost', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await expect(page.getByText('林晓雯')).toBeVisible()
  const exam = { paperId: '7', paperName: '三基理论考试' }
  const path = '/meetapi/paperUser/getUndoneTest'
  // Changes to one path are taken in order: the first request gets 502, the next one the exam. The
  // dialog can therefore open only if the page asks again.
  await changeResponse(page, path, { status: 502 })
  await changeResponse(page, path, { body: { code: 0, data: exam } })
  await page.getByRole('tab', { name: '首页' }).click()
  await expect(page.getByRole('dialog')).toContainText('您有未完成的考试《三基理论考试》')
  await page.getByRole('button', { name: '去完成' }).click()
  await expect(page).toHaveURL(/Exam\/Detail\?id=7/)
})

test('a nurse whose record is missing is led to her own hospital, not to the list of all', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await expect(page.getByText('林晓雯')).toBeVisible()
  // After the reload the app can't fetch her record. The first press must report an error, and the
  // second, once the route is removed, must find her hospital.
  await page.route('**/user/userInfo', (route) => route.abort())
  await page.reload()
  const hospital = page.getByRole('link', { name: '所属医院' })
  await hospital.click()
  await expect(page.getByText('网络有误')).toHaveCount(2)
  await page.unroute('**/user/userInfo')
  await hospital.click()
  await expect(page).toHaveURL(/Hospital\/Detail\?hospitalAccount=YZYY01/)
})

test('a visitor swipes from the first banner back to the last one, and forward again', async ({
  page,
}) => {
  await page.goto('/home')
  const first = page.getByRole('link', { name: '第十二届云州心血管护理学术会议' }).first()
  const last = page.getByRole('link', { name: '专科护士直播课堂，每周四晚七点' })
  await expect(first).toBeInViewport()

  // Touches are sent through the DevTools protocol, which Playwright offers for Chromium only.
  const devtools = await page.context().newCDPSession(page)
  async function swipe(from: number, to: number) {
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
      devtools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: xs.map((x) => ({ x, y: 180 })),
      })
    await touch('touchStart', from)
    // Ten even steps: from 80 to 330 they are 25 apart, so 105, 130 and so on up to 330.
    for (let step = 1; step <= 10; step++)
      await touch('touchMove', from + ((to - from) * step) / 10)
    await touch('touchEnd')
  }
  await swipe(80, 330)
  // A ratio of 1 waits until the banner is fully in view, so the next swipe doesn't start in the
  // middle of a slide.
  await expect(last).toBeInViewport({ ratio: 1 })
  await swipe(330, 80)
  await expect(first).toBeInViewport({ ratio: 1 })
})

test.describe('on an Android phone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/130' })

  test('a course page passes the course to the app through the clipboard, and Home leaves the clipboard unchanged', async ({
    page,
    context,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write'])
    const copied = () => page.evaluate(() => navigator.clipboard.readText())
    await page.goto('/home')
    await page.evaluate(() => navigator.clipboard.writeText('她的笔记'))
    // The wait starts before the press, so a quick change of address can't be missed.
    const left = page.waitForURL('/open-app')
    await page.getByRole('button', { name: '打开' }).click()
    await left
    expect(await copied()).toBe('她的笔记')

    await page.goto('/course/detail/4')
    await page.getByRole('button', { name: '打开' }).click()
    await page.waitForURL('/open-app')
    expect(await copied()).toContain('CourseDetail')
  })
})
