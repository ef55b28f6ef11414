/*
 * Drives the meeting pages in a real browser with Playwright, from registration and payment to
 * hotels, photos, experts and the signature on arrival. Tests that need an account sign in first,
 * and the others act as a visitor. Where timing or failure matters, a test delays, replaces or
 * aborts a server response before the step that sends the request, then checks what the user sees.
 * Promises for a request, response or popup are created before the tap that causes it and awaited
 * after it, since Playwright reports only events that happen once the wait has begun.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { storedValue } from './drafts'
import { drawSignature, fillPicker } from './fields'
import { changeResponse, clickButton, REFUSAL } from './platform'
import { signIn } from './signIn'
import { askForCode, lastSmsCode } from './smsCode'
import { expect, test } from './test'

/**
 * `exact` matters because names overlap: without it, "更新" would also match "更新报名". `.last()` picks
 * the last match in document order, as Playwright refuses to act on a locator that matches several
 * elements.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
/**
 * Matches part of a text, so "共3晚" is found inside a longer line. It returns the assertion's
 * promise: without `await`, a test would go on before the text is there.
 */
const expectText = (page: Page, text: string) => expect(page.getByText(text).last()).toBeVisible()

test('a visitor signs in and registers for a meeting as a student; she can cancel, but not by a second tap right after it', async ({
  page,
}) => {
  await page.goto('/meeting/detail/1')
  await clickButton(page, '去报名')
  await signIn(page)
  // The first tap only led to the login, so the registration has to be asked for again.
  await clickButton(page, '去报名')
  await clickButton(page, '在校学生(300)')
  await expectText(page, '您已成功报名')
  // Cancelling is blocked only for a while after the registration, so this has to be checked at
  // once. Payment is open at the same moment, and after the trip to the payment page the same
  // button cancels.
  await expect(button(page, '取消报名')).toBeDisabled()
  await expect(button(page, '去付款')).toBeEnabled()
  await clickButton(page, '去付款')
  await expectText(page, '费用明细')
  await page.goBack()
  await clickButton(page, '取消报名')
  await expectText(page, '你已取消报名')
  await expect(button(page, '去报名')).toBeEnabled()
})

test('a nurse who has opened another meeting stays there when the first one responds late', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '会议' }).click()
  const meeting = (name: string) => page.getByRole('link', { name }).last()
  const types = '/meetapi/meetRegistrationtype/getRegistrationtypes/1'
  // Two seconds leave room to go back and open the other meeting before the types of registration
  // arrive.
  await changeResponse(page, types, { delay: 2000 })
  const answer = page.waitForResponse((response) => response.url().includes(types))
  await meeting('第十二届云州心血管护理学术会议').click()
  await clickButton(page, '去报名')
  // The spinner proves that the request is still pending when the nurse leaves. Without this
  // check, the test could go back before anything was under way.
  await expect(button(page, '去报名').getByRole('progressbar')).toBeVisible()
  await page.goBack()
  await meeting('护理科研设计与论文写作研修班').click()
  await expect(button(page, '去报名')).toBeVisible()
  await answer
  // An assertion that something is absent passes at once, so the page first gets half a second to
  // react to the late response. Only then does the lack of a dialog mean anything.
  await page.waitForTimeout(500)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/meeting/detail/4')
})

test("a certificate that loads slowly doesn't open over another page that a nurse has opened meanwhile", async ({
  page,
}) => {
  const path = '/meetapi/meetInfo/downloadMeetCertPdf/2'
  await changeResponse(page, path, { delay: 2000 })
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/2')
  const certificate = page.waitForResponse((response) => response.url().includes(path))
  await link(page, '参会证书').click()
  // The notice is opened while the certificate is still on its way, so the response arrives on a
  // page that didn't ask for it.
  await link(page, '会议通知').click()
  await expectText(page, '报到时间为开幕前一日')
  await certificate
  // As with the late dialog above, the image would need a moment to open after the response, and
  // `toBeHidden` alone wouldn't wait for it.
  await page.waitForTimeout(500)
  await expect(page.getByLabel('图片，点击关闭')).toBeHidden()
})

