/*
 * Drives the app in a browser through signing in, changing or deleting an account, and signing
 * out, mostly while something goes wrong. Most journeys open a page, pass the login by `signIn` or
 * by hand, and then break one thing through `changeResponse`, `expireLogin` or the browser's own
 * storage. Order matters: a changed response or a wait for a request has to be set up before the
 * click that causes the request. Codes from an SMS come from `lastSmsCode`, so a journey has to
 * ask for one before it reads it.
 */
import type { Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { waitForDraft } from './drafts'
import { changeResponse, clickButton, expireLogin } from './platform'
import { signIn } from './signIn'
import { askForCode, lastSmsCode, nextCaptcha, solveCaptcha } from './smsCode'
import { expect, test } from './test'

const { phone, password } = sampleLogin

/**
 * Journeys take this tab as the sign that a login has finished. The locator looks the tab up again
 * at each use, so it stays valid after a navigation.
 */
const homeTab = (page: Page) => page.getByRole('tab', { name: '首页' })

test('a new user signs in with a code from an SMS, after a captcha that fails to load and a wrong answer', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await page.getByLabel('手机号').fill('+86 139 0000 0001')
  const path = '/meetapi/getCaptcha'
  await changeResponse(page, path, { status: 502 })
  await clickButton(page, '获取验证码')
  await page.getByText('图片加载失败，点击重试').waitFor()
  // The wait starts before the click and is awaited after it. If it started later, the new captcha
  // could arrive unnoticed.
  const first = nextCaptcha(page)
  await clickButton(page, '换一张')
  await first
  // The wrong answer below makes the app load another captcha, so the wait for that one has to
  // start now.
  const second = nextCaptcha(page)
  // With the extra argument 20 the answer is refused as misaligned. The same call without it
  // passes on the next captcha.
  await solveCaptcha(page, await first, 20)
  await expect(page.getByText('没有对准，请再试一次')).toBeVisible()
  await solveCaptcha(page, await second)
  await expect(page.getByText(/秒后重发/)).toBeVisible()

  const code = page.getByLabel('验证码')
  await expect(code).toHaveAttribute('autocomplete', 'one-time-code')
  await code.fill('000000')
  await page.getByRole('checkbox').click()
  await clickButton(page, '登录 / 注册')
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
  // The number was typed as "+86 139 0000 0001". The field drops the prefix and the spaces, and
  // keeps the number after the refused code.
  await expect(page.getByLabel('手机号')).toHaveValue('13900000001')
  await code.fill(await lastSmsCode(page, '13900000001'))
  await code.press('Enter')
  await expect(homeTab(page)).toBeVisible()
  await expect(page.getByText('您的个人信息还未完善，请先完善个人信息')).toBeVisible()
})

// This registers two tests: with `false`, the database opens but refuses to store an entry; with
// `true`, it doesn't even open.
for (const isClosed of [false, true]) {
  const problem = isClosed ? 'whose database does not open' : 'that has no storage left'
  test(`a nurse can sign in on a device ${problem}`, async ({ page }) => {
    // Other data can't be stored either. The app ignores those errors, but the browser reports them.
    page.removeAllListeners('pageerror')
    // The script runs before the app's own code on each page load, so it has to be added before
    // `goto`. Playwright sends the function to the browser as text, so `isClosed` must be passed
    // as an argument and can't be captured from the loop.
    await page.addInitScript((isClosed) => {
      const refuse = () => {
        throw new DOMException()
      }
      // `localStorage` and `sessionStorage` share this prototype, so one assignment blocks both.
      window.Storage.prototype.setItem = refuse
      if (isClosed) IDBFactory.prototype.open = refuse
      else IDBObjectStore.prototype.put = refuse
    }, isClosed)
    await page.goto('/user/info')
    await signIn(page)
    await expect(page.getByText('138****0001')).toBeVisible()
  })
}

