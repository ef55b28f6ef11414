/*
 * Plays, finishes, buys and shares courses in a browser, and compares what the page shows with the
 * requests that it sends. openCourse signs a user in and opens a course, lesson finds an entry of
 * its list, and skipTo moves the video close to the point where a report is due.
 * collectStudyRequests then holds what was sent, or shows that nothing was. Faults are switched on
 * around single steps, so their order matters: a route, a collector or a wait has to exist before
 * the action whose request it should catch, and an aborting route stays until unroute removes it.
 */
import type { Page } from '@playwright/test'
import { changeResponse, expireLogin, holdRequest } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const COLLEAGUE = '13800000002'
const HEAD_NURSE = '13800000005'
const MANAGER = '13800000003'

const RECORD = '/meetapi/new/courseStudyRecord/addStudyRecord'
const EXCHANGE = '/meetapi/new/course/active/changeCourse'

/**
 * The exact option applies to a string only; a regular expression such as /^林晓雯/ still matches the
 * start of a longer name.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first()
/**
 * The button of a lesson also contains its state, such as 已学习, so the name is matched as a part.
 * It is used as a pattern: special characters in it would need escaping.
 */
const lesson = (page: Page, name: string) => page.getByRole('button', { name: RegExp(name) })

/** Collects the requests that report the user's study. `name` is the end of the path, without "/insert". */
function collectStudyRequests(page: Page) {
  // The array keeps growing after it has been returned, so tests can poll its length. Requests
  // sent before the call are missing from it.
  const requests: { name: string; body: Record<string, unknown> }[] = []
  page.on('request', (request) => {
    // For example, a path that ends in /course/finish/insert gives "finish". The pattern is tied
    // to the end, so a URL with a query isn't collected.
    const name = /(addStudyRecord|finish|createViewRecord)(?:\/insert)?$/.exec(request.url())?.[1]
    if (name) requests.push({ name, body: request.postDataJSON() })
  })
  return requests
}

const currentTime = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)

/** Skips to the given second of the video, because the whole video takes three minutes. */
async function skipTo(page: Page, second: number) {
  // A position above 0 shows that the video is loaded and playing. A jump made earlier could be
  // lost when the video starts.
  await expect.poll(() => currentTime(page)).toBeGreaterThan(0)
  await page.locator('video').evaluate((video: HTMLVideoElement, to) => {
    video.currentTime = to
  }, second)
}

test('a nurse watches a lesson of a course task to its end, and the task counts it', async ({
  page,
}) => {
  const requests = collectStudyRequests(page)
  await page.goto('/CourseTask/CourseTaskList')
  await signIn(page)
  await page.getByRole('link', { name: /心肺复苏年度复训/ }).click()
  await lesson(page, '课程导入').click()
  // The progress is reported after a minute of video. From second 59 that is due about a second
  // later, and two requests are expected for it.
  await skipTo(page, 59)
  await expect.poll(() => requests.length).toBe(2)
  await expect(page.getByRole('slider')).toHaveCount(0)
  await expect(button(page, '倍速')).toHaveCount(0)

  // The progress of the last minute is still being sent when the lesson ends.
  await changeResponse(page, RECORD, { delay: 2500 })
  // The video lasts 181 seconds, so about three seconds remain until it ends by itself.
  await skipTo(page, 178)
  await expect(lesson(page, '课程导入')).toContainText('已学习')
  const lessonIds = { courseFid: '31', courseId: '31-1' }
  const records = requests.filter(({ name }) => name === 'addStudyRecord')
  const [first, ...others] = records.map(({ body }) => Number(body.playbackProgress))
  expect(first).toBeGreaterThan(60)
  expect(first).toBeLessThan(63)
  // The report before the end may carry any position, but the closing one has to carry the full
  // length, or the lesson wouldn't count as complete.
  expect(others).toEqual([expect.any(Number), 181])
  expect(requests[0]?.body).toMatchObject({
    ...lessonIds,
    courseContentType: 2,
    videoDuration: 181,
  })
  expect(requests.filter(({ name }) => name === 'finish')).toHaveLength(3)
  // toEqual allows no further fields, and at(-1) makes this the last request: the view is recorded
  // for task 501 after all progress has been reported.
  expect(requests.at(-1)).toEqual({
    name: 'createViewRecord',
    body: { ...lessonIds, courseTaskId: '501', useType: 'COURSE_TASK' },
  })
})

