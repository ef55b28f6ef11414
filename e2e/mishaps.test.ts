import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { sampleLogin } from '../sandbox/users'
import { storedValue, waitForDraft } from './drafts'
import { fillPicker } from './fields'
import { changeResponse, clickButton, expireLogin, holdResponses } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

type Form = {
  address: string
  /** The form opens without a login, so the test has to sign in first. */
  isForAll?: boolean
  /** The label of one field, and the text that the nurse types there. */
  field: string
  text: string
  button: string
  /** The request that sends the form, and the message after its success. */
  path: string
  success: string
  /** Fills in the other fields that are required. */
  fillRest?: (page: Page) => Promise<unknown>
  /**
   * The first request of the next attempt after a lost response, if it isn't `path`: some forms first check
   * whether their record was added.
   */
  nextPath?: string
}

/** Every form goes through the same tests: add new forms here. */
const forms: Record<string, Form> = {
  'a questionnaire': {
    address: '/Questionnaire/Detail?id=4&type=EDIT',
    field: '您的意见',
    text: '洗手液常常用完',
    button: '提交问卷',
    path: '/meetapi/dynamicForm/addFormData',
    success: '问卷提交成功',
  },
  'the registration for a meeting': {
    address: '/Meet/Form?id=4',
    field: '想听的内容',
    text: '论文选题',
    button: '提交报名',
    path: '/meetapi/meetInfo/addMeetTransferInvoice',
    success: '表单提交成功',
  },
  "a meeting's questionnaire": {
    address: '/Meet/Questionnaire?meetId=2&formId=2_13',
    field: '您的建议',
    text: '多安排一些练习',
    button: '提交问卷',
    path: '/meetapi/question/submitQuestionnaire',
    success: '问卷表单提交成功',
  },
  'the certification of a home-care nurse': {
    address: '/Plus/ApplyForm?type=update&modify=true',
    field: '备注',
    text: '周末可以接单',
    button: '保存',
    path: '/meetapi/nurseDetail/nurseUpdate',
    success: '修改成功',
  },
  'the profile': {
    address: '/Auth/Personal?back=true',
    field: '姓名',
    text: '林小雯',
    button: '保存',
    path: '/meetapi/user/updateUserInfo',
    success: '信息完善成功',
  },
  'an invoice title': {
    address: '/InvoiceTitle/TitleEdit?id=1',
    field: '单位地址',
    text: '云州市东湖路 8 号',
    button: '保存发票',
    path: '/meetapi/mUserTitle/editMUserTitle',
    success: '修改成功',
  },
  'an application to a hospital': {
    address: '/Hospital/Detail?hospitalAccount=YZYY01',
    field: '姓名',
    text: '林小雯',
    button: '更新信息',
    path: '/meetapi/user/applyForBranch',
    success: '提交成功',
  },
  'a swap of shifts': {
    address: `/Schedule/ShiftScheduleForm?date=${dayjs().format('YYYY/MM/DD')}`,
    field: '理由',
    text: '孩子开家长会',
    button: '立即提交',
    path: '/meetapi/nurseScheduling/application/transfer/add',
    success: '提交成功！',
    nextPath: '/meetapi/nurseScheduling/application/transfer/list',
    async fillRest(page) {
      await clickButton(page, '换班对象 请选择')
      await page.getByRole('radio', { name: '吴桂芳' }).click()
    },
  },
  'the form of a webcast': {
    address: '/Webcast/Form?liveId=2',
    isForAll: true,
    field: '单位',
    text: '清河县中医医院针灸科',
    button: '提交表单',
    path: '/meetapi/live/addLiveSign',
    success: '表单提交成功，去看直播',
  },
}

async function openForm(page: Page, { address, isForAll, fillRest }: Form) {
  await page.goto(isForAll ? '/Auth/Login' : address)
  await signIn(page)
  if (isForAll) await page.goto(address)
  await fillRest?.(page)
}

const COLLEAGUE = '13800000002'

