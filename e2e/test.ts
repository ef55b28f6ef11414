import { join } from 'node:path'
import { test as base, expect } from '@playwright/test'

const SANDBOX = join(__dirname, '../sandbox')

/** The platform keeps its data in its modules: loaded anew, they begin with the sample data. */
function freshPlatform(): typeof import('../sandbox/server') {
  for (const file of Object.keys(require.cache)) {
    if (file.startsWith(SANDBOX)) delete require.cache[file]
  }
  return require('../sandbox/server')
}

/** Every journey has a local platform of its own, and fails on an uncaught error of the page. */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it that nothing is needed
  baseURL: async ({}, use) => {
    const { port, close } = await freshPlatform().startSandbox({ port: 0, webRoot: 'dist/web' })
    await use(`http://localhost:${port}`)
    await close()
  },
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await use(page)
    expect(errors).toEqual([])
  },
})

export { expect }
