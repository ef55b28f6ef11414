import type { Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { draftKept } from './drafts'
import { disturb, lapse, press } from './platform'
import { signIn } from './signIn'
import { askForCode, codeFor, drag, nextCaptcha } from './smsCode'
import { expect, test } from './test'

const { phone, password } = sampleLogin

const home = (page: Page) => page.getByRole('tab', { name: '首页' })

test('a newcomer signs in by a code, after a lost picture and a missed one', async ({ page }) => {
  await page.goto('/Auth/Login')
  await page.getByLabel('手机号').fill('+86 139 0000 0001')
  const path = '/meetapi/getCaptcha'
  await disturb(page, path, { status: 502 })
  await press(page, '获取验证码')
  await page.getByText('图片加载失败，点击重试').waitFor()
  const first = nextCaptcha(page)
  await press(page, '换一张')
  await first
  const second = nextCaptcha(page)
  await drag(page, await first, 20)
  await expect(page.getByText('没有对准，请再试一次')).toBeVisible()
  await drag(page, await second)
  await expect(page.getByText(/秒后重发/)).toBeVisible()

  const code = page.getByLabel('验证码')
  await expect(code).toHaveAttribute('autocomplete', 'one-time-code')
  await code.fill('000000')
  await page.getByRole('checkbox').click()
  await press(page, '登录 / 注册')
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
  await expect(page.getByLabel('手机号')).toHaveValue('13900000001')
  await code.fill(await codeFor(page, '13900000001'))
  await code.press('Enter')
  await expect(home(page)).toBeVisible()
  await expect(page.getByText('您的个人信息还未完善，请先完善个人信息')).toBeVisible()
})

for (const isClosed of [false, true]) {
  const device = isClosed ? 'whose database does not open' : 'without any room'
  test(`a device ${device} lets her in`, async ({ page }) => {
    // Nobody waits for what else finds no room.
    page.removeAllListeners('pageerror')
    await page.addInitScript((isClosed) => {
      const refuse = () => {
        throw new DOMException()
      }
      window.Storage.prototype.setItem = refuse
      if (isClosed) IDBFactory.prototype.open = refuse
      else IDBObjectStore.prototype.put = refuse
    }, isClosed)
    await page.goto('/user/info')
    await signIn(page)
    await expect(page.getByText('138****0001')).toBeVisible()
  })
}

test('she sets a new password and signs in with it on the same form', async ({ page }) => {
  await page.goto('/Auth/Login')
  await page.getByLabel('手机号').fill(phone)
  await press(page, '密码登录')
  await press(page, '忘记密码')
  const asked = page.waitForRequest('**/getCommonLoginCode/**')
  await askForCode(page)
  await asked
  await page.getByLabel('验证码').fill(await codeFor(page))
  const field = page.getByLabel('新密码')
  await expect(field).toHaveAttribute('autocomplete', 'new-password')
  await field.fill('pelura2027')
  await press(page, '找回密码')
  await expect(page.getByText('密码必须包含大小写字母和数字并且长度在8-16')).toBeVisible()
  await field.fill('Pelura2027')
  await press(page, '找回密码')
  await expect(page.getByText('您的密码已更新，请重新登录')).toBeVisible()
  await press(page, '登录')
  await press(page, '同意')
  await expect(home(page)).toBeVisible()
})

test('a login lapses in the middle of a form; nothing of it is lost', async ({ page }) => {
  await page.goto('/Auth/Personal?back=true')
  await signIn(page)
  await page.getByLabel('姓名').fill('林小雯')
  await page.getByRole('radio', { name: '男' }).click()
  await lapse(page)
  await press(page, '保存')

  // The browser remembers her.
  const popup = page.getByRole('dialog')
  await expect(popup.getByText('登录已过期，请重新登录')).toBeVisible()
  await popup.getByLabel('密码', { exact: true }).fill('Wrong2026')
  await press(page, '登录')
  await press(page, '同意')
  await expect(popup.getByRole('alert')).toHaveText('手机号或密码错误')
  await popup.getByLabel('密码', { exact: true }).fill('')
  await press(page, '登录')
  await expect(popup).toHaveCount(0)

  await press(page, '保存')
  await expect(page.getByText('信息完善成功')).toBeVisible()
  await page.reload()
  await expect(page.getByLabel('姓名')).toHaveValue('林小雯')
  await expect(page.getByRole('radio', { name: '男' })).toBeChecked()
})

test('she leaves while her record is being saved, and stays where she went', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '完善个人资料' }).click()
  await page.getByLabel('姓名').fill('林小雯')
  const path = '/meetapi/user/updateUserInfo'
  await disturb(page, path, { delay: 1000 })
  await press(page, '保存')
  await page.goBack()
  await expect(page.getByText('信息完善成功')).toBeVisible()
  await press(page, '确定')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/user/info')
})

const loseAnswer = (page: Page, path: string) => disturb(page, path, { isLost: true })

async function openSecurity(page: Page) {
  await page.goto('/Auth/Login')
  await signIn(page)
  await home(page).waitFor()
  await page.goto('/Setting/Security')
  await page.getByText('138****0001').waitFor()
}

test('she changes her phone, and signs in with the new one', async ({ page }) => {
  const newPhone = '13900000002'
  await openSecurity(page)
  await page.getByRole('link', { name: '138****0001' }).click()
  await press(page, '修改手机号')
  const field = page.getByPlaceholder('请输入手机号')
  await field.fill('13800000002')
  await press(page, '下一步')
  await expect(page.getByRole('alert')).toHaveText('该手机号已绑定其他账号')
  await field.fill(newPhone)
  await press(page, '下一步')
  const code = page.getByLabel('验证码')
  await code.fill('0000')
  // A keyboard goes on to what comes next, and takes back no digit.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await expect(code).toHaveValue('0000')
  await expect(page.getByRole('alert')).toHaveText('验证码错误或已过期')
  // It arrives, though the answer doesn't.
  await loseAnswer(page, '/meetapi/user/updateCellphone')
  await code.fill(await codeFor(page, newPhone))
  await press(page, '知道了')

  await expect(page.getByRole('textbox', { name: '手机号' })).toHaveValue(newPhone)
  await press(page, '登录')
  await press(page, '同意')
  await expect(home(page)).toBeVisible()
})

