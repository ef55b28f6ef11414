import { disturb, lapse, press } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

test('a code that met a lapse is redeemed after the sign-in, without a second press', async ({
  page,
}) => {
  await page.goto('/Vip/InvestCode')
  await press(page, '立即领取')
  await expect(page.getByText('请输入您的邀请码')).toBeVisible()
  await page.getByLabel('邀请码').fill('PELURA2026')
  await press(page, '立即领取')
  await signIn(page)
  await press(page, '确定')
  await expect(page.getByRole('tab', { name: '课程' })).toHaveAttribute('aria-selected', 'true')

  await page.goto('/vip')
  await expect(page.getByText(/有效期至/)).toBeVisible()
  await expect(page.getByRole('button', { name: '续费支付199元/年' })).toBeVisible()

  // A colleague who signs in over the lapse finds an empty field.
  await page.goto('/Vip/InvestCode')
  await page.getByLabel('邀请码').fill('PELURA2026')
  await lapse(page)
  await press(page, '立即领取')
  await signIn(page, '13800000003')
  await expect(page.getByLabel('邀请码')).toHaveValue('')
})

test('coupons of all kinds, and the way to spend one', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '优惠券' }).click()
  await expect(page.getByText('8.5折')).toBeVisible()
  await expect(page.getByText('￥50', { exact: true })).toBeVisible()
  await page.getByRole('tab', { name: '已失效' }).click()
  await expect(page.getByRole('button', { name: '去使用' })).toBeDisabled()
  await page.getByRole('tab', { name: '未使用' }).click()
  await page.getByRole('button', { name: '去使用' }).nth(1).click()
  await expect(page.getByRole('tab', { name: '课程' })).toHaveAttribute('aria-selected', 'true')
})

test('the campaign names its prices and leads to the app; 25 courses wait for credits', async ({
  page,
}) => {
  await page.goto('/Activity/Home')
  await press(page, '分享领取')
  await expect(page.getByText('红包仅限在Pelura App中分享领取')).toBeVisible()
  await press(page, '取消')
  await press(page, /5节课任选/)
  await press(page, '199元立即购买')
  await expect(page.getByText('活动价仅限在Pelura App中购买')).toBeVisible()
  await press(page, '取消')
  await press(page, '关闭')
  await press(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 ￥199' })).toBeVisible()
  const withoutDiscount = { money: 299, hasDiscount: 'N', discountMoney: 199 }
  const body = { code: 0, data: withoutDiscount }
  await disturb(page, '/meetapi/vipType/getVipType', { body })
  await page.getByRole('tab', { name: '课程特惠' }).click()
  await expect(page.getByText('护理课程大放送')).toBeInViewport()
  await press(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 暂无优惠' })).toBeDisabled()
  await page.goto('/Activity/Exchange')
  const last = page.getByRole('link', { name: /伤口敷料的选择/ })
  await expect(async () => {
    await page.getByRole('link', { name: /主讲/ }).last().scrollIntoViewIfNeeded()
    await expect(last).toBeVisible({ timeout: 100 })
  }).toPass()
})

test('a red packet, a group or a price that is refused takes no other offer away', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  const refused = [
    '/meetapi/share/getActiveShare/5',
    '/meetapi/vip/groupon/info/getObject',
    '/meetapi/vip/groupon/config/listObjects',
  ]
  for (const path of refused) {
    const body = { code: 1, msg: '系统繁忙' }
    await disturb(page, path, { body })
  }
  await page.goto('/Activity/Home')
  await expect(page.getByRole('button', { name: /5节课任选/ })).toBeVisible()
  await press(page, '去看看')
  await expect(page.getByRole('button', { name: '单人购买 ￥199' })).toBeVisible()
  await press(page, '重试')
  await expect(page.getByRole('button', { name: '拼团购买 ￥149' })).toBeEnabled()
})

test('what she copies for her friends is her own link', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/Auth/Login')
  await signIn(page)
  for (const [address, invitation, link] of [
    ['/Activity/VIP', '邀请', /grouping\?grouponConfigId=700&grouponId=81$/],
    ['/course/detail/2', '分享好友，免费解锁优质课程', /detail\/2\?shadeCode=.+/],
  ] as const) {
    await page.goto(address)
    await press(page, invitation)
    await press(page, '复制链接')
    await expect(page.getByText('已复制')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(link)
  }
})

test('a promoter applies, copies her link and saves her poster', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '推广员' }).click()
  await press(page, '成为推广员')
  await press(page, '继续')
  await press(page, '复制链接')
  const link = await page.evaluate(() => navigator.clipboard.readText())
  expect(link).toContain('promoter=')
  await press(page, '分享二维码')
  const download = page.waitForEvent('download')
  await press(page, '保存图片')
  expect((await download).suggestedFilename()).toContain('推广二维码')
})

test('whose application has lost its answer finds the way in all the same', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '推广员' }).click()
  await disturb(page, '/meetapi/promotion/share/applyShareUser', { isLost: true })
  await press(page, '成为推广员')
  await press(page, '继续')
  await press(page, '推广员中心')
  await expect(page.getByRole('button', { name: '复制链接' })).toBeEnabled()
})

test.describe('in WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('a membership is bought, shown on her own page, and used', async ({ page }) => {
    await page.goto('/vip')
    await signIn(page)
    page.once('dialog', (dialog) => dialog.accept())
    await press(page, '立即支付199元/年')
    await expect(page.getByText('您已完成支付')).toBeVisible()
    await press(page, '确定')

    await press(page, '续费支付199元/年')
    await expect(page.getByText('您刚刚支付过')).toBeVisible()
    await press(page, '取消')
    await expect(page.getByText('我的会员')).toBeVisible()
    await expect(page).toHaveURL(/vip/)
    await page.goto('/user/info')
    await expect(page.getByText(/有效期至/)).toBeVisible()

    // It opens every question bank.
    await page.goto('/Module/Exam')
    await page.getByRole('button', { name: '开始练习' }).nth(1).click()
    await expect(page.getByRole('dialog').getByText('静脉治疗题库')).toBeVisible()
  })
})
