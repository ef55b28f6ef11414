import type { Page } from '@playwright/test'
import { draftKept } from './drafts'
import { turn } from './fields'
import { disturb, lapse, press, setAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const open = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).click()
const heading = (page: Page, name: string) => page.getByRole('heading', { name })

const PICTURE = {
  name: 'photo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

async function addPhoto(page: Page, name: string | RegExp) {
  const chooser = page.waitForEvent('filechooser')
  const arrival = page.waitForResponse(/\/(upload|importCard)$/)
  await press(page, name)
  await (await chooser).setFiles(PICTURE)
  await arrival
}

test('a nurse applies, waits for the review, and finds her workspace', async ({ page }) => {
  await page.goto('/Module/Plus')
  await signIn(page, '13800000002')
  await press(page, '资格认证')
  await press(page, '保存')
  await expect(page.getByText('个人彩色照不能为空')).toBeVisible()

  await page.getByRole('checkbox', { name: '伤口护理' }).click()
  for (const photo of [/^上传个人/, '上传国徽面', '上传人像面', '上传护士电子执业证书']) {
    await addPhoto(page, photo)
  }
  await expect(page.getByLabel('姓名')).toHaveValue('周敏')
  await page.getByRole('button', { name: '查看photo.png' }).waitFor()
  // A phone's camera may have closed the page.
  await draftKept(page)
  await page.reload()
  await page.getByLabel('从业年限').fill('12')
  await press(page, /^认证站点/)
  await press(page, '云州居家护理中心')
  await turn(page, /^资格证注册地/, '浙江省', '杭州市', '西湖区')
  await press(page, '保存')
  await expect(page.getByText('审核中')).toBeVisible()
  await page.reload()
  await expect(page.getByText('审核中')).toBeVisible()

  await setAhead(page, 90)
  await page.reload()
  await expect(heading(page, '护士首页')).toBeVisible()
})

test('a refused nurse reads why, and applies again with what she has sent', async ({ page }) => {
  await page.goto('/Plus/MyOrders')
  await signIn(page, '13800000003')
  await expect(page.getByText('失败原因：执业证书照片不清晰')).toBeVisible()
  // A link may say more of it.
  await page.goto(`/Plus/ApprovalStatus?status=W&reason=${encodeURIComponent('缺少第二页')}`)
  await expect(page.getByText('缺少第二页')).toBeVisible()
  await press(page, '修改重新认证')
  await expect(page.getByLabel('姓名')).toHaveValue('陈静')
  await press(page, '保存')
  await expect(page.getByText('审核中')).toBeVisible()
})

test('a certified nurse finds her papers as they are stored, whatever she left unsaved', async ({
  page,
}) => {
  await page.goto('/Module/Plus')
  await signIn(page)
  const skills = page.getByRole('checkbox', { checked: true })
  await press(page, '认证信息')
  await expect(skills).toHaveCount(3)
  await skills.first().click()
  await skills.first().click()
  await expect(skills).toHaveCount(1)
  await page.getByLabel('返回').click()
  await press(page, '认证信息')
  await expect(skills).toHaveCount(3)
})

test('a visit, from its offer to what the nurse thought of it', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 31, longitude: 121 })
  await page.goto('/Module/Plus')
  await signIn(page)
  await press(page, '去处理')
  await press(page, '确认接单')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await press(page, '已阅读')
  await press(page, '确认接单')
  // It is accepted, but she doesn't hear of it.
  const path = '/meetapi/nurseOrder/changeOrderStatus'
  await disturb(page, path, { isLost: true })
  await press(page, '确定')
  await page.getByRole('button', { name: '服务地点签到' }).waitFor()
  await page.reload()

  await press(page, '服务地点签到')
  await expect(page.getByText('确定到达？')).toBeVisible()
  await press(page, '确定')
  await expect(page.getByText(/是否强制到达/)).toBeVisible()
  await page.getByLabel('请输入强制到达原因').fill('小区定位不准')
  await press(page, '强制到达')
  await page.getByRole('button', { name: '开始评估' }).waitFor()
  await page.reload()

  await press(page, '开始评估')
  await page.getByLabel(/体温/).fill('36.5')
  await page.getByLabel(/脉搏/).fill('72')
  await draftKept(page)
  await page.reload()
  await page.getByRole('radio', { name: '清醒' }).click()
  await page.getByRole('radio', { name: '通过', exact: true }).click()
  await press(page, '提交评估')
  await expect(page.getByText('评估通过')).toBeVisible()
  await press(page, '确定')

  await press(page, '新增费用')
  await page.getByLabel('新增金额').fill('12。5')
  await draftKept(page)
  await page.reload()
  await expect(page.getByLabel('新增金额')).toHaveValue('12.5')
  await page.getByLabel('费用说明').fill('加换敷料')
  // Nobody knows whether the customer has been asked to pay.
  const fee = '/meetapi/careServiceOrder/createCareServiceOrder'
  await disturb(page, fee, { isLost: true })
  await press(page, '提交')
  await expect(page.getByText('网络有误')).toBeVisible()
  await press(page, '提交')
  await press(page, '再次提交')
  await expect(page.getByText('新增费用成功')).toBeVisible()
  await press(page, '确定')

  await press(page, '完成服务')
  await page.getByLabel('护理过程').fill('换药顺利')
  await press(page, '确认完成服务')
  await press(page, '确定')
  await press(page, '护理记录')
  await page.reload()
  await expect(page.getByText('换药顺利')).toBeVisible()

  await page.goto('/Plus/SearchOrder')
  await page.getByRole('searchbox').fill('王建国')
  await page.keyboard.press('Enter')
  await press(page, '去评价')
  await press(page, '保存并提交')
  await expect(page.getByText('请评分')).toHaveCount(3)
  for (const question of ['患者态度', '家属配合', '居住环境']) {
    await page.getByRole('radiogroup', { name: question }).getByLabel('5分').click()
  }
  await press(page, '保存并提交')
  await expect(page.getByText('评价提交成功')).toBeVisible()
})

