/*
 * Tests how the tabs of the app and the lists behind them behave: loading further pages, late
 * responses, scroll positions, filters, a change of user, the phone's keyboard and touches. The
 * tests act on the page as a user would, and meanwhile delay, refuse or record its requests. Where
 * a test counts requests, the recording has to begin at the right moment, because the expected
 * list covers only what is sent after it.
 */
import type { Page } from '@playwright/test'
import { changeResponse, expireLogin } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const MEETINGS = '/meetapi/meetInfo/meetInfos'
const COURSES = '/meetapi/new/course/courseMainInfoList'

/** Collects the bodies of all requests that the page sends to a path from now on. */
function collectRequests(page: Page, path: string) {
  // The caller gets this same array, which goes on growing while the page sends requests.
  const requests: Record<string, unknown>[] = []
  page.on('request', (request) => {
    // A URL with a query after the path doesn't match.
    if (request.url().endsWith(path)) requests.push(request.postDataJSON())
  })
  return requests
}

async function scroll(page: Page, distance: number) {
  // The wheel scrolls whatever is under the mouse, so the mouse has to be over the list first.
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, distance)
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('a visitor scrolls through all 25 meetings, although a part of the list fails to load at first', async ({
  page,
}) => {
  // Only the search sends an empty `isBefore`. It requests the second page as soon as the first one has
  // arrived.
  const pages: number[] = []
  // The list of pages reads "1,2" only from the first request for page 2 until the retry makes it
  // "1,2,2". So page 2 is refused once, and the retry reaches the platform.
  await page.route(`**${MEETINGS}`, (route) => {
    const { pageIndex, isBefore } = route.request().postDataJSON()
    if (isBefore === '') pages.push(pageIndex)
    return pages.join() === '1,2'
      ? route.fulfill({ json: { code: 1, msg: '服务器繁忙' } })
      : route.continue()
  })
  await page.goto('/meeting/list')
  await page.getByRole('button', { name: '搜索会议' }).click()
  await expect(page.getByText('院内三基培训')).toBeVisible()
  await scroll(page, 3000)
  const retry = page.getByRole('button', { name: '重试' })
  await expect(page.getByText('服务器繁忙').first()).toBeVisible()
  await retry.click()
  await expect(retry).toBeHidden()

  const last = page.getByText('基层护理人才培养论坛')
  // The list grows while it is scrolled, so one turn of the wheel may stop at the end of what has
  // loaded so far. The short timeout lets the next turn follow soon.
  await expect(async () => {
    await scroll(page, 3000)
    await expect(last).toBeInViewport({ timeout: 300 })
  }).toPass()
  // At the end of the list, another scroll must not request a page 4. The second 2 in the expected
  // pages is the retry.
  await scroll(page, 3000)
  expect(pages).toEqual([1, 2, 2, 3])
})

test('a visitor who changes tabs quickly sees the list of the tab that she pressed last', async ({
  page,
}) => {
  await page.goto('/meeting/list')
  const recommended = page.getByText('静脉治疗专科护理论坛')
  await expect(recommended).toBeVisible()
  await changeResponse(page, MEETINGS, { delay: 800 })
  // The waiting starts before the press, or the response could be missed. Requests without a body
  // have no data to look into, hence the question mark.
  const late = page.waitForResponse((response) => response.request().postDataJSON()?.isBefore === 1)
  await tab(page, '已结束').click()
  await tab(page, '推荐').click()
  await expect(recommended).toBeVisible()
  await late
  // Gives the page time to show the late list by mistake. Without this pause, the checks below
  // could pass before the page has handled the response.
  await page.waitForTimeout(200)
  await expect(recommended).toBeVisible()
  await expect(page.getByText('护士节学术报告会')).toBeHidden()
})

test('a nurse finds the meetings of her hospital on a tab of their own, also after a reload', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await tab(page, '会议').click()
  await tab(page, '院内').click()
  await expect(page.getByText('院内三基培训')).toBeVisible()
  await page.reload()
  await expect(tab(page, '院内')).toBeVisible()
})

test('the chosen tab is always fully visible, even if the row of tabs is wider than the page', async ({
  page,
}) => {
  await page.setViewportSize({ width: 240, height: 844 })
  await page.goto('/Plus/NurseHome')
  await signIn(page)
  await page.getByText('待评价').click()
  // A ratio of 1 demands that no part of the tab is cut off. The check itself doesn't scroll, so
  // the page must have moved the row of tabs.
  await expect(tab(page, '已服务')).toBeInViewport({ ratio: 1 })
})

test('a visitor who returns to a list finds it scrolled to the same place', async ({ page }) => {
  await page.goto('/meeting/list')
  const card = page.getByRole('link', { name: '儿科护理沟通技巧沙龙' })
  await expect(card).toBeAttached()
  await scroll(page, 700)
  await expect(card).toBeInViewport()
  // Gives undefined while the card isn't on the page, so the polls below go on until the list is
  // back and scrolled.
  const place = async () => (await card.boundingBox())?.y
  const before = await place()
  // Starts after the list has loaded. The empty array at the end therefore proves that both
  // returns, by the back button and by the tab, showed the list without requesting it again.
  const requests = collectRequests(page, MEETINGS)

  await card.click()
  await expect(page).toHaveURL(/meeting\/detail/)
  await page.goBack()
  await expect.poll(place).toBe(before)
  await tab(page, '课程').click()
  await expect(page.getByText('中文文献检索入门')).toBeVisible()
  await tab(page, '会议').click()
  await expect.poll(place).toBe(before)
  expect(requests).toEqual([])
})

