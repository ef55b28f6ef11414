import type { Page } from '@playwright/test'
import { disturb, lapse } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const MEETINGS = '/meetapi/meetInfo/meetInfos'
const COURSES = '/meetapi/new/course/courseMainInfoList'

/** What the page asks this address for, from now on. */
function watch(page: Page, path: string) {
  const asked: Record<string, unknown>[] = []
  page.on('request', (request) => {
    if (request.url().endsWith(path)) asked.push(request.postDataJSON())
  })
  return asked
}

async function scroll(page: Page, way: number) {
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, way)
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

test('25 meetings come as 10, 10 and 5, though the second page fails at first', async ({
  page,
}) => {
  // The search asks for it as soon as it has the first.
  const pages: number[] = []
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
  await expect(async () => {
    await scroll(page, 3000)
    await expect(last).toBeInViewport({ timeout: 300 })
  }).toPass()
  await scroll(page, 3000)
  expect(pages).toEqual([1, 2, 2, 3])
})

test('the tab that was pressed last is the one that shows', async ({ page }) => {
  await page.goto('/meeting/list')
  const recommended = page.getByText('静脉治疗专科护理论坛')
  await expect(recommended).toBeVisible()
  await disturb(page, MEETINGS, { delay: 800 })
  const late = page.waitForResponse((response) => response.request().postDataJSON()?.isBefore === 1)
  await tab(page, '已结束').click()
  await tab(page, '推荐').click()
  await expect(recommended).toBeVisible()
  await late
  await page.waitForTimeout(200)
  await expect(recommended).toBeVisible()
  await expect(page.getByText('护士节学术报告会')).toBeHidden()
})

test('the meetings of her hospital have a tab of their own, also after a reload', async ({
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

test('the chosen tab is whole where the row is wider than the page', async ({ page }) => {
  await page.setViewportSize({ width: 240, height: 844 })
  await page.goto('/Plus/NurseHome')
  await signIn(page)
  await page.getByText('待评价').click()
  await expect(tab(page, '已服务')).toBeInViewport({ ratio: 1 })
})

test('a list keeps its rows and its place while she looks at something else', async ({ page }) => {
  await page.goto('/meeting/list')
  const card = page.getByRole('link', { name: '儿科护理沟通技巧沙龙' })
  await expect(card).toBeAttached()
  await scroll(page, 700)
  await expect(card).toBeInViewport()
  const place = async () => (await card.boundingBox())?.y
  const before = await place()
  const asked = watch(page, MEETINGS)

  await card.click()
  await expect(page).toHaveURL(/meeting\/detail/)
  await page.goBack()
  await expect.poll(place).toBe(before)
  await tab(page, '课程').click()
  await expect(page.getByText('中文文献检索入门')).toBeVisible()
  await tab(page, '会议').click()
  await expect.poll(place).toBe(before)
  expect(asked).toEqual([])
})

test('the catalogue shows what was chosen in the filter, and everything after a reset', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await tab(page, '课程').click()
  const filter = page.getByRole('button', { name: '筛选课程' })
  const choose = (name: string) => page.getByRole('radio', { name, exact: true }).click()
  const confirm = () => page.getByRole('button', { name: '确定' }).click()
  const asked = watch(page, COURSES)

  await filter.click()
  await choose('推荐')
  await choose('收费课程')
  await choose('最近下架')
  await choose('统计方法')
  await confirm()
  await expect(page.getByText('描述性统计与图表')).toBeHidden()
  await expect(page.getByText('Meta 分析实操')).toBeVisible()
  expect(asked.at(-1)).toEqual({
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
  await page.reload()
  await expect(page.getByRole('radio', { name: '统计方法' })).toBeChecked()
  await choose('院内')
  await expect(page.getByRole('radio', { name: '统计方法' })).toBeHidden()
  await page.getByRole('button', { name: '重置' }).click()
  await confirm()
  await expect(page.getByText('中文文献检索入门')).toBeVisible()
  await expect(filter).toHaveAccessibleName('筛选课程')
})

test('the services on her own tab are those of whoever is signed in now', async ({ page }) => {
  const service = (name: string) => page.getByRole('link', { name })
  await page.goto('/home')
  await tab(page, '我的').click()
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
  await lapse(page, '13800000003')
  await tab(page, '我的').click()
  await signIn(page, '13800000001')
  await expect(page.getByText('138****0001')).toBeVisible()
  await expect(service('查询成绩')).toBeVisible()
  for (const name of ['护理培训', '数据分析', '收费统计']) await expect(service(name)).toBeHidden()
})

test('the tab bar gives way to the keyboard', async ({ page }) => {
  await page.goto('/AIChat')
  await signIn(page)
  const bar = page.getByRole('tablist')
  await expect(bar).toBeVisible()
  await page.getByRole('textbox', { name: '问题' }).click()
  await page.setViewportSize({ width: 390, height: 500 })
  await expect(bar).toBeHidden()
  await page.setViewportSize({ width: 390, height: 844 })
  await expect(bar).toBeVisible()
})

test('a list that is pulled down loads again, and a finger that trembles still taps', async ({
  page,
}) => {
  await page.goto('/meeting/list')
  const row = page.getByRole('link', { name: '第十二届云州心血管护理学术会议' }).last()

  /** Browsers take it for no tap when a page holds back its moves. */
  const isHeldBack = (way: number) =>
    row.evaluate((target, way) => {
      function touch(type: string, clientY: number) {
        const touches = [new Touch({ identifier: 0, target, clientX: 100, clientY })]
        const all = type === 'touchend' ? {} : { touches }
        const more = { changedTouches: touches, bubbles: true, cancelable: true }
        return target.dispatchEvent(new TouchEvent(type, { ...all, ...more }))
      }
      touch('touchstart', 300)
      const isHeldBack = !touch('touchmove', 300 + way)
      touch('touchend', 300 + way)
      return isHeldBack
    }, way)

  expect(await isHeldBack(4)).toBe(false)
  const asked = page.waitForRequest(`**${MEETINGS}`)
  expect(await isHeldBack(120)).toBe(true)
  await asked
})
