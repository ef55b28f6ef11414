/*
 * Checks that the app starts, or at least explains itself, under bad conditions. The table holds
 * faulty replacements for the app's main script, and the loop turns each row into a test: the page
 * must show the row's message, and a press on the retry button must then bring up the real app.
 * The last test takes newer functions out of the browser and walks through the main pages.
 */
import { changeResponse } from './platform'
import { signIn } from './signIn'
import { expect, test } from './test'

const NETWORK = '页面加载失败，请检查网络'
const BROWSER = '浏览器版本过低，请更新微信或手机系统'

/**
 * Each row builds the faulty body from the real script. A body that can't even be parsed, such as
 * HTML or the first 1000 characters, counts as a network problem; one that parses but calls a
 * missing function counts as an old browser.
 */
const unreadable: Record<string, [bodyOf: (script: string) => string, message: string]> = {
  'the login page of a Wi-Fi network': [() => '<html>请先登录医院 Wi-Fi</html>', NETWORK],
  'half a script': [(script) => script.slice(0, 1000), NETWORK],
  'a script that needs a newer browser': [() => '[].fromTheFuture()', BROWSER],
}

for (const [name, [bodyOf, message]] of Object.entries(unreadable)) {
  test(`a visitor who gets ${name} instead of the app sees an error, and can try again`, async ({
    page,
    request,
  }) => {
    // The browser reports an error for each script that it can't run.
    page.removeAllListeners('pageerror')
    const read = async (path: string) => (await request.get(path)).text()
    // The name of the script contains a changing part, so the path is read from the start page,
    // for example "/assets/index-a1B2.js" up to the closing quote.
    const [path = ''] = /[^"]+\/index-\w+\.js/.exec(await read('/')) ?? []
    // The browser may keep the faulty body for 60 seconds, so the retry also has to get past its
    // cache.
    const headers = { 'cache-control': 'max-age=60' }
    await changeResponse(page, path, { body: bodyOf(await read(path)), headers })

    await page.goto('/home')
    await expect(page.getByRole('alert')).toHaveText(message)
    await page.getByRole('button', { name: '重试' }).click()
    await expect(page.getByRole('link', { name: '智能会议' })).toBeVisible()
  })
}

test('a nurse can use the app on a phone of 2021', async ({ page }) => {
  await page.addInitScript(() => {
    // Chromium 88 or iOS 15.0 lacks these functions.
    const newer: [object, string][] = [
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
    // Runs before the scripts of the page. Deleting a function that this browser lacks anyway does
    // no harm.
    for (const [type, names] of newer) {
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