test('a link puts no words of its own on a page that asks for a code', async ({ page }) => {
  await page.goto('/Setting/Security/CancelAccountConfirm?cellPhone=微信号 pelura')
  await expect(page.getByText('验证码已发送至')).toHaveText('验证码已发送至')
})

test('a cancelled account is gone, from the device as well', async ({ page }) => {
  await openSecurity(page)
  await page.getByRole('link', { name: '注销账户' }).click()
  await press(page, '我已阅读并知晓注销须知')
  await page.getByText(`验证码已发送至${phone}`).waitFor()
  await loseAnswer(page, '/meetapi/user/cancleAccount')
  await page.getByLabel('验证码').fill(await codeFor(page))
  await expect(page.getByText('您的账户已注销')).toBeVisible()
  await press(page, '知道了')

  await expect(page.getByLabel('手机号')).toHaveValue('')
  await press(page, '密码登录')
  await page.getByLabel('手机号').fill(phone)
  await page.getByLabel('密码', { exact: true }).fill(password)
  await press(page, '登录')
  await press(page, '同意')
  await expect(page.getByRole('alert')).toHaveText('手机号或密码错误')
})

test('after signing out, nothing on the device speaks of her', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await expect(page.getByText('林晓雯')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.goto('/Questionnaire/Detail?id=4&type=EDIT')
  await page.getByLabel('您的意见').fill('还没有写完')
  await draftKept(page)
  await page.goto('/Setting/MainPage')
  // Also while the server doesn't answer.
  await page.route('**/meetapi/logout', () => {})
  await press(page, '退出登录')
  // What she has not sent yet goes as well.
  await press(page, '仍然退出')
  await page.getByRole('textbox', { name: '密码' }).waitFor()

  const tokens = new Set<string | undefined>()
  page.on('request', (request) => {
    if (request.url().includes('/meetapi/')) tokens.add(request.headers().token)
  })
  await press(page, '随便看看')
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('您还未登录，请先登录').waitFor()
  expect([...tokens]).toEqual([''])
  await expect(page.getByText('林晓雯')).toBeHidden()
})

test('a look around asks before it signs her out, and takes nothing away after a lapse', async ({
  page,
}) => {
  const form = '/Questionnaire/Detail?id=4&type=EDIT'
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('林晓雯').waitFor()
  await page.goto(form)
  await page.getByLabel('您的意见').fill('还没有写完')
  await draftKept(page)
  await page.goto('/Auth/Personal')
  await press(page, '切换账户')
  await press(page, '随便看看')
  const question = page.getByText('退出登录将清空这些内容')
  await question.waitFor()
  await press(page, '取消')
  await question.waitFor({ state: 'detached' })

  await lapse(page)
  await press(page, '随便看看')
  await home(page).waitFor()
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('您还未登录，请先登录').waitFor()
  await expect(page.getByText('林晓雯')).toBeHidden()
  await signIn(page)
  await page.goto(form)
  await expect(page.getByLabel('您的意见')).toHaveValue('还没有写完')
})

test('a page that needs a sign-in asks for none once a visitor has left it', async ({ page }) => {
  const openers = {
    '/meetapi/user/userInfo': page.getByRole('tab', { name: '我的' }),
    '/meetapi/dynamicForm/getDynamicFormById/laidOut': page.getByRole('link', {
      name: '儿科护理沟通技巧沙龙',
    }),
  }
  await page.goto('/meeting/list')
  for (const [path, opener] of Object.entries(openers)) {
    await disturb(page, path, { delay: 1000 })
    const asked = page.waitForRequest(`**${path}`)
    const answered = page.waitForResponse(`**${path}`)
    await opener.click()
    await asked
    await page.goBack()
    await answered
    await page.waitForTimeout(500)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page).toHaveURL('/meeting/list')
  }
})

test('two tabs of a browser have one login, and never mix two nurses', async ({
  page,
  context,
}) => {
  // It starts the app seven times.
  test.slow()
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('林晓雯').waitFor()
  await page.goto('/Auth/Personal?back=true')
  await page.getByLabel('姓名').fill('林小雯')
  const other = await context.newPage()
  await other.goto('/Setting/MainPage')

  // Over a lapse, one sign-in is enough for both, and she goes on where she was.
  await lapse(page)
  await press(page, '保存')
  await page.getByText('登录已过期，请重新登录').waitFor()
  await other.goto('/user/info')
  await signIn(other)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await press(page, '保存')
  await expect(page.getByText('信息完善成功')).toBeVisible()

  await other.goto('/Setting/MainPage')
  await press(other, '退出登录')
  await expect(page.getByText('您已在其他页面退出登录')).toBeVisible()
  await expect(home(page)).toBeVisible()
  await signIn(other, '13800000002')
  await home(other).waitFor()
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(page.getByText('周敏')).toBeVisible()
})

test('a browser that has closed its store under the page still keeps a login', async ({ page }) => {
  await page.goto('/Auth/Login')
  await page.getByLabel('手机号').waitFor()
  const devtools = await page.context().newCDPSession(page)
  const { origin } = new URL(page.url())
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' })
  await signIn(page)
  await home(page).waitFor()
})
