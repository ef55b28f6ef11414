/*
 * Walks through ordering, paying, cancelling and invoicing in a browser, and judges the result by
 * what the pages show. Locators such as `card` and `order` are looked up anew at every use, so one
 * of them serves a list, a detail page and the list after going back. Trouble comes in two ways:
 * `page.route` changes traffic inside the browser, while `changeResponse` and `expireLogin` send
 * commands to the local platform. The last group runs with the user agent of WeChat, where a
 * payment is accepted or dismissed in a browser dialog.
 */
import type { Page } from '@playwright/test'
import { changeResponse, clickButton, expireLogin } from './platform'
import { signIn } from './signIn'
import { tapTwice } from './tapTwice'
import { expect, test } from './test'

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/**
 * Returns a locator and doesn't click, unlike `clickButton`, so callers can narrow several matches
 * with `first()` or `last()`, or expect a count of 0.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const orderNamed = (page: Page, name: string) => page.getByRole('link').filter({ hasText: name })

/**
 * The address comes first and the login second. The callers go on as if the address were open, so
 * they rely on the app returning to it after the login.
 */
async function openSignedIn(page: Page, address: string) {
  await page.goto(address)
  await signIn(page)
}

test('a nurse pays the fee of a meeting by bank transfer, orders an invoice, and uploads a proof', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '会议' }).click()
  const card = orderNamed(page, '第十二届云州心血管护理学术会议')
  await card.last().click()
  await clickButton(page, '去报名')
  await clickButton(page, '正式代表(600)')
  await clickButton(page, '去付款')
  await page.getByRole('radio', { name: '转账' }).click()
  await clickButton(page, '立即支付')

  await page.getByLabel('发票抬头').fill('云州市')
  await page.getByText('云州市护理学会').click()
  // Nobody typed this number: choosing the suggested organisation filled it in.
  await expect(page.getByLabel('税号')).toHaveValue('51330000000000002A')
  await clickButton(page, '保存发票')

  await card.last().click()
  await clickButton(page, '去付款')
  await clickButton(page, '上传凭证')
  const form = page.getByRole('dialog')
  await clickButton(page, '提交')
  await expect(form.getByText('转账凭证照片不能为空')).toBeVisible()
  // The wait starts before the press and isn't awaited here. Awaiting it at once would block the
  // test before the button is pressed, and starting it later could miss the event.
  const chooser = page.waitForEvent('filechooser')
  await clickButton(page, '转账凭证')
  await (await chooser).setFiles({ name: '回执.png', mimeType: 'image/png', buffer: PICTURE })
  await form.getByLabel('转账金额').fill('600')
  await form.getByLabel('转账单号').fill('ZZ20260101')
  await form.getByLabel('转账单位').fill('云州市护理学会')
  await clickButton(page, '转账时间 转账时间')
  await clickButton(page, '完成')
  await clickButton(page, '提交')
  await expect(page.getByText('提交成功，等待审核')).toBeVisible()
  await clickButton(page, '确定')
  await expect(page).toHaveURL('/meeting/detail/1')
  // The pages of the fee and its order are closed: going back leads to the list.
  await page.goBack()
  await expect(page.getByRole('tab', { name: '会议', selected: true })).toBeVisible()

  await page.goto('/user/order')
  await expect(button(page, '审核中')).toBeVisible()
  await card.click()
  await expect(page.getByText('ZZ20260101').first()).toBeVisible()
})

test('a nurse cancels an order only after she has confirmed it, and the list shows it at once', async ({
  page,
}) => {
  await openSignedIn(page, '/user/order')
  const order = orderNamed(page, '伤口造口失禁护理新进展')
  await order.getByRole('button', { name: '取消订单' }).click()
  // Escape leaves the question unanswered, so the order must stay 未支付. The dialog has to be gone
  // first, or the status would be read while the question is still open.
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(order.getByText('未支付')).toBeVisible()

  await order.click()
  await expect(page.getByText('支付信息')).toBeVisible()
  await button(page, '取消订单').last().click()
  await clickButton(page, '确定')
  await expect(page.getByText('您已取消订单')).toBeVisible()
  await expect(order.last().getByText('已取消')).toBeVisible()
  await page.goBack()
  await expect(order.getByText('已取消')).toBeVisible()
  await expect(order.getByRole('button')).toHaveCount(0)

  await page.getByRole('tab', { name: '会员' }).click()
  await clickButton(page, '取消订单')
  await expect(page.getByText('该订单不支持取消')).toBeVisible()
})

