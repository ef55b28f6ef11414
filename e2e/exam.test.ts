import type { Browser, Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { keptFor } from './drafts'
import { disturb, hold, keepOnItsWay, lapse, press, setAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const choose = (page: Page, role: 'radio' | 'checkbox', name: RegExp) =>
  page.getByRole(role, { name }).click()
const told = (page: Page, text: string | RegExp, timeout?: number) =>
  expect(page.getByRole('dialog').getByText(text)).toBeVisible({ timeout })

/** Answers, and waits until the device has kept it: nobody reloads a page that fast. */
async function keeping(page: Page, paper: string, answer: () => Promise<void>) {
  await page.getByRole('timer').waitFor()
  const before = await keptFor(page, `/EXAM_${paper}`)
  await answer()
  await expect.poll(() => keptFor(page, `/EXAM_${paper}`)).not.toEqual(before)
}

const COLLEAGUE = '13800000002'

/** The card of a paper in a list. */
const card = (page: Page, name: string) =>
  page.getByText(name, { exact: true }).locator('xpath=ancestor::*[.//*[@role="button"]][1]')

async function handIn(page: Page) {
  await press(page, '立即交卷')
  await press(page.getByRole('dialog'), '立即交卷')
}

async function begin(page: Page, list: string, paper: string) {
  await page.goto(list)
  await signIn(page)
  await card(page, paper).getByRole('button', { name: '开始考试' }).click()
  await press(page, '准备好了，开始考试')
}

test('a nurse takes a paper with every type of question, and reads what was right', async ({
  page,
}) => {
  await begin(page, '/Exam/RealExam', '护理“三基”理论考核')
  await choose(page, 'radio', /^C 100-120/)
  await press(page, '下一题')
  await choose(page, 'checkbox', /^A /)
  await choose(page, 'checkbox', /^C /)
  await press(page, '下一题')
  await page.goBack()
  await told(page, '还有5题未做完，确定交卷？')
  await press(page, '继续考试')
  await choose(page, 'radio', /对/)
  await press(page, '下一题')
  await page.getByLabel('填空1').fill('前,先')
  await page.getByLabel('填空3').fill('后')
  await expect(page.getByLabel(/^填空/)).toHaveCount(3)
  await press(page, '下一题')
  await expect(page.getByRole('img', { name: '题目图片' })).toBeVisible()
  await press(page, '下一题')
  await expect(page.locator('video')).toBeVisible()
  await choose(page, 'radio', /错/)
  await press(page, '下一题')
  await page.getByLabel('答案').fill('立即停止输液')
  await press(page, '确认交卷')
  await told(page, '还有1题未做完，确定交卷？')
  await press(page, '继续考试')
  await press(page, '答题卡')
  await press(page, '第5题，未答')
  await choose(page, 'radio', /^A 心内科/)
  await press(page, '立即交卷')
  await told(page, '确定交卷？')
  await press(page.getByRole('dialog'), '立即交卷')

  await expect(page.getByText('20分')).toBeVisible()
  await press(page, '第2题，答错')
  await expect(page.getByText('正确答案：ABC，您的答案：AC')).toBeVisible()
  await press(page, '离开考场')
  await expect(card(page, '护理“三基”理论考核').getByText('已考核')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('离开考场')).toBeHidden()
})

test('no answer is lost to a reload, a lapsed login or a server in trouble', async ({ page }) => {
  await begin(page, '/Exam/RealExam', '护理“三基”理论考核')
  await press(page, '答题卡')
  await press(page, '第7题，未答')
  await keeping(page, '101', () => page.getByLabel('答案').fill('立即停止输'))
  await page.reload()
  await press(page, '答题卡')
  await press(page, '第7题，已答')
  await expect(page.getByLabel('答案')).toHaveValue('立即停止输')

  const refusal = { code: 5, msg: '考场网络维护，请稍后交卷' }
  await disturb(page, '/meetapi/paperUser/add', { body: refusal })
  await handIn(page)
  await told(page, refusal.msg)
  await press(page, '离开考场')
  await card(page, '护理“三基”理论考核').getByRole('button', { name: '开始考试' }).click()
  await press(page, '准备好了，开始考试')

  await disturb(page, '/meetapi/paperUser/add', { status: 500 })
  await handIn(page)
  await expect(page.getByText('试卷还没有提交：服务器错误')).toBeVisible()
  await lapse(page)
  await handIn(page)
  await signIn(page)
  await expect(page.getByText('答题详情：')).toBeVisible()
})

test('what she answers while the paper loads again stands', async ({ page }) => {
  await begin(page, '/Exam/RealExam', '护理“三基”理论考核')
  await choose(page, 'radio', /^A 60-80/)
  const save = (questionId: string) =>
    page.waitForResponse((response) => {
      const isSave = response.url().endsWith('/submitQuestionAnswer')
      return isSave && response.request().postDataJSON().questionId === questionId
    })
  await press(page, '下一题')
  const isSaved = save('Q2')
  await press(page, '下一题')
  await isSaved
  await lapse(page)
  await press(page, '上一题')
  const path = '/paperUser/getUndoneTest'
  const release = await hold(page, path)
  const read = page.waitForResponse(`**${path}`)
  await signIn(page)

  await choose(page, 'checkbox', /^B /)
  await press(page, '上一题')
  await choose(page, 'radio', /^C 100-120/)
  const isConfirmed = save('Q1')
  await press(page, '下一题')
  await isConfirmed
  release()
  await read
  await expect(page.getByRole('checkbox', { name: /^B / })).toBeChecked()
  const sent = page.waitForRequest('**/paperUser/add')
  await handIn(page)
  const answers = JSON.parse((await sent).postDataJSON().answers)
  expect(answers.slice(0, 2).map(({ answer }: { answer: string }) => answer)).toEqual(['C', 'B'])
})

test('a paper that was reloaded on its way has been handed in', async ({ page }) => {
  await begin(page, '/Exam/RealExam', '静脉治疗专科考核')
  await choose(page, 'radio', /^C 100-120/)
  await page.route('**/paperUser/add', async (route) => {
    await route.fetch()
    await page.reload()
  })
  await handIn(page)
  await told(page, '您已完成过该考核')
  await expect(page.getByText('错误')).toBeHidden()
  await press(page, '确定')
  await expect(card(page, '静脉治疗专科考核').getByText('5分')).toBeVisible()
})

test('a paper that she leaves while it is slowly handed in begins empty the next time', async ({
  page,
}) => {
  await begin(page, '/Exam/MockExam', '基础护理模拟卷')
  const right = page.getByRole('radio', { name: /^C 100-120/ })
  await keeping(page, '202', () => right.click())
  const release = await hold(page, '/paperUser/add')
  await handIn(page)
  await page.goBack()
  await card(page, '基础护理模拟卷').getByRole('button', { name: '开始考试' }).click()
  await press(page, '准备好了，开始考试')
  release()
  await expect(page.getByText('试卷已提交')).toBeVisible()
  await expect(right).not.toBeChecked()
  await press(page, '立即交卷')
  await told(page, '还有4题未做完，确定交卷？')
})

test('Home leads back to the paper of a meeting, which still counts there, and for her alone', async ({
  page,
}) => {
  await page.goto('/Exam/Detail?id=301&type=MEETING&meetId=1')
  await signIn(page)
  const right = page.getByRole('radio', { name: /^C 100-120/ })
  await keeping(page, '301', () => right.click())
  await lapse(page)
  await press(page, '下一题')
  await signIn(page, COLLEAGUE)
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await page.goto('/Setting/MainPage')
  await press(page, '退出登录')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await press(page, '去完成')
  await expect(right).toBeChecked()

  const sent = page.waitForRequest('**/paperUser/add')
  await handIn(page)
  expect((await sent).postDataJSON().meetId).toBe('1')
  await press(page, '离开考场')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('Home begins no other attempt at a paper that she has left on its way', async ({ page }) => {
  await page.goto('/Exam/Detail?id=301&type=MEETING&meetId=1')
  await signIn(page)
  await keeping(page, '301', () => choose(page, 'radio', /^C 100-120/))
  const arrive = await keepOnItsWay(page, '/paperUser/add')
  await handIn(page)
  await press(page, '首页')
  await press(page, '去完成')
  arrive()
  await told(page, '该考试已交卷或已结束')
  await press(page, '确定')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('a paper whose time ends without a network goes as soon as there is one', async ({
  page,
  context,
}) => {
  await begin(page, '/Exam/RealExam', '静脉治疗专科考核')
  await keeping(page, '102', () => choose(page, 'radio', /^C 100-120/))
  await setAhead(page, 1.9)
  await page.reload()
  await expect(page.getByRole('timer')).toHaveText(/^00:00:/)
  await context.setOffline(true)
  await expect(page.getByText(/考试已结束，试卷还没有提交/)).toBeVisible({ timeout: 20_000 })
  await context.setOffline(false)
  await told(page, /考试时间已到，已自动提交试卷\s+您已完成试卷，考核分数：5分/, 20_000)
  await press(page, '确定')
  await expect(card(page, '静脉治疗专科考核').getByText('5分')).toBeVisible()
})

const EXAMINER = '13800000007'

/** Somebody else, who uses WeChat's browser; its scanner reads what `codes` holds. */
async function inWeChat(browser: Browser, phone: string, address: string) {
  const userAgent = 'Mozilla/5.0 (Linux; Android 14) Chrome/126 Mobile MicroMessenger/8.0'
  const page = await (await browser.newContext({ userAgent })).newPage()
  const codes: string[] = []
  page.on('dialog', (dialog) => dialog.accept(codes.shift()))
  await page.goto(address)
  await signIn(page, phone)
  return { page, codes }
}

test('examiners let candidates in, and grant another attempt', async ({ page, browser }) => {
  await begin(page, '/Exam/RealExam', '护士执业准入考核')
  await press(page, '开始考试')
  await expect(page.getByText('请先由监考老师扫码')).toBeVisible()

  const examiner = await inWeChat(browser, EXAMINER, '/Exam/Admin/ExamPaper')
  const scan = card(examiner.page, '护士执业准入考核').getByRole('button', { name: '扫码验证' })
  examiner.codes.push('A,105,x', 'U,105,71001,林晓雯')
  await scan.click()
  await expect(examiner.page.getByText('考官不能扫考官码')).toBeVisible()
  await scan.click()
  await told(examiner.page, '【林晓雯】二维码验证成功，可以开始考试')
  await press(examiner.page, '返回')

  await press(page, '开始考试')
  await choose(page, 'radio', /^C 100-120/)
  await handIn(page)
  await press(page, '离开考场')
  await card(page, '护士执业准入考核').getByRole('button', { name: '查看结果' }).click()
  await press(page, '重新考试')
  await press(page, '开始考试')
  await expect(page.getByText('请先由监考老师扫码')).toBeVisible()

  examiner.codes.push('R,105,71001,林晓雯')
  await scan.click()
  await press(examiner.page, '允许重考')
  await told(examiner.page, '【林晓雯】二维码验证成功，可以重新考试了')
  await press(page, '开始考试')
  await expect(page.getByRole('radio', { name: /^C 100-120/ })).not.toBeChecked()
})

test('a candidate scans the examiner in WeChat', async ({ page, browser }) => {
  await page.goto('/Exam/Admin/ExamPaper')
  await signIn(page, EXAMINER)
  const answer = page.waitForResponse('**/scanExaminerCode')
  await card(page, '急救技能理论考核').getByRole('button', { name: '查看考试' }).click()
  const { encrypt } = (await (await answer).json()).data

  const candidate = await inWeChat(browser, sampleLogin.phone, '/Exam/RealExam')
  const start = card(candidate.page, '急救技能理论考核').getByRole('button', { name: '开始考试' })
  await start.click()
  await press(candidate.page, '准备好了，开始考试')
  await expect(candidate.page.getByText('该试卷不支持监考老师扫码')).toBeVisible()
  candidate.codes.push('R,106,71001,林晓雯', `A,106,${encrypt}`)
  await press(candidate.page, '扫码考试')
  await expect(candidate.page.getByText('考生不能扫考生码')).toBeVisible()
  await press(candidate.page, '扫码考试')
  await press(candidate.page, '开始考试')
  await expect(candidate.page.getByRole('timer')).toBeVisible()
})

test('two nurses battle over the same questions', async ({ page, browser }) => {
  await page.goto('/Exam/BattleRoom')
  await signIn(page)
  await press(page, '新建作战')
  await page.getByLabel('房间名称').fill('心内科晨会')
  await page.getByLabel('参与人数').fill('2')
  await page.getByLabel('题目数量').fill('2')
  for (const [field, option] of [
    [/^选择题库/, '基础护理题库'],
    [/^选择答题时长限制/, '30分钟'],
  ] as const) {
    await page.getByRole('button', { name: field }).click()
    await page.getByRole('dialog').getByText(option, { exact: true }).click()
  }
  for (const field of [/^开始时间/, /^结束时间/]) {
    await page.getByRole('button', { name: field }).click()
    await page.getByRole('button', { name: /^(确定|完成)$/ }).click()
  }
  await press(page, '创建')
  await press(page, '分享邀请')
  const code = await page.getByRole('dialog').getByText(/^PK/).innerText()
  await press(page, '关闭')

  const other = await inWeChat(browser, EXAMINER, '/Exam/BattleRoom')
  await other.page.getByRole('tab', { name: '我参与的' }).click()
  await press(other.page, '加入房间')
  await other.page.getByLabel('邀请码').fill(` ${code} `)
  await press(other.page, '确认')
  await press(other.page, '开启答题')
  await choose(other.page, 'radio', /^C 100-120/)
  await handIn(other.page)
  await press(other.page, '离开考场')
  await press(other.page, '查看排行')
  await expect(other.page.getByText('我的排名')).toBeVisible()
})

test('two questions are kept on a slow network, and no practice ends over another page', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/Module/Exam')
  await card(page, '基础护理题库').getByRole('button', { name: '开始练习' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '开始练习' }).click()
  const kept = page.getByRole('button', { name: '收藏', pressed: true })
  await disturb(page, '/meetapi/questionCol/add', { delay: 2000 })
  await press(page, '收藏')
  await press(page, '下一题')
  await page.getByRole('img', { name: '题目图片' }).waitFor()
  await press(page, '收藏')
  await expect(kept).toBeVisible()
  await press(page, '上一题')
  await expect(kept).toBeVisible()

  await disturb(page, '/meetapi/QuestionTagPrice/saveRecord', { delay: 1000 })
  await press(page, '立即交卷')
  await page.goBack()
  await expect(page.getByText('练习已提交')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a bank is practised, and another one bought in WeChat', async ({ browser }) => {
  const { page } = await inWeChat(browser, sampleLogin.phone, '/Module/Exam')
  await card(page, '基础护理题库').getByRole('button', { name: '开始练习' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '开始练习' }).click()
  await choose(page, 'radio', /^A 60-80/)
  await expect(page.getByText('您的答案：A')).toBeVisible()
  await press(page, '收藏')
  await press(page, '下一题')
  await press(page, '立即交卷')
  await told(page, '答错')
  await press(page, '退出练习')

  await card(page, '静脉治疗题库').getByRole('button', { name: '开始练习' }).click()
  await press(page, '29.9元立即购买')
  await press(page, '确定')
  await expect(card(page, '静脉治疗题库')).toBeVisible()
  await page.getByRole('tab', { name: '我的错题' }).click()
  await expect(page.getByText('错误次数：1次')).toBeVisible()

  // Until the payment has arrived, the platform says that the bank isn't hers.
  await page.route(/QuestionTagPrice\/(list|checkHasPayed)$/, async (route) => {
    const response = await route.fetch()
    const body = (await response.text()).replaceAll('Pay":"Y"', 'Pay":"N"')
    await route.fulfill({ response, body })
  })
  await page.goBack()
  await card(page, '静脉治疗题库').getByRole('button', { name: '开始练习' }).click()
  await expect(page.getByText('支付结果确认中，请稍后再试')).toBeVisible()
})
