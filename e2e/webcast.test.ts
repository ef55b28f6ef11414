import { setTimeout as pause } from 'node:timers/promises'
import type { Locator, Page } from '@playwright/test'
import io from 'socket.io-client'
import { disturb, lapse, press, setAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

// Webcasts begin by the clock of the platform, which knows no time zones.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone })

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

/** The stream is there, and moves. */
async function expectStream(page: Page) {
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  let last = await time()
  // A stream that is opened again counts from its own beginning.
  await expect
    .poll(async () => {
      const before = last
      last = await time()
      return last > before
    })
    .toBe(true)
}

/** What stands in the bars over the picture: they go by themselves, and come with a press on it. */
const inBars = (page: Page, part: Locator, use: (part: Locator) => Promise<void>) =>
  expect(async () => {
    if (!(await part.isVisible())) await press(page, '视频画面')
    await use(part)
  }).toPass()

const expectViewers = (page: Page, count: number) =>
  inBars(page, page.getByLabel(/人观看/), (number) =>
    expect(number).toHaveText(String(count), { timeout: 1000 }),
  )

/** The paths of all requests to the platform, as they go out. */
function listen(page: Page) {
  const sent: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    if (pathname.startsWith('/meetapi')) sent.push(pathname.replace('/meetapi', ''))
  })
  return sent
}

test('a sign-in, the form of the organiser or a registration leads to the stream', async ({
  page,
}) => {
  const sent = listen(page)

  await test.step('a sign-in, also after she has closed the popup', async () => {
    await page.goto('/video/detail/23')
    await press(page, '关闭')
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    await press(page, '登录')
    await signIn(page)
    await expectStream(page)
  })

  await test.step('the form, once', async () => {
    await page.goto('/video/detail/2')
    await page.getByRole('dialog').getByRole('button', { name: '去填写' }).click()
    await page.getByLabel('单位').fill('云州市第一人民医院')
    await press(page, '提交表单')
    await press(page, '去观看')
    await expectStream(page)

    const before = sent.length
    await page.reload()
    await expectStream(page)
    expect(sent.slice(before).sort()).toEqual([
      '/chatRoom/getChatContentInfoList',
      '/chatRoom/getChatRoom/2',
      '/getLiveDetail',
      '/user/userInfo',
    ])
  })

  await test.step('a form that is only offered leads back to the webcast', async () => {
    await page.goto('/video/detail/30')
    await press(page, '填写表单')
    await press(page, '提交表单')
    await press(page, '去观看')
    await expectStream(page)
    await press(page, '首页')
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  })

  await test.step('a registration', async () => {
    await page.goto('/video/detail/25')
    await expect(page.getByText('报名进行中')).toBeVisible()
    await press(page, '报名观看')
    await expectStream(page)
  })

  await test.step('only a sign-in, where she is registered and her login has lapsed', async () => {
    await lapse(page)
    await page.reload()
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    await press(page, '登录')
    await signIn(page)
    await expectStream(page)
  })

  await test.step('a registration that is over leads nowhere, and says so', async () => {
    await page.goto('/video/detail/27')
    await expect(page.getByText('报名已结束').first()).toBeVisible()
    await press(page, '查看会议')
    await expect(page).toHaveURL(/meeting.detail.18/)
  })
  expect(sent.filter((path) => path === '/meetInfo/joinMeet')).toHaveLength(1)
})

test('a sign-in that is all the server wants leads to no registration, however late the answer', async ({
  page,
}) => {
  const sent = listen(page)
  const path = '/meetapi/getLiveDetail'
  const meeting = { meetId: '12' }
  expect(await page.request.post('/sandbox/webcast/24', { data: meeting })).toBeOK()
  await disturb(page, path, { status: 502 })
  await page.goto('/video/detail/24')
  await press(page, '重试')
  await page.getByText('登录后观看直播').waitFor()
  await press(page, '登录')
  await disturb(page, path, { delay: 6000 })
  await signIn(page)
  await page.waitForTimeout(3000)
  expect(await page.getByRole('button', { name: /报名|付款|登录/ }).count()).toBe(0)
  await expectStream(page)
  expect(sent).not.toContain('/meetInfo/joinMeet')
})

