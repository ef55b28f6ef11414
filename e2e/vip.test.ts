/*
 * Follows users through memberships, coupons, campaigns, invitations and the work of promoters, up
 * to a purchase in WeChat. Most journeys sign in with the sample user, press buttons by their
 * names and check what the page offers next. Some change a response of the platform first, to see
 * that a failure never looks like a missing membership or hides the offers that did load. Such a
 * change has to be in place before the step that sends the request.
 */
import { changeResponse, clickButton, expireLogin, REFUSAL } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

test('a visitor who redeems an invitation code signs in, and needs to press the button only once', async ({
  page,
}) => {
  await page.goto('/Vip/InvestCode')
  await clickButton(page, '立即领取')
  await expect(page.getByText('请输入您的邀请码')).toBeVisible()
  await page.getByLabel('邀请码').fill('PELURA2026')
  await clickButton(page, '立即领取')
  await signIn(page)
  // The app goes on with the code by itself after the sign-in, so a confirmation follows here
  // without a second press on the button that redeems it.
  await clickButton(page, '确定')
  await expect(page.getByRole('tab', { name: '课程', exact: true })).toHaveAttribute(
    'aria-selected',
    'true',
  )

  await page.goto('/vip')
  await expect(page.getByText(/有效期至/)).toBeVisible()
  await expect(page.getByRole('button', { name: '续费支付199元/年' })).toBeVisible()

  // A colleague who signs in after the login has expired finds an empty field.
  await page.goto('/Vip/InvestCode')
  await page.getByLabel('邀请码').fill('PELURA2026')
  // The page still believes that the user is signed in, and only learns from the next press that
  // she has to sign in again.
  await expireLogin(page)
  await clickButton(page, '立即领取')
  await signIn(page, '13800000003')
  await expect(page.getByLabel('邀请码')).toHaveValue('')
})

test("a member isn't offered a membership when hers fails to load", async ({ page }) => {
  // Redeeming the code makes the sample user a member, which the rest of the test relies on.
  await page.goto('/Vip/InvestCode')
  await page.getByLabel('邀请码').fill('PELURA2026')
  await clickButton(page, '立即领取')
  await signIn(page)
  await clickButton(page, '确定')
  const path = '/meetapi/vipCenter/vipInfo'
  await changeResponse(page, path, { status: 502 })
  await page.goto('/user/info')
  await expect(page.getByText('请求数据超时')).toBeVisible()
  // The error message above has to be visible first. While the page is still loading, the offer
  // would be missing anyway.
  await expect(page.getByText('立即开通')).toHaveCount(0)

  // Now the platform answers, but refuses. The page for members must treat this like the failed
  // request above: no offer to join, but a button to try again.
  await changeResponse(page, path, REFUSAL)
  await page.getByRole('link', { name: 'Pelura会员' }).click()
  await expect(page.getByRole('button', { name: '立即加入' })).toHaveCount(0)
  await clickButton(page, '重试')
  await expect(page.getByRole('button', { name: '续费支付199元/年' })).toBeVisible()
})

test('a nurse sees which coupons she can use, and opens the courses that one of them is for', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '优惠券' }).click()
  await expect(page.getByText('8.5折')).toBeVisible()
  await expect(page.getByText('￥50', { exact: true })).toBeVisible()
  await page.getByRole('tab', { name: '已失效' }).click()
  await expect(page.getByRole('button', { name: '去使用' })).toBeDisabled()
  await page.getByRole('tab', { name: '未使用' }).click()
  // Counts from 0, so this is the second coupon that can still be used.
  await page.getByRole('button', { name: '去使用' }).nth(1).click()
  await expect(page.getByRole('tab', { name: '课程', exact: true })).toHaveAttribute(
    'aria-selected',
    'true',
  )
})