test('a nurse sees that an order is cancelled, even if the response got lost', async ({ page }) => {
  await openSignedIn(page, '/user/order')
  const order = orderNamed(page, '伤口造口失禁护理新进展')
  // Takes the first run of at least six digits from the text of the order. Shorter ones, such as a
  // fee of 600 or the year 2026, don't match. Without a match the path would end in `undefined`,
  // no request would fit it, and the journey would fail.
  const docNo = /\d{6,}/.exec(await order.innerText())?.[0]
  const path = `/meetapi/cancelPay/${docNo}`
  await changeResponse(page, path, { isLost: true })
  await order.getByRole('button', { name: '取消订单' }).click()
  await clickButton(page, '确定')
  await expect(order.getByText('已取消')).toBeVisible()
})

test('a nurse who skipped the invoice when she ordered can still add it to the order, also if a response got lost', async ({
  page,
}) => {
  await openSignedIn(page, '/user/order')
  await page.goto('/Meet/PayInfo?id=1')
  await page.getByRole('radio', { name: '转账' }).click()
  await clickButton(page, '立即支付')
  await expect(page.getByLabel('发票抬头')).toBeVisible()

  await page.goto('/user/order')
  // While this request fails, the order has to say that the title isn't loaded, and not that it
  // isn't filled in. The handler is removed before the row is pressed, so that the form and the
  // updated row get real answers.
  await page.route('**/getMeetInfoForOrder/1', (route) => route.abort())
  await orderNamed(page, '第十二届云州心血管护理学术会议').click()
  await expect(page.getByText('发票抬头未加载')).toBeVisible()
  await page.unroute('**/getMeetInfoForOrder/1')
  await page.getByRole('link', { name: /发票抬头.*未填写/ }).click()
  await page.getByRole('radio', { name: '其他开票' }).click()
  await page.getByLabel('发票抬头').fill('林晓雯')
  await clickButton(page, '保存发票')
  const row = page.getByRole('link', { name: /发票抬头.*林晓雯/ })
  await expect(row).toBeVisible()
  await page.goBack()
  await expect(row).toBeVisible()
})

test('a nurse who has paid for a membership on another page sees it in her order', async ({
  page,
}) => {
  await openSignedIn(page, '/user/order')
  await page.getByRole('tab', { name: '会员' }).click()
  const order = orderNamed(page, '年度会员（三人拼团）')
  await order.click()
  await expect(button(page, '会员兑换')).toBeVisible()

  // The handler is added after the list has loaded, so the change shows only once the app asks
  // again on the way back. `replace` with a string changes the first match alone: one order turns
  // from "1" to "2", and the others keep their status.
  await page.route('**/user/newOrders', async (route) => {
    const answer = await (await route.fetch()).text()
    await route.fulfill({ body: answer.replace('"payStatus":"1"', '"payStatus":"2"') })
  })
  await page.goBack()
  await expect(order.getByText('已支付')).toBeVisible()
  await expect(order.getByRole('button')).toHaveCount(0)
})

