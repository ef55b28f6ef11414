/*
 * Follows nurses, an intern, managers and a study participant through hospital pages:
 * applications, training plans, rotations, forms and statistics. The tests walk through whole
 * cases in order, so a later step builds on what the server and the browser have kept from earlier
 * ones. In between, some lose responses, block requests, move the clock or let a login expire, and
 * then check that the page still shows the right state. Before a reload or a new address that must
 * keep unsent input, waitForDraft() comes first.
 */
import type { Page } from '@playwright/test'
import { waitForDraft } from './drafts'
import { fillPicker } from './fields'
import { changeResponse, clickButton, expireLogin, REFUSAL, setClockAhead } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

/**
 * Clicks the options one after another in the open dialog and confirms nothing; a dialog with a
 * confirm button is left to the test.
 */
async function choose(page: Page, field: RegExp, ...options: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const name of options) {
    await page.getByRole('dialog').getByText(name, { exact: true }).click()
  }
}

/**
 * Moves the clock instead of waiting for the hospital's decision. The callers then reload the page
 * to see it.
 */
const waitForDecision = (page: Page, minutes: number) => setClockAhead(page, minutes)

/**
 * Expects the hospital's page to be open, and returns only when the application is shown as
 * pending, so that a decision can follow.
 */
async function apply(page: Page) {
  await choose(page, /^科室/, '急诊科')
  await clickButton(page, '申请加入')
  await clickButton(page, '确定')
  await expect(page.getByText('您的申请正在处理中请耐心等待')).toBeVisible()
}

test('a nurse is refused by one hospital, joins another one, invites a colleague and leaves', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page, '13800000002')
  await page.getByRole('link', { name: '所属医院' }).click()
  await page.getByRole('link', { name: /云州市肿瘤医院/ }).click()
  await clickButton(page, '申请加入')
  await expect(page.getByText('请选择科室').last()).toBeVisible()
  // She returns to the list, and opens the same hospital again.
  await choose(page, /^科室/, '儿科')
  await page.getByLabel('返回').last().click()
  await page.getByRole('link', { name: /云州市肿瘤医院/ }).click()
  // The department survives the way back to the list, although she hasn't applied yet.
  await expect(page.getByRole('button', { name: '科室 儿科' })).toBeVisible()
  await apply(page)
  await waitForDecision(page, 2)
  await page.reload()
  await clickButton(page, '查看原因')
  await expect(page.getByText('今年的名额已满，请明年再申请')).toBeVisible()
  await clickButton(page, '知道了')

  await page.goto('/Hospital/Detail?hospitalAccount=YZYY01')
  await choose(page, /^科室/, '急诊科')
  await clickButton(page, '申请加入')
  // Here two dialogs follow, not one as in apply(): the question about changing hospitals, then
  // the message of success. That's why apply() doesn't fit.
  await expect(page.getByText('更换所属医院')).toBeVisible()
  await clickButton(page, '确定')
  await expect(page.getByText('提交成功')).toBeVisible()
  await clickButton(page, '确定')
  await waitForDecision(page, 4)
  await page.reload()
  await expect(page.getByText('您的申请已通过')).toBeVisible()
  await clickButton(page, '邀请用户加入')
  await page.getByLabel('手机号').fill('12800000001')
  await clickButton(page, '确认邀请')
  await expect(page.getByText('请输入正确的手机号！')).toBeVisible()
  await page.getByLabel('手机号').fill('13800000004')
  await clickButton(page, '确认邀请')
  await expect(page.getByText(/邀请已发送/)).toBeVisible()
  await page.getByRole('link', { name: '返回' }).click()
  // The server removes her from the hospital, but the response gets lost.
  await changeResponse(page, '/meetapi/user/cancleHospital', { isLost: true })
  await clickButton(page, '退出医院')
  await clickButton(page, '确定')
  // The press got no answer, so these buttons show that the page has found out for itself that she
  // is out.
  await expect(page.getByRole('button', { name: '申请加入' })).toBeVisible()
  await expect(page.getByRole('button', { name: '退出医院' })).toBeHidden()
})

test('a nurse who tells a hospital her degree finds it in her resume, too', async ({ page }) => {
  await page.goto('/Hospital/Detail?hospitalAccount=YZYY06')
  await signIn(page, '13800000002')
  await choose(page, /^科室/, '急诊科')
  await choose(page, /^学历/, '硕士研究生')
  await page.getByRole('button', { name: '学历 硕士研究生' }).waitFor()
  await page.getByLabel('工作年限').fill('5')
  await clickButton(page, '申请加入')
  await expect(page.getByText('提交成功')).toBeVisible()
  await page.goto('/Recruit/Resume')
  await expect(page.getByText('硕士研究生')).toBeVisible()
})

