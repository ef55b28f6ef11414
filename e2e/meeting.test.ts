import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { keptFor } from './drafts'
import { draw, turn } from './fields'
import { disturb, press } from './platform'
import { signIn } from './signIn'
import { askForCode, codeFor } from './smsCode'
import { expect, test } from './test'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
const told = (page: Page, text: string) => expect(page.getByText(text).last()).toBeVisible()

test('a visitor signs in, registers by type, and a second tap undoes nothing', async ({ page }) => {
  await page.goto('/meeting/detail/1')
  await press(page, '去报名')
  await signIn(page)
  await press(page, '去报名')
  await press(page, '在校学生(300)')
  await told(page, '您已成功报名')
  await expect(button(page, '取消报名')).toBeDisabled()
  await expect(button(page, '去付款')).toBeEnabled()
  await press(page, '去付款')
  await told(page, '费用明细')
  await page.goBack()
  await press(page, '取消报名')
  await told(page, '你已取消报名')
  await expect(button(page, '去报名')).toBeEnabled()
})

test('a slow answer about one meeting leads nowhere from the next one', async ({ page }) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '会议' }).click()
  const meeting = (name: string) => page.getByRole('link', { name }).last()
  const types = '/meetapi/meetRegistrationtype/getRegistrationtypes/1'
  await disturb(page, types, { delay: 2000 })
  const answer = page.waitForResponse((response) => response.url().includes(types))
  await meeting('第十二届云州心血管护理学术会议').click()
  await press(page, '去报名')
  await expect(button(page, '去报名').getByRole('progressbar')).toBeVisible()
  await page.goBack()
  await meeting('伤口造口失禁护理新进展').click()
  await expect(button(page, '去报名')).toBeVisible()
  await answer
  await page.waitForTimeout(500)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/meeting/detail/7')
})

test('a tile that waits for its answer leaves the others alone', async ({ page }) => {
  const path = '/meetapi/meetInfo/downloadMeetCertPdf/2'
  await disturb(page, path, { delay: 2000 })
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/2')
  const certificate = page.waitForResponse((response) => response.url().includes(path))
  await entry(page, '参会证书').click()
  await entry(page, '会议通知').click()
  await told(page, '报到时间为开幕前一日')
  await certificate
  await page.waitForTimeout(500)
  await expect(page.getByLabel('图片，点击关闭')).toBeHidden()
})

test('answers to a registration form are changed, and the registration is cancelled', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await press(page, '去报名')
  await expect(page.getByLabel('姓名')).toHaveValue('林晓雯')
  await page.getByLabel('想听的内容').fill('论文选题')
  await press(page, '提交报名')
  await press(page, '确定')
  await press(page, '更新报名')
  await expect(page.getByLabel('想听的内容')).toHaveValue('论文选题')
  await page.getByLabel('想听的内容').fill('投稿流程')
  await press(page, '更新')
  await press(page, '确定')
  await expect(page).toHaveURL(/detail/)
  await press(page, '更新报名')
  await expect(page.getByLabel('想听的内容')).toHaveValue('投稿流程')
  await press(page, '取消报名')
  await expect(button(page, '去报名')).toBeVisible()
})

test('a meeting opens while the platform still looks at her login', async ({ page }) => {
  const path = '/meetapi/checkToken'
  await disturb(page, path, { delay: 60_000 })
  await page.goto('/meeting/detail/1')
  await expect(button(page, '去报名')).toBeVisible({ timeout: 10_000 })
})

test('a meeting that is late to know of her form and her order lets her do neither again', async ({
  page,
}) => {
  const path = '/meetapi/meetInfo/getMeetInfoById/4'
  const late = { delay: 8000 }
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await press(page, '去报名')
  await press(page, '提交报名')
  await disturb(page, path, late)
  await press(page, '确定')
  await press(page, '去报名')
  await expect(button(page, '更新报名')).toBeVisible({ timeout: 5000 })
  await expect(button(page, '去报名')).toBeHidden()

  await press(page, '去付款')
  await press(page, '立即支付')
  await told(page, '收票人姓名')
  await page.goBack()
  await disturb(page, path, late)
  await page.goBack()
  await press(page, '去付款')
  await told(page, '订单详情')
})

