/*
 * Plays a nurse in a real browser who looks for a job, applies for it and fills in her resume, and
 * checks what the pages then show. Failures are set up with changeResponse, which has to come
 * before the action whose request it should affect. Typed text has to survive reloads, so
 * waitForDraft comes before each reload. Elements are found by role and visible text, so new
 * wording in the pages breaks these tests.
 */
import type { Page } from '@playwright/test'
import { waitForDraft } from './drafts'
import { changeResponse, clickButton } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

/**
 * Opens the picker of a field and presses the options in the order given. The text of an option
 * may also stand elsewhere on the page, so the last match is taken; without this, Playwright would
 * refuse a locator that matches twice.
 */
async function choose(page: Page, field: string, ...options: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const option of options) await page.getByText(option, { exact: true }).last().click()
}

test('a nurse finds a job, saves it, completes her resume, and then applies', async ({ page }) => {
  await page.goto('/Module/Recruit')
  await clickButton(page, '登录')
  await signIn(page)
  await clickButton(page, '搜索岗位')
  await page.getByRole('searchbox').fill('手术室')
  await page.keyboard.press('Enter')
  await expect(page.getByText('心内科护士')).toBeHidden()
  await page.getByRole('link', { name: /手术室护士/ }).click()
  await clickButton(page, '收藏')
  await expect(page.getByText('收藏成功！')).toBeVisible()

  await clickButton(page, '立即投递')
  await expect(page.getByText('投递前需完善简历')).toBeVisible()
  // The job page has a button with this same name outside the dialog, so the search is limited to
  // the dialog.
  await page.getByRole('dialog').getByRole('button', { name: '完善简历' }).click()
  await clickButton(page, '修改自我评价')
  const evaluation = page.getByRole('textbox', { name: '自我评价' })
  await evaluation.fill('细心，能上夜班')
  // The delay keeps the first save unanswered while she goes back and opens the form again. The
  // locator `evaluation` is resolved anew at each use, so it later finds the textbox of the
  // reopened form.
  await changeResponse(page, '/meetapi/userResume/addUserResume', { delay: 2000 })
  await clickButton(page, '保 存')
  await page.goBack()
  await clickButton(page, '修改自我评价')
  await clickButton(page, '确定')
  await expect(evaluation).toHaveValue('细心，能上夜班')
  await page.getByRole('link', { name: '返回' }).click()
  await clickButton(page, '添加教育经历')
  await clickButton(page, '保 存')
  await expect(page.getByText('学校名称不能为空')).toBeVisible()
  await choose(page, '在校开始时间', '2019')
  await choose(page, '在校结束时间', '2023')
  await choose(page, '学历', '本科')
  await page.getByLabel('学校名称').fill('临江大学')
  await page.getByLabel('专业名称').fill('护理学')
  await clickButton(page, '保 存')
  await clickButton(page, '确定')
  await expect(page.getByRole('link', { name: /临江大学/ })).toBeVisible()

  await page.getByRole('link', { name: '返回' }).click()
  // This waits until the job page knows that the resume is complete. Otherwise the next press
  // could bring back the dialog from before.
  await expect(page.getByRole('button', { name: '完善简历' })).toBeHidden()
  await clickButton(page, '立即投递')
  await clickButton(page, '知道了')
  await page.getByRole('button', { name: '个人信息' }).click()
  await expect(page.getByRole('link', { name: '1 投递' })).toBeVisible()
  await expect(page.getByRole('link', { name: '1 收藏' })).toBeVisible()
})

