/*
 * Follows a nurse through home care: certification, visits, extra fees, withdrawals and the
 * deposit for the service pack. The journeys act on the sandbox's sample visits and nurses, so the
 * phone number given to `signIn` and the visit's id decide in which state a journey begins. Clock,
 * position and responses are changed on the way to reach states that a nurse can't bring about
 * herself. Reloads after a step check that the result is more than what the open page remembers,
 * and `waitForDraft` has to come before a reload that relies on a draft.
 */
import type { Page } from '@playwright/test'
import { waitForDraft } from './drafts'
import { fillPicker } from './fields'
import { changeResponse, clickButton, expireLogin, setClockAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const clickLink = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).click()
const heading = (page: Page, name: string) => page.getByRole('heading', { name })

/**
 * The form labels an uploaded photo by its file name, and a journey looks for that label, so the
 * name has to match there.
 */
const PICTURE = {
  name: 'photo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

/**
 * Both waits start before the click, since the file chooser opens because of it. The function
 * returns only when the server has answered the upload, so photos added in a loop go up one after
 * another.
 */
async function addPhoto(page: Page, name: string | RegExp) {
  const chooser = page.waitForEvent('filechooser')
  const arrival = page.waitForResponse(/\/(upload|importCard)$/)
  await clickButton(page, name)
  await (await chooser).setFiles(PICTURE)
  await arrival
}

test('a nurse applies to work in home care, waits for the review, and then gets access to it', async ({
  page,
}) => {
  await page.goto('/Module/Plus')
  await signIn(page, '13800000002')
  await clickButton(page, '资格认证')
  await clickButton(page, '保存')
  await expect(page.getByText('个人彩色照不能为空')).toBeVisible()

  await page.getByRole('checkbox', { name: '伤口护理' }).click()
  for (const photo of [/^上传个人/, '上传国徽面', '上传人像面', '上传护士电子执业证书']) {
    await addPhoto(page, photo)
  }
  // The test hasn't typed this name: it appears once the photos of the identity card are uploaded.
  await expect(page.getByLabel('姓名')).toHaveValue('周敏')
  await page.getByRole('button', { name: '查看photo.png' }).waitFor()
  // Some phones close the page while the camera is open. The reload does the same.
  await waitForDraft(page)
  await page.reload()
  // Only what was still missing is filled in after the reload. Saving succeeds only if the skill
  // and the photos came back with the draft.
  await page.getByLabel('从业年限').fill('12')
  await clickButton(page, /^认证站点/)
  await clickButton(page, '云州居家护理中心')
  await fillPicker(page, /^资格证注册地/, '浙江省', '杭州市', '西湖区')
  await clickButton(page, '保存')
  await expect(page.getByText('审核中')).toBeVisible()
  await page.reload()
  await expect(page.getByText('审核中')).toBeVisible()

  // The review takes time on the server's side of the journey, so the clock is moved instead of
  // waiting.
  await setClockAhead(page, 90)
  await page.reload()
  await expect(heading(page, '护士首页')).toBeVisible()
})

test('a nurse whose application to work in home care was refused reads why, and applies again with the same data', async ({
  page,
}) => {
  await page.goto('/Plus/MyOrders')
  await signIn(page, '13800000003')
  await expect(page.getByText('失败原因：执业证书照片不清晰')).toBeVisible()
  // If the address contains a reason, the page shows that one.
  await page.goto(`/Plus/ApprovalStatus?status=W&reason=${encodeURIComponent('缺少第二页')}`)
  await expect(page.getByText('缺少第二页')).toBeVisible()
  await clickButton(page, '修改重新认证')
  // The form opens with the data of the refused application, so she can save it without typing.
  await expect(page.getByLabel('姓名')).toHaveValue('陈静')
  await clickButton(page, '保存')
  await expect(page.getByText('审核中')).toBeVisible()

  // If the new application is refused, too, the page shows the new reason.
  await page.route('**/getNurseCertificationInfo', (route) =>
    route.fulfill({
      json: { code: 0, data: { nurseVerifyStatus: 'N', nurseVerifyReason: '照片已过期' } },
    }),
  )
  await clickButton(page, '首页')
  await page.getByRole('link', { name: '互联网+护理' }).click()
  await expect(page.getByText('照片已过期')).toBeVisible()
})

test("a colleague who signs in after a nurse's login has expired reads why she was refused herself, also after a reload", async ({
  page,
}) => {
  await page.goto(`/Plus/ApprovalStatus?status=N&reason=${encodeURIComponent('缺少第二页')}`)
  await signIn(page, '13800000003')
  await expect(page.getByText('缺少第二页')).toBeVisible()
  await expireLogin(page, '13800000003')
  // The login has expired, so this press leads to the sign-in. The route for the colleague's
  // reason is set before she signs in.
  await clickButton(page, '修改重新认证')
  await page.route('**/getNurseCertificationInfo', (route) =>
    route.fulfill({
      json: { code: 0, data: { nurseVerifyStatus: 'N', nurseVerifyReason: '照片已过期' } },
    }),
  )
  await signIn(page, '13800000002')
  await page.goBack()
  await expect(page.getByText('照片已过期')).toBeVisible()
  // The first nurse's reason was part of the address. It has to be gone from there, or a reload
  // would show it to the colleague.
  await expect(page).toHaveURL('/Plus/ApprovalStatus')
  await page.reload()
  await expect(page.getByText('照片已过期')).toBeVisible()
})

test('a nurse who leaves her home-care certification without saving finds the stored one again', async ({
  page,
}) => {
  await page.goto('/Module/Plus')
  await signIn(page)
  const skills = page.getByRole('checkbox', { checked: true })
  await clickButton(page, '认证信息')
  await expect(skills).toHaveCount(3)
  // The locator finds only ticked boxes and is evaluated at each use. The first click unticks one,
  // so the second hits the next: 3, then 2, then 1.
  await skills.first().click()
  await skills.first().click()
  await expect(skills).toHaveCount(1)
  await page.getByLabel('返回').click()
  await clickButton(page, '认证信息')
  await expect(skills).toHaveCount(3)
})

test('a nurse accepts a home visit, assesses the patient, charges an extra fee, and rates the visit', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation'])
  // This position is far from the customer's address, so the app asks for a reason to force the
  // arrival. The journeys at 30.27, 120.13 arrive without that question.
  await context.setGeolocation({ latitude: 31, longitude: 121 })
  await page.goto('/Module/Plus')
  await signIn(page)
  // What the nurse has to bring along is missing at first, and arrives by itself.
  const products = '**/customer/product/list'
  await page.route(products, (route) => route.abort())
  await clickButton(page, '去处理')
  await expect(page.getByText('耗材清单未加载')).toBeVisible()
  await page.unroute(products)
  // Nothing is reloaded or pressed here: the app repeats the failed request by itself, and the
  // long timeout leaves room for that.
  await expect(page.getByText('无菌换药包 x1')).toBeVisible({ timeout: 20_000 })
  await clickButton(page, '确认接单')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  // The first press on accept only led to a notice. She has to mark it as read before the second
  // press can accept the visit.
  await clickButton(page, '已阅读')
  await clickButton(page, '确认接单')
  // The server accepts the visit, but the response gets lost.
  const path = '/meetapi/nurseOrder/changeOrderStatus'
  await changeResponse(page, path, { isLost: true })
  await clickButton(page, '确定')
  // This button belongs to an accepted visit, so the page has found out the true state although
  // the answer was lost.
  await page.getByRole('button', { name: '服务地点签到' }).waitFor()
  await page.reload()

  await clickButton(page, '服务地点签到')
  await expect(page.getByText('确定到达？')).toBeVisible()
  await clickButton(page, '确定')
  await expect(page.getByText(/是否强制到达/)).toBeVisible()
  await page.getByLabel('请输入强制到达原因').fill('小区定位不准')
  await clickButton(page, '强制到达')
  await page.getByRole('button', { name: '开始评估' }).waitFor()
  await page.reload()

  await clickButton(page, '开始评估')
  await page.getByLabel(/体温/).fill('36.5')
  await page.getByLabel(/脉搏/).fill('72')
  await waitForDraft(page)
  await page.reload()
  // Temperature and pulse aren't typed again: the assessment can be submitted because the draft
  // has brought them back.
  await page.getByRole('radio', { name: '清醒' }).click()
  await page.getByRole('radio', { name: '通过', exact: true }).click()
  await clickButton(page, '提交评估')
  await expect(page.getByText('评估通过')).toBeVisible()
  await clickButton(page, '确定')

  await clickButton(page, '新增费用')
  // A Chinese keyboard types a full stop of its own. The field turns 12。5 into 12.5.
  await page.getByLabel('新增金额').fill('12。5')
  await waitForDraft(page)
  await page.reload()
  await expect(page.getByLabel('新增金额')).toHaveValue('12.5')
  await page.getByLabel('费用说明').fill('加换敷料')
  // The response gets lost: the customer may already have been asked to pay.
  const fee = '/meetapi/careServiceOrder/createCareServiceOrder'
  await changeResponse(page, fee, { isLost: true })
  await clickButton(page, '提交')
  await expect(page.getByText('网络有误')).toBeVisible()
  await clickButton(page, '提交')
  // After a failure with an unknown outcome, a second submission needs this confirmation, since it
  // could charge the customer twice.
  await clickButton(page, '再次提交')
  await expect(page.getByText('新增费用成功')).toBeVisible()
  await clickButton(page, '确定')

  await clickButton(page, '完成服务')
  await page.getByLabel('护理过程').fill('换药顺利')
  await clickButton(page, '确认完成服务')
  await clickButton(page, '确定')
  await clickButton(page, '护理记录')
  await page.reload()
  await expect(page.getByText('换药顺利')).toBeVisible()

  await page.goto('/Plus/SearchOrder')
  await page.getByRole('searchbox').fill('王建国')
  await page.keyboard.press('Enter')
  await clickButton(page, '去评价')
  await clickButton(page, '保存并提交')
  // One message for each of the three questions that are rated below.
  await expect(page.getByText('请评分')).toHaveCount(3)
  for (const question of ['患者态度', '家属配合', '居住环境']) {
    await page.getByRole('radiogroup', { name: question }).getByLabel('5分').click()
  }
  await clickButton(page, '保存并提交')
  await expect(page.getByText('评价提交成功')).toBeVisible()
})

