/*
 * Fills in questionnaires, sends them, and reads the answers back from the page that shows them
 * afterwards. The first test covers the kinds of field in one long form, and the others disturb a
 * shorter one with a reload, a lost network, an expired login or a slow answer. `answerTo` finds
 * an answer by its label, and `waitForDraft` must come before a reload that has to keep what was
 * typed.
 */
import type { Page } from '@playwright/test'
import { waitForDraft } from './drafts'
import { drawSignature, fillPicker } from './fields'
import { changeResponse, clickButton, expireLogin } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

/**
 * Presses the options in the given order. A field with several choices stays open after each of
 * them, so its caller passes 确定 as the last one. `field` is a pattern because the button's name
 * continues with the chosen answer, as in 所在科室 急诊科.
 */
async function choose(page: Page, field: RegExp, ...options: string[]) {
  await clickButton(page, field)
  for (const name of options) {
    await page.getByRole('dialog').getByText(name, { exact: true }).click()
  }
}

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

test('a nurse fills in a form with every kind of field, sends it, and reads the same answers again', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.27, longitude: 120.13 })
  await page.goto('/HModule/Questionnaire')
  await signIn(page)
  await clickButton(page, '填写入院护理评估单')

  await page.getByLabel('患者姓名').fill('王建国')
  await page.getByRole('radio', { name: '女' }).click()
  await page.getByRole('radio', { name: '否' }).click()
  await choose(page, /^入院科室/, '儿科')
  await choose(page, /^民族/, '回族')
  await fillPicker(page, /^入院日期/, '2026', '05', '12')
  await fillPicker(page, /^入院时间/, '08', '30')
  await choose(page, /^入院方式/, '轮椅')
  await fillPicker(page, /^籍贯/, '浙江省', '杭州市', '西湖区')
  await clickButton(page, '定位')
  await expect(page.getByLabel('现住址')).toHaveValue(/文三路/)

  // The Chinese full stop is typed on purpose, key by key: the answer has to read 36.5.
  await page.getByLabel('体温（℃）').pressSequentially('36。5')
  await page.getByLabel('身高（米）').pressSequentially('1.05')
  await page.getByLabel('体重（公斤）').pressSequentially('18')
  await page.getByRole('slider', { name: '疼痛评分' }).press('ArrowRight')
  await page.getByRole('checkbox', { name: '青霉素' }).click()
  await page.getByLabel('过敏反应').pressSequentially('皮疹\n瘙痒')
  await choose(page, /^护理风险/, '误吸', '跌倒', '确定')

  const chooser = page.waitForEvent('filechooser')
  await clickButton(page, '上传皮肤照片')
  await (await chooser).setFiles({ name: '左肘.png', mimeType: 'image/png', buffer: PICTURE })
  await expect(page.getByRole('button', { name: '查看左肘.png' })).toBeVisible()
  const signatureArea = page.getByLabel('签名区域')
  await clickButton(page, /^护士签名/)
  // This first signature is dropped. Going back must close only the drawing area and leave the
  // form with its answers.
  await drawSignature(page, signatureArea)
  // In WeChat, the phone's back button goes back in the browser's history.
  await page.evaluate(() => history.back())
  await expect(signatureArea).toBeHidden()
  await clickButton(page, /^护士签名/)
  await drawSignature(page, signatureArea)
  await clickButton(page, '保存')

  await clickButton(page, '提交问卷')
  await expect(page.getByText('问卷提交成功')).toBeVisible()
  await clickButton(page, '确定')
  await clickButton(page, '查看入院护理评估单')

  // The page has to show more than was entered. Nobody filled in 责任护士 or 体重指数, and the latter
  // follows from weight and height: 18 / (1.05 × 1.05) is 16.33, shown as 16.3.
  const answers = {
    责任护士: '林晓雯',
    患者姓名: '王建国',
    性别: '女',
    是否妊娠: '否',
    入院科室: '儿科',
    民族: '回族',
    入院日期: '2026/05/12',
    入院时间: '08:30',
    入院方式: '轮椅',
    籍贯: '浙江省/杭州市/西湖区',
    现住址: '浙江省杭州市西湖区文三路 90 号',
    '体温（℃）': '36.5',
    '身高（米）': '1.05',
    '体重（公斤）': '18',
    体重指数: '16.3',
    疼痛评分: '1',
    过敏反应: '皮疹\n瘙痒',
    护理风险: '误吸、跌倒',
  }
  for (const [label, answer] of Object.entries(answers)) {
    // `answerTo` is declared further down, which works because a test runs only after the whole
    // module has been loaded.
    await expect(answerTo(page, label)).toHaveText(answer)
  }
  // With a list, the number of elements counts too: 青霉素 has to be the only box that is checked.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['青霉素'])
  await expect(page.getByRole('button', { name: '查看左肘.png' })).toBeVisible()
  await expect(page.getByRole('img', { name: '护士签名' })).toHaveAttribute('src', /^data:image/)
})