/**
 * Signs in on a page of the user's own first, so the course loads for a known user. Without a
 * phone number, signIn uses its default user. The id may carry a query, as in
 * "4?courseTaskId=502".
 */
async function openCourse(page: Page, id: string, phone?: string) {
  await page.goto('/user/curriculum')
  await signIn(page, phone)
  await page.goto(`/course/detail/${id}`)
}

test('a nurse whose login expires at the end of a lesson still gets credit for it', async ({
  page,
}) => {
  const requests = collectStudyRequests(page)
  await openCourse(page, '31')
  await lesson(page, '课程导入').click()
  await skipTo(page, 170)
  await expect.poll(() => requests.length).toBe(2)
  // The report of the earlier minutes is already out, so the expired login affects only what is
  // sent at the end of the lesson.
  await expireLogin(page)
  await skipTo(page, 179)
  await signIn(page)
  await expect(lesson(page, '课程导入')).toContainText('已学习')
})

test('a nurse whose login has expired still reads what a course costs', async ({ page }) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await expireLogin(page)
  // No signIn follows: the list has to show its prices although the stored login is no longer
  // valid.
  await page.goto('/course/list')
  await expect(page.getByText('￥68')).toBeVisible()
})

test("a colleague who signs in after a nurse's login has expired gets no credit for the nurse's lesson", async ({
  page,
}) => {
  await openCourse(page, '31')
  await lesson(page, '课程导入').click()
  // The jump to second 1 matters less than the wait inside skipTo: the lesson has to be playing
  // for the nurse before her login expires.
  await skipTo(page, 1)
  await expireLogin(page)
  await skipTo(page, 178)
  await signIn(page, COLLEAGUE)
  await expect(page.locator('video')).toHaveCount(0)
  // Collecting starts after the change of user. The reload gives anything left on the device a
  // chance to be sent under the colleague's login, which the empty list then rules out.
  const requests = collectStudyRequests(page)
  await page.reload()
  await expect(lesson(page, '课程导入')).toContainText('未学习')
  expect(requests).toEqual([])
})

test('a nurse who finishes a lesson without a network gets credit for it when the network is back', async ({
  page,
  context,
}) => {
  await openCourse(page, '18')
  await lesson(page, '风险评估').click()
  // Aborting this one path makes the report fail as it would without a network, while the rest of
  // the app keeps loading.
  await page.route(`**${RECORD}`, (route) => route.abort())
  await skipTo(page, 179)
  // The video starts again when it has ended.
  await expect.poll(() => currentTime(page)).toBeLessThan(1)
  await button(page, '首页').click()
  await context.setOffline(true)
  // The route is removed while the browser is offline. With a network, the waiting report could go
  // out before the next line listens for its reply.
  await page.unroute(`**${RECORD}`)
  const sent = page.waitForResponse('**/new/course/finish/insert')
  await context.setOffline(false)
  await sent
  await page.goto('/course/detail/18')
  await expect(lesson(page, '风险评估')).toContainText('已学习')
})

test('a nurse continues a lesson where she left it, even if the server never got her progress', async ({
  page,
}) => {
  await openCourse(page, '31')
  await changeResponse(page, RECORD, { status: 502, times: 9 })
  // The reply is awaited before the reload, so the server has certainly refused the progress and
  // the position can't come from there.
  const refused = page.waitForResponse(`**${RECORD}`)
  await lesson(page, '课程导入').click()
  await skipTo(page, 59)
  await refused
  await page.reload()
  await lesson(page, '课程导入').click()
  // Playing from the start couldn't reach second 60 while the poll lasts, so the position was
  // restored from the device.
  await expect.poll(() => currentTime(page)).toBeGreaterThan(60)
})

/**
 * Leaves a finished lesson on the device that the server doesn't know of. The route stays active
 * on return, so the caller has to remove it before the report can be sent. The message is awaited
 * because a caller that left the page earlier could do so before the record was saved.
 */
async function finishWithoutNetwork(page: Page) {
  await openCourse(page, '18')
  await lesson(page, '风险评估').click()
  await page.route(`**${RECORD}`, (route) => route.abort())
  await skipTo(page, 179)
  await expect(page.getByText('学习记录已保存，稍后自动提交')).toBeVisible()
}

