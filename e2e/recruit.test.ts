import type { Page } from '@playwright/test'
import { draftKept } from './drafts'
import { disturb, press } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

async function choose(page: Page, field: string, ...options: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const option of options) await page.getByText(option, { exact: true }).last().click()
}

test('a position is found, kept and applied for once the resume is complete', async ({ page }) => {
  await page.goto('/Module/Recruit')
  await press(page, '登录')
  await signIn(page)
  await press(page, '搜索岗位')
  await page.getByRole('searchbox').fill('手术室')
  await page.keyboard.press('Enter')
  await expect(page.getByText('心内科护士')).toBeHidden()
  await page.getByRole('link', { name: /手术室护士/ }).click()
  await press(page, '收藏')
  await expect(page.getByText('收藏成功！')).toBeVisible()

  await press(page, '立即投递')
  await expect(page.getByText('投递前需完善简历')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: '完善简历' }).click()
  await press(page, '修改自我评价')
  const evaluation = page.getByRole('textbox', { name: '自我评价' })
  await evaluation.fill('细心，能上夜班')
  await disturb(page, '/meetapi/userResume/addUserResume', { delay: 2000 })
  await press(page, '保 存')
  await page.goBack()
  await press(page, '修改自我评价')
  await press(page, '确定')
  await expect(evaluation).toHaveValue('细心，能上夜班')
  await page.getByRole('link', { name: '返回' }).click()
  await press(page, '添加教育经历')
  await press(page, '保 存')
  await expect(page.getByText('学校名称不能为空')).toBeVisible()
  await choose(page, '在校开始时间', '2019')
  await choose(page, '在校结束时间', '2023')
  await choose(page, '学历', '本科')
  await page.getByLabel('学校名称').fill('临江大学')
  await page.getByLabel('专业名称').fill('护理学')
  await press(page, '保 存')
  await press(page, '确定')
  await expect(page.getByRole('link', { name: /临江大学/ })).toBeVisible()

  await page.getByRole('link', { name: '返回' }).click()
  await expect(page.getByRole('button', { name: '完善简历' })).toBeHidden()
  await press(page, '立即投递')
  await press(page, '知道了')
  await page.getByRole('button', { name: '个人信息' }).click()
  await expect(page.getByRole('link', { name: '1 投递' })).toBeVisible()
  await expect(page.getByRole('link', { name: '1 收藏' })).toBeVisible()
})

test('nothing is sent for a position that is withdrawn, nor asked over another page', async ({
  page,
}) => {
  const path = '/meetapi/recruitPosition/getPositionById/3'
  await page.goto('/Module/Recruit')
  await press(page, '登录')
  await signIn(page)
  await page.getByRole('link', { name: /手术室护士/ }).click()
  await expect(page.getByRole('button', { name: '完善简历' })).toBeVisible()
  await disturb(page, path, { delay: 1000 })
  await press(page, '立即投递')
  await page.goBack()
  await expect(page.getByText('没有投递，请先完善简历')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await page.getByRole('link', { name: /手术室护士/ }).click()
  await expect(page.getByRole('button', { name: '立即投递' })).toBeEnabled()
  const body = { code: 0, data: { id: '3', positionName: '手术室护士', publishStatus: 'N' } }
  await disturb(page, path, { body })
  await press(page, '立即投递')
  await expect(page.getByText('该岗位已停止招聘')).toBeVisible()
  await expect(page.getByRole('button', { name: '立即投递' })).toBeHidden()
})

test('a change of the resume leaves everything else in it as it was', async ({ page }) => {
  await page.goto('/Recruit/Resume')
  await signIn(page, '13800000002')
  await press(page, '添加教育经历')
  await choose(page, '在校开始时间', '2016')
  await draftKept(page)
  await page.reload()
  await page.getByRole('link', { name: '返回' }).click()
  await press(page, '添加教育经历')
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '硕士研究生')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症护理')
  // The platform has written it, but she doesn't hear of it.
  const path = '/meetapi/userResume/editUserResume'
  await disturb(page, path, { isLost: true })
  await press(page, '保 存')
  await expect(page.getByText('网络有误')).toBeVisible()
  await press(page, '保 存')
  await press(page, '确定')
  await expect(page.getByRole('link', { name: /云州医学院/ })).toHaveCount(1)
  await expect(page.getByRole('link', { name: /临江大学/ })).toBeVisible()

  await page.getByRole('link', { name: /清河县中医医院/ }).click()
  await page.getByLabel('职业名称').fill('急诊科护士长')
  await press(page, '保 存')
  await press(page, '确定')
  await page.getByRole('link', { name: /云州市第一人民医院/ }).click()
  await press(page, '删 除')
  await press(page, '确定')
  await expect(page.getByRole('link', { name: /云州市第一人民医院/ })).toBeHidden()
  await expect(page.getByRole('link', { name: /急诊科护士长/ })).toBeVisible()
})

test('a reload after a lost answer leads to no other entry, and a new one is corrected, not repeated', async ({
  page,
}) => {
  const path = '/meetapi/userResume/editUserResume'
  const lose = () => disturb(page, path, { isLost: true })
  await page.goto('/Recruit/Resume')
  await signIn(page, '13800000002')
  await page.getByRole('link', { name: /云州市第一人民医院/ }).click()
  await page.getByLabel('职业名称').fill('急诊组长')
  await draftKept(page)
  await lose()
  await press(page, '删 除')
  await press(page, '确定')
  await expect(page.getByText('网络有误')).toBeVisible()
  await page.reload()
  await expect(page.getByText('这条经历已修改或删除')).toBeVisible()
  await page.getByRole('link', { name: '返回' }).click()
  await page.getByRole('link', { name: /清河县中医医院/ }).click()
  await expect(page.getByLabel('职业名称')).toHaveValue('护士长')
  await page.getByRole('link', { name: '返回' }).click()

  await press(page, '添加教育经历')
  await choose(page, '在校开始时间', '2016')
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '硕士研究生')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症')
  await draftKept(page)
  await lose()
  await press(page, '保 存')
  await expect(page.getByText('网络有误')).toBeVisible()
  await page.reload()
  await page.getByLabel('专业名称').fill('急危重症护理')
  await press(page, '保 存')
  await press(page, '确定')
  await expect(page.getByRole('link', { name: /云州医学院/ })).toHaveCount(1)
  await expect(page.getByText('急危重症护理')).toBeVisible()
})

test('who keeps a history that cannot be read keeps what she has typed, too', async ({ page }) => {
  const path = '/meetapi/userResume/getUserResumeByUserId'
  const body = { code: 0, data: { id: '1', selfEvaluation: '细心', educationInfo: '[{"school":' } }
  await disturb(page, path, { phone: '13800000002', body, times: 9 })
  await page.goto('/Recruit/SubmitForm?type=educationInfo')
  await signIn(page, '13800000002')
  await choose(page, '在校开始时间', '2016')
  await choose(page, '在校结束时间', '2019')
  await choose(page, '学历', '本科')
  await page.getByLabel('学校名称').fill('云州医学院')
  await page.getByLabel('专业名称').fill('急危重症护理')
  await press(page, '保 存')
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
  await expect(page.getByText('没有保存')).toBeVisible()
  await draftKept(page)
  await page.reload()
  await expect(page.getByLabel('学校名称')).toHaveValue('云州医学院')
})