test('a nurse registers for a meeting with a form, changes her answers, and cancels', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await clickButton(page, '去报名')
  // The test never types the name: the form has to fill it in for a nurse who is signed in.
  await expect(page.getByLabel('姓名')).toHaveValue('林晓雯')
  await page.getByLabel('想听的内容').fill('论文选题')
  await clickButton(page, '提交报名')
  await clickButton(page, '确定')
  await clickButton(page, '更新报名')
  await expect(page.getByLabel('想听的内容')).toHaveValue('论文选题')
  await page.getByLabel('想听的内容').fill('投稿流程')
  await clickButton(page, '更新')
  await clickButton(page, '确定')
  await expect(page).toHaveURL(/detail/)
  await clickButton(page, '更新报名')
  // Reading the second answer back shows that the update replaced the first one, "论文选题", and
  // wasn't just accepted.
  await expect(page.getByLabel('想听的内容')).toHaveValue('投稿流程')
  await clickButton(page, '取消报名')
  await expect(button(page, '去报名')).toBeVisible()
})

test('a meeting opens even if the server takes a minute to check the login', async ({ page }) => {
  const path = '/meetapi/checkToken'
  await changeResponse(page, path, { delay: 60_000 })
  await page.goto('/meeting/detail/1')
  // The limit of 10 seconds is far below the delay of 60, so this passes only if the page shows
  // the meeting without waiting for the token check.
  await expect(button(page, '去报名')).toBeVisible({ timeout: 10_000 })
})

test("a nurse can't register or order twice, even if the server is slow to return the updated meeting", async ({
  page,
}) => {
  const path = '/meetapi/meetInfo/getMeetInfoById/4'
  const late = { delay: 8000 }
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await clickButton(page, '去报名')
  await clickButton(page, '提交报名')
  // Set only now, so that the meeting and the form load at normal speed and just the refresh after
  // the registration is slow.
  await changeResponse(page, path, late)
  await clickButton(page, '确定')
  await clickButton(page, '去报名')
  // The updated meeting takes 8 seconds but the button may take only 5, so the page has to know
  // about the registration before the server's data confirms it. The tap just before is the second
  // attempt, made while the old data may still be there.
  await expect(button(page, '更新报名')).toBeVisible({ timeout: 5000 })
  await expect(button(page, '去报名')).toBeHidden()

  await clickButton(page, '去付款')
  await clickButton(page, '立即支付')
  await expectText(page, '收票人姓名')
  await page.goBack()
  // Placed between the two steps back, so that the delay is in force when the second one returns
  // to the meeting.
  await changeResponse(page, path, late)
  await page.goBack()
  await clickButton(page, '去付款')
  // A second tap on "去付款" has to lead to the order that exists, not to a form for another one.
  await expectText(page, '订单详情')
})

test('a visitor can load a meeting again when the first request gets no response', async ({
  page,
}) => {
  await changeResponse(page, '/meetapi/meetInfo/getMeetInfoById/7', { delay: 60_000 })
  await page.goto('/meeting/detail/7')
  // The response would take 60 seconds and the button may take 20, so the page has to give up on
  // the request by itself. The timeout covers the wait for the button as well as the tap.
  await button(page, '重试').click({ timeout: 20_000 })
  await expect(link(page, '会议通知')).toBeVisible()
})

test("a nurse sees a meeting in its own layout, and can read it all the same if the organiser's design never arrives", async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  const path = '**/getDynamicFormById/themed'
  // An aborted request fails at once. The page should then offer a retry and not fall back to the
  // general layout, whose countdown is checked to be hidden.
  await page.route(path, (route) => route.abort())
  await page.goto('/meeting/detail/13')
  await expect(button(page, '重试')).toBeVisible()
  await expect(page.getByText('距离会议开始还有')).toBeHidden()
  await page.unroute(path)
  // Nobody taps "重试" here: once the route is gone, the page has to repeat the request on its own
  // within 20 seconds.
  await expect(button(page, '立即报名')).toBeVisible({ timeout: 20_000 })

  // A handler that neither fulfils, continues nor aborts leaves the request pending, so the page
  // gets no response and no error. Only a time limit of its own can end the wait.
  await page.route(path, () => {})
  // Installed before the reload, so that the timers of the reloaded page run on the controlled
  // clock.
  await page.clock.install()
  // The clock may move only once the request is out. If it jumped earlier, a time limit that
  // starts with the request would miss part of the 15 seconds.
  await Promise.all([page.waitForRequest(path), page.reload()])
  await page.clock.runFor('00:15')
  await expect(page.getByText('距离会议开始还有')).toBeVisible()
})