test("a nurse can't apply for a job that was withdrawn, and no dialog opens once she has left the page", async ({
  page,
}) => {
  const path = '/meetapi/recruitPosition/getPositionById/3'
  await page.goto('/Module/Recruit')
  await clickButton(page, '登录')
  await signIn(page)
  await page.getByRole('link', { name: /手术室护士/ }).click()
  await expect(page.getByRole('button', { name: '完善简历' })).toBeVisible()
  await changeResponse(page, path, { delay: 1000 })
  await clickButton(page, '立即投递')
  await page.goBack()
  // This message shows that the delayed answer has been handled. Counting dialogs before it would
  // prove nothing, because none could have opened yet.
  await expect(page.getByText('没有投递，请先完善简历')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.getByRole('link', { name: /手术室护士/ }).click()
  // The page must have loaded the job as still open before the response changes. Only then does
  // the press itself find out that the job was withdrawn.
  await expect(page.getByRole('button', { name: '立即投递' })).toBeEnabled()
  const body = { code: 0, data: { id: '3', positionName: '手术室护士', publishStatus: 'N' } }
  await changeResponse(page, path, { body })
  await clickButton(page, '立即投递')
  await expect(page.getByText('该岗位已停止招聘')).toBeVisible()
  await expect(page.getByRole('button', { name: '立即投递' })).toBeHidden()
})

test('a nurse who adds, changes or deletes an entry of her resume keeps all the others', async ({
  page,
}) => {
  await page.goto('/Recruit/Resume')
  await signIn(page, '13800000002')
  await clickButton(page, '添加教育经历')
  await choose(page, '在校开始时间', '2016')
  await waitForDraft(page)
  await page.reload()
  await page.getByRole('link', { name: '返回' }).click()
  await clickButton(page, '添加教育经历')
  // She doesn't choose the start year again, so it can only come from the draft, which must
  // outlast both the reload and the way back through the resume.
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '硕士研究生')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症护理')
  // The server saves the entry, but the response gets lost.
  const path = '/meetapi/userResume/editUserResume'
  await changeResponse(page, path, { isLost: true })
  await clickButton(page, '保 存')
  await expect(page.getByText('网络有误')).toBeVisible()
  // The entry is already on the server, so this second save must not add another: the school has
  // to be listed exactly once.
  await clickButton(page, '保 存')
  await clickButton(page, '确定')
  await expect(page.getByRole('link', { name: /云州医学院/ })).toHaveCount(1)
  await expect(page.getByRole('link', { name: /临江大学/ })).toBeVisible()

  await page.getByRole('link', { name: /清河县中医医院/ }).click()
  await page.getByLabel('职业名称').fill('急诊科护士长')
  await clickButton(page, '保 存')
  await clickButton(page, '确定')
  await page.getByRole('link', { name: /云州市第一人民医院/ }).click()
  await clickButton(page, '删 除')
  await clickButton(page, '确定')
  await expect(page.getByRole('link', { name: /云州市第一人民医院/ })).toBeHidden()
  await expect(page.getByRole('link', { name: /急诊科护士长/ })).toBeVisible()
})

test('a nurse who reloads her resume after a lost response never changes the wrong entry, or adds one twice', async ({
  page,
}) => {
  const path = '/meetapi/userResume/editUserResume'
  const loseNextResponse = () => changeResponse(page, path, { isLost: true })
  await page.goto('/Recruit/Resume')
  await signIn(page, '13800000002')
  await page.getByRole('link', { name: /云州市第一人民医院/ }).click()
  await page.getByLabel('职业名称').fill('急诊组长')
  await waitForDraft(page)
  await loseNextResponse()
  await clickButton(page, '删 除')
  await clickButton(page, '确定')
  await expect(page.getByText('网络有误')).toBeVisible()
  await page.reload()
  // Once the entry is deleted, another may take its place in the list. The draft with 急诊组长 must
  // not turn up there, so the neighbouring entry is opened next and must still say 护士长.
  await expect(page.getByText('这条经历已修改或删除')).toBeVisible()
  await page.getByRole('link', { name: '返回' }).click()
  await page.getByRole('link', { name: /清河县中医医院/ }).click()
  await expect(page.getByLabel('职业名称')).toHaveValue('护士长')
  await page.getByRole('link', { name: '返回' }).click()

  await clickButton(page, '添加教育经历')
  await choose(page, '在校开始时间', '2016')
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '硕士研究生')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症')
  await waitForDraft(page)
  await loseNextResponse()
  await clickButton(page, '保 存')
  await expect(page.getByText('网络有误')).toBeVisible()
  await page.reload()
  // The first save stored 急危重症. The draft restored by the reload must still belong to that entry,
  // so that this save changes it to 急危重症护理 instead of adding a second one.
  await page.getByLabel('专业名称').fill('急危重症护理')
  await clickButton(page, '保 存')
  await clickButton(page, '确定')
  await expect(page.getByRole('link', { name: /云州医学院/ })).toHaveCount(1)
  await expect(page.getByText('急危重症护理')).toBeVisible()
})

test('a nurse who decides not to overwrite unreadable entries of her resume keeps what she has typed', async ({
  page,
}) => {
  const path = '/meetapi/userResume/getUserResumeByUserId'
  // `educationInfo` is JSON inside a string, cut off after the first key, so it can't be parsed.
  // The response is changed for several requests because the reload at the end must get the
  // unreadable entries too.
  const body = { code: 0, data: { id: '1', selfEvaluation: '细心', educationInfo: '[{"school":' } }
  await changeResponse(page, path, { phone: '13800000002', body, times: 9 })
  await page.goto('/Recruit/SubmitForm?type=educationInfo')
  await signIn(page, '13800000002')
  await choose(page, '在校开始时间', '2016')
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '本科')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症护理')
  await clickButton(page, '保 存')
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
  await waitForDraft(page)
  await page.reload()
  await expect(page.getByLabel('学校名称')).toHaveValue('云州医学院')
})