test('a nurse keeps the record that she is writing when the customer cancels the visit', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.27, longitude: 120.13 })
  await page.goto('/Plus/OrderDetail?id=3')
  await signIn(page)
  await clickButton(page, '服务地点签到')
  await clickButton(page, '确定')
  await page.getByRole('button', { name: '开始评估' }).waitFor()
  await page.goto('/Plus/NurseRecord?id=3&formId=record')
  await page.getByLabel('护理过程').fill('换药顺利')
  await waitForDraft(page)
  // Nobody cancels the visit by hand: moving the clock ahead lets the sandbox's customer do it,
  // and the draft has to outlast that.
  await setClockAhead(page, 31)
  await page.reload()
  await expect(page.getByLabel('护理过程')).toHaveValue('换药顺利')
})

test("a nurse can't charge an extra fee for a visit that was refused or cancelled", async ({
  page,
}) => {
  await page.goto('/Plus/SearchOrder')
  await signIn(page)
  for (const patient of ['吴奶奶', '郑老师']) {
    await page.getByRole('searchbox').fill(patient)
    await page.keyboard.press('Enter')
    await expect(page.getByText(patient)).toBeVisible()
    // Waiting for this button first proves that the visit's buttons are drawn. The check for a
    // hidden button would also pass on an empty list.
    await expect(page.getByRole('button', { name: '查看订单' })).toBeVisible()
    await expect(page.getByRole('button', { name: '新增费用' })).toBeHidden()
  }
})