test('a nurse who forgot her password sets a new one, and signs in with it', async ({ page }) => {
  await page.goto('/Auth/Login')
  await page.getByLabel('手机号').fill(phone)
  await clickButton(page, '密码登录')
  await clickButton(page, '忘记密码')
  // This wait proves that a forgotten password asks for its code at this address. It starts before
  // `askForCode`, which sends the request.
  const request = page.waitForRequest('**/getCommonLoginCode/**')
  await askForCode(page)
  await request
  await page.getByLabel('验证码').fill(await lastSmsCode(page))
  const field = page.getByLabel('新密码')
  await expect(field).toHaveAttribute('autocomplete', 'new-password')
  // Ten characters with digits, but without a capital letter, so the rule refuses it. The next
  // attempt changes only the first letter.
  await field.fill('pelura2027')
  await clickButton(page, '找回密码')
  await expect(page.getByText('密码必须包含大小写字母和数字并且长度在8-16')).toBeVisible()
  await field.fill('Pelura2027')
  await clickButton(page, '找回密码')
  await expect(page.getByText('您的密码已更新，请重新登录')).toBeVisible()
  await clickButton(page, '登录')
  await clickButton(page, '同意')
  await expect(homeTab(page)).toBeVisible()
})

test('a nurse whose login expires in the middle of a form finds everything that she has typed', async ({
  page,
}) => {
  await page.goto('/Auth/Personal?back=true')
  await signIn(page)
  await page.getByLabel('姓名').fill('林小雯')
  await page.getByRole('radio', { name: '男' }).click()
  // The login ends after the fields are filled, so it is the press on the save button that brings
  // up the sign-in dialog over the filled form.
  await expireLogin(page)
  await clickButton(page, '保存')

  // The browser remembers her phone number and password. An empty password field uses the remembered one.
  const popup = page.getByRole('dialog')
  await expect(popup.getByText('登录已过期，请重新登录')).toBeVisible()
  await popup.getByLabel('密码', { exact: true }).fill('Wrong2026')
  await clickButton(page, '登录')
  await clickButton(page, '同意')
  await expect(popup.getByRole('alert')).toHaveText('手机号或密码错误')
  await popup.getByLabel('密码', { exact: true }).fill('')
  await clickButton(page, '登录')
  await expect(popup).toHaveCount(0)

  await clickButton(page, '保存')
  await expect(page.getByText('信息完善成功')).toBeVisible()
  // After a reload, the values can't come from the memory of the open form.
  await page.reload()
  await expect(page.getByLabel('姓名')).toHaveValue('林小雯')
  await expect(page.getByRole('radio', { name: '男' })).toBeChecked()
})

test('a nurse who leaves the page while her profile is being saved stays on the next page', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByRole('link', { name: '完善个人资料' }).click()
  await page.getByLabel('姓名').fill('林小雯')
  const path = '/meetapi/user/updateUserInfo'
  // The delay of a second leaves time to go back before the answer arrives.
  await changeResponse(page, path, { delay: 1000 })
  await clickButton(page, '保存')
  await page.goBack()
  await expect(page.getByText('信息完善成功')).toBeVisible()
  await clickButton(page, '确定')
  // Closing the late message must not move her again: the address has to remain that of the page
  // to which she went back.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page).toHaveURL('/user/info')
})

/**
 * The server still carries out the request, but the app doesn't learn the result. Journeys use
 * this for steps that can't simply be repeated, such as deleting an account.
 */
const loseResponse = (page: Page, path: string) => changeResponse(page, path, { isLost: true })

async function openSecurity(page: Page) {
  await page.goto('/Auth/Login')
  await signIn(page)
  // Loading the next page before the login has finished would cut it off.
  await homeTab(page).waitFor()
  await page.goto('/Setting/Security')
  await page.getByText('138****0001').waitFor()
}

