/*
 * Plays nurses and head nurses who plan shifts, swap them, ask for leave and make wishes, often
 * with two users in separate browser pages at once. What one user saves is then looked up in the
 * page of the other, or after a reload, so that it must come from the server. Dates are computed
 * from today, since the tests run on any day of the year. Waits for a request or a response are
 * started before the press that causes it, because a fast one would otherwise be missed.
 */
import type { Browser, Page } from '@playwright/test'
import dayjs from 'dayjs'
import { changeResponse, clickButton, expireLogin, holdRequest, REFUSAL } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const NURSE = '13800000001'
/**
 * The head nurse has a second role: in the tests about swaps she is the colleague who is asked.
 */
const HEAD_NURSE = '13800000005'
const OTHER_HEAD_NURSE = '13800000006'

const SCHEDULE = '/meetapi/nurseScheduling'

// The browser and the local platform must agree on the date of today.
const { timeZone: timezoneId } = Intl.DateTimeFormat().resolvedOptions()
// This sets the zone for the `page` of the tests; openAs passes the same one for the pages that it
// opens itself.
test.use({ timezoneId })

/**
 * Finds the cell of a nurse by the position of the day in the period shown, counted from 1, not by
 * its date. In a week that starts on Monday, day 1 is Monday.
 */
const cell = (page: Page, nurse: string, day: number) =>
  page.getByRole('radio', { name: `${nurse} 第${day}天` })

/** Opens a page as another user, on another phone. */
async function openAs(
  browser: Browser,
  baseURL: string | undefined,
  phone: string,
  address: string,
) {
  // A page made by `newPage` gets a browser context of its own, so this user's login and stored
  // data stay apart from those of `page`. The zone is the constant above, even when a test
  // overrides it for its own page.
  const page = await browser.newPage({ baseURL, timezoneId, viewport: { width: 390, height: 844 } })
  await page.goto(address)
  await signIn(page, phone)
  return page
}

/** The date that is `days` after today: `label` as in the calendar, and `day` as the server writes it. */
const dateIn = (days: number) => {
  // Months count from 0 in dayjs, hence the 1 added for the label. 3 March 2025 gives the label
  // 3月3日 and the day 2025/03/03. Callers cut the day by position: the first 7 characters are year
  // and month, and those from index 8 are the day of the month.
  const day = dayjs().add(days, 'day')
  return { label: `${day.month() + 1}月${day.date()}日`, day: day.format('YYYY/MM/DD') }
}
/**
 * Gives 1 to 7, never 0, to match the week that 下一周 opens. Sunday is 0 in dayjs: (8 - 0) % 7 = 1.
 * Wednesday gives (8 - 3) % 7 = 5. On a Monday the remainder is 0, so 7 is added to reach the
 * Monday after.
 */
const daysUntilMonday = ((8 - dayjs().day()) % 7) + (dayjs().day() === 1 ? 7 : 0)

/** Scrolls a wheel to a row. The previous wheel may still be closing, but the last one is open. */
async function scrollWheel(page: Page, column: string, row: number) {
  const wheel = page.getByLabel(column).last()
  // Rows are taken to be 40 pixels high, so row 20 means a scroll position of 800. If the height
  // of the rows changes, this number has to change with it.
  await wheel.evaluate((element, top) => Object.assign(element, { scrollTop: top }), row * 40)
  // Waits until the wheel itself reports the row. A press on 确定 before that could confirm the old
  // value.
  await expect(wheel).toHaveAttribute('aria-valuenow', `${row}`)
}

async function showOtherMonth(page: Page) {
  await clickButton(page, /^\d+年\d+月$/)
  // The rows count months from 0, as dayjs does, so the current month plus 1 is the next one: in
  // June, 5 + 1 = 6 is July. In December, (11 + 1) % 12 = 0 is January. The year wheel isn't
  // touched, so that January belongs to the year already chosen.
  await scrollWheel(page, '第2级', (dayjs().month() + 1) % 12)
  await clickButton(page, '确定')
}