test('a nurse who accepts or refuses a visit and leaves the page at once still sees the result', async ({
  page,
}) => {
  const offer = (name: string) => page.getByRole('link', { name: new RegExp(`${name} `) })
  // Two seconds are enough to close the dialog and return to the list before the server answers.
  const delay = (request: string) =>
    changeResponse(page, `/meetapi/nurseOrder/${request}`, { delay: 2000 })
  await page.goto('/Plus/MyOrders')
  await signIn(page)
  await offer('王建国').click()
  await clickButton(page, '确认接单')
  await clickButton(page, '确定')
  await clickButton(page, '已阅读')
  await clickButton(page, '确认接单')
  await delay('changeOrderStatus')
  await clickButton(page, '确定')
  await clickButton(page, '取消')
  await clickLink(page, '返回')
  // The order of these checks matters: the list first shows the old state, then the message
  // arrives, and then the state changes without a reload.
  await expect(offer('王建国')).toContainText('待接单')
  await expect(page.getByText('接单成功')).toBeVisible()
  await expect(offer('王建国')).toContainText('待服务')

  await offer('李秀英').click()
  await clickButton(page, '拒绝接单')
  await page.getByLabel('请输入拒绝理由').fill('当天有事')
  await delay('rejectOrder')
  await clickButton(page, '确认拒绝')
  await clickButton(page, '我再想想')
  await clickLink(page, '返回')
  await expect(page.getByText('已拒绝接单')).toBeVisible()
  await expect(offer('李秀英')).toContainText('已拒绝')
})