test("a nurse can register with a form that doesn't say whether it needs a login, and cancel while it fails to load", async ({
  page,
}) => {
  const path = '**/meetInfo/getMeetDynamicForm/4'
  // Passes the server's real form on with just `needLogin` set to null, so the rest of the test
  // works with genuine fields.
  await page.route(path, async (route) => {
    const response = await route.fetch()
    const { data } = await response.json()
    await route.fulfill({ json: { code: 0, data: { ...data, needLogin: null } } })
  })
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await clickButton(page, '去报名')
  await clickButton(page, '提交报名')
  await clickButton(page, '确定')
  await clickButton(page, '更新报名')
  await expect(button(page, '更新')).toBeVisible()
  // Playwright tries the route added last first, so this one wins although the earlier handler is
  // still registered. The reload then drops the form that was already loaded, and cancelling has
  // to work without it.
  await page.route(path, (route) => route.abort())
  await page.reload()
  await clickButton(page, '取消报名')
  await expect(button(page, '去报名')).toBeVisible()
})

test("a colleague who opens the address of a nurse's registration form registers herself, with her own choices", async ({
  page,
  browser,
  baseURL,
}) => {
  // A separate context has its own cookies and storage, like a second device: nothing that the
  // nurse's page has stored reaches the colleague. `baseURL` makes the relative addresses work
  // there too.
  const colleague = await (await browser.newContext({ baseURL })).newPage()
  const data = [
    { id: 1, registrationType: '正式代表' },
    { id: 8, registrationType: '在校学生', amount: 100 },
  ]
  // A route set on a page applies to that page only, so each of the two needs its own.
  for (const one of [page, colleague]) {
    await one.route('**/getRegistrationtypes/4', (route) =>
      route.fulfill({ json: { code: 0, data } }),
    )
  }
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/4')
  await clickButton(page, '去报名')
  await clickButton(page, '在校学生(100)')
  await page.getByRole('radio', { name: '正式代表' }).click()
  // The draft now holds "正式代表". Leaving before it is stored would make the next check pass without
  // a rival choice to override.
  await expect.poll(() => storedValue(page, '/DRAFT_meet_4')).toBeTruthy()
  await page.goBack()
  await clickButton(page, '去报名')
  await clickButton(page, '在校学生(100)')
  // The type just picked on the meeting page has to win over the one in the draft.
  await expect(page.getByRole('radio', { name: '在校学生(100)' })).toBeChecked()
  await page.reload()
  const registration = page.waitForRequest('**/joinMeet')
  await clickButton(page, '提交报名')
  // Type 8 is "在校学生" in the list above, so the choice has survived both the draft and the reload.
  // `toMatchObject` ignores the other fields of the request.
  expect((await registration).postDataJSON()).toMatchObject({ joinStatus: 1, registrationType: 8 })
  await clickButton(page, '确定')
  await clickButton(page, '更新报名')
  await expect(button(page, '更新')).toBeVisible()

  // The nurse's page now shows her update form, and its address is opened as it stands. The
  // colleague has to get an empty registration: the message about the missing type shows that the
  // nurse's choice didn't come along.
  await colleague.goto(page.url())
  await signIn(colleague, '13800000002')
  await clickButton(colleague, '提交报名')
  await expectText(colleague, '请选择报名类型')
  // A link can preselect a type of registration, but the user can still choose another one.
  await colleague.goto('/Meet/Form?id=4&registrationType=8')
  await expect(colleague.getByRole('radio', { name: '在校学生(100)' })).toBeChecked()
  await colleague.getByRole('radio', { name: '正式代表' }).click()
  await clickButton(colleague, '提交报名')
  await clickButton(colleague, '确定')
  await expect(colleague).toHaveURL('/meeting/detail/4')
  await expect(button(colleague, '更新报名')).toBeVisible()
})

