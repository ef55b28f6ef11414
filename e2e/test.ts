import { test as base, expect } from '@playwright/test'
import { startSandbox } from '../sandbox/server'

/**
 * Every journey has a local platform of its own. A journey fails if the page has an uncaught error, if the
 * platform doesn't know a request, or if the journey changes a response that the page never requests: its path
 * may be misspelt.
 */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright only accepts an object pattern here
  baseURL: async ({}, use) => {
    const platform = await startSandbox({ port: 0, webRoot: 'dist/web', isLoose: true })
    // On some machines, Node asks a name server for "localhost", which can take seconds.
    await use(`http://127.0.0.1:${platform.port}`)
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