test('a nurse who changes her title in her profile finds it in an application that she has begun before', async ({
  page,
}) => {
  const application = '/Hospital/Detail?hospitalAccount=YZYY02'
  await page.goto(application)
  await signIn(page, '13800000002')
  await choose(page, /^科室/, '急诊科')
  await choose(page, /^职称/, '正高')
  await waitForDraft(page)
  await page.reload()
  await expect(page.getByRole('button', { name: '职称 正高' })).toBeVisible()
  await page.goto('/Auth/Personal?back=true')
  await choose(page, /^职称/, '中级')
  await clickButton(page, '保存')
  await expect(page.getByText('信息完善成功')).toBeVisible()
  await page.goto(application)
  // The draft still supplies the department, but the title follows the profile: 中级, saved later,
  // replaces 正高 from the draft.
  await expect(page.getByRole('button', { name: '科室 急诊科' })).toBeVisible()
  await expect(page.getByRole('button', { name: '职称 中级' })).toBeVisible()
})

test('a nurse applies for further training at her own hospital, and withdraws the application', async ({
  page,
}) => {
  await page.goto('/Hospital/Detail?hospitalAccount=YZYY01&isRefresher=true')
  await signIn(page)
  await expect(page.getByRole('button', { name: '护士类型 进修' })).toBeVisible()
  // The server saves the application, but the response gets lost.
  const path = '/meetapi/user/applyForRefresherBranch'
  await changeResponse(page, path, { isLost: true })
  await choose(page, /^科室/, '儿科')
  await clickButton(page, '申请加入')
  // Though the answer was lost, the page must show the application as pending, with the department
  // that was sent.
  await expect(page.getByText('您的申请正在处理中请耐心等待')).toBeVisible()
  await expect(page.getByRole('button', { name: '科室 儿科' })).toBeVisible()
  await clickButton(page, '更新信息')
  await clickButton(page, '确定')
  await clickButton(page, '取消申请')
  await clickButton(page, '确定')
  // Without isRefresher the address shows her ordinary membership, which the withdrawal must leave
  // approved.
  await page.goto('/Hospital/Detail?hospitalAccount=YZYY01')
  await expect(page.getByText('您的申请已通过')).toBeVisible()
})

/**
 * Held in memory, so the upload needs no file on disk: setFiles() takes a name, a type and the
 * bytes.
 */
const PHOTO = {
  name: '现场.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
    'base64',
  ),
}

test('a head nurse creates a training plan for her departments, and completes it with a photo', async ({
  page,
}) => {
  await page.goto('/HModule/Plan')
  await clickButton(page, '登录')
  await signIn(page, '13800000005')
  await expect(page.getByRole('button', { name: '科室 心血管内科' })).toBeVisible()
  await clickButton(page, '新增')
  await choose(page, /^培训年度/, '2025年')
  await page.getByLabel('培训名称').fill('静脉治疗规范')
  await fillPicker(page, /^培训类型/, '季度护理培训', '第二季度')
  await page.getByRole('radio', { name: '人员' }).click()
  await page.getByRole('checkbox', { name: 'N2' }).click()
  await clickButton(page, '取消')
  await expect(page.getByRole('radio', { name: '人员' })).not.toBeChecked()
  await page.getByRole('radio', { name: '科室' }).click()
  // No single department is ticked, so confirming stands for all that she manages.
  await clickButton(page, '确定')
  await expect(page.getByText('我管理的全部科室')).toBeVisible()
  await waitForDraft(page)
  await page.reload()
  await expect(page.getByText('我管理的全部科室')).toBeVisible()
  for (const name of ['培训目标', '培训重点', '培训要求', '培训内容']) {
    await page.getByLabel(name).fill(`${name}如下`)
  }
  // The server saves the plan, but the response gets lost.
  const path = '/meetapi/hospitalPlan/addHospitalPlan'
  await changeResponse(page, path, { isLost: true })
  // Listen before the press, or the request could be gone before the wait begins.
  const sent = page.waitForRequest(/addHospitalPlan/)
  await clickButton(page, '保 存')
  // planRange is a JSON string inside the JSON body, so it is parsed a second time. All
  // departments are sent as 全部 in depart, while departId still lists the ids, joined by commas.
  expect(JSON.parse((await sent).postDataJSON().planRange)).toEqual({
    range: '科室',
    depart: ['全部'],
    departId: '101,1011,1012',
    departlabel: ['心内一病区', '心内二病区'],
  })
  await expect(page.getByText('网络有误')).toBeVisible()
  // She can't know that the plan was saved, so she saves again. The click on its link below needs
  // exactly one match, and would fail if the second save had added another plan.
  await clickButton(page, '保 存')
  await clickButton(page, '确定')

  await clickButton(page, /^年度/)
  await page.getByRole('radio', { name: '2025年度' }).click()
  await page.getByRole('link', { name: /静脉治疗规范/ }).click()
  // The year 2025 and 第二季度 together give April to June.
  await expect(page.getByText('时间：2025年4月~6月').last()).toBeVisible()
  await clickButton(page, '完成培训')
  // With no rows the loop is skipped, and the picker confirms whatever its wheels show on opening.
  await fillPicker(page, /^完成时间/)
  await page.getByLabel('完成结果').fill('全员合格')
  // The slow upload lets her submit while the photo is still on its way; 查看附件 below shows that it
  // arrived with the plan.
  await changeResponse(page, '/meetapi/upload', { delay: 1000 })
  const chooser = page.waitForEvent('filechooser')
  await clickButton(page, '其他附件')
  await (await chooser).setFiles(PHOTO)
  await clickButton(page, '立即提交')
  await clickButton(page, '确定')
  await page.getByRole('link', { name: /静脉治疗规范.*已完成/s }).click()
  await expect(page.getByText('全员合格')).toBeVisible()
  await expect(page.getByRole('button', { name: '查看附件' })).toBeVisible()

  // This plan is for a single ward, and the server lists only whole departments. The ward stays in the plan.
  await page.goto('/Plan/Add?id=3')
  await page.getByRole('radio', { name: '科室' }).click()
  await page.getByRole('checkbox', { name: '急诊科' }).click()
  await clickButton(page, '确定')
  await expect(page.getByText('急诊科、心内一病区')).toBeVisible()

  await page.goto('/Plan/Add?id=1')
  await expect(page.getByText('只有创建人可以修改这个培训计划')).toBeVisible()
})