test('a double tap orders or cancels once, and presses nothing that appears in the same place', async ({
  page,
}) => {
  await openSignedIn(page, '/user/order')
  await button(page, '取消订单').first().click()
  await tapTwice(page, button(page, '确定'))
  await expect(page.getByText('您已取消支付')).toBeVisible()
  await expect(page).toHaveURL(/user\/order/)

  await page.goto('/Meet/PayInfo?id=1')
  await page.getByRole('radio', { name: '转账' }).click()
  // `exec` gives one entry for an address that ends in `/addOrder`, and null for others, which
  // adds nothing. The length is therefore the number of orders sent. Counting starts before the
  // taps and is checked after the invoice form has appeared.
  const orders: string[] = []
  page.on('request', (request) => orders.push(...(/\/addOrder$/.exec(request.url()) ?? [])))
  await tapTwice(page, button(page, '立即支付'))
  await expect(page.getByLabel('发票抬头')).toBeVisible()
  expect(orders).toHaveLength(1)
  await expect(page.getByText('*必填信息不能为空')).toHaveCount(0)
})

test("a nurse who has paid a fee since its page was loaded doesn't order it again", async ({
  page,
}) => {
  await openSignedIn(page, '/user/order')
  await page.goto('/Meet/PayInfo?id=1')
  await page.getByRole('radio', { name: '转账' }).click()
  const body = { code: 0, data: { id: '1', payStatus: 'JOIN_PAY_OK' } }
  // The page has already loaded its fee as one to be paid. Now two answers report it as paid, so
  // the app can learn this only by asking again after the press.
  await changeResponse(page, '/meetapi/meetInfo/getMeetInfoById/1', { body, times: 2 })
  await clickButton(page, '立即支付')
  await expect(page.getByText('已支付')).toBeVisible()
  await page.goto('/user/order')
  // An order that is known to be in the list is awaited first. Before the list has loaded, the
  // count of 0 below would hold for any name.
  await expect(orderNamed(page, '伤口造口失禁护理新进展')).toBeVisible()
  await expect(orderNamed(page, '第十二届云州心血管护理学术会议')).toHaveCount(0)
})

test('a nurse adds, changes and deletes an invoice title, and gets an invoice by email', async ({
  page,
}) => {
  // Not every browser can show a PDF inside a page. This makes the app believe that the current one can.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'pdfViewerEnabled', { value: true }),
  )
  await openSignedIn(page, '/user/title')
  await clickButton(page, '添加发票抬头')
  await page.getByLabel('发票抬头').fill('清河县护理学会')
  await page.getByLabel('税号').fill('1234567890')
  await clickButton(page, '保存发票')
  await expect(page.getByText('*税号格式错误')).toBeVisible()
  await page.getByLabel('税号').fill('123456789012345')
  await clickButton(page, '保存发票')

  await page.getByText('清河县护理学会').click()
  await clickButton(page, '修改')
  await page.getByLabel('单位地址').fill('清河路 8 号')
  await clickButton(page, '保存发票')
  await expect(page.getByText('清河路 8 号')).toBeVisible()
  await clickButton(page, '删除')
  await expect(page.getByText('确定删除？')).toBeVisible()
  // Nothing is being sent yet.
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  await clickButton(page, '确定')
  await expect(page.getByText('删除成功!')).toBeVisible()
  await expect(page.getByText('清河县护理学会')).toHaveCount(0)

  await page.goto('/user/invoice')
  await button(page, '发送邮箱').first().click()
  await page.getByLabel('邮箱').fill('lin.xiaowen@')
  await clickButton(page, '确定')
  await expect(page.getByText('邮箱格式错误')).toBeVisible()
  await page.getByLabel('邮箱').fill('lin.xiaowen@hospital.example')
  await clickButton(page, '确定')
  await expect(page.getByText('票据已发送到邮箱，请及时查收')).toBeVisible()
  await button(page, '查看发票').first().click()
  await expect(button(page, '发送到邮箱')).toBeVisible()
  const file = page.locator('iframe')
  await expect(file).toBeVisible()
  await page.reload()
  await expect(file).toBeVisible()
  // A file of another site isn't shown inside the app, where users could mistake it for a page of the
  // platform.
  await page.goto('/Invoice/Detail?pdf=https://platform@files.example/login.pdf')
  // In this address, `platform` before the @ is only a user name, and the host is files.example.
  // The page has to name the host, and offers a button in place of the frame.
  await expect(page.getByText('文件来自 files.example')).toBeVisible()
  await expect(button(page, '打开文件')).toBeVisible()
  await expect(file).toHaveCount(0)
})

