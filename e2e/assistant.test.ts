import type { Page } from '@playwright/test'
import { press } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const field = (page: Page) => page.getByLabel('问题')
const conversation = (page: Page) => page.getByRole('log')

async function ask(page: Page, question: string) {
  await field(page).fill(question)
  await field(page).press('Enter')
}

async function open(page: Page) {
  await page.goto('/AIChat')
  await signIn(page)
  await expect(field(page)).toBeVisible()
}

test('whoever is not signed in does so, or goes back', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await page.goto('/course/list')
  await tab('Tovi').click()
  await press(page, '关闭')
  await expect(tab('课程')).toHaveAttribute('aria-selected', 'true')

  await tab('Tovi').click()
  await signIn(page)
  await press(page, '护理论文怎么选题？')
  await expect(page.getByText('选题可以从临床问题出发')).toBeInViewport()
})

test('each of two questions gets its own answer, whichever comes first', async ({ page }) => {
  await open(page)
  await ask(page, '样本量怎么估算？')
  await ask(page, '怎么选题？')
  await expect(conversation(page)).toHaveText(/样本量怎么估算？思考中怎么选题？.*选题可以从临床/s)
  await expect(conversation(page)).toHaveText(
    /样本量怎么估算？.*横断面调查.*怎么选题？.*选题可以从临床/s,
  )
})

test('a long answer is read from its beginning, and copied as it reads', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await open(page)
  await ask(page, '样本量怎么估算？')
  await ask(page, '请详细说明研究步骤')
  await expect(page.getByText('请详细说明研究步骤')).toBeInViewport()
  const answer = page.getByText('一项量性护理研究通常包括以下步骤')
  await expect(answer).toBeInViewport()
  await expect(page.getByRole('table')).toContainText('随机对照试验')
  await press(page, '回到最新')
  await expect(page.getByText('我可以帮您把第一步写得更完整')).toBeInViewport()

  await page.getByText('伦理委员会').click({ delay: 700 })
  await press(page, '复制')
  await expect(page.getByText('已复制')).toBeVisible()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toContain('1. 提出研究问题：用 PICO 框架')
})

test('a question without an answer can be asked again; the device keeps none', async ({
  page,
  context,
}) => {
  await open(page)
  await context.setOffline(true)
  await ask(page, '怎么选题？')
  await expect(page.getByText('没有得到回答')).toBeVisible()
  await context.setOffline(false)
  await press(page, '重新提问')
  await expect(page.getByText('选题可以从临床问题出发')).toBeVisible()

  await field(page).fill('哪种检验适合')
  await page.reload()
  await expect(field(page)).toHaveValue('')
})

test('of more than 50 questions the oldest go with their answers', async ({ page }) => {
  await open(page)
  for (let number = 1; number <= 51; number += 1) await ask(page, `选题${number}号`)
  await expect(page.getByText('选题51号')).toBeInViewport()
  await expect(async () => {
    await page.mouse.move(195, 400)
    await page.mouse.wheel(0, -20_000)
    await expect(page.getByText('选题2号')).toBeInViewport({ timeout: 300 })
  }).toPass()
  await expect(page.getByText('选题1号')).toHaveCount(0)

  await press(page, '清空对话')
  await press(page, '清空')
  await expect(page.getByRole('button', { name: '护理论文怎么选题？' })).toBeVisible()
})