test('a nurse filters the list of courses, and sees all courses again after a reset', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await tab(page, '课程').click()
  const filter = page.getByRole('button', { name: '筛选课程' })
  const choose = (name: string) => page.getByRole('radio', { name, exact: true }).click()
  const confirm = () => page.getByRole('button', { name: '确定' }).click()
  const requests = collectRequests(page, COURSES)

  await filter.click()
  await choose('推荐')
  await choose('收费课程')
  await choose('最近下架')
  await choose('统计方法')
  await confirm()
  await expect(page.getByText('描述性统计与图表')).toBeHidden()
  await expect(page.getByText('Meta 分析实操')).toBeVisible()
  // The last request must carry all four choices together, and start again at page 1. An
  // additional field would fail the comparison, too.
  expect(requests.at(-1)).toEqual({
    pageIndex: 1,
    pageSize: 16,
    dataType: 2,
    isTop: 'Y',
    isFree: 2,
    orderBy: 'outTime',
    isAsc: 1,
    courseType: 'tjff',
    param: '',
  })

  await expect(filter).toHaveAccessibleName(/已有筛选条件/)
  await filter.click()
  // The filter is open during the reload, and has to be open again afterwards with the same
  // choice.
  await page.reload()
  await expect(page.getByRole('radio', { name: '统计方法' })).toBeChecked()
  await choose('院内')
  await expect(page.getByRole('radio', { name: '统计方法' })).toBeHidden()
  await page.getByRole('button', { name: '重置' }).click()
  await confirm()
  await expect(page.getByText('中文文献检索入门')).toBeVisible()
  // A string has to match the whole name, so this also proves that the hint about active filters
  // is gone.
  await expect(filter).toHaveAccessibleName('筛选课程')
})

test('a user who signs in sees her own services, and not those of the user before her', async ({
  page,
}) => {
  const service = (name: string) => page.getByRole('link', { name })
  await page.goto('/home')
  await tab(page, '我的').click()
  // Closing the login dialog must leave a visitor with a usable page. The second press on the tab
  // asks for the login again.
  await page.getByRole('button', { name: '关闭' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(service('智能会议')).toBeVisible()

  await tab(page, '我的').click()
  await signIn(page, '13800000003')
  await expect(page.getByText('138****0003')).toBeVisible()
  await page.reload()
  for (const name of ['查询成绩', '护理培训', '院内排班', '数据分析', '收费统计']) {
    await expect(service(name)).toBeVisible()
  }

  await tab(page, '会议').click()
  // The login ends on the platform while the page still shows the first user's data. The next
  // press on her tab brings up the login form, where another user signs in.
  await expireLogin(page, '13800000003')
  await tab(page, '我的').click()
  await signIn(page, '13800000001')
  await expect(page.getByText('138****0001')).toBeVisible()
  // Waits until the services of the second user have loaded. On a page that is still empty, the
  // checks for hidden services would pass without proving anything.
  await expect(service('查询成绩')).toBeVisible()
  for (const name of ['护理培训', '数据分析', '收费统计']) await expect(service(name)).toBeHidden()
})

test("the tab bar is hidden while the phone's keyboard is open", async ({ page }) => {
  await page.goto('/AIChat')
  await signIn(page)
  const bar = page.getByRole('tablist')
  await expect(bar).toBeVisible()
  await page.getByRole('textbox', { name: '问题' }).click()
  // A lower page of the same width stands in for the open keyboard: 844 points shrink to 500.
  await page.setViewportSize({ width: 390, height: 500 })
  await expect(bar).toBeHidden()
  await page.setViewportSize({ width: 390, height: 844 })
  await expect(bar).toBeVisible()
})

test('a visitor pulls a list down to reload it, and can tap it with a finger that moves a little', async ({
  page,
}) => {
  await page.goto('/meeting/list')
  const row = page.getByRole('link', { name: '第十二届云州心血管护理学术会议' }).last()

  /** If the page cancels a `touchmove` event, the browser doesn't treat the touch as a tap. */
  const isMoveCancelled = (distance: number) =>
    row.evaluate((target, distance) => {
      function touch(type: string, clientY: number) {
        const touches = [new Touch({ identifier: 0, target, clientX: 100, clientY })]
        const all = type === 'touchend' ? {} : { touches }
        const more = { changedTouches: touches, bubbles: true, cancelable: true }
        // The result is false if a listener has cancelled the event, which only works for events
        // that are marked as cancelable. When the finger is lifted, no touches remain, so that
        // event lists the finger only among the changed ones.
        return target.dispatchEvent(new TouchEvent(type, { ...all, ...more }))
      }
      touch('touchstart', 300)
      // With a distance of 120, the finger moves from 300 to 420.
      const isMoveCancelled = !touch('touchmove', 300 + distance)
      touch('touchend', 300 + distance)
      return isMoveCancelled
    }, distance)

  expect(await isMoveCancelled(4)).toBe(false)
  // The request may go out during the gesture, so the waiting starts before it. A pull of 120
  // points reloads the list, while the 4 points above still count as a tap.
  const request = page.waitForRequest(`**${MEETINGS}`)
  expect(await isMoveCancelled(120)).toBe(true)
  await request
})
