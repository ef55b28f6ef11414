/*
 * Sends the app's own requests to a sandbox that runs in the same process, and checks the answers.
 * `beforeAll` starts it on a free port and points `config` at it; after that, `ask` sends requests
 * through the store, and `control` tells the platform to misbehave or to move its clock. The tests
 * share one platform, one store and one session, so a test signs in first if it needs a certain
 * user, and what it changes stays for the tests after it.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import io from 'socket.io-client'
import { BotClient } from '@/api/bot'
import { readToken, session } from '@/api/session'
import { config } from '@/config'
import { getUserInfo, updateUserInfo } from '@/services/auth/account'
import { getCommonLoginCode, loginByPassword, loginOrRegister } from '@/services/auth/signIn'
import { getCaptcha, upload } from '@/services/common'
import { addGood, getCourses, getMainCourseLiveDetail } from '@/services/course/lessons'
import { getCourseOrderInfo, getCourseWxPayInfo } from '@/services/course/purchase'
import { checkAdminCode, getAdminCode } from '@/services/exam/examiner'
import { submitPaper } from '@/services/exam/papers'
import { getMeetInfo } from '@/services/meet/meeting'
import { joinMeet } from '@/services/meet/registration'
import { confirmOrder, getOrderDetail, updateMeetOrder } from '@/services/order/orders'
import type { RequestAction } from '@/services/request'
import {
  type DepartmentMember,
  getDepartmentUserList,
  getSetDetail,
  orderDepartmentUserList,
  updateSetDetail,
} from '@/services/schedule/department'
import { getScheduleList } from '@/services/schedule/weeks'
import { collectArtical } from '@/services/science'
import { getHealthScienceCollect } from '@/services/user'
import { getVipInfo } from '@/services/vip'
import { store } from '@/store'
import { routes } from './api'
import { historyOf } from './chatRoom'
import { articles } from './data/articles'
import { courses, lessonsOf } from './data/courses'
import { journals } from './data/journals'
import { meetings } from './data/meetings'
import { webcasts } from './data/webcasts'
import { sampleLogin, startSandbox } from './server'

/**
 * Resolves to the data of the response, and rejects if the platform refuses the request or the
 * connection fails.
 */
const ask = <Data>(action: RequestAction<Data>) => store.dispatch(action)

/**
 * Known only once the server listens, so it may be read only inside tests and hooks.
 */
let site = ''
let close: () => Promise<void>

// Phones and browsers have these, but Node 20 doesn't.
Object.assign(globalThis, { navigator: {}, WebSocket: jest.requireActual('ws') })

/**
 * Stands for the folder of the web build. `afterAll` deletes it.
 */
const webRoot = mkdtempSync(join(tmpdir(), 'web-'))

beforeAll(async () => {
  // About 3500 characters, because `compression` by default leaves responses under 1 KB as they
  // are, and a test below expects a compressed page.
  writeFileSync(join(webRoot, 'index.html'), `<p>${'Pelura '.repeat(500)}`)
  mkdirSync(join(webRoot, '_expo'))
  writeFileSync(join(webRoot, '_expo/new.js'), '')
  const sandbox = await startSandbox({ port: 0, webRoot })
  close = sandbox.close
  site = `http://127.0.0.1:${sandbox.port}`
  // Changes the shared object instead of replacing it, so that modules which have already imported
  // `config` see the new addresses.
  Object.assign(config, {
    api: `${site}/meetapi`,
    wss: site,
    bot: { id: '1', api: `${site}/bot`, token: 'pat_0' },
  })
})
afterAll(async () => {
  // An open server would keep the test process from ending.
  await close()
  rmSync(webRoot, { recursive: true })
})

const signIn = (phone = sampleLogin.phone) => {
  // The request carries the SHA-256 digest of the password in hexadecimal, not the password.
  const password = createHash('sha256').update(sampleLogin.password).digest('hex')
  return ask(loginByPassword(phone, { password, loginWay: 1 }))
}

/**
 * Doesn't check the status: `fetch` rejects only if the connection fails, so a refused instruction
 * shows up later, as a failed expectation.
 */