test('a second attempt gets through where the first request is stuck', async ({ page }) => {
  await disturb(page, '/meetapi/meetInfo/getMeetInfoById/7', { delay: 60_000 })
  await page.goto('/meeting/detail/7')
  await button(page, '重试').click({ timeout: 20_000 })
  await expect(entry(page, '会议通知')).toBeVisible()
})

test('a form that leaves out whom it is for registers her, and need not load for her to cancel', async ({
  page,
}) => {
  const path = '**/meetInfo/getMeetDynamicForm/4'
  await page.route(path, async (route) => {
    const response = await route.fetch()
    const { data } = await response.json()
    await route.fulfill({ json: { code: 0, data: { ...data, needLogin: null } } })
  })
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await press(page, '去报名')
  await press(page, '提交报名')
  await press(page, '确定')
  await press(page, '更新报名')
  await expect(button(page, '更新')).toBeVisible()
  await page.route(path, (route) => route.abort())
  await page.reload()
  await press(page, '取消报名')
  await expect(button(page, '去报名')).toBeVisible()
})

test('the address of a registered nurse registers the colleague who opens it, as what she chooses', async ({
  page,
  browser,
  baseURL,
}) => {
  const colleague = await (await browser.newContext({ baseURL })).newPage()
  const data = [
    { id: 1, registrationType: '正式代表' },
    { id: 8, registrationType: '在校学生', amount: 100 },
  ]
  for (const one of [page, colleague]) {
    await one.route('**/getRegistrationtypes/4', (route) =>
      route.fulfill({ json: { code: 0, data } }),
    )
  }
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await press(page, '去报名')
  await press(page, '在校学生(100)')
  await page.getByRole('radio', { name: '正式代表' }).click()
  await expect.poll(() => keptFor(page, '/DRAFT_meet_4')).toBeTruthy()
  await page.goBack()
  await press(page, '去报名')
  await press(page, '在校学生(100)')
  await expect(page.getByRole('radio', { name: '在校学生(100)' })).toBeChecked()
  await page.reload()
  const registration = page.waitForRequest('**/joinMeet')
  await press(page, '提交报名')
  expect((await registration).postDataJSON()).toMatchObject({ joinStatus: 1, registrationType: 8 })
  await press(page, '确定')
  await press(page, '更新报名')
  await expect(button(page, '更新')).toBeVisible()

  await colleague.goto(page.url())
  await signIn(colleague, '13800000002')
  await press(colleague, '提交报名')
  await told(colleague, '请选择报名类型')
  // A link may propose a type, and the choice stays hers.
  await colleague.goto('/Meet/Form?id=4&registrationType=8')
  await expect(colleague.getByRole('radio', { name: '在校学生(100)' })).toBeChecked()
  await colleague.getByRole('radio', { name: '正式代表' }).click()
  await press(colleague, '提交报名')
  await press(colleague, '确定')
  await expect(colleague).toHaveURL('/meeting/detail/4')
  await expect(button(colleague, '更新报名')).toBeVisible()
})

test('a guest registers without a login, and finds her answers again', async ({ page }) => {
  await page.goto('/meeting/detail/5')
  await press(page, '去报名')
  await page.getByLabel('姓名').fill('外院护士')
  await press(page, '提交报名')
  await press(page, '确定')
  await expect(page).toHaveURL(/detail/)
  await page.reload()
  await press(page, '去报名')
  await expect(page.getByLabel('姓名')).toHaveValue('外院护士')
})

test('a guest registers from a device that keeps nothing', async ({ page }) => {
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException()
    }
  })
  await page.goto('/Meet/Form?id=5')
  await page.getByLabel('姓名').fill('王芳')
  await press(page, '提交报名')
  await told(page, '表单提交成功')
})