test.describe('in the browser of WeChat', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/130 MicroMessenger/8.0' })

  test('she is signed in without a press; whoever says no is asked once', async ({ page }) => {
    const visits: string[] = []
    page.on('request', (request) => {
      if (request.url().includes('/wechat/authorize')) visits.push(request.url())
    })
    const path = '/meetapi/autoRegister/SAMPLE'
    await disturb(page, path, { delay: 3000 })
    await page.goto('/video/detail/23')
    await press(page, '取消')
    await expect(page.getByLabel('手机号')).toBeVisible()
    await press(page, '关闭')
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    expect(visits).toHaveLength(1)

    const other = await page.context().newPage()
    await other.goto('/video/detail/23?wxError=1')
    await expect(other.getByLabel('手机号')).toBeVisible()
    await expect(other).toHaveURL(/video.detail.23$/)

    const third = await page.context().newPage()
    await third.goto('/video/detail/23')
    await expectStream(third)
  })

  test('a webcast that she has just paid for comes by itself', async ({ page }) => {
    await page.goto('/Auth/Login')
    await signIn(page)
    await page.goto('/video/detail/32')
    await press(page, '报名观看')
    await press(page, '去付款')
    await press(page, '立即支付')
    await page.getByRole('radio', { name: '其他开票' }).click()
    await page.getByLabel('发票抬头').fill('林晓雯')
    await press(page, '保存发票')

    // The platform hears of the payment later than she does.
    await page.route('**/wechat/pay**', (route) => route.fulfill({ status: 204 }))
    const payment = page.waitForRequest('**/wechat/pay**')
    page.once('dialog', (dialog) => dialog.accept())
    await press(page, '支付订单')
    await page.getByText('您已完成支付，去看直播').waitFor()
    await press(page, '确定')
    await expect(page.getByText('正在确认您的报名，请稍候')).toBeVisible()
    await expect(page.getByRole('button', { name: '去付款' })).toHaveCount(0)
    await page.request.post((await payment).url())
    await expectStream(page)
  })
})

test('viewers talk to each other, change halls, and come back from the meeting', async ({
  page,
  browser,
  baseURL,
}) => {
  const sent = listen(page)
  const sockets: string[] = []
  page.on('websocket', (socket) => sockets.push(socket.url()))
  await page.goto('/video/detail/1')
  await expectStream(page)
  const field = page.getByLabel('发言')

  const colleague = await (await browser.newContext({ baseURL })).newPage()
  await colleague.goto('/video/list')
  await press(colleague, '搜索直播')
  await colleague.getByRole('searchbox').fill('主会场')
  await colleague.keyboard.press('Enter')
  await expect(colleague.getByText('专科护士直播课堂')).toBeHidden()
  await colleague.getByRole('link', { name: /主会场/ }).click()
  await expectViewers(page, 2)
  await field.fill('留置针可以留几天？涨幅 50%')
  await field.press('Enter')
  await expect(field).toHaveValue('')
  const message = colleague.getByText('留置针可以留几天？涨幅 50%')
  await expect(message).toBeVisible()
  await expect(colleague.getByText(/^游客/)).toBeVisible()

  // What a viewer costs: a visitor has no record of her own.
  await openTab(page, '介绍')
  await openTab(page, '互动')
  expect(sent).toEqual([
    '/getLiveDetail',
    '/chatRoom/getChatRoom/1',
    '/chatRoom/getChatContentInfoList',
  ])
  expect(sockets.filter((url) => url.includes('chatRoom'))).toHaveLength(1)

  const complain = async () => {
    await message.click({ delay: 800 })
    await press(colleague, '投诉')
  }
  await complain()
  await signIn(colleague)
  await complain()
  await expect(colleague.getByText('已投诉')).toBeVisible()
  const question = colleague.getByRole('button', { name: '提问' })
  await inBars(colleague, question, (button) => button.click({ timeout: 1000 }))
  await colleague.getByLabel('您的问题').fill('敷料多久换一次？')
  await press(colleague, '提交')
  await expect(colleague.getByRole('dialog')).toBeHidden()
  expect(await (await page.request.get('/sandbox/webcast/1')).json()).toEqual([
    { what: 'complaint', content: '留置针可以留几天？涨幅 50%' },
    { what: 'question', content: '敷料多久换一次？' },
  ])

  await openTab(page, '介绍')
  await page.getByRole('link', { name: '点击查看' }).click()
  await expect(page).toHaveURL(/meeting.detail.2/)
  await expectViewers(colleague, 1)
  await page.goBack()
  await expectStream(page)

  await page.getByRole('button', { name: /同期会场/ }).click()
  await press(page, '留置针分会场')
  await expect(page).toHaveURL(/video.detail.21/)
  await expectStream(page)
  await openTab(page, '互动')
  await expect(page.getByText('留置针可以留几天？')).toBeHidden()
})

