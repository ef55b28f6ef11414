import type { Browser, Page } from '@playwright/test'
import dayjs from 'dayjs'
import { disturb, lapse, press } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const NURSE = '13800000001'
const HEAD = '13800000005'
const OTHER_HEAD = '13800000006'

const PLANS = '/meetapi/nurseScheduling'

// A day begins for the browser when it begins for the platform.
const { timeZone: timezoneId } = Intl.DateTimeFormat().resolvedOptions()
test.use({ timezoneId })

const cell = (page: Page, nurse: string, day: number) =>
  page.getByRole('radio', { name: `${nurse} 第${day}天` })

/** Somebody else, on a phone of her own. */
async function open(browser: Browser, baseURL: string | undefined, phone: string, address: string) {
  const page = await browser.newPage({ baseURL, timezoneId, viewport: { width: 390, height: 844 } })
  await page.goto(address)
  await signIn(page, phone)
  return page
}

/** How a calendar calls a day that lies so far ahead. */
const dayIn = (days: number) => {
  const day = dayjs().add(days, 'day')
  return { label: `${day.month() + 1}月${day.date()}日`, day: day.format('YYYY/MM/DD') }
}
const untilMonday = ((8 - dayjs().day()) % 7) + (dayjs().day() === 1 ? 7 : 0)

/** Brings a row of a wheel to the middle; the last one may still be closing. */
async function turn(page: Page, column: string, row: number) {
  const wheel = page.getByLabel(column).last()
  await wheel.evaluate((element, top) => Object.assign(element, { scrollTop: top }), row * 40)
  await expect(wheel).toHaveAttribute('aria-valuenow', `${row}`)
}

/** One that nobody has planned. */
async function showOtherMonth(page: Page) {
  await press(page, /^\d+年\d+月$/)
  await turn(page, '第2级', (dayjs().month() + 1) % 12)
  await press(page, '确定')
}

test('a week is planned, published, announced, and read by a nurse', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD)
  await press(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await press(page, '白班')
  // The pick after an empty cell goes to the next day.
  await press(page, '主班')
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班')
  // A note stays with the cell in which it was typed.
  await cell(page, '林晓雯', 2).click()
  await page.getByLabel('备注').fill('带教')
  await cell(page, '林晓雯', 3).click()
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班带教')
  await expect(cell(page, '林晓雯', 3)).toHaveText('')
  await press(page, '班种组合')
  await page.getByRole('button', { name: /^小夜\s*小夜\s*休息/ }).click()
  await expect(cell(page, '林晓雯', 6)).toHaveText('休息')
  await press(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()
  await press(page, '发送通知')
  await expect(page.getByText('通知发送成功')).toBeVisible()

  const nurse = await open(browser, baseURL, NURSE, '/Schedule/MainPage')
  const monday = dayIn(untilMonday)
  if (dayIn(untilMonday).day.slice(0, 7) !== dayIn(0).day.slice(0, 7)) await press(nurse, '下一月')
  await nurse.getByRole('radio', { name: new RegExp(`^${monday.label} .*白班`) }).click()
  await expect(nurse.getByText('08:00-12:00、14:00-18:00')).toBeVisible()
  await nurse.getByRole('link', { name: '全科排班' }).click()
  await expect(nurse.getByRole('button', { name: '发布排班' })).toBeHidden()
})

test('her month opens whatever else is refused', async ({ page }) => {
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  const shift = page.getByRole('radio', { name: new RegExp(`^${dayIn(0).label} .`) })
  const retry = page.getByRole('button', { name: '重试' })
  const refusal = { body: { code: 1, msg: '无权限' } }
  for (const path of [
    '/info/isAdmin',
    '/setting/details',
    '/info/addressBookUser',
    '/type/list',
    '/group/list',
  ]) {
    await disturb(page, PLANS + path, { ...refusal, times: 99 })
    await page.reload()
    await expect(shift).toBeVisible()
  }
  await disturb(page, `${PLANS}/info/overview`, refusal)
  await page.reload()
  await retry.click()
  await expect(shift).toBeVisible()

  // One that is still on its way doesn't look like a month without work.
  await page.clock.install()
  await disturb(page, `${PLANS}/info/overview`, { delay: 4000 })
  await press(page, '上一月')
  await expect(page.getByText('加载中')).toBeVisible()
  await page.clock.runFor('00:11')
  await expect(page.getByText('网络较慢', { exact: true })).toBeVisible()
  await expect(retry).toBeHidden()

  // What is saved on top of the settings waits for them.
  for (const address of ['/Schedule/CreateSchedule', '/Schedule/SetPage/WxNotice']) {
    await page.goto(address)
    await expect(retry).toBeVisible()
  }
})