test('an intern applies for a rotation, and can only choose departments that have places left', async ({
  page,
}) => {
  await page.goto('/Rotation/Apply?rotationalId=1')
  await signIn(page)
  await clickButton(page, /3月1日-8月31日/)
  // The number in brackets is the places left: 0 is refused with a message, 3 can be chosen.
  await page.getByRole('radio', { name: '急诊科(0)' }).click()
  await expect(page.getByText('该科室剩余名额已满！')).toBeVisible()
  await page.getByRole('radio', { name: '心血管内科(3)' }).click()
  await clickButton(page, '保存')
  await expect(page.getByText('每个阶段都需选择科室,请完善阶段信息')).toBeVisible()
  await clickButton(page, /9月1日/)
  await page.getByRole('radio', { name: '儿科(3)' }).click()
  await clickButton(page, '保存')
  await clickButton(page, '确定')
  await page.goto('/Rotation/Record')
  await expect(page.getByText('韩梅')).toHaveCount(2)
})

test('two nurses who fill in the same scale on one device only see their own answers', async ({
  page,
}) => {
  const field = page.getByLabel('您想告诉医生什么？')
  const open = async () => {
    await page.goto('/HModule/FormPage?v=1')
    // The button says 填写 before the first submission and 查看 afterwards; open() has to work for
    // both.
    await clickButton(page, /(填写|查看)远期生活质量评估/)
  }
  for (const [phone, text] of [
    ['13800000001', '睡得不好'],
    ['13800000002', '恢复得很好'],
  ] as const) {
    await page.goto('/Auth/Login')
    await signIn(page, phone)
    // Opening another address too early could break off the login, so wait for Home first.
    await page.getByRole('tab', { name: '首页' }).waitFor()
    await open()
    await expect(field).toHaveValue('')
    await field.fill(text)
    await clickButton(page, '提交问卷')
    await clickButton(page, '确定')
    await expect(page.getByRole('button', { name: '查看远期生活质量评估' })).toBeVisible()
    // The same browser goes on to the next nurse, so anything kept without regard to the user
    // would show up in her form.
    await page.goto('/Setting/MainPage')
    await clickButton(page, '退出登录')
    await page.getByLabel('手机号').waitFor()
  }
  // What a visitor begins now must not replace the answers of the nurse who signs in next.
  await open()
  await expect(field).toHaveValue('')
  await field.fill('还没想好')
  // Unless this text is saved first, the nurse's login would have nothing to clash with.
  await waitForDraft(page)
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await open()
  await expect(field).toHaveValue('睡得不好')
  const sent = page.waitForRequest(/editFormData/)
  await clickButton(page, '提交问卷')
  expect((await sent).postDataJSON().userId).toBe('71001')
})

