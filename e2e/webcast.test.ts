/*
 * Tests the page of a webcast: who may watch, how WeChat signs users in and takes payments, the
 * chat, and what happens when a connection fails. A webcast counts as playing if the time of its
 * video advances, and most journeys end with that check. A second viewer is either another browser
 * context or a bare socket, which joins the chat from the test itself. Recorded requests show that
 * the page registers a nurse at most once and doesn't load more than it needs. Changes to
 * responses, sockets or the clock have to be in place before the page meets them.
 */
import { setTimeout as pause } from 'node:timers/promises'
import type { Locator, Page } from '@playwright/test'
import io from 'socket.io-client'
import { changeResponse, clickButton, expireLogin, REFUSAL, setClockAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

// The server sends times without a time zone, so the browser must use the time zone of the server.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone })

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

/**
 * Passes as soon as the time has advanced between two polls. If a reload turns 12 seconds into 0,
 * that poll fails, but the next one passes with 0.5 after 0. The page may contain only one video,
 * or the locator is ambiguous.
 */
async function expectStream(page: Page) {
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  let last = await time()
  // The time starts again at 0 when the stream is reloaded, so each value is compared with the one before it.
  await expect
    .poll(async () => {
      const before = last
      last = await time()
      return last > before
    })
    .toBe(true)
}

/** Uses an element in the bars over the video. They disappear after a while, and a press shows them again. */
const inVideoBars = (page: Page, part: Locator, use: (part: Locator) => Promise<void>) =>
  expect(async () => {
    // The bars may disappear between this check and the use. The whole step is then repeated, so
    // the use has to fail quickly and must not do harm when it runs twice.
    if (!(await part.isVisible())) await clickButton(page, '视频画面')
    await use(part)
  }).toPass()

/**
 * The timeout of one second ends a try soon after the bars have disappeared, so that the next try
 * can show them again.
 */
const expectViewers = (page: Page, count: number) =>
  inVideoBars(page, page.getByLabel(/人观看/), (number) =>
    expect(number).toHaveText(String(count), { timeout: 1000 }),
  )

/** Lets a colleague chat in the first webcast. */
function joinChat(baseURL?: string) {
  // Connects from the process of the test, so nothing that a test does to the network of its page
  // affects the colleague. She counts as a viewer as long as the socket is open.
  const options = { path: '/socket.io/chatRoom', transports: ['websocket'] }
  const room = io(`${baseURL}?userId=U&roomId=room-1`, options)
  // The text is sent in encoded form, so characters such as a percent sign arrive unchanged.
  const say = (text: string) =>
    room.emit('message', JSON.stringify({ n: 'Lin', u: 'U', c: encodeURIComponent(text), d: '' }))
  return { room, say }
}

/** Collects the paths of all requests to the server from now on. */
function collectRequests(page: Page) {
  const sent: string[] = []
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    // Keeps only calls to the server, without query and prefix: "/meetapi/getLiveDetail?x=1"
    // becomes "/getLiveDetail".
    if (pathname.startsWith('/meetapi')) sent.push(pathname.replace('/meetapi', ''))
  })
  return sent
}