test('a busy chat stays at its newest message, and stands still while she reads back', async ({
  page,
  baseURL,
}) => {
  const options = { path: '/socket.io/chatRoom', transports: ['websocket'] }
  const room = io(`${baseURL}?userId=U&roomId=room-1`, options)
  let count = 0
  let heard = 0
  room.on('message', () => {
    heard += 1
  })
  async function talk(times: number) {
    for (let i = 0; i < times; i += 1) {
      count += 1
      const text = `第${count}条${'，留置针'.repeat(count % 7 ? 0 : 20)}`
      room.emit('message', JSON.stringify({ n: 'Lin', u: 'U', c: encodeURIComponent(text), d: '' }))
      await pause(20)
    }
    // The platform has them all: who opens the page now finds them in its history.
    await expect.poll(() => heard).toBe(count)
  }
  const chat = page.getByRole('log')
  const newest = page.getByRole('button', { name: '回到最新' })

  await talk(30)
  await page.goto('/video/detail/1')
  await expect(chat.getByText('第30条')).toBeInViewport()
  // More than the chat keeps: the oldest go.
  await talk(120)
  await expect(chat.getByText('第150条')).toBeInViewport()
  await expect(newest).toBeHidden()

  await chat.hover()
  await page.mouse.wheel(0, -1000)
  await expect(newest).toBeVisible()
  const read = chat.getByText('第134条')
  await expect(read).toBeInViewport()
  const before = await read.boundingBox()
  await talk(20)
  await expect(chat.getByText('第150条')).not.toBeInViewport()
  expect((await read.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, -1)
  await newest.click()
  await expect(chat.getByText('第170条')).toBeInViewport()
  room.close()
})

test('a stream that breaks off, or begins late, comes by itself', async ({ page, context }) => {
  const sent = listen(page)
  await page.goto('/video/detail/1')
  await expectStream(page)
  await context.setOffline(true)
  await page.waitForTimeout(4000)
  await context.setOffline(false)
  await expectStream(page)
  expect(sent.filter((path) => path === '/getLiveDetail')).toHaveLength(1)

  await page.clock.install()
  await page.goto('/video/detail/31')
  await expect(page.getByRole('timer')).toBeVisible()
  await page.clock.runFor('01:31')
  await expect(page.getByText('直播即将开始，请稍候')).toBeVisible()
  const before = sent.length
  await press(page, '刷新')
  // The page also asks by itself, at a moment that chance chooses.
  await expect.poll(() => [...new Set(sent.slice(before))]).toEqual(['/getLiveDetail'])
  await setAhead(page, 5)
  await expect(async () => {
    await page.clock.runFor('00:30')
    await expect(page.locator('video')).toBeVisible({ timeout: 1000 })
  }).toPass()
})

test('a sponsor is heard alone', async ({ page }) => {
  await page.goto('/video/detail/1')
  await expectStream(page)
  const stream = page.locator('video').first()
  await openTab(page, '展位')
  await press(page, /安和医疗/)
  await press(page, /安和无针接头/)
  await expect(stream).toHaveJSProperty('muted', true)
  await press(page, '关闭')
  await expect(stream).toHaveJSProperty('muted', false)
})