test('two head nurses plan one week, and each sees what the other has done', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD)
  await press(page, '下一周')
  const other = await open(browser, baseURL, OTHER_HEAD, '/Schedule/CreateSchedule')
  await press(other, '下一周')
  await cell(other, '孙丽', 1).click()
  await press(other, '白班')
  await expect(other.getByRole('button', { name: '发布草稿' })).toBeVisible()

  // Publishing shows first what she hasn't seen.
  await press(page, '发布排班')
  await expect(page.getByText('排班有新的改动，请查看后再次发布')).toBeVisible()
  await expect(cell(page, '孙丽', 1)).toHaveText('白班')
  await cell(page, '林晓雯', 1).click()
  await press(page, '主班')
  await expect(page.getByRole('button', { name: '发布草稿' })).toBeVisible()
  await press(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()
  await other.reload()
  await press(other, '下一周')
  await expect(cell(other, '林晓雯', 1)).toHaveText('主班')
  await expect(cell(other, '孙丽', 1)).toHaveText('白班')
})

test('a late save takes nothing from the other head nurse', async ({ page, browser, baseURL }) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD)
  await press(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await press(page, '白班')
  await expect(page.getByRole('button', { name: '发布草稿' })).toBeVisible()
  const other = await open(browser, baseURL, OTHER_HEAD, '/Schedule/CreateSchedule')
  await press(other, '下一周')
  await cell(other, '孙丽', 1).click()

  await disturb(page, `${PLANS}/info/update`, { phone: HEAD, delay: 700 })
  const late = page.waitForRequest('**/info/update')
  await press(page, '主班')
  await late
  await press(other, '主班')
  // She sees the other's shift, too, before she publishes both.
  await expect(cell(other, '林晓雯', 2)).toHaveText('主班')
  await press(other, '发布排班')
  await expect(other.getByText('发布成功')).toBeVisible()
  await page.reload()
  await press(page, '下一周')
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班')
  await expect(cell(page, '孙丽', 1)).toHaveText('主班')
})

test('what could not be saved stays, and no other month changes', async ({ page }) => {
  await page.goto('/Schedule/MenuPage')
  await signIn(page, HEAD)
  await page.getByRole('link', { name: '排班发起' }).click()
  const first = cell(page, '林晓雯', 1)
  const before = (await first.textContent()) ?? ''
  const picked = before === '主班' ? '白班' : '主班'
  await first.click()
  await disturb(page, `${PLANS}/info/update`, { status: 500 })
  await press(page, picked)
  await expect(page.getByText('有改动尚未保存')).toBeVisible()
  await expect(first).toHaveText(before + picked)

  // Another month doesn't load, and can't be changed.
  await disturb(page, `${PLANS}/info/details`, { status: 500 })
  await showOtherMonth(page)
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(first).toBeHidden()
  await press(page, '重试')
  await expect(first).toHaveText('')

  await press(page, '返回')
  await expect(page.getByText('有改动尚未保存，离开后将丢失')).toBeVisible()
  await press(page, '取消')
  const saved = page.waitForResponse('**/info/update')
  await press(page, '保存')
  await saved
  await expect(first).toHaveText('')
  await page.reload()
  await expect(first).toHaveText(before + picked)
  await press(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()

  // A lapsed login takes nothing away, either.
  await lapse(page, HEAD)
  await first.click()
  await press(page, '清空此格')
  await signIn(page, HEAD)
  await expect(first).toHaveText('')
  await press(page, '保存')
  await page.getByRole('button', { name: '发布草稿' }).waitFor()
  await page.reload()
  await expect(first).toHaveText('')
})

test('a colleague agrees to a swap, and both calendars show it', async ({
  page,
  browser,
  baseURL,
}) => {
  const { label, day } = dayIn(0)
  const colleague = await open(browser, baseURL, HEAD, '/Schedule/MainPage')
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  const shiftOf = async (one: Page) =>
    (await one.getByRole('radio', { name: new RegExp(`^${label} `) }).textContent())?.slice(
      String(Number(day.slice(8))).length,
    )
  await page.getByRole('radio', { name: new RegExp(`^${label} .`) }).click()
  await colleague.getByRole('radio', { name: new RegExp(`^${label} .`) }).waitFor()
  const [own, hers] = [await shiftOf(page), await shiftOf(colleague)]

  await page.getByRole('link', { name: '调班' }).click()
  await press(page, '申请')
  await press(page, '换班对象 请选择')
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await expect(page.getByText('换班班种')).toBeVisible()
  await press(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
  await page.getByRole('link', { name: /调班申请.*待审核/ }).waitFor()

  await colleague.getByRole('link', { name: '调班' }).click()
  await colleague.getByRole('tab', { name: '我收到的' }).click()
  await colleague.getByRole('link', { name: /林晓雯/ }).click()
  await press(colleague, '同意')
  await expect(colleague.getByText('审核通过！')).toBeVisible()
  await colleague.getByRole('tab', { name: '我收到的' }).click()
  await expect(colleague.getByRole('link', { name: /已通过/ })).toBeVisible()

  for (const [one, shift] of [
    [page, hers],
    [colleague, own],
  ] as const) {
    await one.goto('/Schedule/MainPage')
    await expect(one.getByRole('radio', { name: `${label} ${shift}` })).toBeVisible()
  }
})

test("an address makes a swap nobody else's", async ({ page, browser, baseURL }) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dayIn(0).day}`)
  await signIn(page, NURSE)
  await press(page, '换班对象 请选择')
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await press(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
  const address = '/ShiftScheduleDetail?id=1&transferQueryType=0'
  const colleague = await open(browser, baseURL, HEAD, address)
  await expect(colleague.getByRole('button', { name: '同意' })).toBeVisible()
  await expect(colleague.getByRole('button', { name: '撤回' })).toHaveCount(0)

  // Once it is withdrawn, there is nothing left to agree to.
  await page.goto(address)
  await press(page, '撤回')
  await expect(page.getByText('撤回成功！')).toBeVisible()
  await press(colleague, '同意')
  await expect(colleague.getByText('记录不存在或已删除')).toBeVisible()
  await expect(colleague.getByRole('button', { name: '同意' })).toBeHidden()
})

test('a swap is asked for though a shift loads only the second time', async ({ page }) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dayIn(0).day}`)
  await signIn(page, NURSE)
  await page.getByText('申请班种').waitFor()
  await disturb(page, `${PLANS}/info/overview`, { status: 500 })
  await page.reload()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await press(page, '立即提交')
  await expect(page.getByText('申请班种')).toBeVisible()
  await press(page, '换班对象 请选择')
  await disturb(page, `${PLANS}/info/overview`, { status: 500 })
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await press(page, '重试')
  await expect(page.getByText('换班班种')).toBeVisible()
  await press(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
})