test('a nurse ends a visit when the patient fails the assessment', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.27, longitude: 120.13 })
  await page.goto('/Plus/OrderDetail?id=3')
  await signIn(page)
  await clickButton(page, '服务地点签到')
  await clickButton(page, '确定')
  await clickButton(page, '开始评估')
  await page.getByLabel(/体温/).fill('39.8')
  await page.getByLabel(/脉搏/).fill('130')
  await page.getByRole('radio', { name: '嗜睡' }).click()
  await page.getByRole('radio', { name: '不通过' }).click()
  await clickButton(page, '提交评估')
  // The first submission of a failed assessment only asks for a reason; the second one sends it.
  await page.getByLabel('评估不通过的原因').fill('高热')
  await clickButton(page, '提交评估')
  // Without `exact`, the label that asks for the reason would match as well, because it begins
  // with the same words.
  await expect(page.getByText('评估不通过', { exact: true })).toBeVisible()
  await clickButton(page, '确定')
  await expect(page.getByText('已拒绝')).toBeVisible()
})

test("a nurse's dialog and sheet close when a colleague signs in instead of her", async ({
  page,
}) => {
  await page.goto('/Plus/OrderDetail?id=1')
  await signIn(page)
  await clickButton(page, '拒绝接单')
  await page.getByLabel('请输入拒绝理由').fill('当天有事')
  await expireLogin(page)
  await clickButton(page, '确认拒绝')
  await signIn(page, '13800000101')
  await expect(page.getByText('确认拒绝该订单？')).toBeHidden()
  // The visit is still open, so the refusal that the first nurse had begun wasn't sent under the
  // colleague's login.
  await expect(page.getByText('待接单')).toBeVisible()

  await page.goto('/Module/Plus')
  await clickLink(page, '平台服务包')
  await clickButton(page, '立即支付')
  await page.getByLabel('收件人').fill('周敏')
  await page.getByLabel('联系电话').fill('13800000101')
  await page.getByRole('textbox', { name: '邮寄地址' }).fill('云州市文昌街 15 号')
  // The number names the colleague, because it is now her login that has to expire.
  await expireLogin(page, '13800000101')
  await clickButton(page, '确定')
  await signIn(page)
  await clickButton(page, '立即支付')
  // The recipient whom the colleague typed must not appear in the form of the next nurse.
  await expect(page.getByLabel('收件人')).toHaveValue('')
})