test('strangers are refused, and nobody enters as a colleague', async ({ page }) => {
  const check = page.getByRole('dialog', { name: '身份校验' })
  const title = page.getByText('急诊分诊能力提升工作坊')

  async function introduce() {
    await page.goto('/meeting/detail/9')
    await check.getByLabel('姓名').fill('周敏')
    await check.getByLabel('手机号').fill(INVITED)
  }
  await introduce()
  await press(page, '确定')
  await told(page, '验证码不可为空')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await expect(check).toBeHidden()

  async function prove() {
    await introduce()
    await askForCode(page)
    await check.getByLabel('验证码').fill(await codeFor(page, INVITED))
    await expect(title).toBeHidden()
    await press(page, '确定')
    await press(page, '同意')
  }
  // Whoever gives up isn't signed in by a late answer.
  const path = '/meetapi/getNewMobileToken'
  await disturb(page, path, { delay: 1500 })
  const late = page.waitForResponse(`**${path}`)
  await prove()
  await page.keyboard.press('Escape')
  await late
  await page.getByRole('tab', { name: '我的' }).click()
  await told(page, '您还未登录，请先登录')

  await prove()
  await expect(title).toBeVisible()

  // The other meeting is her hospital's own, and not that of this nurse: so says the server.
  await page.goto('/meeting/detail/3')
  const registration = page.waitForRequest('**/joinMeet')
  await press(page, '去报名')
  await registration
  await told(page, '医院内部会议，非该医院用户不可参加！')
})

const INVITED = '13800000002'

test('every entry of the menu opens what it stands for', async ({ page }) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/2')
  const pages = {
    会议通知: '报到时间为开幕前一日',
    大会专家: '开幕式与主题报告',
    照片直播: '云州护理学会年会照片直播',
    交通指南: '打开导航',
    住宿预订: '会议期间住宿紧张',
    满意度问卷: '您对本次会议是否满意',
    现场签到: '立即签到',
    相关会议: '距离会议开始还有',
  }
  for (const [name, text] of Object.entries(pages)) {
    await entry(page, name).click()
    await told(page, text)
    await page.goBack()
    await expect(page).toHaveURL('/meeting/detail/2')
  }
  for (const [name, address] of Object.entries({
    会议直播: '/video/detail/1',
    直播回放: '/video/detail/9',
    课程资料: '/Course/MyCourseSearch?meetId=2&resourceColumnId=2_10',
  })) {
    await entry(page, name).click()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }

  const site = page.waitForEvent('popup')
  await entry(page, '论文投稿').click()
  await expect(await site).toHaveURL(/contribution\/entry\/login\?uuid=/)
  await entry(page, '参会证书').click()
  await page.getByLabel('图片，点击关闭').click()
  await entry(page, '在线考核').click()
  await expect(button(page, '去考核(剩余2次)')).toBeVisible()
  await press(page, '查看实操成绩')
  await told(page, 'A.优秀')
})

test('a guide that names a page of the platform opens it, and is not in the way back', async ({
  page,
  baseURL,
}) => {
  await page.route('**/getMeetResourceDetail/*', (route) =>
    route.fulfill({ json: { code: 0, data: { outH5Url: `${baseURL}/Meet/Expert/2` } } }),
  )
  await page.goto('/meeting/detail/2')
  await entry(page, '会议通知').click()
  await told(page, '开幕式与主题报告')
  await expect(page).toHaveURL('/Meet/Expert/2')
  await page.goBack()
  await told(page, '会议通知')
  await expect(page).toHaveURL('/meeting/detail/2')
})

test("the browser's back leads from a guide to its meeting, also after a link in a guide was followed", async ({
  page,
  baseURL,
}) => {
  const outH5Url = `${baseURL}/developer.html`
  await page.route('**/getMeetResourceDetail/*', (route) =>
    route.fulfill({ json: { code: 0, data: { content: '欢迎参会', outH5Url } } }),
  )
  await page.goto('/meeting/detail/2')
  await entry(page, '会议通知').click()
  const followed = page.waitForEvent('framenavigated', (frame) => frame.url().endsWith('?next'))
  const guide = page.locator('iframe').contentFrame().locator('body')
  await guide.evaluate(() => window.location.assign('/developer.html?next'))
  await followed
  await page.getByRole('link', { name: '返回' }).click()
  await expect(page).toHaveURL('/meeting/detail/2')

  await entry(page, '会议通知').click()
  await told(page, '欢迎参会')
  await page.evaluate(() => history.back())
  await expect(page.getByText('欢迎参会')).toBeHidden()
  await expect(page).toHaveURL('/meeting/detail/2')
})