for (const [name, form] of Object.entries(forms)) {
  const { text, button, path, success } = form

  test(`${name}: a nurse keeps her text until it has arrived, and sends it once`, async ({
    page,
    context,
  }) => {
    const field = page.getByLabel(form.field)
    const { step } = test
    await openForm(page, form)
    await field.fill(text)
    await waitForDraft(page)

    await step('a reload', async () => {
      await page.reload()
      await expect(field).toHaveValue(text)
    })
    await step('a sign-in of the same nurse in another tab', async () => {
      const other = await context.newPage()
      await other.goto('/Auth/Login')
      await signIn(other)
      await other.getByRole('tab', { name: '首页' }).waitFor()
      await other.close()
      await expect(field).toHaveValue(text)
    })
    await step('a lost response', async () => {
      await changeResponse(page, path, { isLost: true })
      await clickButton(page, button)
      await expect(page.getByText('网络有误')).toBeVisible()
      await expect(field).toHaveValue(text)
    })
    await step('an expired login', async () => {
      await expireLogin(page)
      await clickButton(page, button)
      await signIn(page)
      await expect(field).toHaveValue(text)
    })
    await step('a slow response and a double click', async () => {
      const sent: string[] = []
      const { nextPath = path } = form
      page.on('request', (request) => sent.push(new URL(request.url()).pathname))
      await changeResponse(page, nextPath, { delay: 800 })
      await page.getByRole('button', { name: button, exact: true }).dblclick()
      // The field can't be changed while the form is being sent.
      await field.fill('太迟了')
      await expect(field).toHaveValue(text)
      await expect(page.getByText(success)).toBeVisible()
      expect(sent.filter((one) => one === nextPath || one === path)).toHaveLength(1)
    })
  })

  test(`${name}: a colleague who signs in after an expired login doesn't see the text`, async ({
    page,
  }) => {
    const field = page.getByLabel(form.field)
    await openForm(page, form)
    await field.fill(text)
    await waitForDraft(page)
    await page.reload()
    await expect(field).toHaveValue(text)
    await expireLogin(page)
    // Another request may notice the expired login first. The login form then covers the button.
    await page.getByRole('button', { name: button, exact: true }).dispatchEvent('click')
    await signIn(page, COLLEAGUE)
    await expect(field).not.toHaveValue(text)
    await page.reload()
    await expect(field).not.toHaveValue(text)
  })
}

const today = dayjs().format('YYYY/MM/DD')

async function choose(page: Page, field: RegExp, option: string) {
  await page.getByRole('button', { name: field }).click()
  await page.getByRole('dialog').getByText(option, { exact: true }).click()
}

/** A form that adds a record each time it is sent. */
type Addition = {
  /** The page with the list of the records, and its button that opens the form. */
  address: string
  opener: string
  /** The user who may add such a record, if not every nurse may. */
  phone?: string
  fill: (page: Page) => Promise<unknown>
  /** A text that the form has to load before it can be sent. */
  loadedText?: string
  button: string
  success: string
  /** The request that adds the record, and the one that checks whether it was added. */
  path: string
  listPath: string
}