test("a nurse can watch a webcast after she signs in, fills in the organiser's form or registers", async ({
  page,
}) => {
  // Covers all steps, for the count at the end. The steps share one page and one login, so they
  // depend on their order.
  const sent = collectRequests(page)

  await test.step('a sign-in, even if she has closed the sign-in dialog first', async () => {
    await page.goto('/video/detail/23')
    await clickButton(page, '关闭')
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    await clickButton(page, '登录')
    await signIn(page)
    await expectStream(page)
  })

  await test.step('the form, which she fills in only once', async () => {
    await page.goto('/video/detail/2')
    await page.getByRole('dialog').getByRole('button', { name: '去填写' }).click()
    await page.getByLabel('单位').fill('云州市第一人民医院')
    await clickButton(page, '提交表单')
    await clickButton(page, '去观看')
    await expectStream(page)

    // From here on, only the requests of the reload count. They are sorted because they may be
    // sent in any order. The list has no request for a form, so the page knows that she has filled
    // it in.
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

  await test.step('an optional form leads back to the webcast', async () => {
    await page.goto('/video/detail/30')
    await clickButton(page, '填写表单')
    await clickButton(page, '提交表单')
    await clickButton(page, '去观看')
    await expectStream(page)
    await clickButton(page, '首页')
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  })

  await test.step('a registration', async () => {
    await page.goto('/video/detail/25')
    await expect(page.getByText('报名进行中')).toBeVisible()
    await clickButton(page, '报名观看')
    await expectStream(page)
  })

  await test.step('only a sign-in, if she is registered and her login has expired', async () => {
    // She registered for this webcast in the step before. After the new sign-in, the page must
    // play it without registering her again.
    await expireLogin(page)
    await page.reload()
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    await clickButton(page, '登录')
    await signIn(page)
    await expectStream(page)
  })

  await test.step('a registration that has ended is shown as ended, with a link to the meeting', async () => {
    await page.goto('/video/detail/27')
    await expect(page.getByText('报名已结束').first()).toBeVisible()
    await clickButton(page, '查看会议')
    await expect(page).toHaveURL(/meeting.detail.18/)
  })
  // The one registration is that for webcast 25. Neither the sign-ins, the forms nor the
  // registration that has ended may add another.
  expect(sent.filter((path) => path === '/meetInfo/joinMeet')).toHaveLength(1)
})

test("a nurse who only has to sign in for a webcast isn't registered for its meeting", async ({
  page,
}) => {
  const sent = collectRequests(page)
  const path = '/meetapi/getLiveDetail'
  const meeting = { meetId: '12' }
  // Links the webcast to a meeting. Without one, there would be nothing that the page could
  // register her for by mistake.
  expect(await page.request.post('/sandbox/webcast/24', { data: meeting })).toBeOK()
  await changeResponse(page, path, REFUSAL)
  await page.goto('/video/detail/24')
  await clickButton(page, '重试')
  await page.getByText('登录后观看直播').waitFor()
  await clickButton(page, '登录')
  // For 6 seconds after the sign-in, the page knows the user but not yet what she may watch.
  await changeResponse(page, path, { delay: 6000 })
  await signIn(page)
  // Looks at the page in the middle of the delay. A check that retries would wait until a wrong
  // button has disappeared, so the buttons are counted once.
  await page.waitForTimeout(3000)
  expect(await page.getByRole('button', { name: /报名|付款|登录/ }).count()).toBe(0)
  await expectStream(page)
  expect(sent).not.toContain('/meetInfo/joinMeet')
})

test.describe('in the browser of WeChat', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/130 MicroMessenger/8.0' })

  test('a user of WeChat is signed in without a press; if she refuses, she is asked only once', async ({
    page,
  }) => {
    const visits: string[] = []
    page.on('request', (request) => {
      if (request.url().includes('/wechat/authorize')) visits.push(request.url())
    })
    // The sign-in by WeChat takes 3 seconds, which leaves time to cancel it.
    const path = '/meetapi/autoRegister/SAMPLE'
    await changeResponse(page, path, { delay: 3000 })
    await page.goto('/video/detail/23')
    await clickButton(page, '取消')
    await expect(page.getByLabel('手机号')).toBeVisible()
    await clickButton(page, '关闭')
    await expect(page.getByText('登录后观看直播')).toBeVisible()
    // After the refusal, the page has to offer the form for a phone number and must not visit
    // WeChat again.
    expect(visits).toHaveLength(1)

    // This tab opens as if WeChat had returned an error. The form must appear, and the error must
    // be gone from the address, or a reload would repeat it.
    const other = await page.context().newPage()
    await other.goto('/video/detail/23?wxError=1')
    await expect(other.getByLabel('手机号')).toBeVisible()
    await expect(other).toHaveURL(/video.detail.23$/)

    // The refusal in the first tab doesn't bind a new one, even though both share their cookies:
    // here the sign-in goes through without a press.
    const third = await page.context().newPage()
    await third.goto('/video/detail/23')
    await expectStream(third)
  })

  test("the browser's back button closes a webcast for which WeChat has signed the user in", async ({
    page,
  }) => {
    await page.goto('/video/list')
    await clickButton(page, '搜索直播')
    await page.getByRole('searchbox').fill('不良事件')
    await page.keyboard.press('Enter')
    await page.getByRole('link', { name: /不良事件/ }).click()
    await expectStream(page)
    // A single step back has to skip the addresses that the sign-in went through. Otherwise the
    // user would end up there and be sent forward to the webcast again.
    await page.goBack()
    await expect(page.getByRole('link', { name: /主会场/ })).toBeVisible()
    await expect(page).toHaveURL(/video.list$/)

    // Here no page of the app comes before the webcast, so the way back leads out to the page that
    // was open earlier.
    const other = await page.context().newPage()
    await other.goto('/developer.html')
    await other.goto('/video/detail/23')
    await expectStream(other)
    await other.goBack()
    await expect(other).toHaveURL(/developer/)
  })

  test('a nurse who has just paid for a webcast sees it as soon as the server knows of the payment', async ({
    page,
  }) => {
    await page.goto('/Auth/Login')
    await signIn(page)
    await page.goto('/video/detail/32')
    await clickButton(page, '报名观看')
    await clickButton(page, '去付款')
    await clickButton(page, '立即支付')
    await page.getByRole('radio', { name: '其他开票' }).click()
    await page.getByLabel('发票抬头').fill('林晓雯')
    await clickButton(page, '保存发票')

    // WeChat tells the nurse about the payment first, and the server later.
    await page.route('**/wechat/pay**', (route) => route.fulfill({ status: 204 }))
    // The route above answers this request in place of the platform, which therefore doesn't learn
    // of the payment yet. The address is kept to deliver it later.
    const payment = page.waitForRequest('**/wechat/pay**')
    page.once('dialog', (dialog) => dialog.accept())
    await clickButton(page, '支付订单')
    await page.getByText('您已完成支付，去看直播').waitFor()
    await clickButton(page, '确定')
    await expect(page.getByText('正在确认您的报名，请稍候')).toBeVisible()
    // Until the server has confirmed the payment, she must not be able to pay a second time.
    await expect(page.getByRole('button', { name: '去付款' })).toHaveCount(0)
    // Requests that the test sends itself don't pass through the route of the page, so this one
    // reaches the platform. The page must then start the webcast without a press.
    await page.request.post((await payment).url())
    await expectStream(page)

    // The phone's back button leads to the order, and then to the fee.
    await page.goBack()
    await page.getByText('支付信息').waitFor()
    await page.goBack()
    await clickButton(page, '去看直播')
    await expect(page).toHaveURL('/video/detail/32')
    await expectStream(page)
  })
})

test("viewers of a webcast can chat, change to another hall, and return from the meeting's page", async ({
  page,
  browser,
  baseURL,
}) => {
  const sent = collectRequests(page)
  const sockets: string[] = []
  // The listener has to exist before the page opens, or the first socket would be missed.
  page.on('websocket', (socket) => sockets.push(socket.url()))
  await page.goto('/video/detail/1')
  await expectStream(page)
  const field = page.getByLabel('发言')

  // A context of its own has separate cookies and storage, so the colleague is a different viewer
  // who can sign in independently.
  const colleague = await (await browser.newContext({ baseURL })).newPage()
  await colleague.goto('/video/list')
  await clickButton(colleague, '搜索直播')
  await colleague.getByRole('searchbox').fill('主会场')
  await colleague.keyboard.press('Enter')
  await expect(colleague.getByText('专科护士直播课堂')).toBeHidden()
  await colleague.getByRole('link', { name: /主会场/ }).click()
  await expectViewers(page, 2)
  // The percent sign tests the encoding: decoding a text with a bare one would fail.
  await field.fill('留置针可以留几天？涨幅 50%')
  await field.press('Enter')
  await expect(field).toHaveValue('')
  const message = colleague.getByText('留置针可以留几天？涨幅 50%')
  await expect(message).toBeVisible()
  await expect(colleague.getByText(/^游客/)).toBeVisible()

  // Each viewer sends only these requests. A visitor has no user record to load.
  await openTab(page, '介绍')
  await openTab(page, '互动')
  // The list is exact and in order. Changing tabs must not load the chat again, and the check
  // below makes sure that it didn't open a second connection either.
  expect(sent).toEqual([
    '/getLiveDetail',
    '/chatRoom/getChatRoom/1',
    '/chatRoom/getChatContentInfoList',
  ])
  expect(sockets.filter((url) => url.includes('chatRoom'))).toHaveLength(1)

  const complain = async () => {
    // Holding the button down for 800 milliseconds is a long press, which opens the menu of the
    // message.
    await message.click({ delay: 800 })
    await clickButton(colleague, '投诉')
  }
  // The first attempt only leads to the sign-in, so the colleague has to complain again
  // afterwards.
  await complain()
  await signIn(colleague)
  await complain()
  await expect(colleague.getByText('已投诉')).toBeVisible()
  const question = colleague.getByRole('button', { name: '提问' })
  // A click would wait until the bars have appeared, and be repeated after it has opened the dialog.
  await inVideoBars(colleague, question, (button) =>
    button.dispatchEvent('click', {}, { timeout: 1000 }),
  )
  await colleague.getByLabel('您的问题').fill('敷料多久换一次？')
  await clickButton(colleague, '提交')
  await expect(colleague.getByRole('dialog')).toBeHidden()
  // Asks the platform what it has stored. Exactly one complaint is expected, as the attempt before
  // the sign-in must not count.
  expect(await (await page.request.get('/sandbox/webcast/1')).json()).toEqual([
    { what: 'complaint', content: '留置针可以留几天？涨幅 50%' },
    { what: 'question', content: '敷料多久换一次？' },
  ])

  await openTab(page, '介绍')
  await page.getByRole('link', { name: '点击查看' }).click()
  await expect(page).toHaveURL(/meeting.detail.2/)
  // Opening the page of the meeting ends her visit to the webcast, so only the colleague is left.
  await expectViewers(colleague, 1)
  await page.goBack()
  await expectStream(page)

  await page.getByRole('button', { name: /同期会场/ }).click()
  await clickButton(page, '留置针分会场')
  await expect(page).toHaveURL(/video.detail.21/)
  await expectStream(page)
  // The chat has to be open before the check, because a message on a closed tab would be hidden in
  // any case.
  await openTab(page, '互动')
  await expect(page.getByText('留置针可以留几天？')).toBeHidden()
})

test('a busy chat shows its newest messages, and stays in place while a viewer reads older ones', async ({
  page,
  baseURL,
}) => {
  const { room, say } = joinChat(baseURL)
  // The server sends each message back to its sender, too. When both counters agree, it has
  // handled everything.
  let count = 0
  let received = 0
  room.on('message', () => {
    received += 1
  })
  async function sendMessages(times: number) {
    for (let i = 0; i < times; i += 1) {
      count += 1
      // Every seventh message is long: number 14 gets 20 repetitions, number 15 none. The rows
      // thus differ in height, which makes it harder for the list to keep its place.
      say(`第${count}条${'，留置针'.repeat(count % 7 ? 0 : 20)}`)
      await pause(20)
    }
    // The server has received all messages: a page that opens now finds them in the history.
    await expect.poll(() => received).toBe(count)
  }
  const chat = page.getByRole('log')
  const newest = page.getByRole('button', { name: '回到最新' })

  await sendMessages(30)
  await page.goto('/video/detail/1')
  await expect(chat.getByText('第30条')).toBeInViewport()
  // These are more messages than the chat keeps: it removes the oldest ones.
  await sendMessages(120)
  await expect(chat.getByText('第150条')).toBeInViewport()
  await expect(newest).toBeHidden()

  await chat.hover()
  // At about 64 points a row, this goes back some 16 messages from number 150, which brings number
  // 134 into view.
  await page.mouse.wheel(0, -1000)
  await expect(newest).toBeVisible()
  const read = chat.getByText('第134条')
  await expect(read).toBeInViewport()
  // On a slow machine, the list may still be scrolling.
  await page.waitForTimeout(1000)
  // The comparison below rounds to hundreds, so it accepts a shift of less than 50 points.
  const before = await read.boundingBox()
  await sendMessages(20)
  await expect(chat.getByText('第150条')).not.toBeInViewport()
  // The list replaces rows far above by a space of about their height, so the message may move a little, but
  // not by a whole row of 64 points.
  expect((await read.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, -2)
  // The total is 30 + 120 + 20, so number 170 is the newest message.
  await newest.click()
  await expect(chat.getByText('第170条')).toBeInViewport()
  // The socket belongs to the test and not to the page, so it doesn't close along with the page.
  room.close()
})

test("while the chat is disconnected, no message gets lost: neither a viewer's own nor those of others", async ({
  page,
  baseURL,
}) => {
  const { room, say } = joinChat(baseURL)
  // The switch for the connection of the page. While it is off, new sockets are closed at once,
  // and an open one silently drops what the page sends.
  let isConnected = true
  let disconnect = () => {}
  await page.routeWebSocket(/chatRoom/, (socket) => {
    if (!isConnected) return socket.close()
    const server = socket.connectToServer()
    socket.onMessage((text) => isConnected && server.send(text))
    // Replaced for each new socket, so it closes the latest one.
    disconnect = () => socket.close()
  })
  const chat = page.getByRole('log')
  // All messages of this test that should be listed begin with this character, which leaves out
  // any other text in the chat.
  const messages = chat.getByText(/^第/)

  await page.goto('/video/detail/1')
  await expectViewers(page, 2)
  say('第一次换药')
  await expect(chat.getByText('第一次换药')).toBeVisible()
  // The order matters: the message is sent into a connection that still looks open, is dropped,
  // and only then does the page see the connection close. It must give the text back to the field.
  isConnected = false
  const field = page.getByLabel('发言')
  await field.fill('第几天拆线？')
  await field.press('Enter')
  disconnect()
  await expect(page.getByText('消息可能没有发出')).toBeVisible()
  await expect(field).toHaveValue('第几天拆线？')
  // Sent while the page is offline, so the page can only get this message from the history after
  // it has reconnected.
  say('第二次换药')
  // The first request after the reconnection fails.
  await changeResponse(page, '/meetapi/chatRoom/getChatContentInfoList', { status: 502 })
  isConnected = true
  // The exact list also rules out duplicates when the history is loaded again. The long timeout
  // covers the reconnection and the repeated request.
  await expect(messages).toHaveText(['第一次换药', '第二次换药'], { timeout: 60_000 })
  await field.press('Enter')
  await expect(messages).toHaveText(['第一次换药', '第二次换药', '第几天拆线？'])
  await expect(field).toHaveValue('')

  // The app hasn't noticed yet that the connection is lost again.
  isConnected = false
  await field.fill('谢谢')
  await field.press('Enter')
  // Leaves the webcast while the last message is unconfirmed. The warning must still appear,
  // although the chat is no longer open.
  await clickButton(page, '首页')
  await expect(page.getByText('消息可能没有发出')).toBeVisible()
  room.close()
})

test('a webcast continues by itself after a lost connection, and starts by itself if it begins late', async ({
  page,
  context,
}) => {
  const sent = collectRequests(page)
  await page.goto('/video/detail/1')
  await expectStream(page)
  // The 4 seconds without a network must not make the page load the details again: one request is
  // expected in all.
  await context.setOffline(true)
  await page.waitForTimeout(4000)
  await context.setOffline(false)
  await expectStream(page)
  expect(sent.filter((path) => path === '/getLiveDetail')).toHaveLength(1)

  // The clock has to be replaced before the page opens, so that its timers run on the one that the
  // test controls.
  await page.clock.install()
  await page.goto('/video/detail/31')
  await expect(page.getByRole('timer')).toBeVisible()
  // Moves the clock on by 91 seconds and fires the timers on the way, after which the countdown
  // has to be over.
  await page.clock.runFor('01:31')
  await expect(page.getByText('直播即将开始，请稍候')).toBeVisible()
  // Only later requests count, and repeated ones are merged, so one or several requests for the
  // details pass, but no other kind.
  const before = sent.length
  await clickButton(page, '刷新')
  // The page also sends this request by itself, at a random time.
  await expect.poll(() => [...new Set(sent.slice(before))]).toEqual(['/getLiveDetail'])
  await setClockAhead(page, 5)
  // Nothing is pressed from here on. Each try advances the clock of the page by 30 seconds and
  // waits at most one real second for the video, until the page has asked again by itself.
  await expect(async () => {
    await page.clock.runFor('00:30')
    await expect(page.locator('video')).toBeVisible({ timeout: 1000 })
  }).toPass()
})

test('a viewer whose login has expired joins the chat as a visitor, also if the first answers about her got lost', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  // Waits for the end of the sign-in, so that there is a login that can expire.
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await expireLogin(page)
  // Only the first two requests fail. The page has to keep asking until it learns that the login
  // is no longer valid.
  await page.route('**/user/userInfo', (route) => route.abort(), { times: 2 })
  await page.goto('/video/detail/1')
  // A count of 1 shows that she has joined the chat in spite of this, and just once.
  await expectViewers(page, 1)
})

test("a webcast is muted while the viewer watches a sponsor's video", async ({ page }) => {
  await page.goto('/video/detail/1')
  await expectStream(page)
  // The sponsor's video may add a second video element, so the stream has to be picked explicitly.
  const stream = page.locator('video').first()
  await openTab(page, '展位')
  await clickButton(page, /安和医疗/)
  await clickButton(page, /安和无针接头/)
  // Reads the live state of the element, as the attribute in the page only sets the initial one.
  await expect(stream).toHaveJSProperty('muted', true)
  await clickButton(page, '关闭')
  await expect(stream).toHaveJSProperty('muted', false)
})