test('a head nurse plans a week, publishes it and sends a notice, and a nurse reads her shifts', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD_NURSE)
  await clickButton(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await clickButton(page, '白班')
  // When she has filled an empty cell, the next shift goes to the next day.
  await clickButton(page, '主班')
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班')
  // A note stays with the cell in which it was typed.
  await cell(page, '林晓雯', 2).click()
  await page.getByLabel('备注').fill('带教')
  await cell(page, '林晓雯', 3).click()
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班带教')
  await expect(cell(page, '林晓雯', 3)).toHaveText('')
  await clickButton(page, '班种组合')
  // The pattern gives only the first three shifts and leaves the end of the name open. Day 3 is
  // still selected and empty, and day 6 is the fourth day counted from it.
  await page.getByRole('button', { name: /^小夜\s*小夜\s*休息/ }).click()
  await expect(cell(page, '林晓雯', 6)).toHaveText('休息')
  await clickButton(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()
  await clickButton(page, '发送通知')
  await expect(page.getByText('通知发送成功')).toBeVisible()

  const nurse = await openAs(browser, baseURL, NURSE, '/Schedule/MainPage')
  const monday = dateIn(daysUntilMonday)
  // The nurse's calendar opens at the current month, but the planned Monday may lie in the next
  // one. On Thursday 30 January 2025 it is 4 days away, on 3 February, so 2025/02 differs from
  // 2025/01 and she has to turn the page.
  if (dateIn(daysUntilMonday).day.slice(0, 7) !== dateIn(0).day.slice(0, 7))
    await clickButton(nurse, '下一月')
  await nurse.getByRole('radio', { name: new RegExp(`^${monday.label} .*白班`) }).click()
  await expect(nurse.getByText(`${monday.label} 08:00-12:00、14:00-18:00`)).toBeVisible()
  await nurse.getByRole('link', { name: '全科排班' }).click()
  await expect(nurse.getByRole('button', { name: '发布排班' })).toBeHidden()
})

test('a nurse sees the shifts of her month, whichever other request fails', async ({ page }) => {
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  // The dot after the space asks for some text behind the date, so a day without a shift doesn't
  // match.
  const shift = page.getByRole('radio', { name: new RegExp(`^${dateIn(0).label} .`) })
  const retry = page.getByRole('button', { name: '重试' })
  const refusal = { body: { code: 1, msg: '无权限' } }
  for (const path of [
    '/info/isAdmin',
    '/setting/details',
    '/info/addressBookUser',
    '/type/list',
    '/group/list',
  ]) {
    // The refusals add up: each round keeps those of the rounds before, until all five paths fail
    // together. They must also last beyond the loop, because the end of this test needs the
    // settings to be still refused.
    await changeResponse(page, SCHEDULE + path, { ...refusal, times: 99 })
    await page.reload()
    await expect(shift).toBeVisible()
  }
  await changeResponse(page, `${SCHEDULE}/info/overview`, refusal)
  await page.reload()
  // The overview was refused for one request, so the retry gets the real shifts.
  await retry.click()
  await expect(shift).toBeVisible()

  // A month that is still loading doesn't look like one without shifts.
  await page.clock.install()
  await changeResponse(page, `${SCHEDULE}/info/overview`, { delay: 4000 })
  await clickButton(page, '上一月')
  await expect(page.getByText('加载中')).toBeVisible()
  // The clock installed above controls the timers of the page, so eleven seconds pass for it at
  // once. The delayed response keeps the month loading meanwhile. A slow answer isn't a failure
  // yet, which is why no retry button may appear.
  await page.clock.runFor('00:11')
  await expect(page.getByText('网络较慢', { exact: true })).toBeVisible()
  await expect(retry).toBeHidden()

  // Without the settings, these pages could save wrong data, so they show a retry button instead.
  for (const address of ['/Schedule/CreateSchedule', '/Schedule/SetPage/WxNotice']) {
    await page.goto(address)
    await expect(retry).toBeVisible()
  }
})