const additions: Record<string, Addition> = {
  'a swap of shifts': {
    address: `/Schedule/ShiftSchedule?date=${today}`,
    opener: '申请',
    fill: (page) => choose(page, /^换班对象/, '吴桂芳'),
    loadedText: '换班班种',
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/transfer/add',
    listPath: '/meetapi/nurseScheduling/application/transfer/list',
  },
  'an application for leave': {
    address: `/Schedule/AskLeave?date=${dayjs().add(3, 'week').format('YYYY/MM/DD')}`,
    opener: '申请',
    async fill(page) {
      await choose(page, /^请假类型/, '年假')
      await fillPicker(page, /^结束时间/)
    },
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/vacation/add',
    listPath: '/meetapi/nurseScheduling/application/vacation/list',
  },
  'an application for overtime': {
    address: `/Schedule/OverTime?date=${today}`,
    opener: '申请',
    fill: (page) => page.getByLabel('时长（小时）').fill('2'),
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/overtime/add',
    listPath: '/meetapi/nurseScheduling/application/overtime/list',
  },
  'a shift type': {
    address: '/Schedule/ScheduleManage?id=1',
    opener: '添加班种',
    phone: '13800000005',
    async fill(page) {
      await page.getByLabel('名称').fill('帮班')
      await fillPicker(page, /^时间段1开始/, '当日', '08时')
      await fillPicker(page, /^时间段1结束/, '当日', '12时')
    },
    button: '保存',
    success: '保存成功',
    path: '/meetapi/nurseScheduling/type/add',
    listPath: '/meetapi/nurseScheduling/type/list',
  },
  'a training plan': {
    address: '/HModule/Plan',
    opener: '新增',
    phone: '13800000005',
    async fill(page) {
      await page.getByLabel('培训名称').fill('静脉治疗规范')
      await fillPicker(page, /^培训类型/, '季度护理培训', '第二季度')
      await page.getByRole('radio', { name: '科室' }).click()
      await clickButton(page, '确定')
      for (const name of ['培训目标', '培训重点', '培训要求', '培训内容']) {
        await page.getByLabel(name).fill(`${name}如下`)
      }
    },
    button: '保 存',
    success: '提交成功',
    path: '/meetapi/hospitalPlan/addHospitalPlan',
    listPath: '/meetapi/hospitalPlan/getHospitalPlanList',
  },
  'an invoice title': {
    address: '/user/title',
    opener: '添加发票抬头',
    async fill(page) {
      await page.getByLabel('发票抬头').fill('清河县中医医院')
      await page.getByLabel('税号').fill('123456789012345')
    },
    button: '保存发票',
    success: '新增成功',
    path: '/meetapi/mUserTitle/addMUserTitle',
    listPath: '/meetapi/mUserTitle/titles',
  },
  'a battle': {
    address: '/Exam/BattleRoom',
    opener: '新建作战',
    async fill(page) {
      await page.getByLabel('房间名称').fill('心内科晨会')
      await page.getByLabel('参与人数').fill('2')
      await page.getByLabel('题目数量').fill('2')
      await choose(page, /^选择题库/, '基础护理题库')
      await choose(page, /^选择答题时长限制/, '30分钟')
      await fillPicker(page, /^开始时间/)
      await fillPicker(page, /^结束时间/)
    },
    button: '创建',
    success: '创建成功！',
    path: '/meetapi/battleRoom/create',
    listPath: '/meetapi/battleRoom/myCreated',
  },
}

async function signInFirst(page: Page, phone?: string) {
  await page.goto('/Auth/Login')
  await signIn(page, phone)
  await page.getByRole('tab', { name: '首页' }).waitFor()
}

/** Resolves when the server has received the next request of a path. The page never gets the response. */
const loseNextResponse = (page: Page, path: string) =>
  new Promise<void>((resolve) => {
    page.route(`**${path}`, (route) => route.fetch().then(() => resolve()), { times: 1 })
  })

const goBack = (page: Page) =>
  page
    .getByLabel(/^(返回|首页)$/)
    .last()
    .click()

for (const [name, addition] of Object.entries(additions)) {
  const { phone, fill, path, listPath, success } = addition

  /** Opens the form from its list and fills it in. */
  async function openAndFill(page: Page) {
    const sent: string[] = []
    page.on('request', (request) => sent.push(new URL(request.url()).pathname))
    async function openFromList() {
      await page.goto(addition.address)
      await clickButton(page, addition.opener)
    }
    const button = page.getByRole('button', { name: addition.button, exact: true })
    const lastLoaded = addition.loadedText ? page.getByText(addition.loadedText) : button
    await signInFirst(page, phone)
    await openFromList()
    await fill(page)
    await waitForDraft(page)
    await lastLoaded.waitFor()
    return {
      openFromList,
      button,
      lastLoaded,
      timesSent: () => sent.filter((one) => one === path).length,
    }
  }

  test(`${name}: a user who sends it again after a lost response adds it only once`, async ({
    page,
  }) => {
    const { openFromList, button, lastLoaded, timesSent } = await openAndFill(page)
    const arrival = loseNextResponse(page, path)
    await button.click()
    await arrival
    await page.reload()
    await lastLoaded.waitFor()
    await changeResponse(page, listPath, { isLost: true })
    await button.click()
    await expect(page.getByText('网络有误')).toBeVisible()

    await goBack(page)
    await button.waitFor({ state: 'hidden' })
    await openFromList()
    await lastLoaded.waitFor()
    await button.click()
    await expect(page.getByText(success)).toBeVisible()
    expect(timesSent()).toBe(1)
  })

  test(`${name}: a user who opens the form again before a slow response adds it only once`, async ({
    page,
  }) => {
    const { button, timesSent } = await openAndFill(page)
    const release = await holdResponses(page, path)
    await button.click()
    await goBack(page)
    await clickButton(page, addition.opener)
    await button.waitFor()
    release()
    await expect(page.getByText(success)).toBeVisible()
    // Some forms show their success in a dialog.
    await page.keyboard.press('Escape')
    await button.click()
    await page.waitForTimeout(500)
    expect(timesSent()).toBe(1)
  })
}

