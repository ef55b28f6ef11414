import type { Locator, Page, Route } from '@playwright/test'
import type { ResponseChange } from '../sandbox/control'
import { sampleLogin } from '../sandbox/users'
import { expect } from './test'

/** Clicks the only button with this name on the page, or in a part of it. */
export const clickButton = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole('button', { name, exact: true }).click()

async function control(page: Page, command: 'next' | 'expire' | 'clock', data: object) {
  expect(await page.request.post(`/sandbox/${command}`, { data })).toBeOK()
}

/** Delays, replaces or loses the next response of a path. The journey fails if the page never requests it. */
export const changeResponse = (page: Page, path: string, change: ResponseChange) =>
  control(page, 'next', { path, ...change })

/**
 * The server refuses a request, and the page shows "重试" until somebody presses it. A request without an answer is
 * repeated by the app itself, at a random moment.
 */
export const REFUSAL: ResponseChange = { body: { code: 1, msg: '服务器繁忙' } }

/** Holds back the responses of a path until the returned function is called. */
export async function holdResponses(page: Page, path: string): Promise<() => void> {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(`**${path}`, async (route) => {
    const response = await route.fetch()
    await released
    await route.fulfill({ response })
  })
  return release
}

/** Holds back the next request of a path until the returned function is called. */
export async function holdRequest(page: Page, path: string): Promise<() => void> {
  let release = () => {}
  const keep = (route: Route) => {
    release = () => route.continue()
  }
  await page.route(`**${path}`, keep, { times: 1 })
  return () => release()
}

/** Lets the login of a user expire on every device. */
export const expireLogin = (page: Page, phone = sampleLogin.phone) =>
  control(page, 'expire', { phone })

/** Sets the clock of the local platform ahead of the real time. */
export const setClockAhead = (page: Page, minutes: number) => control(page, 'clock', { minutes })