test('two head nurses plan the same week, and each sees what the other has changed', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD_NURSE)
  await clickButton(page, '下一周')
  const other = await openAs(browser, baseURL, OTHER_HEAD_NURSE, '/Schedule/CreateSchedule')
  await clickButton(other, '下一周')
  await cell(other, '孙丽', 1).click()
  await clickButton(other, '白班')
  // The button for publishing a draft shows that the change has been saved. Without this wait, the
  // first head nurse could publish before there is anything new for her to see.
  await expect(other.getByRole('button', { name: '发布草稿' })).toBeVisible()

  // The page first shows the changes of the other head nurse, and publishes at the second press.
  await clickButton(page, '发布排班')
  await expect(page.getByText('排班有新的改动，请查看后再次发布')).toBeVisible()
  await expect(cell(page, '孙丽', 1)).toHaveText('白班')
  await cell(page, '林晓雯', 1).click()
  await clickButton(page, '主班')
  await expect(page.getByRole('button', { name: '发布草稿' })).toBeVisible()
  await clickButton(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()
  // The second page was loaded before the other shift was added. The reload makes it show what the
  // server holds, and starts again at the current week.
  await other.reload()
  await clickButton(other, '下一周')
  await expect(cell(other, '林晓雯', 1)).toHaveText('主班')
  await expect(cell(other, '孙丽', 1)).toHaveText('白班')
})

test('two head nurses save the same week at the same time, and both keep their changes', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/CreateSchedule')
  await signIn(page, HEAD_NURSE)
  await clickButton(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await clickButton(page, '白班')
  await expect(page.getByRole('button', { name: '发布草稿' })).toBeVisible()
  const other = await openAs(browser, baseURL, OTHER_HEAD_NURSE, '/Schedule/CreateSchedule')
  await clickButton(other, '下一周')
  await cell(other, '孙丽', 1).click()

  // Only the request of the first head nurse is held up, as `phone` names her. The save of the
  // second one can therefore overtake it.
  await changeResponse(page, `${SCHEDULE}/info/update`, { phone: HEAD_NURSE, delay: 700 })
  const late = page.waitForRequest('**/info/update')
  await clickButton(page, '主班')
  // The first save must be on its way before the second head nurse presses her button, or the two
  // would not overlap.
  await late
  await clickButton(other, '主班')
  // The second head nurse sees the shift of the first one before she publishes both.
  await expect(cell(other, '林晓雯', 2)).toHaveText('主班')
  await clickButton(other, '发布排班')
  await expect(other.getByText('发布成功')).toBeVisible()
  await page.reload()
  await clickButton(page, '下一周')
  // The first head nurse filled the empty day 1 before, so her second shift went to day 2. Both it
  // and the shift of the other head nurse must be there after the reload.
  await expect(cell(page, '林晓雯', 2)).toHaveText('主班')
  await expect(cell(page, '孙丽', 1)).toHaveText('主班')
})

test("a head nurse keeps a change that wasn't saved, and can save it later", async ({ page }) => {
  await page.goto('/Schedule/MenuPage')
  await signIn(page, HEAD_NURSE)
  await page.getByRole('link', { name: '排班发起' }).click()
  const first = cell(page, '林晓雯', 1)
  const before = (await first.textContent()) ?? ''
  // Picks a shift that differs from what the cell holds, so that the added text can be told apart.
  // A cell with 白班 gets 主班 and must then read 白班主班; an empty cell gets 主班 alone.
  const picked = before === '主班' ? '白班' : '主班'
  await first.click()
  await changeResponse(page, `${SCHEDULE}/info/update`, { status: 500 })
  await clickButton(page, picked)
  await expect(page.getByText('有改动尚未保存')).toBeVisible()
  // The new shift is added to the one that the cell already has.
  await expect(first).toHaveText(before + picked)

  // Another month fails to load. The unsaved change must not appear there.
  await changeResponse(page, `${SCHEDULE}/info/details`, REFUSAL)
  await showOtherMonth(page)
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(first).toBeHidden()
  await clickButton(page, '重试')
  // The same cell position now belongs to another month, which has no shift there. The unsaved
  // change is still kept for the month in which it was made.
  await expect(first).toHaveText('')

  await clickButton(page, '返回')
  await expect(page.getByText('有改动尚未保存，离开后将丢失')).toBeVisible()
  await clickButton(page, '取消')
  const saved = page.waitForResponse('**/info/update')
  await clickButton(page, '保存')
  // The reload below could cut off a save that is still running, so the response has to arrive
  // first. The save is made while the other month is shown, and the reload then leads back to the
  // month with the change.
  await saved
  await expect(first).toHaveText('')
  await page.reload()
  await expect(first).toHaveText(before + picked)
  await clickButton(page, '发布排班')
  await expect(page.getByText('发布成功')).toBeVisible()

  // An expired login doesn't delete the change, either.
  await expireLogin(page, HEAD_NURSE)
  await first.click()
  await clickButton(page, '清空此格')
  await signIn(page, HEAD_NURSE)
  // The cell was cleared while the login was expired, so that save can't have succeeded. After the
  // new login, the cleared cell must still be waiting to be saved.
  await expect(first).toHaveText('')
  await clickButton(page, '保存')
  // The plan was published above, so this button appearing again tells that the cleared cell has
  // been saved as a new draft, and the page may be reloaded.
  await page.getByRole('button', { name: '发布草稿' }).waitFor()
  await page.reload()
  await expect(first).toHaveText('')
})