test('a visitor registers for a meeting without a login, and finds her answers again', async ({
  page,
}) => {
  await page.goto('/meeting/detail/5')
  await clickButton(page, '去报名')
  await page.getByLabel('姓名').fill('外院护士')
  await clickButton(page, '提交报名')
  await clickButton(page, '确定')
  await expect(page).toHaveURL(/detail/)
  // The reload clears whatever the page held in memory, so the answers found afterwards come from
  // somewhere that outlasts it.
  await page.reload()
  await clickButton(page, '去报名')
  await expect(page.getByLabel('姓名')).toHaveValue('外院护士')
})

test("a visitor can register for a meeting on a device that can't store anything", async ({
  page,
}) => {
  // An init script runs before the page's own scripts, so it has to be added before `goto`.
  // Otherwise the app could open its database first.
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => {
      // Throws from the call itself, whereas a failed `open` usually reports through an error
      // event on its request. The app has to survive an exception here.
      throw new DOMException()
    }
  })
  await page.goto('/Meet/Form?id=5')
  await page.getByLabel('姓名').fill('王芳')
  await clickButton(page, '提交报名')
  await expectText(page, '表单提交成功')
})

test('an invited nurse opens an exclusive meeting once she has proved her phone number; a meeting of another hospital refuses her', async ({
  page,
}) => {
  const check = page.getByRole('dialog', { name: '身份校验' })
  const title = page.getByText('急诊分诊能力提升工作坊')

  // Starts with a fresh load of the meeting, so it can run again after the dialog was closed or a
  // proof was abandoned.
  async function fillIdentity() {
    await page.goto('/meeting/detail/9')
    await check.getByLabel('姓名').fill('周敏')
    await check.getByLabel('手机号').fill(INVITED)
  }
  await fillIdentity()
  await clickButton(page, '确定')
  await expectText(page, '验证码不可为空')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await expect(check).toBeHidden()

  // Ends with the consent and doesn't check the outcome, because the callers expect opposite ones:
  // the first closes the dialog before the response, the second waits for the meeting to open. The
  // title has to stay hidden until the proof is sent.
  async function proveIdentity() {
    await fillIdentity()
    await askForCode(page)
    await check.getByLabel('验证码').fill(await lastSmsCode(page, INVITED))
    await expect(title).toBeHidden()
    await clickButton(page, '确定')
    await clickButton(page, '同意')
  }
  // If the user closes the dialog, a late response doesn't sign her in.
  const path = '/meetapi/getNewMobileToken'
  await changeResponse(page, path, { delay: 1500 })
  const late = page.waitForResponse(`**${path}`)
  await proveIdentity()
  await page.keyboard.press('Escape')
  // Without this wait, the page could say that nobody is signed in merely because the token hadn't
  // arrived yet.
  await late
  await page.getByRole('tab', { name: '我的' }).click()
  await expectText(page, '您还未登录，请先登录')

  await proveIdentity()
  await expect(title).toBeVisible()

  // This meeting is only for nurses of its hospital: the server refuses all others.
  await page.goto('/meeting/detail/3')
  const registration = page.waitForRequest('**/joinMeet')
  await clickButton(page, '去报名')
  // Makes sure that the registration was really sent, so the refusal follows the server's answer
  // and not a check in the page alone.
  await registration
  await expectText(page, '医院内部会议，非该医院用户不可参加！')
})