test('what she has written of a visit outlasts its end', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.27, longitude: 120.13 })
  await page.goto('/Plus/OrderDetail?id=3')
  await signIn(page)
  await press(page, '服务地点签到')
  await press(page, '确定')
  await page.getByRole('button', { name: '开始评估' }).waitFor()
  await page.goto('/Plus/NurseRecord?id=3&formId=record')
  await page.getByLabel('护理过程').fill('换药顺利')
  await draftKept(page)
  await setAhead(page, 31)
  await page.reload()
  await expect(page.getByLabel('护理过程')).toHaveValue('换药顺利')
})

test('nobody pays for a visit that was refused or ended', async ({ page }) => {
  await page.goto('/Plus/SearchOrder')
  await signIn(page)
  for (const patient of ['吴奶奶', '郑老师']) {
    await page.getByRole('searchbox').fill(patient)
    await page.keyboard.press('Enter')
    await expect(page.getByText(patient)).toBeVisible()
    await expect(page.getByRole('button', { name: '查看订单' })).toBeVisible()
    await expect(page.getByRole('button', { name: '新增费用' })).toBeHidden()
  }
})

test('what she answers to an offer is told and shown, also where she turns away from it', async ({
  page,
}) => {
  const offer = (name: string) => page.getByRole('link', { name: new RegExp(`${name} `) })
  const delay = (request: string) =>
    disturb(page, `/meetapi/nurseOrder/${request}`, { delay: 2000 })
  await page.goto('/Plus/MyOrders')
  await signIn(page)
  await offer('王建国').click()
  await press(page, '确认接单')
  await press(page, '确定')
  await press(page, '已阅读')
  await press(page, '确认接单')
  await delay('changeOrderStatus')
  await press(page, '确定')
  await press(page, '取消')
  await open(page, '返回')
  await expect(offer('王建国')).toContainText('待接单')
  await expect(page.getByText('接单成功')).toBeVisible()
  await expect(offer('王建国')).toContainText('待服务')

  await offer('李秀英').click()
  await press(page, '拒绝接单')
  await page.getByLabel('请输入拒绝理由').fill('当天有事')
  await delay('rejectOrder')
  await press(page, '确认拒绝')
  await press(page, '我再想想')
  await open(page, '返回')
  await expect(page.getByText('已拒绝接单')).toBeVisible()
  await expect(offer('李秀英')).toContainText('已拒绝')
})