test('a nurse asks a colleague to swap shifts; the colleague agrees, and both calendars show it', async ({
  page,
  browser,
  baseURL,
}) => {
  const { label, day } = dateIn(0)
  const colleague = await openAs(browser, baseURL, HEAD_NURSE, '/Schedule/MainPage')
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  // Reads the shift of today from a calendar. The text of a day starts with its number, which is
  // cut off by its length: for 2025/03/03, Number('03') is 3, so one character goes; for the 15th,
  // two go.
  const shiftOf = async (one: Page) =>
    (await one.getByRole('radio', { name: new RegExp(`^${label} `) }).textContent())?.slice(
      String(Number(day.slice(8))).length,
    )
  await page.getByRole('radio', { name: new RegExp(`^${label} .`) }).click()
  // The colleague's calendar must have loaded her shift before it is read. For the nurse, the
  // click above has already waited for this.
  await colleague.getByRole('radio', { name: new RegExp(`^${label} .`) }).waitFor()
  const [ownShift, colleagueShift] = [await shiftOf(page), await shiftOf(colleague)]

  await page.getByRole('link', { name: '调班' }).click()
  await clickButton(page, '申请')
  await clickButton(page, '换班对象 请选择')
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await expect(page.getByText('换班班种')).toBeVisible()
  await clickButton(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
  await page.getByRole('link', { name: /调班申请.*待审核/ }).waitFor()

  await colleague.getByRole('link', { name: '调班' }).click()
  await colleague.getByRole('tab', { name: '我收到的' }).click()
  await colleague.getByRole('link', { name: /林晓雯/ }).click()
  await clickButton(colleague, '同意')
  await expect(colleague.getByText('审核通过！')).toBeVisible()
  await colleague.getByRole('tab', { name: '我收到的' }).click()
  await expect(colleague.getByRole('link', { name: /已通过/ })).toBeVisible()

  for (const [one, shift] of [
    [page, colleagueShift],
    [colleague, ownShift],
  ] as const) {
    // After the swap, each calendar must show the shift that the other one had before. Both were
    // read at the start, since the old values can't be looked up any more.
    await one.goto('/Schedule/MainPage')
    await expect(one.getByRole('radio', { name: `${label} ${shift}` })).toBeVisible()
  }
})

test('a colleague can agree to a swap of shifts, but only the nurse who asked for it can withdraw it', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dateIn(0).day}`)
  await signIn(page, NURSE)
  await clickButton(page, '换班对象 请选择')
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await clickButton(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
  // The id is that of the request just submitted, so this test needs data in which it is the first
  // one.
  const address = '/ShiftScheduleDetail?id=1&transferQueryType=0'
  const colleague = await openAs(browser, baseURL, HEAD_NURSE, address)
  await expect(colleague.getByRole('button', { name: '同意' })).toBeVisible()
  // The check above has waited for the other button, so the page has loaded by now and a count of
  // zero means that she really can't withdraw the swap.
  await expect(colleague.getByRole('button', { name: '撤回' })).toHaveCount(0)

  // Nobody can agree to a swap that was withdrawn.
  await page.goto(address)
  await clickButton(page, '撤回')
  await expect(page.getByText('撤回成功！')).toBeVisible()
  // The page of the colleague was loaded before the withdrawal and still offers the button. The
  // refusal has to come from the server, and then the button must go.
  await clickButton(colleague, '同意')
  await expect(colleague.getByText('记录不存在或已删除')).toBeVisible()
  await expect(colleague.getByRole('button', { name: '同意' })).toBeHidden()
})

test('a nurse can ask for a swap of shifts after she has reloaded shifts that failed to load', async ({
  page,
}) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dateIn(0).day}`)
  await signIn(page, NURSE)
  // The first load must be over before the refusal is set up, so that the reload is what fails.
  await page.getByText('申请班种').waitFor()
  await changeResponse(page, `${SCHEDULE}/info/overview`, REFUSAL)
  await page.reload()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  // She doesn't press the retry button here. Submitting without loaded shifts must itself load
  // them again, which is why her shift appears next.
  await clickButton(page, '立即提交')
  await expect(page.getByText('申请班种')).toBeVisible()
  await clickButton(page, '换班对象 请选择')
  await changeResponse(page, `${SCHEDULE}/info/overview`, REFUSAL)
  await page.getByRole('radio', { name: '吴桂芳' }).click()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  // Holds the request for the shifts until `release` is called. The press on the submit button
  // thus falls into the loading time, whatever the speed of the machine.
  const release = await holdRequest(page, '/info/overview')
  await clickButton(page, '重试')
  await clickButton(page, '立即提交')
  await expect(page.getByText('班种正在加载，请稍后再试')).toBeVisible()
  release()
  await expect(page.getByText('换班班种')).toBeVisible()
  await clickButton(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()
})

