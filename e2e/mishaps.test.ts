import type { Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { signIn } from './signIn'
import { expect, test } from './test'

/** Something that a nurse fills in and sends. */
type Form = {
  address: string
  /** One field, by its label, and what she types there. */
  field: string
  text: string
  button: string
  /** The request that carries it, and what she is told when it has arrived. */
  path: string
  success: string
}

/** Every form goes through the same mishaps: a new one joins with a line. */
const forms: Record<string, Form> = {
  'a questionnaire': {
    address: '/Questionnaire/Detail?id=4&type=EDIT',
    field: '您的意见',
    text: '洗手液常常用完',
    button: '提交问卷',
    path: '/meetapi/dynamicForm/addFormData',
    success: '问卷提交成功',
  },
  'her own record': {
    address: '/Auth/Personal?back=true',
    field: '姓名',
    text: '林小雯',
    button: '保存',
    path: '/meetapi/user/updateUserInfo',
    success: '信息完善成功',
  },
}

const COLLEAGUE = '13800000002'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/** Lets the platform answer the next requests of a path late, wrongly or never. */
const disturb = (page: Page, data: object) => page.request.post('/sandbox/next', { data })
const lapse = (page: Page) =>
  page.request.post('/sandbox/lapse', { data: { phone: sampleLogin.phone } })

for (const [name, form] of Object.entries(forms)) {
  const { address, text, button, path, success } = form

  test(`${name}: what she typed stays hers until it has arrived, once`, async ({
    page,
    context,
  }) => {
    const field = page.getByLabel(form.field)
    const { step } = test
    await page.goto(address)
    await signIn(page)
    await field.fill(text)

    await step('a reload', async () => {
      await page.reload()
      await expect(field).toHaveValue(text)
    })
    await step('a sign-in of hers in another tab', async () => {
      const other = await context.newPage()
      await other.goto('/Auth/Login')
      await signIn(other)
      await other.getByRole('tab', { name: '首页' }).waitFor()
      await other.close()
      await expect(field).toHaveValue(text)
    })
    await step('a lost answer', async () => {
      await disturb(page, { path, isLost: true })
      await press(page, button)
      await expect(page.getByText('网络有误')).toBeVisible()
      await expect(field).toHaveValue(text)
    })
    await step('a lapse', async () => {
      await lapse(page)
      await press(page, button)
      await signIn(page)
      await expect(field).toHaveValue(text)
    })
    await step('a slow answer and a second press', async () => {
      const sent: string[] = []
      page.on('request', (request) => sent.push(new URL(request.url()).pathname))
      await disturb(page, { path, delay: 800 })
      await page.getByRole('button', { name: button, exact: true }).dblclick()
      await expect(page.getByText(success)).toBeVisible()
      expect(sent.filter((one) => one === path)).toHaveLength(1)
    })
  })

  test(`${name}: a colleague who signs in over the lapse finds nothing of it`, async ({ page }) => {
    const field = page.getByLabel(form.field)
    await page.goto(address)
    await signIn(page)
    await field.fill(text)
    await page.reload()
    await expect(field).toHaveValue(text)
    await lapse(page)
    await press(page, button)
    await signIn(page, COLLEAGUE)
    await expect(field).not.toHaveValue(text)
    await page.reload()
    await expect(field).not.toHaveValue(text)
  })
}