test('who fails the assessment is not cared for at home', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.27, longitude: 120.13 })
  await page.goto('/Plus/OrderDetail?id=3')
  await signIn(page)
  await press(page, '服务地点签到')
  await press(page, '确定')
  await press(page, '开始评估')
  await page.getByLabel(/体温/).fill('39.8')
  await page.getByLabel(/脉搏/).fill('130')
  await page.getByRole('radio', { name: '嗜睡' }).click()
  await page.getByRole('radio', { name: '不通过' }).click()
  await press(page, '提交评估')
  await page.getByLabel('评估不通过的原因').fill('高热')
  await press(page, '提交评估')
  await expect(page.getByText('评估不通过', { exact: true })).toBeVisible()
  await press(page, '确定')
  await expect(page.getByText('已拒绝')).toBeVisible()
})

test('a colleague who signs in over an open question is not asked it', async ({ page }) => {
  await page.goto('/Plus/OrderDetail?id=1')
  await signIn(page)
  await press(page, '拒绝接单')
  await page.getByLabel('请输入拒绝理由').fill('当天有事')
  await lapse(page)
  await press(page, '确认拒绝')
  await signIn(page, '13800000101')
  await expect(page.getByText('确认拒绝该订单？')).toBeHidden()
  await expect(page.getByText('待接单')).toBeVisible()
})

test('all that she has earned goes to her account, once', async ({ page }) => {
  await page.goto('/Plus/WithdrawalRecord')
  await signIn(page)
  await expect(page.getByText('150.50')).toBeVisible()
  await press(page, '提现')
  await open(page, /^提现账号/)
  await page.getByLabel('银行卡号').fill('6225 8801 0000 1234')
  await press(page, /^银行名称/)
  await page.getByRole('searchbox').fill('3085')
  await expect(page.getByRole('dialog').getByRole('button', { name: /\d{12}/ })).toHaveCount(1)
  await press(page, /招商银行/)
  await page.getByLabel('手机号').fill('13800000001')
  await press(page, '确认添加')
  await press(page, '确定')

  // The first half arrives, and the second one doesn't.
  const path = '/meetapi/activity/common/settle/insert'
  const body = { code: 1, msg: '系统繁忙' }
  await disturb(page, path, { body })
  await press(page, '确认提现')
  await press(page, '确定')
  await expect(page.getByText(/订单收益已申请提现/)).toBeVisible()
  await expect(page.getByText('¥ 30.00')).toBeVisible()
  await press(page, '确认提现')
  await press(page, '确定')
  await page.getByRole('tab', { name: '提现' }).click()
  await open(page, /-120.5元/)
  await expect(page.getByText('您的提现正在审核，请耐心等待')).toBeVisible()
})

test.describe('in WeChat', () => {
  test.use({ userAgent: 'MicroMessenger' })

  test('the deposit for the service pack is paid, and can be paid once', async ({ page }) => {
    await page.goto('/Module/Plus')
    await signIn(page)
    await open(page, '平台服务包')
    await press(page, '立即支付')
    await page.getByLabel('收件人').fill('林晓雯')
    await page.getByLabel('联系电话').fill('13800000001')
    await page.getByRole('textbox', { name: '邮寄地址' }).fill('云州市文昌街 15 号')
    page.once('dialog', (dialog) => dialog.accept())
    await press(page, '确定')
    await expect(page.getByText('您已完成支付')).toBeVisible()
    // WeChat was faster than the platform.
    const path = '/meetapi/networkUser/getDepositPayStatus'
    const body = { code: 0, data: { payStatus: 1, amount: 200 } }
    await disturb(page, path, { body, times: 2 })
    await press(page, '确定')
    await expect(page.getByText('支付结果确认中，请稍后查看')).toBeVisible()
    await page.goto('/Module/Plus')
    await open(page, '平台服务包')
    await expect(page.getByText('支付结果确认中，请稍后查看')).toBeVisible()
    // What is paid needs no form any more.
    const form = `/meetapi/meetInfo/getMeetDynamicForm/${process.env.PELURA_DEPOSIT_FORM_ID}`
    await disturb(page, form, { status: 502 })
    await press(page, '刷新')
    await expect(page.getByText('押金已支付')).toBeVisible()
    await expect(page.getByText('云州市文昌街 15 号')).toBeVisible()
  })
})
