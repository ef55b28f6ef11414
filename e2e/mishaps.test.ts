import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { sampleLogin } from '../sandbox/users'
import { draftKept, keptFor } from './drafts'
import { turn } from './fields'
import { disturb, hold, lapse, press } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

/** Something that a nurse fills in and sends. */
type Form = {
  address: string
  /** It opens without a login, for visitors, too: she signs in first. */
  isForAll?: boolean
  /** One field, by its label, and what she types there. */
  field: string
  text: string
  button: string
  /** The request that carries it, and what she is told when it has arrived. */
  path: string
  success: string
  /** What else there is to answer. */
  begin?: (page: Page) => Promise<unknown>
  /** After a lost answer this one looks whether it has arrived; others are sent again. */
  nextPath?: string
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
  'the papers of a home-care nurse': {
    address: '/Plus/ApplyForm?type=update&modify=true',
    field: '备注',
    text: '周末可以接单',
    button: '保存',
    path: '/meetapi/nurseDetail/nurseUpdate',
    success: '修改成功',
  },
  'her own record': {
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
    async begin(page) {
      await press(page, '换班对象 请选择')
      await page.getByRole('radio', { name: '吴桂芳' }).click()
    },
  },
  'what a webcast asks its viewers': {
    address: '/Webcast/Form?liveId=2',
    isForAll: true,
    field: '单位',
    text: '清河县中医医院针灸科',
    button: '提交表单',
    path: '/meetapi/live/addLiveSign',
    success: '表单提交成功，去看直播',
  },
}

async function open(page: Page, { address, isForAll, begin }: Form) {
  await page.goto(isForAll ? '/Auth/Login' : address)
  await signIn(page)
  if (isForAll) await page.goto(address)
  await begin?.(page)
}

const COLLEAGUE = '13800000002'