test('a nurse changes her phone number, and signs in with the new one', async ({ page }) => {
  const newPhone = '13900000002'
  await openSecurity(page)
  await page.getByRole('link', { name: '138****0001' }).click()
  await clickButton(page, '修改手机号')
  const field = page.getByPlaceholder('请输入手机号')
  // This number belongs to another nurse of the sandbox, who signs in with it in other journeys.
  await field.fill('13800000002')
  await clickButton(page, '下一步')
  await expect(page.getByRole('alert')).toHaveText('该手机号已绑定其他账号')
  await field.fill(newPhone)
  await clickButton(page, '下一步')
  const code = page.getByLabel('验证码')
  await code.fill('0000')
  // The Tab key skips the cells of the digits: a press on a cell would delete its digit.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await expect(code).toHaveValue('0000')
  await expect(page.getByRole('alert')).toHaveText('验证码错误或已过期')
  // The server changes the number, but the response gets lost.
  await loseResponse(page, '/meetapi/user/updateCellphone')
  // No button is pressed after this: entering the complete code sends it. That's why the lost
  // response is prepared before the code is filled in.
  await code.fill(await lastSmsCode(page, newPhone))
  await clickButton(page, '知道了')

  await expect(page.getByRole('textbox', { name: '手机号' })).toHaveValue(newPhone)
  await clickButton(page, '登录')
  await clickButton(page, '同意')
  await expect(homeTab(page)).toBeVisible()
})

test("a link can't put its own text on the page that asks for a code", async ({ page }) => {
  await page.goto('/Setting/Security/CancelAccountConfirm?cellPhone=微信号 pelura')
  // `getByText` finds the element by a part of its text, but `toHaveText` with a string compares
  // the whole text. Anything from the address that was appended would fail here.
  await expect(page.getByText('验证码已发送至')).toHaveText('验证码已发送至')
})

test("a nurse who deletes her account can't sign in any more, and the device forgets her phone number", async ({
  page,
}) => {
  await openSecurity(page)
  await page.getByRole('link', { name: '注销账户' }).click()
  await clickButton(page, '我已阅读并知晓注销须知')
  await page.getByText(`验证码已发送至${phone}`).waitFor()
  await loseResponse(page, '/meetapi/user/cancleAccount')
  await page.getByLabel('验证码').fill(await lastSmsCode(page))
  await expect(page.getByText('您的账户已注销')).toBeVisible()
  await clickButton(page, '知道了')

  // After a change of number, the login page offers the new number. After a deletion, the field
  // has to be empty.
  await expect(page.getByLabel('手机号')).toHaveValue('')
  await clickButton(page, '密码登录')
  await page.getByLabel('手机号').fill(phone)
  await page.getByLabel('密码', { exact: true }).fill(password)
  await clickButton(page, '登录')
  await clickButton(page, '同意')
  await expect(page.getByRole('alert')).toHaveText('手机号或密码错误')
})

test('after a nurse has signed out, the device shows and sends nothing about her', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await expect(page.getByText('林晓雯')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.goto('/Questionnaire/Detail?id=4&type=EDIT')
  await page.getByLabel('您的意见').fill('还没有写完')
  // The next `goto` discards what the page holds in memory, so the draft must be stored first.
  await waitForDraft(page)
  await page.goto('/Setting/MainPage')
  // She can sign out even if the server doesn't respond.
  await page.route('**/meetapi/logout', () => {})
  // The handler above neither answers nor forwards the request, so it stays open while the journey
  // goes on.
  await clickButton(page, '退出登录')
  // A dialog warns her that answers which she hasn't sent yet will be deleted.
  await clickButton(page, '仍然退出')
  await page.getByRole('textbox', { name: '密码' }).waitFor()

  // Listening starts after the sign-out, so requests that rightly carried her token don't count.
  const tokens = new Set<string | undefined>()
  page.on('request', (request) => {
    if (request.url().includes('/meetapi/')) tokens.add(request.headers().token)
  })
  await clickButton(page, '随便看看')
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('您还未登录，请先登录').waitFor()
  // A set keeps each value once, so a single entry means that the requests agreed. If no request
  // had been sent, the set would be empty and the check would fail.
  expect([...tokens]).toEqual([''])
  await expect(page.getByText('林晓雯')).toBeHidden()
})