test('a nurse whose request for a swap got no response can ask another colleague with the same shift', async ({
  page,
}) => {
  await page.goto(`/Schedule/ShiftScheduleForm?date=${dateIn(0).day}`)
  await signIn(page, NURSE)
  const askForSwap = async (name: string) => {
    // The pattern fits the button both before and after a choice. At the second call the button
    // shows the first colleague instead of 请选择.
    await clickButton(page, /^换班对象/)
    await page.getByRole('radio', { name }).click()
    await expect(page.getByText('换班班种')).toBeVisible()
    await clickButton(page, '立即提交')
  }
  await changeResponse(page, `${SCHEDULE}/application/transfer/add`, { isLost: true })
  await askForSwap('吴桂芳')
  await expect(page.getByText('网络有误')).toBeVisible()
  // The first request may have reached the server, but this one names another colleague. Waiting
  // for it proves that it's really sent and not taken for a repeat of the first.
  const sent = page.waitForRequest('**/transfer/add')
  await askForSwap('韩梅')
  await sent
  await expect(page.getByText('提交成功！')).toBeVisible()
})

test('a nurse asks for leave, her head nurse approves it, and the calendar shows it', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  const { label } = dateIn(0)
  await page.getByRole('radio', { name: new RegExp(`^${label}`) }).click()
  await page.getByRole('link', { name: '请假' }).click()
  await clickButton(page, '申请')
  await clickButton(page, '立即提交')
  await expect(page.getByText('请输入必填项').first()).toBeVisible()
  await clickButton(page, '请假类型 请选择')
  await page.getByRole('radio', { name: '年假' }).click()
  await clickButton(page, '结束时间 请选择')
  await clickButton(page, '完成')
  await expect(page.getByText('请假时长：1天')).toBeVisible()
  await clickButton(page, '立即提交')
  await expect(page.getByText('提交成功！')).toBeVisible()

  const head = await openAs(browser, baseURL, HEAD_NURSE, '/Schedule/Approve')
  // The head nurse can decide even if the earlier steps of the application fail to load.
  await changeResponse(head, `${SCHEDULE}/approval/node/list`, { status: 500 })
  await head.getByRole('link', { name: /林晓雯/ }).click()
  // The server saves the decision, but the response gets lost.
  await changeResponse(head, `${SCHEDULE}/application/vacation/update`, { isLost: true })
  await clickButton(head, '同意')
  await expect(head.getByText('网络有误')).toBeVisible()
  // Although she saw an error, the page must find out that her decision was saved, and may not let
  // her decide again.
  await expect(head.getByRole('button', { name: '同意' })).toBeHidden()

  await page.goto('/Schedule/MainPage')
  await page.getByRole('radio', { name: `${label} 年假` }).click()
  await expect(page.getByText('请假说明')).toBeVisible()
})