test("a colleague who proves her identity on a nurse's phone doesn't see what the nurse has searched for", async ({
  page,
}) => {
  const check = page.getByRole('dialog', { name: '身份校验' })
  const search = page.getByRole('searchbox')
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '会议' }).click()
  await page.getByRole('button', { name: '搜索会议' }).click()
  await search.fill('急诊')
  await page.keyboard.press('Enter')
  // A regular expression, since the link's name may hold more than the title.
  await page.getByRole('link', { name: /急诊分诊能力提升工作坊/ }).click()
  await check.getByLabel('姓名').fill('周敏')
  await check.getByLabel('手机号').fill(INVITED)
  await askForCode(page)
  await check.getByLabel('验证码').fill(await lastSmsCode(page, INVITED))
  await clickButton(page, '确定')
  await clickButton(page, '同意')
  await expectText(page, '校验成功')
  await expect(check).toBeHidden()
  await page.goBack()
  // Seeing the search button first proves that the list is back. Only then does the missing search
  // box show that the nurse's search is gone.
  await expect(page.getByRole('button', { name: '搜索会议' })).toBeVisible()
  await expect(search).toBeHidden()
})

/**
 * This constant, `link` and `dateIn` stand below some tests that use them. That works because the
 * bodies of tests run after the whole module has loaded; code that runs during loading, such as
 * the body of a `describe`, couldn't read them above their declaration. The colleague's test above
 * writes the same number out, so a change has to cover both.
 */
const INVITED = '13800000002'

test("a nurse opens every entry in a meeting's menu, and each shows what its name says", async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/meeting/detail/2')
  // Maps the name of each menu entry to a text that its page has to show. The entries in the next
  // loop are checked by address instead.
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
    await link(page, name).click()
    await expectText(page, text)
    await page.goBack()
    // Confirms the return before the next entry is tapped, so a step back that lands elsewhere
    // fails here and not at a later link.
    await expect(page).toHaveURL('/meeting/detail/2')
  }
  for (const [name, address] of Object.entries({
    会议直播: '/video/detail/1',
    直播回放: '/video/detail/9',
    课程资料: '/Course/MyCourseSearch?meetId=2&resourceColumnId=2_10',
  })) {
    await link(page, name).click()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }

  const site = page.waitForEvent('popup')
  await link(page, '论文投稿').click()
  await expect(await site).toHaveURL(/contribution\/entry\/login\?uuid=/)
  await link(page, '参会证书').click()
  // This tap checks that the certificate has opened and also closes it, which frees the menu for
  // the next entry.
  await page.getByLabel('图片，点击关闭').click()
  await link(page, '在线考核').click()
  await expect(button(page, '去考核(剩余2次)')).toBeVisible()
  await clickButton(page, '查看实操成绩')
  await expectText(page, 'A.优秀')
})

test('a visitor opens a menu entry that redirects to another page, and returns to the meeting in one step', async ({
  page,
  baseURL,
}) => {
  await page.route('**/getMeetResourceDetail/*', (route) =>
    route.fulfill({ json: { code: 0, data: { outH5Url: `${baseURL}/Meet/Expert/2` } } }),
  )
  await page.goto('/meeting/detail/2')
  await link(page, '会议通知').click()
  await expectText(page, '开幕式与主题报告')
  await expect(page).toHaveURL('/Meet/Expert/2')
  // One step has to be enough. If the entry's own page stayed in the history, going back would
  // land on it and redirect to the experts again.
  await page.goBack()
  await expectText(page, '会议通知')
  await expect(page).toHaveURL('/meeting/detail/2')
})

test("the back arrow leads from a guide to its meeting, even if a link in the guide was opened, and so does the browser's back button", async ({
  page,
  baseURL,
}) => {
  const outH5Url = `${baseURL}/developer.html`
  await page.route('**/getMeetResourceDetail/*', (route) =>
    route.fulfill({ json: { code: 0, data: { content: '欢迎参会', outH5Url } } }),
  )
  await page.goto('/meeting/detail/2')
  await link(page, '会议通知').click()
  const followed = page.waitForEvent('framenavigated', (frame) => frame.url().endsWith('?next'))
  const guide = page.locator('iframe').contentFrame().locator('body')
  // Runs inside the frame, so `window` is the guide's and not the app's. The navigation adds an
  // entry to the history that the frame shares with the page: a plain step back would now only
  // rewind the guide, while the arrow has to leave it.
  await guide.evaluate(() => window.location.assign('/developer.html?next'))
  await followed
  await page.getByRole('link', { name: '返回' }).click()
  await expect(page).toHaveURL('/meeting/detail/2')

  await link(page, '会议通知').click()
  await expectText(page, '欢迎参会')
  // This time no link was followed in the guide, so a single step in the browser's history has to
  // reach the meeting.
  await page.evaluate(() => history.back())
  await expect(page.getByText('欢迎参会')).toBeHidden()
  await expect(page).toHaveURL('/meeting/detail/2')
})