test('a nurse is asked before an extra fee that may have arrived is sent again', async ({
  page,
}) => {
  await signInFirst(page)
  await page.goto('/Plus/OrderDetail?id=4')
  await clickButton(page, '新增费用')
  await page.getByLabel('新增金额').fill('12.5')
  await page.getByLabel('费用说明').fill('加换敷料')
  await waitForDraft(page)
  const arrival = loseNextResponse(page, '/meetapi/careServiceOrder/createCareServiceOrder')
  await clickButton(page, '提交')
  await arrival
  await page.reload()
  await clickButton(page, '提交')
  await clickButton(page, '取消')
  await page.getByLabel('返回').click()
  await clickButton(page, '新增费用')
  await clickButton(page, '提交')
  await clickButton(page, '再次提交')
  await expect(page.getByText('新增费用成功')).toBeVisible()
})

test('what the network has lost arrives without a press, and what the nurse has typed meanwhile stays', async ({
  page,
}) => {
  await signInFirst(page)
  const topic = page.getByLabel('想听的内容')
  // Nothing answers until the network is back. Then the user's record is still lost for a while.
  await page.route('**/meetapi/**', (route) => route.abort())
  await page.goto('/Meet/Form?id=4')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await page.route('**/meetapi/user/userInfo', (route) => route.abort())
  await page.unroute('**/meetapi/**')
  await topic.fill('论文选题')
  await expect(page.getByLabel('姓名')).toHaveValue('')
  await page.unroute('**/meetapi/user/userInfo')
  await expect(page.getByLabel('姓名')).toHaveValue('林晓雯', { timeout: 60_000 })
  await expect(topic).toHaveValue('论文选题')
})

test('a colleague who signs in while a page is open sees it as if she had just opened it', async ({
  page,
}) => {
  const name = page.getByLabel('发票抬头')
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await page.goto('/InvoiceTitle/TitleEdit')
  await name.fill('云州市第一人民医院')
  await page.getByLabel('税号').fill('123456789012345')
  await expireLogin(page)
  await clickButton(page, '保存发票')
  await signIn(page, COLLEAGUE)
  await expect(name).toHaveValue('')
  await expect(page).toHaveURL(/TitleEdit/)

  // The page mounts again when another user signs in, and its header must still get the search button.
  await expireLogin(page, COLLEAGUE)
  await page.goto('/user/invoice')
  await signIn(page)
  await expect(page.getByRole('button', { name: '搜索' })).toBeVisible()
})

test('a colleague who signs in sees neither the invoice nor the search of the nurse before her', async ({
  page,
}) => {
  await signInFirst(page)
  await page.goto('/user/invoice')
  await page.getByText('查看发票').first().click()
  await expireLogin(page)
  await clickButton(page, '发送到邮箱')
  await clickButton(page, '确定')
  await signIn(page, COLLEAGUE)
  await expect(page).toHaveURL('/home')

  await page.goto('/Home/Search?keyword=造口')
  await page.getByRole('link', { name: /造口护理全流程/ }).click()
  await expireLogin(page, COLLEAGUE)
  await clickButton(page, '点赞')
  await signIn(page)
  await page.goBack()
  await expect(page.getByRole('searchbox')).toHaveValue('')
})