test.describe('in a mini program', () => {
  test.use({ userAgent: 'MicroMessenger miniProgram' })

  test('a meeting is shared under its own name, also after the way back', async ({ page }) => {
    // WeChat's own menu hears of the page, too, in calls without data.
    const title = () => page.evaluate('window.wx?.calls.findLast(({ data }) => data)?.data.title')
    await page.goto('/meeting/detail/2')
    await entry(page, '相关会议').click()
    await expect.poll(title).toBe('全国静脉治疗护理大会')
    await page.goBack()
    await expect.poll(title).toBe('静脉治疗专科护理论坛')
  })
})

test('every layout registers, and opens the hotels where they have no guide', async ({ page }) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  // Some servers refuse what others answer with nothing.
  const refusal = { code: 1, msg: '资源不存在' }
  await page.route('**/getMeetResourceDetail/*', (route) => route.fulfill({ json: refusal }), {
    times: 1,
  })
  for (const id of [
    'abd54a812bb94d20bd090f4952d5ef6c',
    '0e507d2113d54f7bac1cc421a7c26557',
    'd9346e1a913a47fa8706c5cb668f0745',
  ]) {
    await page.goto(`/meeting/detail/${id}`)
    await page.getByRole('link', { name: '住宿预订' }).click()
    await told(page, '会议期间住宿紧张')
    await page.goBack()
  }
  await page.getByRole('link', { name: '大会专家' }).click()
  await page.getByRole('button', { name: /沈若兰/ }).click()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: /顾明远/ })).toBeVisible()

  await page.goto('/meeting/detail/0e507d2113d54f7bac1cc421a7c26557')
  await press(page, '立即报名')
  await press(page, '去缴费')
  await told(page, '请汇款至云州市护理学会')
  await page.goBack()
  await press(page, '取消参会')
  await expect(button(page, '立即报名')).toBeVisible()

  // Their organiser has laid out this one; the welcome is nowhere else.
  await page.goto('/meeting/detail/10')
  await entry(page, '欢迎词').click()
  await told(page, '欢迎各位同仁相聚云州')
  const data = { formBody: JSON.stringify({ templateConfig: [] }) }
  await page.route('**/getDynamicFormById/*', (route) => route.fulfill({ json: { code: 0, data } }))
  await page.goto('/meeting/detail/10')
  await expect(entry(page, '会议通知')).toBeVisible()
})

const entry = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).last()

test('three nights cost as much on the page that chooses them as on the one that books', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/Meet/Accommodation?id=1')
  await entry(page, '清河大酒店').click()
  await told(page, '不在预订时间范围内')
  // Links from elsewhere know its place in the list.
  await page.goto('/Meet/AccommodationDetails?id=1&select=0')
  await told(page, '云州国际酒店')
  await page.getByRole('radio', { name: /单间/ }).click()
  await told(page, '房间已售完')
  await expect(page.getByText('请选择上面的房型')).toBeVisible()

  await page.getByRole('radio', { name: /标间/ }).click()
  // Nobody reloads a page before the device has kept what she chose.
  const kept = () => keptFor(page, '/HOTEL_1')
  await turn(page, /^入住/, ...dayAfter(2))
  await expect.poll(kept).toBeTruthy()
  const before = await kept()
  await turn(page, /^退房/, ...dayAfter(5))
  await expect(page.getByRole('radio', { name: /标间.*共3晚/ })).toBeVisible()
  await expect.poll(kept).not.toBe(before)
  await page.reload()
  await page.getByRole('radio', { name: /标间.*共3晚/ }).click()
  await expect(page.getByText('￥1140.00')).toBeVisible()
  await press(page, '立即预订')
  await expect(page.getByText('住客姓名')).toBeVisible()
  await told(page, '共3晚')
  await told(page, '￥1140.00')

  await page.reload()
  await told(page, '￥1140.00')
})