test('a nurse withdraws all that she has earned to her bank account, and nothing is paid twice', async ({
  page,
}) => {
  await page.goto('/Plus/WithdrawalRecord')
  await signIn(page)
  // The sum has two parts that are withdrawn by separate requests: 120.50 for visits and 30.00 for
  // rewards.
  await expect(page.getByText('150.50')).toBeVisible()
  await clickButton(page, '提现')
  await clickLink(page, /^提现账号/)
  await page.getByLabel('银行卡号').fill('6225 8801 0000 1234')
  await clickButton(page, /^银行名称/)
  await page.getByRole('searchbox').fill('3085')
  // Digits find a bank, too: these four leave a single entry, whose label carries a twelve-digit
  // number.
  await expect(page.getByRole('dialog').getByRole('button', { name: /\d{12}/ })).toHaveCount(1)
  await clickButton(page, /招商银行/)
  await page.getByLabel('手机号').fill('13800000001')
  await clickButton(page, '确认添加')
  await clickButton(page, '确定')

  // The request for the earnings of her visits succeeds, and the one for her rewards fails.
  const path = '/meetapi/activity/common/settle/insert'
  const body = { code: 1, msg: '系统繁忙' }
  await changeResponse(page, path, { body })
  await clickButton(page, '确认提现')
  await clickButton(page, '确定')
  await expect(page.getByText(/订单收益已申请提现/)).toBeVisible()
  // 150.50 − 120.50 = 30.00: only the rewards are left, so the second withdrawal can't ask for the
  // visits' earnings again.
  await expect(page.getByText('¥ 30.00')).toBeVisible()
  await clickButton(page, '确认提现')
  await clickButton(page, '确定')
  await page.getByRole('tab', { name: '提现' }).click()
  await clickLink(page, /-120.5元/)
  await expect(page.getByText('您的提现正在审核，请耐心等待')).toBeVisible()
})

test.describe('in WeChat', () => {
  // WeChat's built-in browser names itself this way, and the app then pays through WeChat.
  test.use({ userAgent: 'MicroMessenger' })

  test("a nurse pays the deposit for the service pack, and can't pay it twice", async ({
    page,
  }) => {
    await page.goto('/Module/Plus')
    await signIn(page)
    await clickLink(page, '平台服务包')
    await clickButton(page, '立即支付')
    await page.getByLabel('收件人').fill('林晓雯')
    await page.getByLabel('联系电话').fill('13800000001')
    await page.getByRole('textbox', { name: '邮寄地址' }).fill('云州市文昌街 15 号')
    // Playwright dismisses a browser dialog that has no listener, so the one that accepts the
    // payment must be registered before the click.
    page.once('dialog', (dialog) => dialog.accept())
    await clickButton(page, '确定')
    await expect(page.getByText('您已完成支付')).toBeVisible()
    // WeChat has confirmed the payment, but the server doesn't know of it yet.
    const path = '/meetapi/networkUser/getDepositPayStatus'
    const body = { code: 0, data: { payStatus: 1, amount: 200 } }
    // Two answers in a row report the payment as pending, so the notice also appears when the page
    // is opened again. By the time of the refresh they are used up, and the server's own answer
    // comes through.
    await changeResponse(page, path, { body, times: 2 })
    await clickButton(page, '确定')
    await expect(page.getByText('支付结果确认中，请稍后查看')).toBeVisible()
    await page.goto('/Module/Plus')
    await clickLink(page, '平台服务包')
    await expect(page.getByText('支付结果确认中，请稍后查看')).toBeVisible()
    // Once the deposit is paid, the page works without its form.
    const form = `/meetapi/meetInfo/getMeetDynamicForm/${process.env.PELURA_DEPOSIT_FORM_ID}`
    // The form fails to load from here on, which must not keep the page from showing the paid
    // deposit and the address.
    await changeResponse(page, form, { status: 502 })
    await clickButton(page, '刷新')
    await expect(page.getByText('押金已支付')).toBeVisible()
    await expect(page.getByText('云州市文昌街 15 号')).toBeVisible()
  })
})