/** The element below a label. */
const answerTo = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).locator('xpath=following-sibling::*')

test('a visitor answers a questionnaire that needs no login, and finds her answers again', async ({
  page,
}) => {
  await page.goto('/Questionnaire/Detail?id=2')
  await page.getByRole('radio', { name: '不满意' }).press('Space')
  await page.getByLabel('哪里需要改进？').fill('夜间太吵')
  // The department is still missing, so this first attempt must be stopped.
  await clickButton(page, '提交问卷')
  await expect(page.getByText('请选择所在科室')).toBeVisible()
  await choose(page, /^所在科室/, '急诊科')
  await expect(page.getByRole('button', { name: '所在科室 急诊科' })).toBeVisible()
  await clickButton(page, '提交问卷')
  await clickButton(page, '确定')
  await expect(answerTo(page, '哪里需要改进？')).toHaveText('夜间太吵')
  await page.reload()
  await expect(answerTo(page, '所在科室')).toHaveText('急诊科')
})

test('a nurse keeps what she has typed after a reload, without a network and after an expired login', async ({
  page,
}) => {
  await page.goto('/Questionnaire/Detail?id=4&type=EDIT')
  await signIn(page)
  const opinion = page.getByLabel('您的意见')
  await opinion.fill('洗手液常常用完')
  await waitForDraft(page)
  await page.reload()
  await expect(opinion).toHaveValue('洗手液常常用完')

  await page.context().setOffline(true)
  await clickButton(page, '提交问卷')
  await expect(page.getByText('网络有误')).toBeVisible()
  await page.context().setOffline(false)

  await expireLogin(page)
  await clickButton(page, '提交问卷')
  await signIn(page)
  await expect(page.getByLabel('手机号')).toBeHidden()
  await expect(opinion).toHaveValue('洗手液常常用完')
  // The press that led to the login isn't counted on to send anything afterwards, so the nurse
  // presses again.
  await clickButton(page, '提交问卷')
  await clickButton(page, '确定')
  await expect(answerTo(page, '您的意见')).toHaveText('洗手液常常用完')
})

test('a nurse who goes back before her answers have arrived finds them in the list', async ({
  page,
}) => {
  await page.goto('/HModule/Questionnaire')
  await signIn(page)
  await clickButton(page, /^填写手卫生/)
  await page.getByLabel('您的意见').fill('洗手液常常用完')
  const path = '/meetapi/dynamicForm/addFormData'
  // The response is held back for 1.5 s, long enough to leave the page first. The message then has
  // to appear although the form is closed.
  await changeResponse(page, path, { delay: 1500 })
  await clickButton(page, '提交问卷')
  await page.goBack()
  await expect(page.getByText('问卷提交成功')).toBeVisible()
  await clickButton(page, '确定')
  await expect(page.getByRole('button', { name: '查看手卫生' })).toBeVisible()
})

test('a nurse who opens a questionnaire by its address still sends her answers under her own id', async ({
  page,
}) => {
  await page.goto('/Questionnaire/Detail?id=4')
  await signIn(page)
  await page.getByLabel('您的意见').fill('洗手液常常用完')
  await waitForDraft(page)
  await page.reload()
  const sent = page.waitForRequest(/addFormData/)
  await clickButton(page, '提交问卷')
  // After the reload the text comes from the draft, and the request still has to carry the id of
  // the nurse who signed in.
  expect((await sent).postDataJSON().userId).toBe('71001')
})

test('a nurse whose earlier answers the network has lost is not asked for them again', async ({
  page,
}) => {
  await page.goto('/Questionnaire/Detail?id=4')
  await signIn(page)
  await page.getByLabel('您的意见').fill('洗手液常常用完')
  await clickButton(page, '提交问卷')
  await clickButton(page, '确定')
  await expect(answerTo(page, '您的意见')).toHaveText('洗手液常常用完')
  await page.route('**/getFormDataById/4', (route) => route.abort())
  await page.reload()
  // An empty form here would ask for the answers again. The button shows that the app treats them
  // as not loaded.
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await page.unroute('**/getFormDataById/4')
  // Nobody presses 重试: the app repeats a request without an answer by itself, at a random moment,
  // hence the limit of 20 s.
  await expect(answerTo(page, '您的意见')).toHaveText('洗手液常常用完', { timeout: 20_000 })
})