test.describe('in WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('a room whose payment she gave up is still chosen, until it is paid', async ({ page }) => {
    await page.goto('/Auth/Login')
    await signIn(page)
    await page.goto('/Meet/Accommodation?id=1')
    await entry(page, '云州国际酒店').click()
    await page.getByRole('radio', { name: /标间/ }).click()
    await turn(page, /^入住/, ...dayAfter(2))
    await turn(page, /^退房/, ...dayAfter(3))
    await press(page, '立即预订')
    await page.getByLabel('住客姓名').fill('林晓雯')
    await page.getByLabel('备注').fill('高楼层')
    page.once('dialog', (dialog) => dialog.dismiss())
    await press(page, '立即预订')
    await press(page, '重新支付')

    await expect(page.getByLabel('住客姓名')).toHaveValue('林晓雯')
    await expect(page.getByLabel('备注')).toHaveValue('高楼层')
    await told(page, '共1晚')
    await page.getByLabel('住客姓名').fill('周敏')
    await press(page, '立即预订')
    const days = `${dayAfter(2).join('-')} 至 ${dayAfter(3).join('-')}`
    await told(page, `云州国际酒店，${days}，入住人：林晓雯。`)
    await press(page, '取消')
    await press(page, '重新支付')
    await page.getByLabel('住客姓名').fill('林晓雯')
    await press(page, '立即预订')
    page.once('dialog', (dialog) => dialog.accept())
    await press(page, '支付此订单')
    await told(page, '您已完成支付')
    await press(page, '确定')

    await told(page, '已预订酒店订单信息')
    await entry(page, '云州国际酒店').click()
    await told(page, '请选择入住日期')

    for (const request of ['myHotel', 'getHotelBaseList']) {
      const path = `/meetapi/meetHotel/${request}`
      await disturb(page, path, { status: 502 })
    }
    await page.goto('/Meet/Accommodation?id=1')
    await press(page, '重试')
    await told(page, '已预订酒店订单信息')
  })
})

const dayAfter = (days: number) =>
  dayjs().add(days, 'day').format('YYYY MM DD').split(' ') as [string, string, string]

test('an album shows small copies of the photos near the view, and all on the way down', async ({
  page,
}) => {
  const copies = new Set<string>()
  page.on('request', (request) => {
    if (request.url().includes('image/resize')) copies.add(request.url())
  })
  await page.goto('/Meet/Photo?id=album')
  const photos = page.getByRole('button', { name: '照片' })
  await photos.first().click({ delay: 800 })
  await press(page, '查看相关照片')
  await expect(page).toHaveURL(/PhotoRelated/)
  await expect(photos.nth(6)).toBeVisible()
  await page.goBack()

  await press(page, '筛选')
  await page.getByRole('radio', { name: '二号厅' }).click()
  await page.getByRole('radio', { name: /05-13/ }).click()
  await expect(page.getByRole('radio', { name: '全部' })).toBeChecked()
  await press(page, '确定')
  await expect(photos).toHaveCount(12)
  await press(page, '筛选')
  await press(page, '重置')
  await press(page, '确定')

  await photos.first().hover()
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    expect(copies.size).toBe(95)
  }).toPass()
  await expect.poll(() => photos.count()).toBeLessThan(70)
})

test('experts are found by day and by name, and each tells of her talks', async ({ page }) => {
  await page.goto('/Meet/Expert/1')
  const days = page.getByRole('tab')
  await days.nth(2).click()
  await expect(page.getByText('静脉治疗专场')).toBeHidden()
  await page.getByRole('searchbox').fill('许文君')
  await page.keyboard.press('Enter')
  await expect(page.getByText('静脉治疗专场')).toBeVisible()
  await button(page, '查看许文君').click()
  await page.getByRole('tab', { name: '学术任务' }).click()
  await told(page, '题目：从循证到床旁')
})

test('a guest signs in at the door, by hand', async ({ page }) => {
  await page.goto('/sign/1/护理论坛?isNeedSignByHand=Y')
  await page.getByLabel('姓名').fill('外院护士')
  await page.getByLabel('手机号').fill('13900000001')
  await press(page, '立即签到')
  await told(page, '请进行手写签名')
  await press(page, '手写签名，点击签名')
  await draw(page, page.getByLabel('签名区域'))
  await press(page, '保存')
  await press(page, '立即签到')
  await told(page, '外院护士，签到成功')
})

test('the code under which a meeting can be followed goes for good once it is closed', async ({
  page,
}) => {
  const code = page.getByRole('dialog', { name: '关注会议' })
  await page.goto('/meeting/detail/14')
  await code.waitFor()
  await press(page, '关闭')
  await expect(code).toBeHidden()
  await page.reload()
  await told(page, '糖尿病专科护士继续教育课程')
  await expect(entry(page, '会议通知')).toBeVisible()
  await expect(code).toBeHidden()
})
