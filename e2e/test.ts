import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server'

/** Every journey has a local platform of its own, and fails on an uncaught error of the page. */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it that nothing is needed
  baseURL: async ({}, use) => {
    const { port, close } = await startSandbox({ port: 0, webRoot: 'dist/web', isLoose: true })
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
