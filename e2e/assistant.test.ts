/*
 * Talks to the assistant through its question field and checks what the conversation shows, where
 * it is scrolled and what survives a reload. `openAssistant` signs in and waits for the field;
 * `ask` sends a question without waiting for the answer, so a journey can have several open at
 * once.
 */
import type { Page } from '@playwright/test'
import { clickButton } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const field = (page: Page) => page.getByLabel('问题')
const conversation = (page: Page) => page.getByRole('log')

async function ask(page: Page, question: string) {
  await field(page).fill(question)
  await field(page).press('Enter')
}

async function openAssistant(page: Page) {
  await page.goto('/AIChat')
  await signIn(page)
  await expect(field(page)).toBeVisible()
}

test('a visitor who opens the assistant signs in, or returns to the page where she was', async ({
  page,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await page.goto('/course/list')
  await tab('Tovi').click()
  // Closing the sign-in dialog takes the visitor back to the tab from which she came.
  await clickButton(page, '关闭')
  await expect(tab('课程')).toHaveAttribute('aria-selected', 'true')

  await tab('Tovi').click()
  await signIn(page)
  await clickButton(page, '护理论文怎么选题？')
  await expect(page.getByText('选题可以从临床问题出发')).toBeInViewport()
})

test('a nurse who asks two questions finds each answer below its question, whichever arrives first', async ({
  page,
}) => {
  await openAssistant(page)
  await ask(page, '样本量怎么估算？')
  await ask(page, '怎么选题？')
  // The first question is still being answered when the second already has its answer. The `s`
  // flag lets the dot match line breaks, too.
  await expect(conversation(page)).toHaveText(/样本量怎么估算？思考中怎么选题？.*选题可以从临床/s)
  await expect(conversation(page)).toHaveText(
    /样本量怎么估算？.*横断面调查.*怎么选题？.*选题可以从临床/s,
  )
})

test('a nurse sees the beginning of a long answer first, and copies the answer as plain text', async ({
  page,
  context,
}) => {
  // Without these permissions, the browser would refuse the test's own reading of the clipboard
  // below.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openAssistant(page)
  await ask(page, '样本量怎么估算？')
  await ask(page, '请详细说明研究步骤')
  // Question and beginning of the answer have to be visible together, so the page must not jump to
  // the end of a long answer by itself.
  await expect(page.getByText('请详细说明研究步骤')).toBeInViewport()
  const answer = page.getByText('一项量性护理研究通常包括以下步骤')
  await expect(answer).toBeInViewport()
  await expect(page.getByRole('table')).toContainText('随机对照试验')
  await clickButton(page, '回到最新')
  await expect(page.getByText('我可以帮您把第一步写得更完整')).toBeInViewport()

  // A press held for 700 ms counts as a long press, which opens the menu with the copy button.
  await page.getByText('伦理委员会').click({ delay: 700 })
  await clickButton(page, '复制')
  await expect(page.getByText('已复制')).toBeVisible()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toContain('1. 提出研究问题：用 PICO 框架')
})

test("a nurse can repeat a question that got no answer, and the device doesn't store what she types", async ({
  page,
  context,
}) => {
  await openAssistant(page)
  // The connection is cut only after the page has loaded and the login is done, so just the
  // question fails.
  await context.setOffline(true)
  await ask(page, '怎么选题？')
  await expect(page.getByText('没有得到回答')).toBeVisible()
  await context.setOffline(false)
  await clickButton(page, '重新提问')
  await expect(page.getByText('选题可以从临床问题出发')).toBeVisible()

  await field(page).fill('哪种检验适合')
  await page.reload()
  await expect(field(page)).toHaveValue('')
})

test('the assistant keeps the last 50 questions with their answers, until the nurse deletes them', async ({
  page,
}) => {
  await openAssistant(page)
  // One question more than the limit: 51 − 50 = 1, so number 1 drops out and number 2 is the
  // oldest left. The closing 号 keeps 选题1号 from matching 选题11号.
  for (let number = 1; number <= 51; number += 1) await ask(page, `选题${number}号`)
  await expect(page.getByText('选题51号')).toBeInViewport()
  // One turn of the wheel may not reach the top, so the block repeats until the question is
  // visible. The short inner timeout makes each failed attempt end quickly. The pointer is moved
  // first because the wheel scrolls what lies under it.
  await expect(async () => {
    await page.mouse.move(195, 400)
    await page.mouse.wheel(0, -20_000)
    await expect(page.getByText('选题2号')).toBeInViewport({ timeout: 300 })
  }).toPass()
  await expect(page.getByText('选题1号')).toHaveCount(0)

  await clickButton(page, '清空对话')
  await clickButton(page, '清空')
  await expect(page.getByRole('button', { name: '护理论文怎么选题？' })).toBeVisible()
})
