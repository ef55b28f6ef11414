import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server'

/**
 * Every journey has a local platform of its own, and fails on an uncaught error of the page. It also fails
 * when it has disturbed a path that the page never asked for, which may be misspelt.
 */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it that nothing is needed
  baseURL: async ({}, use) => {
    const { port, close } = await startSandbox({ port: 0, webRoot: 'dist/web', isLoose: true })
    const site = `http://localhost:${port}`
    await use(site)
    const unmet = await (await fetch(`${site}/sandbox/next`)).json()
    await close()
    expect(unmet).toEqual([])
  },
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await use(page)
    expect(errors).toEqual([])
  },
})

export { expect }
