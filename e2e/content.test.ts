/*
 * Drives the content pages in a browser: favourites, messages, search, and articles that link to
 * each other. Where a test needs a failure, a delay or an article of its own, it prepares the
 * reply with changeResponse, then acts through roles and visible texts and checks what the page
 * shows. A prepared reply has to be in place before the step that sends the request, and a
 * waitForResponse has to exist before the click whose reply it waits for. The tests share no
 * variables: each opens its own start page and signs in only if it needs a user.
 */
import { changeResponse, REFUSAL } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

test('a nurse adds an article to her favourites, finds it there, and removes it again', async ({
  page,
}) => {
  const article = page.getByRole('link', { name: '糖尿病足：每晚三分钟自查' })
  const unstar = page.getByRole('button', { name: '取消收藏' })
  await page.goto('/Home/Coupe')
  await article.click()
  await page.getByRole('button', { name: '收藏' }).click()
  await signIn(page)
  // The first press only asked her to sign in. The request of the next press fails.
  const path = '/meetapi/healthScienceCollect/collectArtical'
  await changeResponse(page, path, { delay: 1000, status: 502 })
  // Names match by part unless exact is set, so without it 收藏 would also match 取消收藏, the name that
  // the button has after a press.
  const star = page.getByRole('button', { name: '收藏', exact: true })
  await star.click()
  // The button changes its name before the failed reply is in. The next click needs a button named
  // exactly 收藏, so it waits until the page has taken the change back.
  await unstar.waitFor()
  // The check of ok() skips the 502 of the first press, which has the same path.
  const saved = page.waitForResponse((reply) => reply.url().endsWith(path) && reply.ok())
  await star.click()
  await saved
  await expect(unstar).toBeVisible()

  await page.goto('/Collect/Mine')
  await page.getByRole('tab', { name: '健康科普' }).click()
  await page.getByRole('button', { name: '搜索' }).click()
  await page.getByRole('searchbox').fill('糖尿病')
  await page.keyboard.press('Enter')
  await expect(page.getByText('孩子发热')).toBeHidden()
  await article.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '取消收藏' }).click()
  await expect(page.getByText('已取消')).toBeVisible()
  await expect(article).toBeHidden()
  // Ending the search brings the other article back, so it was hidden by the search and not lost
  // with the removal.
  await page.getByRole('button', { name: '取消' }).click()
  await expect(page.getByText('孩子发热')).toBeVisible()
})

test('a nurse opens a message, and its unread mark is gone; one press marks all the others as read', async ({
  page,
}) => {
  const unread = page.getByRole('img', { name: '未读' })
  await page.goto('/RealTime/Message')
  await signIn(page)
  await expect(unread).toHaveCount(4)
  await page.getByRole('link').first().click()
  await expect(page.getByRole('heading', { name: '消息详情' })).toBeVisible()
  await page.getByRole('link', { name: '返回' }).click()
  await expect(unread).toHaveCount(3)

  await page.getByRole('button', { name: '全部已读' }).click()
  await expect(page.getByText('站内信全部已读')).toBeVisible()
  await expect(unread).toHaveCount(0)
  await page.getByRole('tab', { name: '动态' }).click()
  // The first press covers only the open tab. Waiting for marks here also proves that the list of
  // 动态 has loaded; otherwise the count of 0 below could pass on an empty list.
  await expect(unread).not.toHaveCount(0)
  await page.getByRole('button', { name: '全部已读' }).click()
  await expect(page.getByText('动态全部已读')).toBeVisible()
  await expect(unread).toHaveCount(0)
})

test('a visitor finds meetings and articles on the same search page, and can repeat a search that fails', async ({
  page,
}) => {
  await page.goto('/home')
  await page.getByRole('link', { name: '搜索内容' }).click()
  const hint = page.getByText('搜索课程、会议、直播和健康科普')
  // Enter in an empty box must not start a search, so the hint stays.
  await page.getByRole('searchbox').press('Enter')
  await expect(hint).toBeVisible()
  const search = async (text: string) => {
    await page.getByRole('searchbox').fill(text)
    await page.getByRole('button', { name: '搜索' }).click()
  }
  await changeResponse(page, '/meetapi/commonSearch', REFUSAL)
  await search('心血管')
  await page.getByRole('button', { name: '重试' }).click()
  await page.getByRole('link', { name: /第十二届云州心血管护理学术会议/ }).click()
  await expect(page).toHaveURL(/meeting\/detail\/1/)

  await page.goBack()
  await search('中风')
  // No search is pressed after the reload: both the text and its results have to come back by
  // themselves.
  await page.reload()
  await expect(page.getByRole('searchbox')).toHaveValue('中风')
  await page.getByRole('link', { name: '认识中风的三个信号' }).click()
  await expect(page.getByText('脸歪、手垂、说不清，马上拨打 120。')).toBeVisible()
})