test.describe('in a mini program', () => {
  test.use({ userAgent: 'MicroMessenger miniProgram' })

  test('a visitor who shares a meeting in WeChat shares the one that she sees, also after going back', async ({
    page,
  }) => {
    // Only the calls that describe the page to the mini program have `data`.
    const title = () => page.evaluate('window.wx?.calls.findLast(({ data }) => data)?.data.title')
    // On a weak network, WeChat's script fails to load at first.
    await page.route('**/wechat/sdk.js', (route) => route.abort(), { times: 1 })
    await page.goto('/meeting/detail/2')
    await expect.poll(title).toBe('静脉治疗专科护理论坛')
    await link(page, '相关会议').click()
    await expect.poll(title).toBe('全国静脉治疗护理大会')
    await page.goBack()
    // Going back has to describe the page anew; otherwise the last call would still carry the
    // title of the related meeting.
    await expect.poll(title).toBe('静脉治疗专科护理论坛')
  })
})

test('a nurse can register and find hotels and experts on meeting pages of every layout', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  // For an entry without a text, the server may send an error in place of an empty response.
  const refusal = { code: 1, msg: '资源不存在' }
  // Hits only the first hotel entry opened in the loop, which has to show its hotels despite the
  // refusal. The other two get the server's usual answer.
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
    await expectText(page, '会议期间住宿紧张')
    await page.goBack()
  }
  // Continues on the last of the three meetings, where the loop's final step back has ended.
  await page.getByRole('link', { name: '大会专家' }).click()
  await page.getByRole('button', { name: /沈若兰/ }).click()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: /顾明远/ })).toBeVisible()

  await page.goto('/meeting/detail/0e507d2113d54f7bac1cc421a7c26557')
  await clickButton(page, '立即报名')
  await clickButton(page, '去缴费')
  await expectText(page, '请汇款至云州市护理学会')
  await page.goBack()
  await clickButton(page, '取消参会')
  await expect(button(page, '立即报名')).toBeVisible()

  // The organiser has designed this page. Only the design has the entry "欢迎词".
  await page.goto('/meeting/detail/10')
  await link(page, '欢迎词').click()
  await expectText(page, '欢迎各位同仁相聚云州')
  // A design without any parts. The page then has to show its usual entries, not stay blank.
  const data = { formBody: JSON.stringify({ templateConfig: [] }) }
  await page.route('**/getDynamicFormById/*', (route) => route.fulfill({ json: { code: 0, data } }))
  await page.goto('/meeting/detail/10')
  await expect(link(page, '会议通知')).toBeVisible()
})

const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).last()

