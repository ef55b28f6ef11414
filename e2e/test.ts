import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server'

/**
 * Every journey has a local platform of its own. It fails on an uncaught error of the page, on a request
 * without an answer, and when it disturbs a path that the page never asks for, which may be misspelt.
 */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it that nothing is needed
  baseURL: async ({}, use) => {
    const platform = await startSandbox({ port: 0, webRoot: 'dist/web', isLoose: true })
    await use(`http://localhost:${platform.port}`)
    await platform.close()
    expect(platform.findMistakes()).toEqual([])
  },
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await use(page)
    expect(errors).toEqual([])
  },
})

export { expect }