test('a nurse signs out before her finished lesson is sent, and the next user gets no credit for it', async ({
  page,
}) => {
  await finishWithoutNetwork(page)
  await page.goto('/Setting/MainPage')
  await button(page, '退出登录').click()
  await expect(page.getByText('退出登录将清空这些内容')).toBeVisible()
  // Signing out needs a second press here, because it discards the unsent lesson.
  await button(page, '仍然退出').click()
  await page.getByLabel('手机号').waitFor()

  // Collects before the route is removed, so a report that went out at the colleague's login would
  // be seen.
  const requests = collectStudyRequests(page)
  await page.unroute(`**${RECORD}`)
  await signIn(page, COLLEAGUE)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await page.goto('/course/detail/18')
  await expect(lesson(page, '风险评估')).toContainText('未学习')
  expect(requests).toEqual([])
})

test('a nurse gets credit for a finished lesson later, even if a colleague has used the phone meanwhile', async ({
  page,
}) => {
  await finishWithoutNetwork(page)
  // An expired login, unlike signing out, has to leave the unsent lesson on the device.
  await expireLogin(page)
  await page.unroute(`**${RECORD}`)
  await page.goto('/user/curriculum')
  await signIn(page, COLLEAGUE)
  await page.goto('/course/detail/18')
  await expect(lesson(page, '风险评估')).toContainText('未学习')
  await page.goto('/Setting/MainPage')
  // The colleague signs out without the warning of unsent content, since the waiting lesson isn't
  // hers.
  await button(page, '退出登录').click()
  await page.getByLabel('手机号').waitFor()

  // After the reload nothing is left in the memory of the page, so the lesson that is sent next
  // has to come from the device's storage.
  await page.reload()
  const sent = page.waitForResponse('**/new/course/finish/insert')
  await signIn(page)
  await sent
  await page.goto('/course/detail/18')
  await expect(lesson(page, '风险评估')).toContainText('已学习')
})

test('a nurse continues each lesson where she left it, even if two lessons have the same video', async ({
  page,
}) => {
  const requests = collectStudyRequests(page)
  await openCourse(page, '17')
  await lesson(page, '课程导入').click()
  await skipTo(page, 100)
  await expect.poll(() => requests.length).toBe(2)
  await lesson(page, '核心概念').click()
  // skipTo accepts any position above 0, and the video of the first lesson would satisfy it. The
  // mark shows that the second lesson has taken over.
  await expect(lesson(page, '核心概念')).toContainText('正在播放')
  await skipTo(page, 61)
  await expect.poll(() => requests.length).toBe(4)
  expect(requests[2]?.body.courseId).toBe('17-2')
  // Had the position of the first lesson been carried over to the shared video, this would be
  // above 100 instead of just over 61.
  expect(requests[2]?.body.playbackProgress).toBeLessThan(65)

  await lesson(page, '课程导入').click()
  await expect(lesson(page, '课程导入')).toContainText('正在播放')
  // The first lesson comes back with its own position, past 100, and not with the 61 of the
  // second.
  await expect.poll(() => currentTime(page)).toBeGreaterThan(100)
})

test('a nurse opens the documents, questionnaires and exams of a course from its list of lessons', async ({
  page,
}) => {
  await openCourse(page, '18')
  await lesson(page, '护理规范 PDF').click()
  await expect(page.getByRole('heading', { name: '护理规范' })).toBeVisible()
  await page.goBack()
  await expect(lesson(page, '护理规范 PDF')).toContainText('已学习')
  await lesson(page, '分期图示').click()
  await expect(page.getByText('暂不支持该文件格式！')).toBeVisible()
  await lesson(page, '停用的问卷').click()
  await expect(page.getByText('问卷ID配置错误')).toBeVisible()

  await lesson(page, '课后问卷').click()
  await page.getByLabel('您的意见').fill('希望多一些图片')
  // Sending the questionnaire is what marks it as studied. It uses the same path as a video, with
  // courseContentType 3 where a video lesson sends 2.
  const studied = page.waitForRequest(`**${RECORD}`)
  await button(page, '提交问卷').click()
  expect((await studied).postDataJSON()).toMatchObject({ courseId: '18-7', courseContentType: 3 })
  await button(page, '确定').click()
  await page.getByRole('link', { name: '规范测验' }).click()
  await expect(page).toHaveURL(/Exam.*type=COURSE/)
})