test('a nurse who goes to Home from her profile without saving discards her changes', async ({
  page,
}) => {
  const name = page.getByLabel('姓名')
  await signInFirst(page)
  await page.goto('/Auth/Personal?back=true')
  await name.fill('林小雯')
  await waitForDraft(page)
  await clickButton(page, '首页')
  await expect.poll(() => storedValue(page, 'DRAFT_profile_stored')).toBeUndefined()
  await page.goto('/Auth/Personal?back=true')
  await expect(name).toHaveValue('林晓雯')
})

/** An answer in the questionnaire at "/Questionnaire/Detail?id=2". */
const unhappy = (page: Page) => page.getByRole('radio', { name: '不满意' })

/** Begins another visit on the same device: opens a new tab, and closes the old one. */
async function openNewTab(page: Page) {
  const newTab = await page.context().newPage()
  await page.close()
  return newTab
}

test('a visitor who signs in keeps what she has typed, and a user who signs in later gets none of it', async ({
  page,
}) => {
  const meeting = '/Meet/Form?id=5'
  const questionnaire = '/Questionnaire/Detail?id=2'
  const name = (on: Page) => on.getByLabel('姓名')
  const { step } = test

  await page.goto(meeting)
  await name(page).fill('外院护士')
  await clickButton(page, '提交报名')
  await clickButton(page, '确定')
  await page.goto('/Webcast/Form?liveId=2')
  await name(page).fill('外院护士')
  await page.getByLabel('单位').fill('清河县中医医院')
  await clickButton(page, '提交表单')
  await clickButton(page, '去观看')
  await page.goto(questionnaire)
  await unhappy(page).click()
  await waitForDraft(page)

  const newTab = await openNewTab(page)
  await step(
    "a colleague who only looks at the visitor's answers doesn't get them when she signs in",
    async () => {
      await newTab.goto(questionnaire)
      await expect(unhappy(newTab)).toBeChecked()
      await signInFirst(newTab, COLLEAGUE)
      await newTab.goto(questionnaire)
      await expect(unhappy(newTab)).not.toBeChecked()
      await newTab.goto(meeting)
      await expect(name(newTab)).toHaveValue('周敏')
      await newTab.goto('/video/detail/2')
      await expect(newTab.getByRole('button', { name: '去填写' }).first()).toBeVisible()
    },
  )
  await step(
    'a colleague who types answers before she signs in keeps them, also after a reload',
    async () => {
      await newTab.goto('/Setting/MainPage')
      await clickButton(newTab, '退出登录')
      await newTab.getByLabel('手机号').waitFor()
      await newTab.goto(questionnaire)
      await expect(unhappy(newTab)).not.toBeChecked()
      await unhappy(newTab).click()
      await waitForDraft(newTab)
      await newTab.reload()
      await signInFirst(newTab, COLLEAGUE)
      await newTab.goto(questionnaire)
      await expect(unhappy(newTab)).toBeChecked()
    },
  )
})

test("a visitor who uses a phone after a nurse's login has expired sees none of the nurse's data", async ({
  page,
}) => {
  const { step } = test
  const title = (on: Page) => on.getByLabel('发票抬头')
  const message = (on: Page) => on.getByLabel('您想告诉医生什么？')
  const scales = '/HModule/FormPage?v=1'
  const openScale = async (on: Page) => {
    await on.goto(scales)
    await on.getByRole('button', { name: /(填写|查看)远期生活质量评估/ }).click()
  }
  await signInFirst(page)
  await openScale(page)
  await message(page).fill('睡得不好')
  await clickButton(page, '提交问卷')
  await clickButton(page, '确定')
  await page.goto('/InvoiceTitle/TitleEdit')
  await title(page).fill('云州市第一人民医院')
  await waitForDraft(page)
  await expireLogin(page)

  const newTab = await openNewTab(page)
  await step('a visitor', async () => {
    // The data stays hidden even while the server is slow to report that the login has expired.
    const path = '/meetapi/user/userInfo'
    await changeResponse(newTab, path, { delay: 4000, times: 2 })
    await newTab.goto(scales)
    await clickButton(newTab, '关闭')
    await expect(newTab.getByText('登录后查看')).toBeVisible()
    await newTab.goto('/InvoiceTitle/TitleEdit')
    await clickButton(newTab, '关闭')
    await expect(title(newTab)).toHaveValue('')
  })
  await step('the same nurse', async () => {
    await newTab.reload()
    await signIn(newTab)
    await expect(title(newTab)).toHaveValue('云州市第一人民医院')
  })
  await step('a colleague', async () => {
    await expireLogin(newTab)
    await newTab.goto(scales)
    await signIn(newTab, COLLEAGUE)
    await openScale(newTab)
    await expect(message(newTab)).toHaveValue('')
  })
})

