/*
 * Runs the web functions for sharing, scanning, paying and titles against a local script in place
 * of WeChat's own. The fake `document` loads that script, which logs its calls in `wx.calls`, and
 * the fake `fetch` logs requests and replies from `answers`. The loaded script stays for the whole
 * run, so the test of a failed load has to come first, and the one that leaves WeChat last.
 */
import { Storage } from './storage'
import { payInBrowser, setMiniProgramTitle, weiXinScan, weiXinShare } from './weChatBrowser.web'

// The mocks read `mockIsWeChat` at each call, so a test can switch it. Jest lets a mock factory
// use outer variables only if their names begin with `mock`.
jest.mock('./browser', () => ({ isWeChat: () => mockIsWeChat, isWeapp: () => mockIsWeChat }))
jest.mock('./webPage', () => ({ pageAddress: () => 'http://site/video/detail/7?a=1#wechat' }))
let mockIsWeChat = true

const SDK = '../../sandbox/files/wechat/sdk.js'
const sdk = () => (globalThis as unknown as { wx: { calls: { name: string }[] } }).wx
const callsOf = (name: string) => sdk().calls.filter((call) => call.name === name)

let isOnline = true
const requests: { param: string }[] = []
/** The server's responses to requests for a signature, in order. The last one is used again and again. */
let answers: unknown[]

Object.assign(globalThis, {
  prompt: jest.fn(),
  confirm: jest.fn(),
  document: {
    createElement: () => ({}),
    head: {
      append({ onload, onerror }: { onload: () => void; onerror: () => void }) {
        if (isOnline) jest.requireActual(SDK)
        setTimeout(isOnline ? onload : onerror)
      },
    },
  },
  async fetch(_: string, { body }: { body: string }) {
    requests.push(JSON.parse(body))
    // With two answers, the first request takes one off and later requests share the other. An
    // answer may be a promise, which holds its request open until the test resolves it.
    const data = await (answers.length > 1 ? answers.shift() : answers[0])
    return { json: async () => ({ code: 0, data }) }
  },
})

beforeEach(() => {
  answers = [{ signature: 'signed' }]
  requests.length = 0
  sdk()?.calls.splice(0)
})

test("after WeChat's script has failed to load, the next call loads it again", async () => {
  isOnline = false
  // `onerror` runs without an event here, so the refusal has no `errMsg` and the message is the
  // bare text.
  await expect(weiXinScan()).rejects.toEqual({ msg: '扫码配置失败' })
  isOnline = true
  expect(await weiXinShare({ title: '直播' })).toBe(true)
})

test('the server signs the address of the shown page, or on iOS of the page opened first', async () => {
  await weiXinShare({})
  await Storage.save('ios-url', 'http://site/home')
  await weiXinShare({})
  // `signPage` prefers this entry to `pageAddress()`, so the tests below would sign the wrong
  // address if it stayed.
  await Storage.delete('ios-url')
  expect(requests.map(({ param }) => param)).toEqual([
    'http://site/video/detail/7?a=1',
    'http://site/home',
  ])
})

test('a title from the server replaces that of the shared page', async () => {
  answers = [{ signature: 'signed', shareTitle: '护理大会', shareLink: '' }]
  await weiXinShare({ title: '直播', description: '今晚八点', link: 'http://site/7' })
  expect(callsOf('updateAppMessageShareData')).toMatchObject([
    { title: '护理大会', desc: '今晚八点', link: 'http://site/7' },
  ])
})

test('a slow response does not replace what a later page shares', async () => {
  let answer = (_data: object) => {}
  answers = [new Promise((resolve) => (answer = resolve)), { signature: 'signed' }]
  const first = weiXinShare({ title: '第一页' })
  await weiXinShare({ title: '第二页' })
  // The second call has raised `lastShare` by now, so the first one gives up before it sets
  // anything.
  answer({ signature: 'signed' })
  expect(await first).toBe(false)
  expect(callsOf('updateTimelineShareData')).toMatchObject([{ title: '第二页' }])
})

test('a scan returns the text, or nothing if the user cancels, and an error says why it failed', async () => {
  jest.mocked(prompt).mockReturnValueOnce('A,7,考官').mockReturnValueOnce(null)
  expect(await weiXinScan()).toBe('A,7,考官')
  expect(await weiXinScan()).toBeUndefined()
  // `signPage` turns null into an empty object, so the page is configured without a signature.
  answers = [null]
  const msg = '扫码配置失败：config:invalid signature'
  await expect(weiXinScan()).rejects.toEqual({ msg })
})

test('a payment counts as paid only when WeChat confirms it', async () => {
  const payment = { timeStamp: '1700000000', paySign: 'signed' }
  jest.mocked(confirm).mockReturnValueOnce(true).mockReturnValueOnce(false)
  expect([await payInBrowser(payment), await payInBrowser(payment)]).toEqual([true, false])
  expect(callsOf('chooseWXPay')[0]).toMatchObject({ ...payment, timestamp: payment.timeStamp })
})

test('outside of WeChat, nothing is requested from the server or from WeChat', async () => {
  mockIsWeChat = false
  await setMiniProgramTitle('问卷')
  expect(await weiXinShare({ title: '直播' })).toBe(false)
  expect([requests, sdk().calls]).toEqual([[], []])
})