test('a nurse changes her wish for a shift, and her head nurse puts it into the plan', async ({
  page,
  browser,
  baseURL,
}) => {
  const { label, day } = dateIn(daysUntilMonday)
  await page.goto('/Schedule/MainPage')
  await signIn(page, NURSE)
  if (day.slice(0, 7) !== dateIn(0).day.slice(0, 7)) await clickButton(page, '下一月')
  await page.getByRole('radio', { name: `${label} 有期望` }).click()
  await clickButton(page, '去修改')
  await changeResponse(page, `${SCHEDULE}/expectation/delete`, { status: 500 })
  await clickButton(page, '删除')
  await expect(page.getByRole('button', { name: '删除' })).toBeHidden()
  await clickButton(page, '去修改')
  // The wish still says 休息, so the failed deletion has neither removed nor changed it.
  await clickButton(page, '期望班种 休息')
  await page.getByRole('radio', { name: '主班', exact: true }).click()
  await changeResponse(page, `${SCHEDULE}/expectation/update`, { delay: 2000 })
  await clickButton(page, '保存')
  // She opens the wish again before the response arrives. It then shows her change.
  await clickButton(page, '关闭')
  await clickButton(page, '去修改')
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '期望班种 主班' })).toBeVisible()

  // The list starts and ends on the same day, so filling in all wishes concerns just the Monday of
  // this one.
  const head = await openAs(
    browser,
    baseURL,
    HEAD_NURSE,
    `/Schedule/WishList?start=${day}&end=${day}`,
  )
  await clickButton(head, '全部填入')
  await clickButton(head, '确定')
  await expect(head.getByRole('button', { name: '全部填入' })).toBeDisabled()
  await head.goto('/Schedule/CreateSchedule')
  await clickButton(head, '下一周')
  await expect(cell(head, '林晓雯', 1)).toHaveText('主班')
})

test('a head nurse creates a night shift, moves it to the top of the list, and plans it', async ({
  page,
}) => {
  await page.goto('/Schedule/GroupManage')
  await signIn(page, HEAD_NURSE)
  await clickButton(page, '添加班种')
  await page.getByLabel('名称').fill('夜班')
  await clickButton(page, '时间段1开始 请选择')
  await scrollWheel(page, '第2级', 20)
  await clickButton(page, '确定')
  await clickButton(page, '时间段1结束 请选择')
  await scrollWheel(page, '第1级', 1)
  // Row 1 of the first wheel is the next day, and row 8 of the second is eight o'clock. From 20:00
  // to midnight are 4 hours, and 8 more follow, which makes the 12.0 shown.
  await scrollWheel(page, '第2级', 8)
  await clickButton(page, '确定')
  await expect(page.getByText('时长：12.0小时')).toBeVisible()
  await clickButton(page, '保存')
  await clickButton(page, '知道了')
  await expect(page.getByText('20:00-次日08:00')).toBeVisible()

  await clickButton(page, '点击排序')
  await page.getByRole('radio', { name: /^夜班/ }).click()
  await clickButton(page, '置顶')
  await clickButton(page, '确定')
  await expect(page.getByText('班种排序成功')).toBeVisible()

  await page.goto('/Schedule/CreateSchedule')
  await clickButton(page, '下一周')
  await cell(page, '林晓雯', 1).click()
  await clickButton(page, '夜班')
  await expect(cell(page, '林晓雯', 1)).toHaveText('夜班')
  // The texts come in the order of the page, so the comparison also checks the new order of the
  // list. Reading them doesn't wait for anything; the steps above have made sure that the buttons
  // are there.
  const types = await page.getByRole('button', { name: /^(夜班|白班|主班)$/ }).allTextContents()
  expect(types).toEqual(['夜班', '白班', '主班'])
})