test('after a lost answer another colleague can be asked, who works the same shift', async ({
  page,
}) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dayIn(0).day}`)
  await signIn(page, NURSE)
  const ask = async (name: string) => {
    await press(page, /^换班对象/)
    await page.getByRole('radio', { name }).click()
    await expect(page.getByText('换班班种')).toBeVisible()
    await press(page, '立即提交')
  }
  await disturb(page, `${PLANS}/application/transfer/add`, { isLost: true })
  await ask('吴桂芳')
  await expect(page.getByText('网络有误')).toBeVisible()
  const sent = page.waitForRequest('**/transfer/add')
  await ask('韩梅')
  await sent
  await expect(page.getByText('提交成功！')).toBeVisible()
})

test('leave is asked for, approved, and stands in the plan', async ({ page, browser, baseURL }) => {
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  const { label } = dayIn(0)
  await page.getByRole('radio', { name: new RegExp(`^${label}`) }).click()
  await page.getByRole('link', { name: '请假' }).click()
  await press(page, '申请')
  await press(page, '立即提交')
  await expect(page.getByText('请输入必填项').first()).toBeVisible()
  await press(page, '请假类型 请选择')
  await page.getByRole('radio', { name: '年假' }).click()
  await press(page, '结束时间 请选择')
  await press(page, '完成')
  await expect(page.getByText('请假时长：1天')).toBeVisible()
  await press(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()

  const head = await open(browser, baseURL, HEAD, '/Schedule/Approve')
  // She decides also where the steps of an application don't load.
  await disturb(head, `${PLANS}/approval/node/list`, { status: 500 })
  await head.getByRole('link', { name: /林晓雯/ }).click()
  // The platform has written it, but she doesn't hear of it.
  await disturb(head, `${PLANS}/application/vacation/update`, { isLost: true })
  await press(head, '同意')
  await expect(head.getByText('网络有误')).toBeVisible()
  await expect(head.getByRole('button', { name: '同意' })).toBeHidden()

  await page.goto('/Schedule/MainPage')
  await page.getByRole('radio', { name: `${label} 年假` }).click()
  await expect(page.getByText('请假说明')).toBeVisible()
})

test('a wish is changed, and put into the plan', async ({ page, browser, baseURL }) => {
  const { label, day } = dayIn(untilMonday)
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  if (day.slice(0, 7) !== dayIn(0).day.slice(0, 7)) await press(page, '下一月')
  await page.getByRole('radio', { name: `${label} 有期望` }).click()
  await press(page, '去修改')
  await disturb(page, `${PLANS}/expectation/delete`, { status: 500 })
  await press(page, '删除')
  await expect(page.getByRole('button', { name: '删除' })).toBeHidden()
  await press(page, '去修改')
  await press(page, '期望班种 休息')
  await page.getByRole('radio', { name: '主班', exact: true }).click()
  await disturb(page, `${PLANS}/expectation/update`, { delay: 2000 })
  await press(page, '保存')
  // Whoever opens it again before the answer finds her change once that has come.
  await press(page, '关闭')
  await press(page, '去修改')
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '期望班种 主班' })).toBeVisible()

  const head = await open(browser, baseURL, HEAD, `/Schedule/WishList?start=${day}&end=${day}`)
  await press(head, '全部填入')
  await press(head, '确定')
  await expect(head.getByRole('button', { name: '全部填入' })).toBeDisabled()
  await head.goto('/Schedule/CreateSchedule')
  await press(head, '下一周')
  await expect(cell(head, '林晓雯', 1)).toHaveText('主班')
})

test('a night shift is made, ordered and used', async ({ page }) => {
  await page.goto('/Schedule/GroupManage')
  await signIn(page, HEAD)
  await press(page, '添加班种')
  await page.getByLabel('名称').fill('夜班')
  await press(page, '时间段1开始 请选择')
  await turn(page, '第2级', 20)
  await press(page, '确定')
  await press(page, '时间段1结束 请选择')
  await turn(page, '第1级', 1)
  await turn(page, '第2级', 8)
  await press(page, '确定')
  await expect(page.getByText('时长：12.0小时')).toBeVisible()
  await press(page, '保存')
  await press(page, '知道了')
  await expect(page.getByText('20:00-次日08:00')).toBeVisible()

  await press(page, '点击排序')
  await page.getByRole('radio', { name: /^夜班/ }).click()
  await press(page, '置顶')
  await press(page, '确定')
  await expect(page.getByText('班种排序成功')).toBeVisible()

  await page.goto('/Schedule/CreateSchedule')
  await press(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await press(page, '夜班')
  await expect(cell(page, '林晓雯', 1)).toHaveText('夜班')
  const types = await page.getByRole('button', { name: /^(夜班|白班|主班)$/ }).allTextContents()
  expect(types).toEqual(['夜班', '白班', '主班'])
})

test('groups and combinations of shifts whose answers got lost exist once', async ({ page }) => {
  const sent: string[] = []
  page.on('request', (request) => sent.push(request.url()))
  /** The platform writes it, but she doesn't hear of it, and presses again. */
  async function pressTwice(button: string, path: string) {
    await disturb(page, PLANS + path, { isLost: true })
    await press(page, button)
    await expect(page.getByText('网络有误').last()).toBeVisible()
    await press(page, button)
  }
  await page.goto('/Schedule/ScheduleManage?name=周末')
  await signIn(page, HEAD)
  await pressTwice('添加班种', '/group/add')
  await expect(page.getByLabel('名称')).toBeVisible()

  await page.goto('/Schedule/ScheduleManage?name=假期')
  await press(page, '从其他组复制班种')
  await page.getByRole('radio', { name: /常规班种/ }).click()
  await pressTwice('保存', '/group/copy')
  await expect(page.getByText('保存成功')).toBeVisible()

  await page.goto('/Schedule/WorkGroup')
  await press(page, '添加组合')
  await page.getByRole('dialog').getByRole('button', { name: '白班', exact: true }).click()
  await pressTwice('保 存', '/combination/add')
  await expect(page.getByText('保存成功')).toBeVisible()
  expect(sent.filter((address) => /(group|combination)\/(add|copy)$/.test(address))).toHaveLength(3)
})

test('one setting is changed after a reload, and all others stay', async ({ page }) => {
  await page.goto('/Schedule/SetPage/SetSaveOwe')
  await signIn(page, HEAD)
  await page.reload()
  await page.getByRole('switch', { name: '加扣班精确到分钟' }).click()
  await expect(page.getByRole('switch', { name: '加扣班精确到分钟' })).toBeChecked()
  await page.goto('/Schedule/SetPage/WxNotice')
  await expect(page.getByText('下周期开始前1日 18:00')).toBeVisible()
  await expect(page.getByRole('switch', { name: '排班微信通知' })).toBeChecked()
  await page.goto('/Schedule/SetPage')
  await expect(page.getByText('周排班')).toBeVisible()
})

test.describe('in Los Angeles', () => {
  test.use({ timezoneId: 'America/Los_Angeles' })

  test('days are the same ones', async ({ page }) => {
    await page.goto('/Schedule/CreateSchedule')
    await signIn(page, HEAD)
    await cell(page, '林晓雯', 1).waitFor()
    const asked = page.waitForRequest('**/info/details')
    await press(page, '下一周')
    const { rangeStartDate } = (await asked).postDataJSON()
    const shown = await page
      .getByRole('radio', { name: /月\d+日/ })
      .first()
      .textContent()
    expect(Number(rangeStartDate.slice(8))).toBe(Number(shown))
    expect(new Date(`${rangeStartDate.replaceAll('/', '-')}T12:00Z`).getUTCDay()).toBe(1)
  })
})