test('a nurse reads all comments on a course, and keeps her own text until it is sent', async ({
  page,
}) => {
  await openCourse(page, '17')
  await page.getByRole('tab', { name: '评论' }).click()
  await page.getByText('希望能多一些练习题。').last().scrollIntoViewIfNeeded()
  const comment = page.getByLabel('评论', { exact: true })
  await comment.fill('第三节的实例很好')
  // Both kinds of failure, a refusal by the server and a lost request, have to leave the text in
  // the field, so the nurse can send it again without typing.
  for (const how of [{ status: 502 }, { isLost: true }]) {
    await changeResponse(page, '/meetapi/new/course/comment/insert', how)
    await button(page, '发送').click()
    await expect(page.getByText('请求数据超时，请刷新页面重试')).toBeVisible()
    await expect(comment).toHaveValue('第三节的实例很好')
  }
  await expect(button(page, '发送')).toBeEnabled()
  await comment.press('Enter')
  await expect(comment).toHaveValue('')
  await expect(page.getByText('第三节的实例很好')).toBeVisible()
})

test('a head nurse exchanges a credit for a course', async ({ page }) => {
  await openCourse(page, '3', HEAD_NURSE)
  await page.route('**/getUnUsePackageCount', (route) => route.abort())
  await page.reload()
  // The page doesn't offer the course for sale before it knows how many credits she has.
  await expect(button(page, '重试')).toBeVisible()
  await page.unroute('**/getUnUsePackageCount')
  // Nobody presses 重试: the page has to ask again by itself, and the longer timeout leaves room for
  // that.
  await expect(page.getByText('剩余兑换次数：')).toBeVisible({ timeout: 20_000 })
  await changeResponse(page, EXCHANGE, { delay: 500 })
  const sent = page.waitForRequest(`**${EXCHANGE}`)
  await button(page, '立即兑换').click()
  await sent
  // Set between the exchange request and its delayed reply, so it hits the loading of the course
  // that follows the exchange and not an earlier one.
  await changeResponse(page, '/meetapi/new/course/courseMainInfoDetail', { status: 502 })
  await button(page, '确定').click()
  // She owns the course now, but the page has failed to reload it.
  await expect(button(page, '立即兑换')).toBeHidden()
  await expect(button(page, '重试')).toBeHidden({ timeout: 20_000 })
  await expect(page.getByText('1 次')).toBeVisible()
  await expect(lesson(page, '核心概念')).toBeEnabled()
})

test('a head nurse pays one credit for a course, even if she leaves or reloads the page meanwhile', async ({
  page,
}) => {
  // Holds the course id of each exchange that the browser asks for. A course that appears twice
  // would mean that she was asked to pay twice.
  const exchanged: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith(EXCHANGE)) exchanged.push(request.postDataJSON().id)
  })
  const exchange = button(page, '立即兑换')
  await openCourse(page, '3', HEAD_NURSE)
  await changeResponse(page, EXCHANGE, { isLost: true })
  const release = await holdRequest(page, EXCHANGE)
  await exchange.click()
  // She may leave only when the request is on its way, otherwise there would be no exchange to
  // protect.
  await expect.poll(() => exchanged).toEqual(['3'])
  await button(page, '首页').click()
  await page.getByRole('link', { name: /PubMed 检索技巧/ }).click()
  // While the result is open, both credits still show, but the page must not offer the exchange
  // again.
  await expect(page.getByText('2 次')).toBeVisible()
  await expect(exchange).toBeHidden()
  release()
  await expect(page.getByText('1 次')).toBeVisible()
  await expect(exchange).toBeHidden()

  await page.goto('/course/detail/4')
  // The request reaches the server only after she has reloaded the page.
  const arrival = new Promise<unknown>((resolve) => {
    // The reload happens inside the handler, before the request goes on. route.fetch() then sends
    // it from the test, so it still reaches the server although the page that asked is gone. The
    // handler gives no answer to the browser.
    page.route(`**${EXCHANGE}`, async (route) => {
      await page.reload()
      await exchange.waitFor()
      resolve(await route.fetch())
    })
  })
  await exchange.click()
  await arrival
  // The second press finds the course already exchanged and reports success without a new request,
  // so the list below has one entry for course 4.
  await exchange.click()
  await expect(page.getByText('兑换成功')).toBeVisible()
  expect(exchanged).toEqual(['3', '4'])
})