test('a nurse who wants to pay outside WeChat is asked to pay in WeChat', async ({ page }) => {
  await openSignedIn(page, '/user/order')
  await clickButton(page, '支付订单')
  await expect(page.getByText('当前支付环境非微信环境，请在微信中登录并支付')).toBeVisible()
  await expect(page).toHaveURL(/user\/order/)
})

test.describe('in the browser of WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('a nurse who stops a payment can start it again, and pays once', async ({ page }) => {
    await openSignedIn(page, '/user/order')
    // The listener is in place before the press, because Playwright dismisses a dialog that nobody
    // listens for. `once` handles a single dialog, so the second payment can be accepted by
    // another listener.
    page.once('dialog', (dialog) => dialog.dismiss())
    await clickButton(page, '支付订单')
    await expect(page.getByText('失败原因：您取消了支付')).toBeVisible()
    await clickButton(page, '重新支付')

    page.once('dialog', (dialog) => dialog.accept())
    await clickButton(page, '支付订单')
    await expect(page.getByText('您已完成支付，查看会议')).toBeVisible()
    await clickButton(page, '确定')
    await expect(page).toHaveURL(/meeting\/detail\/7/)
    await page.goBack()
    await expect(orderNamed(page, '伤口造口失禁护理新进展').getByText('已支付')).toBeVisible()
  })

  test('a colleague who signs in while a nurse is paying neither orders nor pays anything', async ({
    page,
  }) => {
    await openSignedIn(page, '/user/order')
    await page.goto('/course/detail/4')
    await clickButton(page, '29元立即报名')
    await expireLogin(page)
    await clickButton(page, '立即支付')
    await page.getByText('登录已过期，请重新登录').waitFor()
    // Recording starts when the login form is already there, so it holds only what happens from
    // the colleague's login on. A match adds the whole and its group, such as `/pay/1` and `pay`,
    // but the list must stay empty anyway. Dialogs are accepted, so that a payment would go on and
    // be noticed.
    const actions: string[] = []
    page.on('request', (request) =>
      actions.push(...(/\/(order|pay)\/.*/.exec(request.url()) ?? [])),
    )
    page.on('dialog', (dialog) => {
      actions.push(dialog.message())
      dialog.accept()
    })
    await signIn(page, '13800000002')
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
    // Something that must not happen can't be awaited. The half second gives a late request or
    // dialog time to be recorded.
    await page.waitForTimeout(500)
    expect(actions).toEqual([])
  })

  test('after a nurse has stopped a payment, the back button closes one page at a time', async ({
    page,
  }) => {
    page.on('dialog', (dialog) => dialog.dismiss())
    await openSignedIn(page, '/user/order')
    await page.goto('/course/list')
    await page.getByText('文献阅读与笔记方法').click()
    await clickButton(page, '29元立即报名')
    await clickButton(page, '立即支付')
    await expect(page.getByText('失败原因：您取消了支付')).toBeVisible()
    // Each pair holds what one step back must show and the address that belongs to it. `as const`
    // keeps the pairs as tuples, so `visible` stays a locator and `address` a pattern.
    for (const [visible, address] of [
      [button(page, '立即支付'), /ConfirmPay/],
      [button(page, '29元立即报名'), /course\/detail/],
      [page.getByRole('tab', { name: '课程', exact: true, selected: true }), /course\/list/],
    ] as const) {
      await page.evaluate(() => history.back())
      await expect(visible).toBeVisible()
      await expect(page).toHaveURL(address)
    }
  })

  test('a nurse is told when WeChat refuses a payment', async ({ page }) => {
    await openSignedIn(page, '/user/order')
    await page.route('**/meetapi/pay/**', (route) =>
      route.fulfill({ json: { code: 0, data: { timeStamp: '1700000000' } } }),
    )
    await clickButton(page, '支付订单')
    await expect(page.getByText('失败原因：微信未完成支付')).toBeVisible()
  })

  test('the app accepts a sign-in code from WeChat only if it has asked for it in the same tab', async ({
    page,
  }) => {
    const time = 1700000000000
    const back = `type=COMMON&code=SAMPLE&state=${time}`
    const urls: string[] = []
    page.on('request', (request) => urls.push(request.url()))
    await page.goto(`/WXAuth/Pay?id=7&docNo=1&time=${time}&${back}`)
    await expect(page.getByText('授权中')).toBeVisible()
    await page.goto(`/WXAuth/Grant?time=${time}&${back}`)
    await expect(page.getByText('正在登录')).toBeVisible()
    // The page's own address contains SAMPLE too. Only a request with `meetapi` before it would
    // mean that the code was passed on.
    expect(urls.filter((url) => /meetapi.*SAMPLE/.test(url))).toEqual([])

    // Writes what a request for a code leaves behind. `sessionStorage` belongs to this tab alone,
    // and `localStorage` holds the pages to open after the login, under a key with the same time.
    // The function runs in the browser and can't see the test's variables, so `time` is handed
    // over as an argument.
    await page.evaluate((time) => {
      const grant = { name: 'Grant', params: { time, type: 'COMMON' } }
      const state = { routes: [{ name: 'WXAuth', state: { routes: [grant] } }] }
      sessionStorage.setItem('@orvanta:NAVIGATION_STATE', JSON.stringify(state))
      const next = [{ name: 'Home' }, { name: 'Order', params: { screen: 'Mine' } }]
      localStorage.setItem(`@orvanta:WX_TEMP_${time}`, JSON.stringify(next))
    }, time)
    // This time the address has no `time` parameter: the number comes back only as `state`, and
    // has to fit what is in storage.
    await page.goto(`/WXAuth/Grant?${back}`)
    await expect(button(page, '支付订单')).toBeVisible()
  })

  async function orderAtProvider(page: Page) {
    await openSignedIn(page, '/user/order')
    await page.goto('/Meet/PayInfo?id=9')
    await page.getByRole('radio', { name: /付呗支付/ }).click()
    await clickButton(page, '立即支付')
    await page.getByRole('radio', { name: '其他开票' }).click()
    await page.getByLabel('发票抬头').fill('林晓雯')
    await clickButton(page, '保存发票')
  }

  test("a nurse can pay on the page of another payment provider, and isn't asked for the fee again", async ({
    page,
  }) => {
    await orderAtProvider(page)
    await clickButton(page, '支付订单')
    await expect(button(page, '确认支付')).toBeVisible()
    // The nurse leaves without paying, but the app can't tell that, so the second press leads to a
    // question before the provider's page.
    await page.goBack()
    await clickButton(page, '支付订单')
    await expect(page.getByText('您可能已经支付过')).toBeVisible()
    await clickButton(page, '继续支付')
    await clickButton(page, '确认支付')
    await page.getByRole('link', { name: '返回我的订单' }).click()
    await expect(orderNamed(page, '急诊分诊能力提升工作坊').getByText('已支付')).toBeVisible()

    await page.goto('/Meet/PayInfo?id=9')
    await clickButton(page, '查看会议')
    await expect(page).toHaveURL('/meeting/detail/9')
  })

  test("a nurse who returns from another provider's page with the phone's back button sees that she has paid", async ({
    page,
  }) => {
    await orderAtProvider(page)
    // An iPhone keeps the previous page in memory, and shows it again without loading it. To imitate that, the
    // status 204 keeps the app open, and `pageshow` tells the app that it is shown again.
    await page.route('**/fubei/**', (route) => route.fulfill({ status: 204 }))
    const payment = page.waitForRequest('**/fubei/**')
    await clickButton(page, '支付订单')
    // Pays by posting to the address that the app wanted to open. `page.request` isn't caught by
    // `page.route`, so this reaches the platform although the browser itself gets a 204.
    await page.request.post((await payment).url())
    await page.evaluate(() =>
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })),
    )
    await expect(page.getByText('已支付')).toBeVisible()
    await expect(button(page, '支付订单')).toHaveCount(0)
  })
})