test("a nurse who books a room for three nights sees the same price on the hotel's page and in the booking form", async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/Meet/Accommodation?id=1')
  await link(page, '清河大酒店').click()
  await expectText(page, '不在预订时间范围内')
  // Some links name a hotel by its position in the list.
  await page.goto('/Meet/AccommodationDetails?id=1&select=0')
  await expectText(page, '云州国际酒店')
  // A room that is sold out can't be selected: the prompt to choose one has to remain after the
  // tap.
  await page.getByRole('radio', { name: /单间/ }).click()
  await expectText(page, '房间已售完')
  await expect(page.getByText('请选择上面的房型')).toBeVisible()

  await page.getByRole('radio', { name: /标间/ }).click()
  // The page is only reloaded once the device has stored the dates.
  const storedBooking = () => storedValue(page, '/HOTEL_1')
  await fillPicker(page, /^入住/, ...dateIn(2))
  await expect.poll(storedBooking).toBeTruthy()
  const before = await storedBooking()
  await fillPicker(page, /^退房/, ...dateIn(5))
  await expect(page.getByRole('radio', { name: /标间.*共3晚/ })).toBeVisible()
  // Something was stored for the first date already, so a check for any value would pass too
  // early. Comparing with `before` waits for the second date.
  await expect.poll(storedBooking).not.toBe(before)
  await page.reload()
  // The dates come back after the reload, 5 − 2 = 3 nights, but the room has to be chosen again.
  await page.getByRole('radio', { name: /标间.*共3晚/ }).click()
  await expect(page.getByText('￥1140.00')).toBeVisible()
  await clickButton(page, '立即预订')
  await expect(page.getByText('住客姓名')).toBeVisible()
  await expectText(page, '共3晚')
  await expectText(page, '￥1140.00')

  await page.reload()
  await expectText(page, '￥1140.00')

  // Three days later, the first night is over.
  await page.getByLabel('住客姓名').fill('林晓雯')
  // The stay began two days from today, so three days on its first date has passed. Only the
  // page's clock moves; `dateIn` runs in the test process and still counts from the real day.
  await page.clock.setSystemTime(dayjs().add(3, 'day').toDate())
  await clickButton(page, '立即预订')
  await expectText(page, '入住日期已过，请重新选择')
  await page.goto('/Meet/AccommodationDetails?id=1&select=0')
  await expectText(page, '请选择入住日期')
})

test.describe('in WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('a nurse who stops the payment for a hotel room finds her booking again, and pays for it', async ({
    page,
  }) => {
    await page.goto('/Auth/Login')
    await signIn(page)
    await page.goto('/Meet/Accommodation?id=1')
    await link(page, '云州国际酒店').click()
    await page.getByRole('radio', { name: /标间/ }).click()
    await fillPicker(page, /^入住/, ...dateIn(2))
    await fillPicker(page, /^退房/, ...dateIn(3))
    await clickButton(page, '立即预订')
    await page.getByLabel('住客姓名').fill('林晓雯')
    await page.getByLabel('备注').fill('高楼层')
    // The handler has to be in place before the tap that opens the dialog. Dismissing it stops the
    // payment, accepting it further down completes it, and `once` keeps the two answers apart.
    page.once('dialog', (dialog) => dialog.dismiss())
    await clickButton(page, '立即预订')
    await clickButton(page, '重新支付')

    await expect(page.getByLabel('住客姓名')).toHaveValue('林晓雯')
    await expect(page.getByLabel('备注')).toHaveValue('高楼层')
    await expectText(page, '共1晚')
    // Another guest name must not silently replace the unpaid booking. The message has to describe
    // the booking as it was made, with the first name and the dates.
    await page.getByLabel('住客姓名').fill('周敏')
    await clickButton(page, '立即预订')
    const days = `${dateIn(2).join('-')} 至 ${dateIn(3).join('-')}`
    await expectText(page, `云州国际酒店，${days}，入住人：林晓雯。`)
    await clickButton(page, '取消')
    await clickButton(page, '重新支付')
    await page.getByLabel('住客姓名').fill('林晓雯')
    await clickButton(page, '立即预订')
    page.once('dialog', (dialog) => dialog.accept())
    // Pays for the booking that exists, after the form was sent again with its original guest.
    await clickButton(page, '支付此订单')
    await expectText(page, '您已完成支付')
    await clickButton(page, '确定')

    await expectText(page, '已预订酒店订单信息')
    await link(page, '云州国际酒店').click()
    // Once paid, the stay is no longer offered as a draft: the hotel asks for new dates.
    await expectText(page, '请选择入住日期')

    // Both the nurse's bookings and the list of hotels are refused, so one tap on "重试" has to
    // recover from the two failures together.
    for (const request of ['myHotel', 'getHotelBaseList']) {
      await changeResponse(page, `/meetapi/meetHotel/${request}`, REFUSAL)
    }
    await page.goto('/Meet/Accommodation?id=1')
    await clickButton(page, '重试')
    await expectText(page, '已预订酒店订单信息')
  })
})

/**
 * Gives year, month and day as padded strings, in the order in which the pickers take them. On 30
 * December, `dateIn(2)` yields the next year, "01" and "01". The cast is needed because `split`
 * returns a plain `string[]`, which can't be spread into fixed parameters.
 */