test("a visitor who follows a link to the platform's own website stays in the app", async ({
  page,
  baseURL,
}) => {
  // The address is absolute, as an editor would paste it, yet it has the app's own origin.
  const content = `<a href="${baseURL}/meeting/list">平台会议</a>`
  const body = { code: 0, data: { id: '202', title: '会议通知', content } }
  const path = '/meetapi/healthScience/getHealthScienceById/202'
  await changeResponse(page, path, { body })
  await page.goto('/Message/Detail?id=202')
  await page.getByRole('link', { name: '平台会议' }).click()
  await expect(page).toHaveURL('/meeting/list')
  await expect(page.getByRole('tab', { name: '会议', selected: true })).toBeVisible()
  // A link that opened a new tab would add a second page to the context.
  expect(page.context().pages()).toHaveLength(1)
})

test('a nurse who follows a link from one article to another can go back to the first one', async ({
  page,
}) => {
  const content = '<a href="/Message/Detail?id=102">孩子发热</a>'
  const body = { code: 0, data: { id: '101', title: '家长课堂', content } }
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  // The prepared article is kept for two reads, because going back to it may load it again.
  await changeResponse(page, '/meetapi/healthScience/getHealthScienceById/101', { body, times: 2 })
  await page.goto('/Message/Detail?id=101')
  const path = '/meetapi/healthScienceCollect/collectArtical'
  await changeResponse(page, path, { delay: 1000 })
  const saved = page.waitForResponse((reply) => reply.url().endsWith(path))
  await page.getByRole('button', { name: '收藏' }).click()
  await page.getByRole('link', { name: '孩子发热' }).click()
  const second = page.getByRole('heading', { name: '孩子发热，什么时候该去医院' }).first()
  await second.waitFor()
  // The reply about the first article arrives while the second is open, and must not replace or
  // close it.
  await saved
  await expect(second).toBeVisible()
  await page.getByRole('link', { name: '返回' }).last().click()
  await expect(page.getByRole('heading', { name: '家长课堂' })).toBeVisible()
})

test('a visitor who follows a link back to an article returns to the page that is already open', async ({
  page,
}) => {
  const path = '/meetapi/healthScience/getHealthScienceById'
  // Builds two articles that link to each other: 101 holds the link 另见102, and 102 holds 另见101.
  for (const [id, other] of Object.entries({ 101: '102', 102: '101' })) {
    const content = `<a href="/Message/Detail?id=${other}">另见${other}</a>`
    const body = { code: 0, data: { id, title: '家长课堂', content } }
    await changeResponse(page, `${path}/${id}`, { body, times: 2 })
  }
  const article = page.getByText('糖尿病足：每晚三分钟自查')
  await page.goto('/Home/Coupe')
  await article.click()
  await page.getByRole('link', { name: '另见102' }).click()
  await page.getByRole('link', { name: '另见101' }).click()
  await expect(page).toHaveURL('/Message/Detail?id=101')
  await page.getByRole('link', { name: '另见102' }).waitFor()
  // The path was Coupe, 101, 102 and 101 again. If the last link had added an entry, one step back
  // would lead to 102 instead of Coupe.
  await page.evaluate(() => history.back())
  await expect(page).toHaveURL('/Home/Coupe')
  await expect(article).toBeVisible()
})

test('a visitor who opens a link to an article sees its file, or reads that the article was deleted', async ({
  page,
}) => {
  await page.goto('/Message/Detail?id=300')
  await expect(page.getByRole('heading', { name: '成人经外周静脉置管护理指南' })).toBeVisible()
  // Not every browser can show a PDF inside a page.
  const file = page.getByTitle('文件').or(page.getByRole('button', { name: '打开文件' }))
  await expect(file).toBeVisible()
  await expect(page).toHaveURL('/Message/Detail?id=300')

  await page.goto('/Message/Detail?id=0')
  await page.getByText('记录不存在或已删除').first().waitFor()
  // The message is awaited first, because a count of 0 would also pass before the page has loaded.
  await expect(page.getByRole('button', { name: '重试' })).toHaveCount(0)
})