test('a nurse sees all courses that a department of her hospital wants her to learn', async ({
  page,
}) => {
  await page.goto('/Task/MyTask')
  await signIn(page)
  await page.getByRole('tab', { name: '普外科' }).click()
  await expect(page.getByText('暂无内容')).toBeVisible()
  await page.getByRole('tab', { name: '护理部' }).click()
  await page.getByRole('link', { name: /新护士岗前培训/ }).click()
  await page.getByRole('link', { name: /老年综合评估/ }).scrollIntoViewIfNeeded()
  // Scrolling gives the list the occasion to add its remaining courses; one of them is expected
  // below.
  await page.mouse.wheel(0, 3000)
  await expect(page.getByRole('link', { name: /随机对照试验的设计/ })).toBeVisible()
})

test('a manager sees how much each of a thousand nurses has studied', async ({ page }) => {
  await page.goto('/Course/StudyStatistcs')
  await signIn(page, MANAGER)
  await button(page, '查询').click()
  await button(page, /^林晓雯/).click()
  await expect(page.getByText('学习详情 - 林晓雯')).toBeVisible()
  await button(page, '关闭').click()
  // The names of a thousand nurses would give about a thousand matches. Fewer than 100 shows that
  // the page draws only a part of the rows.
  expect(await page.getByText(/小时\d+分钟/).count()).toBeLessThan(100)
  await page.getByLabel('姓名').fill('欧阳雪梅')
  await button(page, '查询').click()
  await expect(page.getByText('林晓雯', { exact: true })).toBeHidden()
})

test.describe('in the browser of WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test("a nurse who came by a promoter's link buys a course, and can open its lessons at once", async ({
    page,
  }) => {
    // Playwright dismisses dialogs that have no listener, which would answer a confirmation with
    // "no".
    page.on('dialog', (dialog) => dialog.accept())
    await page.goto('/course/qvtShare/POSTER')
    await expect(page).toHaveURL(/course\/list/)
    await openCourse(page, '4?courseTaskId=502')
    await button(page, '29元立即报名').click()
    const ordered = page.waitForRequest('**/course/order/insert')
    await button(page, '立即支付').click()
    // The code has to survive from the first link through the sign-in and several page loads until
    // the order.
    expect((await ordered).postDataJSON()).toMatchObject({
      courseFid: '4',
      identifyRandomStr: 'R7Q2K9',
    })
    await expect(page.getByText('您已完成支付，查看课程')).toBeVisible()
    await button(page, '确定').click()
    await expect(lesson(page, '核心概念')).toBeEnabled()
    await expect(page).toHaveURL(/detail\/4\?courseTaskId=502$/)
  })

  test('a visitor who shares a page in WeChat shares the one that she sees, under its own title', async ({
    page,
  }) => {
    // findLast takes the latest title and link given to WeChat. Before the first call the result
    // is an empty object, so the poll fails its comparison and tries again instead of breaking
    // off.
    const shared = () =>
      page.evaluate<{ title: string; link: string }>(
        'window.wx?.calls.findLast(({ name }) => name === "updateAppMessageShareData") ?? {}',
      )
    await page.goto('/course/list')
    await expect.poll(shared).toMatchObject({ title: '学护理科研 选Pelura平台' })
    await page.getByRole('tab', { name: '首页' }).click()
    await page.getByRole('link', { name: /高血压患者一天怎么吃/ }).click()
    await expect.poll(shared).toMatchObject({ title: '高血压患者一天怎么吃' })
    expect(await shared()).toMatchObject({ link: page.url() })
    await page.goBack()
    await expect.poll(shared).toMatchObject({ title: '首页' })
  })

  test('a friend who opens the link of a nurse and signs in helps her to get a free course', async ({
    page,
    browser,
    baseURL,
  }) => {
    await openCourse(page, '17')
    const shared = await page.waitForFunction(
      'window.wx?.calls.find(({ name }) => name === "updateAppMessageShareData")',
    )
    const { link, title } = (await shared.jsonValue()) as { link: string; title: string }
    expect(title).toBe('经外周静脉置管维护')
    // browser.newPage creates a context of its own, so the friend has neither the login nor the
    // stored data of the nurse.
    const friend = await browser.newPage({ baseURL })
    await friend.goto(link)
    await friend.getByText('您还未登录，登录后可为好友助力').waitFor()
    // Listens before the sign-in, because the help is reported as soon as the friend is known.
    const helped = friend.waitForResponse('**/share/processShare')
    await button(friend, '去登录').click()
    await signIn(friend, COLLEAGUE)
    expect(await (await helped).json()).toMatchObject({ code: '0' })
    await friend.close()
  })
})