const control = (path: string, body: object) =>
  fetch(`${site}/sandbox/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })

test('a new nurse solves the picture puzzle, and signs up with the code that the terminal shows', async () => {
  // Keeps the output quiet and records it, as the code for signing up can only be read there.
  const terminal = jest.spyOn(console, 'info').mockImplementation()
  const phone = '13900000001'
  const size = { canvasWidth: 280, canvasHeight: 140 }
  const missed = await ask(getCaptcha(size))
  // An error of 20 is refused, while 3 is accepted below, so the tolerance lies between them.
  await expect(
    ask(getCommonLoginCode(phone, missed.nonceStr, missed.blockTargetX + 20)),
  ).rejects.toMatchObject({ msg: '验证失败，请重新拖动滑块' })
  const { nonceStr, blockTargetX } = await ask(getCaptcha(size))
  await ask(getCommonLoginCode(phone, nonceStr, blockTargetX + 3))

  // Takes the six digits at the end of the latest message. Nothing else may be printed between the
  // request for the code and this line.
  const smscode = /\d{6}$/.exec(terminal.mock.lastCall?.[0])?.[0]
  const credentials = { smscode, loginWay: 2 }
  await ask(loginOrRegister(phone, credentials))
  // The same code is refused the second time.
  await expect(ask(loginOrRegister(phone, credentials))).rejects.toMatchObject({ code: 1 })

  // She has no name yet, which `requireProfile` answers with code 90. After the update, the same
  // request succeeds.
  await expect(ask(getVipInfo())).rejects.toMatchObject({ code: 90 })
  await ask(updateUserInfo({ userName: '王芳' }))
  expect((await ask(getVipInfo())).vipInfo?.vipStatus).toBe('N')
})

test('a login is renewed while it is used, and tests can let it expire', async () => {
  const { token } = await signIn()
  // The platform runs in this process, so the changed time applies to it as well as to the client.
  // Eleven minutes are enough for the platform to renew the token.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11 * 60 * 1000)
  await ask(getUserInfo())
  later.mockRestore()
  // The new token arrived in the `newtoken` header of the response, and the client has stored it.
  expect(await readToken()).not.toBe(token)

  await control('expire', { phone: sampleLogin.phone })
  // `restApi` sends code 99 when it finds no user for the token. The session then counts as
  // overdue.
  await expect(ask(getUserInfo())).rejects.toMatchObject({ errCode: 99 })
  expect(session.isOverdue).toBe(true)
})

test('an uploaded file can be downloaded again', async () => {
  await signIn()
  const formData = new FormData()
  // The Chinese name and content and the ending in capitals show that the upload survives more
  // than plain ASCII.
  formData.append('file', new File(['凭证'], '凭证.TXT'))
  const { filePath = [] } = await ask(upload({ formData }))
  expect(await (await fetch(filePath[0] ?? '')).text()).toBe('凭证')
})

test('everybody in a chat room receives a message, and the history keeps it', async () => {
  // The texts are percent-encoded. The listener receives them unchanged, while the history holds
  // them decoded.
  const message = { n: '%E6%9E%97', u: 'u2', c: '%E5%A5%BD', d: '08%3A00%3A00' }
  // Without `forceNew`, the client could share one connection between both sockets, as they have
  // the same address.
  const [listener, speaker] = ['u1', 'u2'].map((userId) =>
    io(site, { path: '/socket.io/chatRoom', query: { userId, roomId: 'r1' }, forceNew: true }),
  ) as [SocketIOClient.Socket, SocketIOClient.Socket]
  // Listens before anything is sent, so that the message can't be missed.
  const received = new Promise((resolve) => listener.on('message', resolve))
  listener.on('onlineNum', (count: number) => {
    // The speaker waits until both are in the room. An earlier message could be sent before the
    // listener has joined.
    if (count === 2) speaker.emit('message', JSON.stringify(message))
  })
  expect(await received).toEqual(message)
  expect(historyOf('r1')).toMatchObject([{ userName: '林', msgContent: '好' }])
  listener.close()
  speaker.close()
})

test('the assistant answers a question in spite of failed requests, and reports when it has no answer', async () => {
  // Two requests for the state of a chat will fail. Both chats run at once, so either may be hit,
  // and the client has to ask again.
  await control('next', { path: '/bot/v3/chat/retrieve', status: 502, times: 2 })
  const bot = new BotClient()
  const [answer, failure] = await Promise.all([
    bot.requestChat('u1', '样本量怎么估算？'),
    bot.requestChat('u1', '失败'),
  ])
  expect(answer.chat.status).toBe('completed')
  expect(answer.messages[0]).toMatchObject({ type: 'answer', role: 'assistant' })
  // A chat without an answer still resolves, and its status tells the failure.
  expect(failure.chat.status).toBe('failed')
})

test('tests can replace the next response of a path for one user only', async () => {
  await signIn()
  const path = '/meetapi/user/userInfo'
  // This change is for another user and is set first. If the platform ignored the phone, the next
  // request would get the 502 instead of the message.
  await control('next', { path, phone: '13800000002', status: 502 })
  await control('next', { path, phone: sampleLogin.phone, body: { code: 1, msg: '维护中' } })
  await expect(ask(getUserInfo())).rejects.toMatchObject({ msg: '维护中' })
  // The replacement was used up by the request before, so the real answer is back.
  await expect(ask(getUserInfo())).resolves.toMatchObject({ userName: '林晓雯' })
})

test('tests can cut off the response of a request that was carried out', async () => {
  await signIn()
  const path = '/meetapi/user/updateUserInfo'
  await control('next', { path, isLost: true })
  // The client sees only an error, although the platform has stored the new title. The next
  // request proves that.
  await expect(ask(updateUserInfo({ jobTitle: '护师' }))).rejects.toBeDefined()
  expect((await ask(getUserInfo()))?.jobTitle).toBe('护师')
})

test("an examiner's code expires by the clock of the platform, which tests can set ahead", async () => {
  await signIn('13800000007')
  const { encrypt } = await ask(getAdminCode('1', 60))
  // Accepted now, so that the refusal below can only come from the clock.
  await ask(checkAdminCode(encrypt))
  await control('clock', { minutes: 2 })
  await expect(ask(checkAdminCode(encrypt))).rejects.toMatchObject({ code: 1 })
})

test('the platform stores what a request has changed, and later requests return it', async () => {
  await signIn()
  await ask(collectArtical('110', 'Y'))
  const query = { pageIndex: 1, pageSize: 1, dataType: 3, articalType: 'jkkp' } as const
  expect((await ask(getHealthScienceCollect(query))).list).toMatchObject([{ id: '110' }])

  const order = { courseFid: '3', payWay: 'tenPay', environment: 'WX_HTML' } as const
  const { docNo } = await ask(getCourseOrderInfo(order))
  // The platform refuses a second unpaid order for the same course and sends the first one along.
  // The client continues with that, so the number stays the same.
  expect((await ask(getCourseOrderInfo(order))).docNo).toBe(docNo)
  const payment = await ask(getCourseWxPayInfo(docNo, 'openid'))
  // The second lesson has no video address until the course is paid for.
  expect((await ask(getCourses('3')))[1]?.videoUrl).toBe('')
  // Plays the part of WeChat. `package` has the form `prepay_id=…`, so it serves directly as the
  // query of the address.
  await fetch(`${site}/wechat/pay?${payment.package}`, { method: 'POST' })
  expect((await ask(getCourses('3')))[1]?.videoUrl).toContain('/videos/')
})

test("a meeting shows what has become of the order for the user's fee", async () => {
  await signIn()
  const meeting = () => ask(getMeetInfo('1'))
  // The id of a registration type of this meeting. It decides the fee: 300 is the amount for this
  // type.
  const STUDENT = 2
  await ask(joinMeet('1', STUDENT))
  const { docNo } = await ask(confirmOrder({ meetId: '1', payWay: 'transfer' }))
  expect((await ask(getOrderDetail(docNo))).orderInfo.amount).toBe(300)
  expect(await meeting()).toMatchObject({ money: 300, payStatus: 'JOIN_PAY_WAIT', docNo })

  // Sends the voucher of the transfer, which the organisers then have to accept.
  await ask(updateMeetOrder(docNo, { transferMoney: 300 }))
  expect(await meeting()).toMatchObject({ joinStatus: 'JOIN_UPLOAD_VERIFY' })
  // 25 hours, one more than the day that a review takes. No event marks the order as paid:
  // `ordersOf` does it when the orders are next read.
  await control('clock', { minutes: 25 * 60 })
  expect(await meeting()).toMatchObject({ payStatus: 'JOIN_PAY_OK' })
  expect((await ask(getOrderDetail(docNo))).orderInfo.payStatus).toBe(2)
})

test('a course shows that a nurse likes it, and which of its exams she has passed', async () => {
  await signIn()
  const course = () => ask(getMainCourseLiveDetail('18'))
  // Read first, so that the test doesn't depend on the number in the sample data.
  const likes = Number((await course())?.dianZan)
  await ask(addGood('18', 'course', 'Y'))
  expect(await course()).toMatchObject({ likeStatus: 'Y', dianZan: likes + 1 })

  const answers = [
    { questionId: 'Q1', answer: 'C' },
    { questionId: 'Q2', answer: 'ABC' },
  ]
  // The first two lessons have the same paper.
  await ask(submitPaper('302', answers.slice(1), { courseId: '18-1' }))
  // The first attempt left out Q1 and failed; this one has both answers. The results differ
  // although the paper is the same, so they must be kept by lesson and not by paper.
  await ask(submitPaper('302', answers, { courseId: '18-2' }))
  const lessons = await ask(getCourses('18'))
  expect(lessons.slice(0, 2)).toMatchObject([{ examStatus: 'N' }, { examStatus: 'Y' }])
})

test('a new order of the ward changes nothing else about its members', async () => {
  await signIn('13800000006')
  const members = await ask(getDepartmentUserList({}))
  const reversed = members.toReversed()
  // Sends the whole rows back with new numbers, from 0 for the member who was last.
  await ask(orderDepartmentUserList(reversed.map((one, orderNum) => ({ ...one, orderNum }))))
  const levels = (list: DepartmentMember[]) => list.map(({ userName, level }) => [userName, level])
  // Compares names and levels in sequence, so it fails if either the new order is lost or a level
  // changes.
  expect(levels(await ask(getDepartmentUserList({})))).toEqual(levels(reversed))
})

test('every address in the sample data leads to a file', async () => {
  // As one text, the data can be searched for addresses at any depth.
  const data = JSON.stringify([
    articles,
    courses,
    courses.map(lessonsOf),
    meetings,
    webcasts,
    journals,
  ])
  const addresses = new Set(data.match(/(?<=\{site\})[^"\\]+/g))
  // Without this, a pattern that finds nothing would let the test pass without checking a single
  // address.
  expect(addresses.size).toBeGreaterThan(50)
  const missing = await Promise.all(
    [...addresses].map(async (address) => {
      // For an address without a file, the platform sends `index.html`, always with this header.
      const { headers } = await fetch(site + address)
      return headers.get('cache-control') === 'no-cache' ? address : []
    }),
  )
  // `flat` removes the empty lists of the addresses that were found, so a failure names just the
  // missing ones.
  expect(missing.flat()).toEqual([])
})

test('the web build is sent compressed, and browsers cache only files whose names change with their content', async () => {
  // No file has this path, so the platform answers with `index.html` and leaves the route to the
  // app. Only Brotli is offered, which settles the encoding expected below.
  const page = await fetch(`${site}/course/detail/1`, { headers: { 'accept-encoding': 'br' } })
  expect(await page.text()).toContain('Pelura')
  expect(page.headers.get('content-encoding')).toBe('br')
  expect(page.headers.get('cache-control')).toBe('no-cache')

  const script = await fetch(`${site}/_expo/new.js`)
  expect(script.headers.get('cache-control')).toContain('immutable')
  // A missing script must not be answered with `index.html`, as other paths are, because the
  // browser would get a page in place of the script.
  expect((await fetch(`${site}/_expo/old.js`)).status).toBe(404)
})

test('only a head nurse can change the settings of the schedule, and her ward sees them', async () => {
  await signIn()
  await expect(ask(updateSetDetail({ mode: '1' }))).rejects.toMatchObject({ code: 1 })
  await signIn('13800000006')
  // Differs from the refused mode, so the last check shows which of the two changes was stored.
  await ask(updateSetDetail({ mode: '2' }))
  await signIn()
  expect(await ask(getSetDetail())).toEqual({ mode: '2' })
})

test('the platform refuses invalid requests, and keeps running', async () => {
  await signIn()
  // One body has unreadable dates and the other has none. `as never` gets them past the compiler.
  // The routes' unexpected errors also reach the client with code 1.
  for (const body of [{ queryStartDate: 'x', queryEndDate: 'x' }, {}]) {
    await expect(ask(getScheduleList(body as never))).rejects.toMatchObject({ code: 1 })
  }
  expect((await ask(getUserInfo()))?.userName).toBeDefined()
})

test('no two routes have the same path', () => {
  // Names of parameters don't count: `/getCode/:phone` and `/getCode/:id` both become
  // `/getCode/:`. Express would give such requests to the first route, and the second would never
  // answer.
  const paths = routes.map(({ method, path }) => `${method} ${path.replace(/:\w+/g, ':')}`)
  // `indexOf` finds the first occurrence, so only repetitions remain, and a failure names them.
  expect(paths.filter((path, index) => paths.indexOf(path) !== index)).toEqual([])
})