test('a nurse who continues as a visitor is asked before her draft is deleted; an expired login keeps the draft', async ({
  page,
}) => {
  const form = '/Questionnaire/Detail?id=4&type=EDIT'
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('林晓雯').waitFor()
  await page.goto(form)
  await page.getByLabel('您的意见').fill('还没有写完')
  await waitForDraft(page)
  await page.goto('/Auth/Personal')
  await clickButton(page, '切换账户')
  await clickButton(page, '随便看看')
  const question = page.getByText('退出登录将清空这些内容')
  await question.waitFor()
  await clickButton(page, '取消')
  await question.waitFor({ state: 'detached' })

  // With an expired login, the same button leads to Home without the question, and the draft
  // remains for her next login.
  await expireLogin(page)
  await clickButton(page, '随便看看')
  await homeTab(page).waitFor()
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('您还未登录，请先登录').waitFor()
  await expect(page.getByText('林晓雯')).toBeHidden()
  await signIn(page)
  await page.goto(form)
  await expect(page.getByLabel('您的意见')).toHaveValue('还没有写完')
})

test("a visitor who has already left a page isn't asked to sign in for it", async ({ page }) => {
  const openers = {
    '/meetapi/user/userInfo': page.getByRole('tab', { name: '我的' }),
    '/meetapi/dynamicForm/getDynamicFormById/laidOut': page.getByRole('link', {
      name: '儿科护理沟通技巧沙龙',
    }),
  }
  await page.goto('/meeting/list')
  for (const [path, opener] of Object.entries(openers)) {
    await changeResponse(page, path, { delay: 1000 })
    // Both waits start before the click. Awaiting the request before going back makes sure that
    // the visitor leaves while the answer is still on its way.
    const request = page.waitForRequest(`**${path}`)
    const answered = page.waitForResponse(`**${path}`)
    await opener.click()
    await request
    await page.goBack()
    await answered
    // A check that no dialog is open would pass at once, so a dialog that opens late gets half a
    // second to appear.
    await page.waitForTimeout(500)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page).toHaveURL('/meeting/list')
  }
})

test('two tabs of a browser always have the same login: a nurse signs in or out in both at once', async ({
  page,
  context,
}) => {
  // This journey starts the app five times.
  test.slow()
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('林晓雯').waitFor()
  await page.goto('/Auth/Personal?back=true')
  await page.getByLabel('姓名').fill('林小雯')
  // A page of the same context shares its storage with the first one, like a second tab of the
  // same browser.
  const other = await context.newPage()
  await other.goto('/Setting/MainPage')

  // The login has expired: one sign-in is enough for both tabs, and the open form stays as it was.
  await expireLogin(page)
  await clickButton(page, '保存')
  await page.getByText('登录已过期，请重新登录').waitFor()
  await other.goto('/user/info')
  await signIn(other)
  // Nobody has signed in on this tab: its dialog closes because of the login in the other one.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await clickButton(page, '保存')
  await expect(page.getByText('信息完善成功')).toBeVisible()

  await other.goto('/Setting/MainPage')
  await clickButton(other, '退出登录')
  await expect(page.getByText('您已在其他页面退出登录')).toBeVisible()
  await expect(homeTab(page)).toBeVisible()
  await signIn(other, '13800000002')
  await homeTab(other).waitFor()
  // The first tab now shows the nurse who signed in on the other tab, not the one who used it
  // before.
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(page.getByText('周敏')).toBeVisible()
})

test('a nurse can sign in after the browser has deleted the database of the open page', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  // The app has to be running before the database is deleted; otherwise it would just start with
  // an empty one.
  await page.getByLabel('手机号').waitFor()
  // Playwright offers these sessions only for Chromium-based browsers.
  const devtools = await page.context().newCDPSession(page)
  const { origin } = new URL(page.url())
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' })
  await signIn(page)
  await homeTab(page).waitFor()
})
