import { disturb } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const NETWORK = '页面加载失败，请检查网络'
const BROWSER = '浏览器版本过低，请更新微信或手机系统'

const unreadable: Record<string, [came: (script: string) => string, said: string]> = {
  "a Wi-Fi's login page": [() => '<html>请先登录医院 Wi-Fi</html>', NETWORK],
  'part of a script': [(script) => script.slice(0, 1000), NETWORK],
  'a script that this browser is too old for': [() => '[].fromTheFuture()', BROWSER],
}

for (const [name, [came, said]] of Object.entries(unreadable)) {
  test(`${name} ends in a word, and one press asks again`, async ({ page, request }) => {
    // The browser itself reports what it can't read.
    page.removeAllListeners('pageerror')
    const read = async (path: string) => (await request.get(path)).text()
    const [path = ''] = /[^"]+\/index-\w+\.js/.exec(await read('/')) ?? []
    const headers = { 'cache-control': 'max-age=60' }
    await disturb(page, path, { body: came(await read(path)), headers })

    await page.goto('/home')
    await expect(page.getByRole('alert')).toHaveText(said)
    await page.getByRole('button', { name: '重试' }).click()
    await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
  })
}

test('a phone of 2021 shows all kinds of pages', async ({ page }) => {
  await page.addInitScript(() => {
    // What Chromium 88 or iOS 15.0 doesn't know.
    const younger: [object, string][] = [
      [String.prototype, 'at isWellFormed toWellFormed'],
      [Array, 'fromAsync'],
      [Array.prototype, 'at findLast findLastIndex toReversed toSorted toSpliced with'],
      [Object, 'hasOwn groupBy'],
      [Promise, 'withResolvers try'],
      [Crypto.prototype, 'randomUUID'],
      [AbortSignal, 'any timeout'],
      [URL, 'canParse parse'],
      [window, 'structuredClone Iterator'],
    ]
    for (const [type, names] of younger) {
      for (const name of names.split(' ')) Reflect.deleteProperty(type, name)
    }
  })
  await page.goto('/user/info')
  await signIn(page)
  await expect(page.getByText('林晓雯')).toBeVisible()
  await page.getByRole('tab', { name: '会议' }).click()
  await expect(page.getByText('第十二届云州心血管护理学术会议').first()).toBeVisible()
  await page.getByRole('tab', { name: 'Tovi' }).click()
  await page.getByRole('textbox').fill('如何预防压疮')
  await page.keyboard.press('Enter')
  await page.goto('/Questionnaire/Detail?id=3')
  await expect(page.getByLabel('12:00 体温')).toBeVisible()
})