test('a head nurse who repeats a request after a lost response adds no group or combination of shifts twice', async ({
  page,
}) => {
  const sent: string[] = []
  // Records the address of each request when it's sent, so those whose response gets lost count
  // too. It must be attached before the first page opens.
  page.on('request', (request) => sent.push(request.url()))
  /** The server saves the record, but the response gets lost, and the user presses the button again. */
  async function pressTwice(button: string, path: string) {
    await changeResponse(page, SCHEDULE + path, { isLost: true })
    await clickButton(page, button)
    await expect(page.getByText('网络有误').last()).toBeVisible()
    await clickButton(page, button)
  }
  await page.goto('/Schedule/ScheduleManage?name=周末')
  await signIn(page, HEAD_NURSE)
  await pressTwice('添加班种', '/group/add')
  await expect(page.getByLabel('名称')).toBeVisible()

  await page.goto('/Schedule/ScheduleManage?name=假期')
  await clickButton(page, '从其他组复制班种')
  await page.getByRole('radio', { name: /常规班种/ }).click()
  await pressTwice('保存', '/group/copy')
  await expect(page.getByText('保存成功')).toBeVisible()

  await page.goto('/Schedule/WorkGroup')
  await clickButton(page, '添加组合')
  await page.getByRole('dialog').getByRole('button', { name: '白班', exact: true }).click()
  await pressTwice('保 存', '/combination/add')
  await expect(page.getByText('保存成功')).toBeVisible()
  // Six presses may send only three of these requests: one each for /group/add, /group/copy and
  // /combination/add. The second press of a pair has to notice that the record exists, and must
  // not create it again.
  expect(sent.filter((address) => /(group|combination)\/(add|copy)$/.test(address))).toHaveLength(3)
})

test('a head nurse changes one setting of the schedule after a reload, and all the others stay', async ({
  page,
}) => {
  await page.goto('/Schedule/SetPage/SetSaveOwe')
  await signIn(page, HEAD_NURSE)
  await page.reload()
  await page.getByRole('switch', { name: '加扣班精确到分钟' }).click()
  await expect(page.getByRole('switch', { name: '加扣班精确到分钟' })).toBeChecked()
  await page.goto('/Schedule/SetPage/WxNotice')
  // This and the next checks read settings that she didn't touch. They would differ if saving the
  // one switch had replaced the others with defaults.
  await expect(page.getByText('下周期开始前1日 18:00')).toBeVisible()
  await expect(page.getByRole('switch', { name: '排班微信通知' })).toBeChecked()
  await page.goto('/Schedule/SetPage')
  await expect(page.getByText('周排班')).toBeVisible()
})

test.describe('in Los Angeles', () => {
  test.use({ timezoneId: 'America/Los_Angeles' })

  test('a head nurse plans the same days as at home, in spite of the time difference', async ({
    page,
  }) => {
    await page.goto('/Schedule/CreateSchedule')
    await signIn(page, HEAD_NURSE)
    // The first week must have loaded, otherwise the wait below could catch its request instead of
    // the one for the next week.
    await cell(page, '林晓雯', 1).waitFor()
    const request = page.waitForRequest('**/info/details')
    await clickButton(page, '下一周')
    const { rangeStartDate } = (await request).postDataJSON()
    const shown = await page
      .getByRole('radio', { name: /月\d+日/ })
      .first()
      .textContent()
    // The date sent must be the one shown: for 2025/03/03, '03' becomes 3 and equals the 3 in the
    // first cell.
    expect(Number(rangeStartDate.slice(8))).toBe(Number(shown))
    // Noon in UTC, read with getUTCDay, gives the weekday of the date itself, whatever the time
    // zone of the machine. 1 is Monday.
    expect(new Date(`${rangeStartDate.replaceAll('/', '-')}T12:00Z`).getUTCDay()).toBe(1)
  })
})
