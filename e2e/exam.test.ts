/*
 * Takes exams, practices and quiz battles in a browser as nurse, colleague, examiner or candidate,
 * and checks that answers, results and permissions survive interruptions. startExam opens a paper
 * from a list, choose and answerAndWait fill it in, and handIn submits it. The interrupted cases
 * hold, fail or repeat a request between those steps, and answerAndWait makes sure that the device
 * has an answer before a reload or a change of user. Tests with two people at once use
 * openInWeChat, which gives the second person a separate login, and queue the texts for its
 * scanner before the scan button is pressed.
 */
import type { Browser, Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { storedValue } from './drafts'
import {
  changeResponse,
  clickButton,
  expireLogin,
  holdRequest,
  holdResponses,
  setClockAhead,
} from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

/**
 * The names of the options begin with their letter, so callers anchor the pattern: /^A / can't
 * match an A inside the text of another option.
 */
const choose = (page: Page, role: 'radio' | 'checkbox', name: RegExp) =>
  page.getByRole(role, { name }).click()
/**
 * Searches inside the dialog, so the same text elsewhere on the page doesn't count. Without a
 * timeout the default one applies.
 */
const expectDialog = (page: Page, text: string | RegExp, timeout?: number) =>
  expect(page.getByRole('dialog').getByText(text)).toBeVisible({ timeout })

/** Answers a question, and waits until the device has stored the answer. */
async function answerAndWait(page: Page, paper: string, answer: () => Promise<void>) {
  // The timer shows that the paper is open. The stored value is encrypted, so the test can't look
  // for the answer in it and compares it with the value from before. If nothing is stored yet,
  // that is undefined, and the first stored answer counts as a change.
  await page.getByRole('timer').waitFor()
  const before = await storedValue(page, `/EXAM_${paper}`)
  await answer()
  await expect.poll(() => storedValue(page, `/EXAM_${paper}`)).not.toEqual(before)
}

const COLLEAGUE = '13800000002'

/** The card of an exam in a list: the smallest element that holds the name and a button. */
const card = (page: Page, name: string) =>
  page.getByText(name, { exact: true }).locator('xpath=ancestor::*[.//*[@role="button"]][1]')

/**
 * The button on the page and the one that confirms have the same name, so the second press is
 * limited to the dialog.
 */
async function handIn(page: Page) {
  await clickButton(page, '立即交卷')
  await clickButton(page.getByRole('dialog'), '立即交卷')
}

/**
 * The list is opened first and the login follows there, with the default user of signIn. The
 * second press confirms the page that is shown before the paper.
 */
async function startExam(page: Page, list: string, paper: string) {
  await page.goto(list)
  await signIn(page)
  await card(page, paper).getByRole('button', { name: '开始考试' }).click()
  await clickButton(page, '准备好了，开始考试')
}

test('a nurse takes an exam with every type of question, and sees the correct answers afterwards', async ({
  page,
}) => {
  await startExam(page, '/Exam/RealExam', '护理“三基”理论考核')
  await choose(page, 'radio', /^C 100-120/)
  await clickButton(page, '下一题')
  await choose(page, 'checkbox', /^A /)
  await choose(page, 'checkbox', /^C /)
  await clickButton(page, '下一题')
  // Going back inside an exam asks before it leaves. Two of seven questions are answered at this
  // point, hence the 5 in the text.
  await page.goBack()
  await expectDialog(page, '还有5题未做完，确定交卷？')
  await clickButton(page, '继续考试')
  await choose(page, 'radio', /对/)
  await clickButton(page, '下一题')
  await page.getByLabel('填空1').fill('前,先')
  await page.getByLabel('填空3').fill('后')
  // A comma inside the first blank and an empty second one must leave three fields, and not add or
  // remove any.
  await expect(page.getByLabel(/^填空/)).toHaveCount(3)
  await clickButton(page, '下一题')
  await expect(page.getByRole('img', { name: '题目图片' })).toBeVisible()
  await clickButton(page, '下一题')
  await expect(page.locator('video')).toBeVisible()
  await choose(page, 'radio', /错/)
  await clickButton(page, '下一题')
  await page.getByLabel('答案').fill('立即停止输液')
  await clickButton(page, '确认交卷')
  // Only question 5, the one with the picture, was passed over. Question 4 counts as answered
  // although its second blank is empty.
  await expectDialog(page, '还有1题未做完，确定交卷？')
  await clickButton(page, '继续考试')
  await clickButton(page, '答题卡')
  await clickButton(page, '第5题，未答')
  await choose(page, 'radio', /^A 心内科/)
  await clickButton(page, '立即交卷')
  await expectDialog(page, '确定交卷？')
  await clickButton(page.getByRole('dialog'), '立即交卷')

  await expect(page.getByText('20分')).toBeVisible()
  await clickButton(page, '第2题，答错')
  // A part of the right options isn't enough: A and C out of A, B and C is marked as wrong.
  await expect(page.getByText('正确答案：ABC，您的答案：AC')).toBeVisible()
  await clickButton(page, '离开考场')
  await expect(card(page, '护理“三基”理论考核').getByText('已考核')).toBeVisible()
  // The finished exam must not come back through the history of the browser.
  await page.goBack()
  await expect(page.getByText('离开考场')).toBeHidden()
})

test('a nurse keeps all answers of an exam after a reload, a server error or an expired login', async ({
  page,
}) => {
  await startExam(page, '/Exam/RealExam', '护理“三基”理论考核')
  await clickButton(page, '答题卡')
  await clickButton(page, '第7题，未答')
  // The text is stored while she is still on the question. No button is pressed before the reload,
  // so nothing else could have saved it.
  await answerAndWait(page, '101', () => page.getByLabel('答案').fill('立即停止输'))
  await page.reload()
  await clickButton(page, '答题卡')
  await clickButton(page, '第7题，已答')
  await expect(page.getByLabel('答案')).toHaveValue('立即停止输')

  // A refusal with a code and a message ends in a dialog with the server's own words, and the exam
  // can be opened again afterwards. The status 500 further down keeps her on the paper, where she
  // can hand in again at once.
  const refusal = { code: 5, msg: '考场网络维护，请稍后交卷' }
  await changeResponse(page, '/meetapi/paperUser/add', { body: refusal })
  await handIn(page)
  await expectDialog(page, refusal.msg)
  await clickButton(page, '离开考场')
  await card(page, '护理“三基”理论考核').getByRole('button', { name: '开始考试' }).click()
  await clickButton(page, '准备好了，开始考试')

  await changeResponse(page, '/meetapi/paperUser/add', { status: 500 })
  await handIn(page)
  await expect(page.getByText('试卷还没有提交：服务器错误')).toBeVisible()
  await expireLogin(page)
  await handIn(page)
  // No further press follows the sign-in: the interrupted submission has to be completed by
  // itself.
  await signIn(page)
  await expect(page.getByText('答题详情：')).toBeVisible()
})

test('a nurse who answers questions while her exam is loading again keeps the new answers', async ({
  page,
}) => {
  await startExam(page, '/Exam/RealExam', '护理“三基”理论考核')
  await choose(page, 'radio', /^A 60-80/)
  // Every save goes to the same path, so the reply is told apart by the question. Otherwise a late
  // reply for Q1 could end the wait for Q2.
  const waitForSave = (questionId: string) =>
    page.waitForResponse((response) => {
      const isSave = response.url().endsWith('/submitQuestionAnswer')
      return isSave && response.request().postDataJSON().questionId === questionId
    })
  await clickButton(page, '下一题')
  const saved = waitForSave('Q2')
  await clickButton(page, '下一题')
  await saved
  await expireLogin(page)
  await clickButton(page, '上一题')
  const path = '/paperUser/getUndoneTest'
  // Holds back the paper as the server knows it, with A for the first question and nothing for the
  // second, until she has given newer answers.
  const release = await holdResponses(page, path)
  const read = page.waitForResponse(`**${path}`)
  await signIn(page)

  await choose(page, 'checkbox', /^B /)
  await clickButton(page, '上一题')
  await choose(page, 'radio', /^C 100-120/)
  const savedAgain = waitForSave('Q1')
  await clickButton(page, '下一题')
  await savedAgain
  // The old state arrives now, after the new answers. If the page took it over, the B below would
  // be unchecked.
  release()
  await read
  await expect(page.getByRole('checkbox', { name: /^B / })).toBeChecked()
  const sent = page.waitForRequest('**/paperUser/add')
  await handIn(page)
  // The answers travel as JSON text inside the JSON body, so they are parsed a second time. The
  // late state of the server would give A as the first value instead of C.
  const answers = JSON.parse((await sent).postDataJSON().answers)
  expect(answers.slice(0, 2).map(({ answer }: { answer: string }) => answer)).toEqual(['C', 'B'])
})

test('a nurse who reloads the page while she hands in an exam learns that it was handed in', async ({
  page,
}) => {
  await startExam(page, '/Exam/RealExam', '静脉治疗专科考核')
  await choose(page, 'radio', /^C 100-120/)
  // The server receives the paper, but the page is reloaded before it gets the reply. It has to
  // find out by itself that the exam is already done.
  await page.route('**/paperUser/add', async (route) => {
    await route.fetch()
    await page.reload()
  })
  await handIn(page)
  await expectDialog(page, '您已完成过该考核')
  await expect(page.getByText('错误')).toBeHidden()
  await clickButton(page, '确定')
  await expect(card(page, '静脉治疗专科考核').getByText('5分')).toBeVisible()
})

test('a nurse who leaves a mock exam while it is being handed in can start it again without old answers', async ({
  page,
}) => {
  await startExam(page, '/Exam/MockExam', '基础护理模拟卷')
  // A locator is evaluated anew at each use, so this one also finds the option in the second
  // attempt.
  const right = page.getByRole('radio', { name: /^C 100-120/ })
  await answerAndWait(page, '202', () => right.click())
  const release = await holdResponses(page, '/paperUser/add')
  await handIn(page)
  await page.goBack()
  await card(page, '基础护理模拟卷').getByRole('button', { name: '开始考试' }).click()
  await clickButton(page, '准备好了，开始考试')
  // The reply to the first attempt arrives while the second is open. It may announce the
  // submission, but must not close the new paper or bring old answers into it.
  release()
  await expect(page.getByText('试卷已提交')).toBeVisible()
  await expect(right).not.toBeChecked()
  await clickButton(page, '立即交卷')
  await expectDialog(page, '还有4题未做完，确定交卷？')
})

test("a nurse continues a meeting's exam from Home, even if a colleague has used the phone meanwhile", async ({
  page,
}) => {
  await page.goto('/Exam/Detail?id=301&type=MEETING&meetId=1')
  await signIn(page)
  const right = page.getByRole('radio', { name: /^C 100-120/ })
  await answerAndWait(page, '301', () => right.click())
  await expireLogin(page)
  await clickButton(page, '下一题')
  // The colleague signs in at the form that the nurse's expired login has opened. She has to land
  // on Home and not in the nurse's exam.
  await signIn(page, COLLEAGUE)
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
  await page.goto('/Setting/MainPage')
  // Signing out as the colleague must leave the nurse's stored answer alone; it is checked after
  // the nurse has come back.
  await clickButton(page, '退出登录')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await clickButton(page, '去完成')
  await expect(right).toBeChecked()

  const sent = page.waitForRequest('**/paperUser/add')
  await handIn(page)
  // The exam was reopened from Home, without the meeting's address, and still has to be handed in
  // for meeting 1.
  expect((await sent).postDataJSON().meetId).toBe('1')
  await clickButton(page, '离开考场')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test("a nurse who leaves an exam while it is being handed in can't start it a second time from Home", async ({
  page,
}) => {
  await page.goto('/Exam/Detail?id=301&type=MEETING&meetId=1')
  await signIn(page)
  await answerAndWait(page, '301', () => choose(page, 'radio', /^C 100-120/))
  // As long as the request is held, Home still offers the exam as unfinished. She opens it there,
  // and the submission goes through only then.
  const release = await holdRequest(page, '/paperUser/add')
  await handIn(page)
  await clickButton(page, '首页')
  await clickButton(page, '去完成')
  release()
  await expectDialog(page, '该考试已交卷或已结束')
  await clickButton(page, '确定')
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('an exam whose time ends without a network is handed in as soon as the network is back', async ({
  page,
  context,
}) => {
  await startExam(page, '/Exam/RealExam', '静脉治疗专科考核')
  await answerAndWait(page, '102', () => choose(page, 'radio', /^C 100-120/))
  await setClockAhead(page, 1.9)
  // The page has to be loaded again before the network goes, with the clock already moved. Less
  // than a minute of the exam is left then.
  await page.reload()
  await expect(page.getByRole('timer')).toHaveText(/^00:00:/)
  await context.setOffline(true)
  // The timeout has to cover the seconds that are left on the timer.
  await expect(page.getByText(/考试已结束，试卷还没有提交/)).toBeVisible({ timeout: 20_000 })
  await context.setOffline(false)
  // The pattern allows any white space between the two sentences, so a line break in the dialog
  // doesn't matter. Nobody presses a button after the network is back.
  await expectDialog(page, /考试时间已到，已自动提交试卷\s+您已完成试卷，考核分数：5分/, 20_000)
  await clickButton(page, '确定')
  await expect(card(page, '静脉治疗专科考核').getByText('5分')).toBeVisible()
})

const EXAMINER = '13800000007'

/** Opens a page as another user in WeChat. Its scanner reads the texts in `codes`, one after the other. */
async function openInWeChat(browser: Browser, phone: string, address: string) {
  const userAgent = 'Mozilla/5.0 (Linux; Android 14) Chrome/126 Mobile MicroMessenger/8.0'
  const page = await (await browser.newContext({ userAgent })).newPage()
  const codes: string[] = []
  // The scanner asks for its text through a browser dialog. Each dialog takes the next entry of
  // the queue, whatever it is for, so callers add a text just before the scan that needs it. The
  // returned array is the same one that this listener reads.
  page.on('dialog', (dialog) => dialog.accept(codes.shift()))
  await page.goto(address)
  await signIn(page, phone)
  return { page, codes }
}

test("an examiner scans a candidate's QR code to admit her to an exam, and later to let her repeat it", async ({
  page,
  browser,
}) => {
  await startExam(page, '/Exam/RealExam', '护士执业准入考核')
  await clickButton(page, '开始考试')
  await expect(page.getByText('请先由监考老师扫码')).toBeVisible()

  const examiner = await openInWeChat(browser, EXAMINER, '/Exam/Admin/ExamPaper')
  const scan = card(examiner.page, '护士执业准入考核').getByRole('button', { name: '扫码验证' })
  // The first text is an examiner's code, which an examiner can't scan. The second carries the
  // number of the exam and the candidate, and admits her to exam 105.
  examiner.codes.push('A,105,x', 'U,105,71001,林晓雯')
  await scan.click()
  await expect(examiner.page.getByText('考官不能扫考官码')).toBeVisible()
  await scan.click()
  await expectDialog(examiner.page, '【林晓雯】二维码验证成功，可以开始考试')
  await clickButton(examiner.page, '返回')

  await clickButton(page, '开始考试')
  await choose(page, 'radio', /^C 100-120/)
  await handIn(page)
  await clickButton(page, '离开考场')
  await card(page, '护士执业准入考核').getByRole('button', { name: '查看结果' }).click()
  await clickButton(page, '重新考试')
  await clickButton(page, '开始考试')
  // An admission holds for one attempt. Repeating the exam needs a new scan, this time of a code
  // that begins with R.
  await expect(page.getByText('请先由监考老师扫码')).toBeVisible()

  examiner.codes.push('R,105,71001,林晓雯')
  await scan.click()
  await clickButton(examiner.page, '允许重考')
  await expectDialog(examiner.page, '【林晓雯】二维码验证成功，可以重新考试了')
  await clickButton(page, '开始考试')
  await expect(page.getByRole('radio', { name: /^C 100-120/ })).not.toBeChecked()
})

test("a candidate scans the examiner's QR code in WeChat, and starts the exam", async ({
  page,
  browser,
}) => {
  await page.goto('/Exam/Admin/ExamPaper')
  await signIn(page, EXAMINER)
  // The examiner's code comes from the server when the exam is opened, so the test reads it from
  // the reply and builds the scanned text with it. The wait has to start before the click.
  const answer = page.waitForResponse('**/scanExaminerCode')
  await card(page, '急救技能理论考核').getByRole('button', { name: '查看考试' }).click()
  const { encrypt } = (await (await answer).json()).data

  const candidate = await openInWeChat(browser, sampleLogin.phone, '/Exam/RealExam')
  const start = card(candidate.page, '急救技能理论考核').getByRole('button', { name: '开始考试' })
  await start.click()
  await clickButton(candidate.page, '准备好了，开始考试')
  await expect(candidate.page.getByText('该试卷不支持监考老师扫码')).toBeVisible()
  // A candidate's code comes first and is refused; the examiner's code after it is accepted.
  candidate.codes.push('R,106,71001,林晓雯', `A,106,${encrypt}`)
  await clickButton(candidate.page, '扫码考试')
  await expect(candidate.page.getByText('考生不能扫考生码')).toBeVisible()
  await clickButton(candidate.page, '扫码考试')
  await clickButton(candidate.page, '开始考试')
  await expect(candidate.page.getByRole('timer')).toBeVisible()
})

test('a nurse creates a quiz battle; a colleague joins with the invitation code, answers and sees the ranking', async ({
  page,
  browser,
}) => {
  await page.goto('/Exam/BattleRoom')
  await signIn(page)
  await clickButton(page, '新建作战')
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
  // Accepts the times that the pickers propose. The button that confirms may have either of the
  // two names.
  for (const field of [/^开始时间/, /^结束时间/]) {
    await page.getByRole('button', { name: field }).click()
    await page.getByRole('button', { name: /^(确定|完成)$/ }).click()
  }
  await clickButton(page, '创建')
  await clickButton(page, '分享邀请')
  const code = await page.getByRole('dialog').getByText(/^PK/).innerText()
  await clickButton(page, '关闭')

  const other = await openInWeChat(browser, EXAMINER, '/Exam/BattleRoom')
  await other.page.getByRole('tab', { name: '我参与的' }).click()
  await clickButton(other.page, '加入房间')
  // The spaces around the code imitate a careless paste, and must not keep her from joining.
  await other.page.getByLabel('邀请码').fill(` ${code} `)
  await clickButton(other.page, '确认')
  await clickButton(other.page, '开启答题')
  await choose(other.page, 'radio', /^C 100-120/)
  await handIn(other.page)
  await clickButton(other.page, '离开考场')
  await clickButton(other.page, '查看排行')
  await expect(other.page.getByText('我的排名')).toBeVisible()
})

test('a nurse adds questions to her favourites on a slow network, and no dialog opens after she has left a practice', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.goto('/Module/Exam')
  await card(page, '基础护理题库').getByRole('button', { name: '开始练习' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '开始练习' }).click()
  const collected = page.getByRole('button', { name: '收藏', pressed: true })
  await changeResponse(page, '/meetapi/questionCol/add', { delay: 2000 })
  await clickButton(page, '收藏')
  await clickButton(page, '下一题')
  // The second question is recognised by its picture. Pressing earlier could hit the first
  // question again and remove it from the favourites.
  await page.getByRole('img', { name: '题目图片' }).waitFor()
  await clickButton(page, '收藏')
  await expect(collected).toBeVisible()
  // The first reply was delayed for two seconds, so it may arrive while another question is open.
  // Each question has to keep its own mark all the same.
  await clickButton(page, '上一题')
  await expect(collected).toBeVisible()

  await changeResponse(page, '/meetapi/QuestionTagPrice/saveRecord', { delay: 1000 })
  await clickButton(page, '立即交卷')
  await page.goBack()
  await expect(page.getByText('练习已提交')).toBeVisible()
  // The message above proves that the late result has arrived, so a dialog would have opened by
  // now if it were going to.
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a nurse reads no verdict about her scores before her own record has arrived', async ({
  page,
}) => {
  await page.goto('/Exam/MineScore')
  await signIn(page)
  await page.route('**/user/userInfo', (route) => route.abort())
  await page.reload()
  await expect(page.getByText('网络有误')).toBeVisible()
  // The pattern also covers 不达标. Without her record the page knows too little for any verdict, and
  // must show neither that nor the counts.
  await expect(page.getByText(/达标|理论/)).toHaveCount(0)

  await page.unroute('**/user/userInfo')
  // The page loads the record again without a press, which can take longer than the default
  // timeout.
  await expect(page.getByText('不达标')).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText('理论2次，实操1次')).toBeVisible()
})

test('a nurse practises with a free bank of questions, and buys another one in WeChat', async ({
  browser,
}) => {
  const { page } = await openInWeChat(browser, sampleLogin.phone, '/Module/Exam')
  await card(page, '基础护理题库').getByRole('button', { name: '开始练习' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '开始练习' }).click()
  await choose(page, 'radio', /^A 60-80/)
  await expect(page.getByText('您的答案：A')).toBeVisible()
  await clickButton(page, '收藏')
  await clickButton(page, '下一题')
  await clickButton(page, '立即交卷')
  await expectDialog(page, '答错')
  await clickButton(page, '退出练习')

  await card(page, '静脉治疗题库').getByRole('button', { name: '开始练习' }).click()
  await clickButton(page, '29.9元立即购买')
  await clickButton(page, '确定')
  await expect(card(page, '静脉治疗题库')).toBeVisible()
  await page.getByRole('tab', { name: '我的错题' }).click()
  await expect(page.getByText('错误次数：1次')).toBeVisible()

  await page.getByRole('tab', { name: '我的收藏' }).click()
  await clickButton(page, '查看详情')
  const details = page.getByRole('dialog')
  // A second press on the favourite removes it. The dialog stays open with the button released,
  // and the entry is gone from the list after closing.
  await clickButton(details, '收藏')
  await expect(details.getByRole('button', { name: '收藏', pressed: false })).toBeVisible()
  await clickButton(details, '关闭')
  await expect(page.getByRole('button', { name: '查看详情' })).toHaveCount(0)

  // The server doesn't know of the payment yet: it says that the nurse hasn't bought the question bank.
  await page.route(/QuestionTagPrice\/(list|checkHasPayed)$/, async (route) => {
    // Uses the real reply and changes only the payment marks in its text; the status and headers
    // stay as the server sent them.
    const response = await route.fetch()
    const body = (await response.text()).replaceAll('Pay":"Y"', 'Pay":"N"')
    await route.fulfill({ response, body })
  })
  await page.goBack()
  await card(page, '静脉治疗题库').getByRole('button', { name: '开始练习' }).click()
  // The purchase is known to the app although the server denies it. She is asked to wait instead
  // of being offered the same purchase again.
  await expect(page.getByText('支付结果确认中，请稍后再试')).toBeVisible()

  await page.goto('/user/order?tab=courseOrder')
  await page.getByRole('link').filter({ hasText: '静脉治疗题库' }).click()
  await expect(page).toHaveURL('/Exam/MineQuestion')
})