const dateIn = (days: number) =>
  dayjs().add(days, 'day').format('YYYY MM DD').split(' ') as [string, string, string]

test('a visitor filters the photos of a meeting, and scrolls through thumbnails of all of them', async ({
  page,
}) => {
  // A set counts each address once, however often the photo is loaded again. The listener is added
  // before the first page opens, so no early thumbnail is missed.
  const thumbnails = new Set<string>()
  page.on('request', (request) => {
    if (request.url().includes('image/resize')) thumbnails.add(request.url())
  })
  await page.goto('/Meet/Photo?id=album')
  const photos = page.getByRole('button', { name: '照片' })
  // Holding the button down for 800 ms makes this a long press, which offers the related photos.
  await photos.first().click({ delay: 800 })
  await clickButton(page, '查看相关照片')
  await expect(page).toHaveURL(/PhotoRelated/)
  await expect(photos.nth(6)).toBeVisible()
  await page.goBack()

  await clickButton(page, '筛选')
  await page.getByRole('radio', { name: '二号厅' }).click()
  await page.getByRole('radio', { name: /05-13/ }).click()
  await expect(page.getByRole('radio', { name: '全部' })).toBeChecked()
  await clickButton(page, '确定')
  await expect(photos).toHaveCount(12)
  await clickButton(page, '筛选')
  // The filter left 12 photos, so it has to be cleared before all of them can be scrolled through.
  await clickButton(page, '重置')
  await clickButton(page, '确定')

  // Wheel events go to whatever is under the pointer, so the mouse has to rest on the photos
  // first.
  await photos.first().hover()
  // `toPass` repeats the whole block, so each failed count brings another scroll of 3000 pixels
  // until 95 different thumbnails were requested.
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    expect(thumbnails.size).toBe(95)
  }).toPass()
  // Fewer than 70 elements after 95 thumbnails: the list has to drop photos that are out of view
  // instead of keeping them all in the document.
  await expect.poll(() => photos.count()).toBeLessThan(70)
})

test('a visitor finds the experts of a meeting by day or by name, and sees their talks', async ({
  page,
}) => {
  await page.goto('/Meet/Expert/1')
  const days = page.getByRole('tab')
  await days.nth(2).click()
  await expect(page.getByText('静脉治疗专场')).toBeHidden()
  await page.getByRole('searchbox').fill('许文君')
  await page.keyboard.press('Enter')
  // The talk wasn't visible on the third day, so the search has to look beyond the chosen day.
  await expect(page.getByText('静脉治疗专场')).toBeVisible()
  await button(page, '查看许文君').click()
  await page.getByRole('tab', { name: '学术任务' }).click()
  await expectText(page, '题目：从循证到床旁')
})

test('a visitor confirms with her signature that she attends a meeting', async ({ page }) => {
  await page.goto('/sign/1/护理论坛?isNeedSignByHand=Y')
  await page.getByLabel('姓名').fill('外院护士')
  await page.getByLabel('手机号').fill('13900000001')
  // The address asks for a signature by hand, so this first attempt has to be turned down although
  // name and number are filled in.
  await clickButton(page, '立即签到')
  await expectText(page, '请进行手写签名')
  await clickButton(page, '手写签名，点击签名')
  await drawSignature(page, page.getByLabel('签名区域'))
  await clickButton(page, '保存')
  await clickButton(page, '立即签到')
  await expectText(page, '外院护士，签到成功')
})

test("a visitor who closes the QR code for following a meeting doesn't see it again", async ({
  page,
}) => {
  const code = page.getByRole('dialog', { name: '关注会议' })
  await page.goto('/meeting/detail/14')
  await code.waitFor()
  await clickButton(page, '关闭')
  await expect(code).toBeHidden()
  await page.reload()
  // The dialog is also absent while the page is still loading. Waiting for the title and the menu
  // first makes the last check count.
  await expectText(page, '糖尿病专科护士继续教育课程')
  await expect(link(page, '会议通知')).toBeVisible()
  await expect(code).toBeHidden()
})