test('a participant of a study reports how much a symptom troubles her, without a valid login', async ({
  page,
}) => {
  const symptom = page.getByRole('radiogroup', { name: '下腹部有压迫感' })
  await page.goto('/HModule/FormPage?v=1&group=PFDIFORM')
  await clickButton(page, '填写盆底功能障碍问卷')
  await symptom.getByRole('radio', { name: '没有', exact: true }).click()
  const added = page.waitForRequest(/addFormData/)
  await clickButton(page, '提交问卷')
  // 没有 counts as 0 and is still sent; toEqual() also makes sure that no unanswered question goes
  // along.
  expect(JSON.parse((await added).postDataJSON().formData)).toEqual({ s1: 0 })

  await page.goto('/HModule/PFDIFormDetail?code=KY_PFDI_FORM_MAIN&userId=P1&formName=form2')
  await symptom.getByRole('radio', { name: '有', exact: true }).click()
  await page.getByRole('radio', { name: '轻度' }).click()
  await expect(symptom.getByRole('radio', { name: '有，对我的影响程度轻度' })).toBeChecked()
  const sent = page.waitForRequest(/insertOrUpdate/)
  await clickButton(page, '提交问卷')
  const sections = JSON.parse((await sent).postDataJSON().data)
  // 有 alone leads to a second question; with 轻度 as its answer, s1 becomes 2.
  expect(sections.form2.s1).toBe(2)
  // The request carries form3 along with form2, so what another section holds must be sent back
  // unchanged.
  expect(sections.form3.note).toBe('第3次随访')
  await expect(page.getByText('表单提交成功')).toBeVisible()

  // She answers again months later, when the login on her phone has expired.
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  // Expire the login only after Home shows that it has succeeded; the form must then go through
  // all the same.
  await expireLogin(page)
  await page.goto('/HModule/PFDIFormDetail?code=KY_PFDI_FORM_MAIN&userId=P1&formName=form3')
  await symptom.getByRole('radio', { name: '没有', exact: true }).click()
  await clickButton(page, '提交问卷')
  await expect(page.getByText('表单提交成功')).toBeVisible()
})

test('a manager sees only the statistics of the exam or the year that she has chosen', async ({
  page,
}) => {
  await page.goto('/Analysis/Assessment')
  await clickButton(page, '试卷 请选择')
  await signIn(page, '13800000003')
  await page.getByRole('radio', { name: '2026年护理三基理论考核' }).click()
  await expect(page.getByRole('listitem', { name: /^第1名，患者，男.*，33%$/ })).toBeVisible()
  await clickButton(page, /^试卷/)
  await page.getByRole('radio', { name: '静脉治疗专项考核' }).click()
  await expect(page.getByRole('listitem', { name: /^第1名，.*，-$/ })).toBeVisible()

  await page.goto('/Analysis/Meeting')
  await expect(page.getByText('18.51 万元')).toBeVisible()
  const path = '/meetapi/statistics/meet/getStatisticsMeetData'
  await changeResponse(page, path, REFUSAL)
  await clickButton(page, /年度，切换$/)
  await page.getByRole('menuitem').nth(1).click()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  // The retry button shows that the new year has failed; the amount of the year shown first
  // mustn't remain beside it.
  await expect(page.getByText('18.51 万元')).toBeHidden()
})

test("a member of a hospital who has no network sees its plans later, and isn't asked to join a hospital", async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.route('**/meetapi/**', (route) => route.abort())
  await page.goto('/HModule/Plan')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await page.unroute('**/meetapi/**')
  // Nobody presses the retry button: the page has to ask again by itself, and gets up to a minute
  // for it.
  await expect(page.getByRole('link', { name: /护理人员分层培训/ })).toBeVisible({
    timeout: 60_000,
  })
})

test('no page judges a manager whose own record is missing, and each is whole once it arrives', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page, '13800000003')
  for (const [address, verdict, button] of [
    ['/Plan/Complete?id=1', '只有创建人可以修改这个培训计划', '立即提交'],
    ['/Hospital/Detail?hospitalAccount=YZYY01', '申请加入', '更新信息'],
  ] as const) {
    await page.route('**/user/userInfo', (route) => route.abort())
    await page.goto(address)
    await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
    // Checked after the retry button is there, because toBeHidden() would pass at once on a page
    // that is still loading.
    await expect(page.getByText(verdict)).toBeHidden()
    await page.unroute('**/user/userInfo')
    await expect(page.getByRole('button', { name: button })).toBeVisible({ timeout: 30_000 })
  }
})

test('a nurse whose profile is still empty can apply to a hospital, and reads what her rotations need', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await signIn(page, '13800000003')
  // An answer with code 1 isn't a failed request: the server has spoken, so unlike in the test
  // before, the page may offer 申请加入.
  const json = { code: 1, msg: '请先完善个人信息' }
  await page.route('**/user/userInfo', (route) => route.fulfill({ json }))
  await page.goto('/Hospital/Detail?hospitalAccount=YZYY01')
  await expect(page.getByRole('button', { name: '申请加入' })).toBeVisible()
  await page.goto('/Module/Rotation')
  await expect(page.getByText(json.msg)).toBeVisible()
})