for (const [name, form] of Object.entries(forms)) {
  const { text, button, path, success } = form

  test(`${name}: what she typed stays hers until it has arrived, once`, async ({
    page,
    context,
  }) => {
    const field = page.getByLabel(form.field)
    const { step } = test
    await open(page, form)
    await field.fill(text)
    await draftKept(page)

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
      await disturb(page, path, { isLost: true })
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
      const { nextPath = path } = form
      page.on('request', (request) => sent.push(new URL(request.url()).pathname))
      await disturb(page, nextPath, { delay: 800 })
      await page.getByRole('button', { name: button, exact: true }).dblclick()
      // A correction that can't arrive any more isn't taken.
      await field.fill('太迟了')
      await expect(field).toHaveValue(text)
      await expect(page.getByText(success)).toBeVisible()
      expect(sent.filter((one) => one === nextPath || one === path)).toHaveLength(1)
    })
  })

  test(`${name}: a colleague who signs in over the lapse finds nothing of it`, async ({ page }) => {
    const field = page.getByLabel(form.field)
    await open(page, form)
    await field.fill(text)
    await draftKept(page)
    await page.reload()
    await expect(field).toHaveValue(text)
    await lapse(page)
    // A request that is still under way may hear of it first: the login form then lies over the button.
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

/** Something that is there once more each time it is sent. */
type Addition = {
  /** The list that it belongs to, and the button there that opens the form. */
  address: string
  opener: string
  /** Who may add it, if not every nurse. */
  phone?: string
  fill: (page: Page) => Promise<unknown>
  /** What the form has to load before it can be sent: the name of a line. */
  lastToCome?: string
  button: string
  success: string
  /** The request that adds it, and the one that looks whether it is there. */
  path: string
  lookPath: string
}

const additions: Record<string, Addition> = {
  'a swap of shifts': {
    address: `/Schedule/ShiftSchedule?date=${today}`,
    opener: '申请',
    fill: (page) => choose(page, /^换班对象/, '吴桂芳'),
    lastToCome: '换班班种',
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/transfer/add',
    lookPath: '/meetapi/nurseScheduling/application/transfer/list',
  },
  leave: {
    address: `/Schedule/AskLeave?date=${dayjs().add(3, 'week').format('YYYY/MM/DD')}`,
    opener: '申请',
    async fill(page) {
      await choose(page, /^请假类型/, '年假')
      await turn(page, /^结束时间/)
    },
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/vacation/add',
    lookPath: '/meetapi/nurseScheduling/application/vacation/list',
  },
  overtime: {
    address: `/Schedule/OverTime?date=${today}`,
    opener: '申请',
    fill: (page) => page.getByLabel('时长（小时）').fill('2'),
    button: '立即提交',
    success: '提交成功！',
    path: '/meetapi/nurseScheduling/application/overtime/add',
    lookPath: '/meetapi/nurseScheduling/application/overtime/list',
  },
  'a kind of shift': {
    address: '/Schedule/ScheduleManage?id=1',
    opener: '添加班种',
    phone: '13800000005',
    async fill(page) {
      await page.getByLabel('名称').fill('帮班')
      await turn(page, /^时间段1开始/, '当日', '08时')
      await turn(page, /^时间段1结束/, '当日', '12时')
    },
    button: '保存',
    success: '保存成功',
    path: '/meetapi/nurseScheduling/type/add',
    lookPath: '/meetapi/nurseScheduling/type/list',
  },
  'a training plan': {
    address: '/HModule/Plan',
    opener: '新增',
    phone: '13800000005',
    async fill(page) {
      await page.getByLabel('培训名称').fill('静脉治疗规范')
      await turn(page, /^培训类型/, '季度护理培训', '第二季度')
      await page.getByRole('radio', { name: '科室' }).click()
      await press(page, '确定')
      for (const name of ['培训目标', '培训重点', '培训要求', '培训内容']) {
        await page.getByLabel(name).fill(`${name}如下`)
      }
    },
    button: '保 存',
    success: '提交成功',
    path: '/meetapi/hospitalPlan/addHospitalPlan',
    lookPath: '/meetapi/hospitalPlan/getHospitalPlanList',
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
    lookPath: '/meetapi/mUserTitle/titles',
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
      await turn(page, /^开始时间/)
      await turn(page, /^结束时间/)
    },
    button: '创建',
    success: '创建成功！',
    path: '/meetapi/battleRoom/create',
    lookPath: '/meetapi/battleRoom/myCreated',
  },
}

async function signInFirst(page: Page, phone?: string) {
  await page.goto('/Auth/Login')
  await signIn(page, phone)
  await page.getByRole('tab', { name: '首页' }).waitFor()
}

/** Resolves when the platform has taken the next request of a path. The page waits for its answer in vain. */
const arrivalUnanswered = (page: Page, path: string) =>
  new Promise<void>((resolve) => {
    page.route(`**${path}`, (route) => route.fetch().then(() => resolve()), { times: 1 })
  })

const goBack = (page: Page) =>
  page
    .getByLabel(/^(返回|首页)$/)
    .last()
    .click()

for (const [name, addition] of Object.entries(additions)) {
  const { phone, fill, path, lookPath, success } = addition

  /** The form, opened from its list and filled in. */
  async function begin(page: Page) {
    const sent: string[] = []
    page.on('request', (request) => sent.push(new URL(request.url()).pathname))
    async function open() {
      await page.goto(addition.address)
      await press(page, addition.opener)
    }
    const button = page.getByRole('button', { name: addition.button, exact: true })
    const last = addition.lastToCome ? page.getByText(addition.lastToCome) : button
    await signInFirst(page, phone)
    await open()
    await fill(page)
    await draftKept(page)
    await last.waitFor()
    return {
      open,
      button,
      last,
      timesSent: () => sent.filter((one) => one === path).length,
    }
  }

  test(`${name}: sent again after a lost answer, it exists once`, async ({ page }) => {
    const { open, button, last, timesSent } = await begin(page)
    const arrival = arrivalUnanswered(page, path)
    await button.click()
    await arrival
    await page.reload()
    await last.waitFor()
    await disturb(page, lookPath, { isLost: true })
    await button.click()
    await expect(page.getByText('网络有误')).toBeVisible()

    await goBack(page)
    await button.waitFor({ state: 'hidden' })
    await open()
    await last.waitFor()
    await button.click()
    await expect(page.getByText(success)).toBeVisible()
    expect(timesSent()).toBe(1)
  })

  test(`${name}: opened again before a slow answer, it exists once`, async ({ page }) => {
    const { button, timesSent } = await begin(page)
    const release = await hold(page, path)
    await button.click()
    await goBack(page)
    await press(page, addition.opener)
    await button.waitFor()
    release()
    await expect(page.getByText(success)).toBeVisible()
    // Some tell it in a dialog.
    await page.keyboard.press('Escape')
    await button.click()
    await page.waitForTimeout(500)
    expect(timesSent()).toBe(1)
  })
}

test('an extra fee that may have arrived goes out again only if she says so', async ({ page }) => {
  await signInFirst(page)
  await page.goto('/Plus/OrderDetail?id=4')
  await press(page, '新增费用')
  await page.getByLabel('新增金额').fill('12.5')
  await page.getByLabel('费用说明').fill('加换敷料')
  await draftKept(page)
  const arrival = arrivalUnanswered(page, '/meetapi/careServiceOrder/createCareServiceOrder')
  await press(page, '提交')
  await arrival
  await page.reload()
  await press(page, '提交')
  await press(page, '取消')
  await expect(page.getByText('没有再次提交')).toBeVisible()
  await page.getByLabel('返回').click()
  await press(page, '新增费用')
  await press(page, '提交')
  await press(page, '再次提交')
  await expect(page.getByText('新增费用成功')).toBeVisible()
})

test('a colleague who signs in over a page finds it as if she had just opened it', async ({
  page,
}) => {
  const name = page.getByLabel('发票抬头')
  await page.goto('/Auth/Login')
  await signIn(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await page.goto('/InvoiceTitle/TitleEdit')
  await name.fill('云州市第一人民医院')
  await page.getByLabel('税号').fill('123456789012345')
  await lapse(page)
  await press(page, '保存发票')
  await signIn(page, COLLEAGUE)
  await expect(name).toHaveValue('')
  await expect(page).toHaveURL(/TitleEdit/)

  // Its header, too.
  await lapse(page, COLLEAGUE)
  await page.goto('/user/invoice')
  await signIn(page)
  await expect(page.getByRole('button', { name: '搜索' })).toBeVisible()
})

test('whoever leaves a stored record with "首页" drops her changes', async ({ page }) => {
  const name = page.getByLabel('姓名')
  await signInFirst(page)
  await page.goto('/Auth/Personal?back=true')
  await name.fill('林小雯')
  await draftKept(page)
  await press(page, '首页')
  await expect.poll(() => keptFor(page, 'DRAFT_profile_stored')).toBeUndefined()
  await page.goto('/Auth/Personal?back=true')
  await expect(name).toHaveValue('林晓雯')
})

/** One answer of the questionnaire at "/Questionnaire/Detail?id=2". */
const unhappy = (page: Page) => page.getByRole('radio', { name: '不满意' })

/** The same device later: another tab, when the one before has been closed. */
async function comeLater(page: Page) {
  const later = await page.context().newPage()
  await page.close()
  return later
}

test('what a guest has typed goes with her, and nothing of hers to whoever signs in later', async ({
  page,
}) => {
  const meeting = '/Meet/Form?id=5'
  const questionnaire = '/Questionnaire/Detail?id=2'
  const name = (on: Page) => on.getByLabel('姓名')
  const { step } = test

  await page.goto(meeting)
  await name(page).fill('外院护士')
  await press(page, '提交报名')
  await press(page, '确定')
  await page.goto('/Webcast/Form?liveId=2')
  await name(page).fill('外院护士')
  await page.getByLabel('单位').fill('清河县中医医院')
  await press(page, '提交表单')
  await press(page, '去观看')
  await page.goto(questionnaire)
  await unhappy(page).click()
  await draftKept(page)

  const later = await comeLater(page)
  await step('who comes later and only looks at it takes nothing along', async () => {
    await later.goto(questionnaire)
    await expect(unhappy(later)).toBeChecked()
    await signInFirst(later, COLLEAGUE)
    await later.goto(questionnaire)
    await expect(unhappy(later)).not.toBeChecked()
    await later.goto(meeting)
    await expect(name(later)).toHaveValue('周敏')
    await later.goto('/video/detail/2')
    await expect(later.getByRole('button', { name: '去填写' }).first()).toBeVisible()
  })
  await step(
    'what she types herself before she signs in goes along, also after a reload',
    async () => {
      await later.goto('/Setting/MainPage')
      await press(later, '退出登录')
      await later.getByLabel('手机号').waitFor()
      await later.goto(questionnaire)
      await expect(unhappy(later)).not.toBeChecked()
      await unhappy(later).click()
      await draftKept(later)
      await later.reload()
      await signInFirst(later, COLLEAGUE)
      await later.goto(questionnaire)
      await expect(unhappy(later)).toBeChecked()
    },
  )
})

test('whoever comes after a lapse and signs in as nobody finds nothing of hers', async ({
  page,
}) => {
  const { step } = test
  const title = (on: Page) => on.getByLabel('发票抬头')
  const words = (on: Page) => on.getByLabel('您想告诉医生什么？')
  const scales = '/HModule/FormPage?v=1'
  const openScale = async (on: Page) => {
    await on.goto(scales)
    await on.getByRole('button', { name: /(填写|查看)远期生活质量评估/ }).click()
  }
  await signInFirst(page)
  await openScale(page)
  await words(page).fill('睡得不好')
  await press(page, '提交问卷')
  await press(page, '确定')
  await page.goto('/InvoiceTitle/TitleEdit')
  await title(page).fill('云州市第一人民医院')
  await draftKept(page)
  await lapse(page)

  const later = await comeLater(page)
  await step('nobody', async () => {
    // Nor while the platform is slow to say that her login has lapsed.
    const path = '/meetapi/user/userInfo'
    await disturb(later, path, { delay: 4000, times: 2 })
    await later.goto(scales)
    await press(later, '关闭')
    await expect(later.getByText('登录后查看')).toBeVisible()
    await later.goto('/InvoiceTitle/TitleEdit')
    await press(later, '关闭')
    await expect(title(later)).toHaveValue('')
  })
  await step('she herself', async () => {
    await later.reload()
    await signIn(later)
    await expect(title(later)).toHaveValue('云州市第一人民医院')
  })
  await step('a colleague', async () => {
    await lapse(later)
    await later.goto(scales)
    await signIn(later, COLLEAGUE)
    await openScale(later)
    await expect(words(later)).toHaveValue('')
  })
})

const LOGIN = '/meetapi/getMobileToken'

test('a colleague finds nothing of a nurse whose sign-in was answered without her id', async ({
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
  await draftKept(page)
  await page.reload()
  await expect(name).toHaveValue('云州市第一人民医院')
  await lapse(page)
  await press(page, '保存发票')
  await signIn(page, COLLEAGUE)
  await expect(name).toHaveValue('')
  await page.reload()
  await expect(name).toHaveValue('')
})

async function typeLogin(page: Page) {
  await press(page, '密码登录')
  await page.getByLabel('手机号').fill(sampleLogin.phone)
  await page.getByLabel('密码', { exact: true }).fill(sampleLogin.password)
}
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const dialog = (page: Page) => page.getByRole('dialog')

test('a sign-in that she gives up lets nobody in, and a lost one can be sent again', async ({
  page,
}) => {
  await page.goto('/Auth/Login')
  await typeLogin(page)
  await disturb(page, LOGIN, { isLost: true })
  await press(page, '登录')
  await press(page, '同意')
  await expect(page.getByRole('alert')).toHaveText('网络有误')

  await disturb(page, LOGIN, { delay: 1500 })
  const late = page.waitForResponse(`**${LOGIN}`)
  await press(page, '登录')
  await press(page, '随便看看')
  await late
  await tab(page, '我的').click()
  await expect(dialog(page).getByText('您还未登录，请先登录')).toBeVisible()
  await signIn(page)
  await expect(page.getByText('138****0001')).toBeVisible()
})

test('a lapsed login takes nothing away that the app knows, and asks once', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('138****0001').waitFor()
  await lapse(page)
  await tab(page, '首页').click()
  await tab(page, '会议').click()
  await expect(tab(page, '院内')).toBeVisible()

  await tab(page, '我的').click()
  await dialog(page).getByText('登录已过期，请重新登录').waitFor()
  await press(page, '关闭')
  for (const name of ['会议', '首页', '会议', '首页']) await tab(page, name).click()
  await page.waitForTimeout(500)
  await expect(dialog(page)).toBeHidden()

  // Nobody knows her any more: now she is asked.
  await page.goto('/Setting/Security')
  await dialog(page).getByText('登录已过期，请重新登录').waitFor()
  await signIn(page)
  await expect(page.getByText('138****0001')).toBeVisible()
})

test('she signs out with a lapsed login, and finds one form to sign in', async ({ page }) => {
  await page.goto('/user/info')
  await signIn(page)
  await page.getByText('138****0001').waitFor()
  await page.goto('/Setting/MainPage')
  await lapse(page)
  await press(page, '退出登录')
  await expect(page.getByLabel('手机号')).toBeVisible()
  await page.waitForTimeout(500)
  await expect(dialog(page)).toBeHidden()
})