const LOGIN = '/meetapi/getMobileToken'

test("a colleague doesn't see a nurse's data, even if the server has left out the nurse's id at her sign-in", async ({
  page,
}) => {
  await page.route(`**${LOGIN}`, async (route) => {
    const response = await route.fetch()
    const { data, ...envelope } = await response.json()
    const { userId: _, ...userInfo } = data.userInfo
    await route.fulfill({ response, json: { ...envelope, data: { ...data, userInfo } } })
  })
  const name = page.getByLabel('发票抬头')
  await signInFirst(page)
  await page.goto('/InvoiceTitle/TitleEdit')
  await name.fill('云州市第一人民医院')
  await page.getByLabel('税号').fill('123456789012345')
  await waitForDraft(page)
  await page.reload()
  await expect(name).toHaveValue('云州市第一人民医院')
  await expireLogin(page)
  await clickButton(page, '保存发票')
  await signIn(page, COLLEAGUE)
  await expect(name).toHaveValue('')
  await page.reload()
  await expect(name).toHaveValue('')
})

async function fillLogin(page: Page) {
  await clickButton(page, '密码登录')
  await page.getByLabel('手机号').fill(sampleLogin.phone)
  await page.getByLabel('密码', { exact: true }).fill(sampleLogin.password)
}
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const dialog = (page: Page) => page.getByRole('dialog')

test("a nurse can repeat a sign-in that failed; one that she cancels doesn't sign her in later", async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await fillLogin(page)
  await changeResponse(page, LOGIN, { isLost: true })
  await clickButton(page, '登录')
  await clickButton(page, '同意')
  await expect(page.getByRole('alert')).toHaveText('网络有误')

  await changeResponse(page, LOGIN, { delay: 1500 })
  const late = page.waitForResponse(`**${LOGIN}`)
  await clickButton(page, '登录')
  await clickButton(page, '随便看看')
  await late
  await tab(page, '我的').click()
  await expect(dialog(page).getByText('您还未登录，请先登录')).toBeVisible()
  await signIn(page)
  await expect(page.getByText('138****0001')).toBeVisible()
})

test('a nurse whose login has expired still sees what the app has loaded, and is asked to sign in once', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('138****0001').waitFor()
  await expireLogin(page)
  await tab(page, '首页').click()
  await tab(page, '会议').click()
  await expect(tab(page, '院内')).toBeVisible()

  await tab(page, '我的').click()
  await dialog(page).getByText('登录已过期，请重新登录').waitFor()
  await clickButton(page, '关闭')
  for (const name of ['会议', '首页', '会议', '首页']) await tab(page, name).click()
  await page.waitForTimeout(500)
  await expect(dialog(page)).toBeHidden()

  // After a reload, the app has lost the data that it had loaded, so it asks her to sign in again.
  await page.goto('/Setting/Security')
  await dialog(page).getByText('登录已过期，请重新登录').waitFor()
  await signIn(page)
  await expect(page.getByText('138****0001')).toBeVisible()
})

test('a nurse who signs out after her login has expired sees only one sign-in form', async ({
  page,
}) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('138****0001').waitFor()
  await page.goto('/Setting/MainPage')
  await expireLogin(page)
  await clickButton(page, '退出登录')
  await expect(page.getByLabel('手机号')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(dialog(page)).toBeHidden()
})