test('a visitor sees the prices of a campaign, is sent to the app to buy, and scrolls through its courses', async ({
  page,
}) => {
  await page.goto('/Activity/Home')
  await clickButton(page, '分享领取')
  await expect(page.getByText('红包仅限在Pelura App中分享领取')).toBeVisible()
  await clickButton(page, '取消')
  await clickButton(page, /5节课任选/)
  await clickButton(page, '199元立即购买')
  await expect(page.getByText('活动价仅限在Pelura App中购买')).toBeVisible()
  await clickButton(page, '取消')
  await clickButton(page, '关闭')
  await clickButton(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 ￥199' })).toBeVisible()
  // The discounted price is still in the data, but the flag says that it doesn't apply. The button
  // must follow the flag: it showed ￥199 before, and now has to be disabled.
  const withoutDiscount = { money: 299, hasDiscount: 'N', discountMoney: 199 }
  const body = { code: 0, data: withoutDiscount }
  await changeResponse(page, '/meetapi/vipType/getVipType', { body })
  await page.getByRole('tab', { name: '课程特惠' }).click()
  await expect(page.getByText('护理课程大放送')).toBeInViewport()
  await clickButton(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 暂无优惠' })).toBeDisabled()
  await page.goto('/Activity/Exchange')
  const last = page.getByRole('link', { name: /伤口敷料的选择/ })
  // Further courses load when the last one comes into view, so each try scrolls to the link that
  // is the last one at that moment.
  await expect(async () => {
    await page.getByRole('link', { name: /主讲/ }).last().scrollIntoViewIfNeeded()
    await expect(last).toBeVisible({ timeout: 100 })
  }).toPass()
})

test('a nurse still sees the other offers of a campaign when some of them fail to load', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  // The request for the price of a single purchase isn't among these, so that offer must still
  // work. The price for a group is missing until the retry.
  const refused = [
    '/meetapi/share/getActiveShare/5',
    '/meetapi/vip/groupon/info/getObject',
    '/meetapi/vip/groupon/config/listObjects',
  ]
  for (const path of refused) {
    const body = { code: 1, msg: '系统繁忙' }
    await changeResponse(page, path, { body })
  }
  await page.goto('/Activity/Home')
  await expect(page.getByRole('button', { name: /5节课任选/ })).toBeVisible()
  await clickButton(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 ￥199' })).toBeVisible()
  await clickButton(page, '重试')
  await expect(page.getByRole('button', { name: '拼团购买 ￥149' })).toBeEnabled()
})

test('a nurse who invites friends copies a link that belongs to her', async ({ page, context }) => {
  // Without these permissions, the test may not read what the page has copied.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/Auth/Login')
  await signIn(page)
  for (const [address, invitation, link] of [
    ['/Activity/VIP', '邀请', /grouping\?grouponConfigId=700&grouponId=81$/],
    ['/course/detail/2', '分享好友，免费解锁优质课程', /detail\/2\?shadeCode=.+/],
  ] as const) {
    await page.goto(address)
    await clickButton(page, invitation)
    await clickButton(page, '复制链接')
    // The link is read only after the page has confirmed the copy. In the second round, the
    // clipboard would otherwise still hold the link of the first one.
    await expect(page.getByText('已复制')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(link)
  }
})

test('a nurse applies as a promoter, copies her link, and saves her poster', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '推广员' }).click()
  await clickButton(page, '成为推广员')
  await clickButton(page, '继续')
  await clickButton(page, '复制链接')
  const link = await page.evaluate(() => navigator.clipboard.readText())
  expect(link).toContain('promoter=')
  await clickButton(page, '分享二维码')
  // The waiting has to start before the press, as the download may begin at once.
  const download = page.waitForEvent('download')
  await clickButton(page, '保存图片')
  expect((await download).suggestedFilename()).toContain('推广二维码')
})

test('a nurse whose application as a promoter got no response can still open the page for promoters', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '推广员' }).click()
  // The app can't tell whether the application has arrived. It must still lead to the page for
  // promoters, and that page must offer the link.
  await changeResponse(page, '/meetapi/promotion/share/applyShareUser', { isLost: true })
  await clickButton(page, '成为推广员')
  await clickButton(page, '继续')
  await clickButton(page, '推广员中心')
  await expect(page.getByRole('button', { name: '复制链接' })).toBeEnabled()
})

test.describe('in WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('a nurse buys a membership, sees it on her own page, and uses it', async ({ page }) => {
    await page.goto('/vip')
    await signIn(page)
    // Has to be registered before the press: Playwright dismisses a dialog that nobody listens
    // for, which would refuse the payment.
    page.once('dialog', (dialog) => dialog.accept())
    await clickButton(page, '立即支付199元/年')
    await expect(page.getByText('您已完成支付')).toBeVisible()
    await clickButton(page, '确定')

    // A press right after the payment must lead to a warning instead of a second payment.
    // Cancelling it leaves her on the page of her membership.
    await clickButton(page, '续费支付199元/年')
    await expect(page.getByText('您刚刚支付过')).toBeVisible()
    await clickButton(page, '取消')
    await expect(page.getByText('我的会员')).toBeVisible()
    await expect(page).toHaveURL(/vip/)
    await page.goto('/user/info')
    await expect(page.getByText(/有效期至/)).toBeVisible()

    // Members can use every bank of questions.
    await page.goto('/Module/Exam')
    // Opens the second bank in the list, to show that the membership isn't limited to the first
    // one.
    await page.getByRole('button', { name: '开始练习' }).nth(1).click()
    await expect(page.getByRole('dialog').getByText('静脉治疗题库')).toBeVisible()
  })
})
