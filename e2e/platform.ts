import type { Locator, Page, Route } from '@playwright/test'
import type { Disturbance } from '../sandbox/control'
import { sampleLogin } from '../sandbox/users'
import { expect } from './test'

/** Presses the only button of this name on the page, or in a part of it. */
export const press = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole('button', { name, exact: true }).click()

async function tell(page: Page, what: 'next' | 'lapse' | 'clock', data: object) {
  expect(await page.request.post(`/sandbox/${what}`, { data })).toBeOK()
}

/** Lets the platform answer the next request of a path late, wrongly or never. A journey that sends none fails. */
export const disturb = (page: Page, path: string, how: Disturbance) =>
  tell(page, 'next', { path, ...how })

/** Holds back the answers of a path until the journey lets them go. */
export async function hold(page: Page, path: string): Promise<() => void> {
  let release = () => {}
  const isReleased = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(`**${path}`, async (route) => {
    const response = await route.fetch()
    await isReleased
    await route.fulfill({ response })
  })
  return release
}

/** Keeps the next request of a path on its way until the journey lets it arrive. */
export async function keepOnItsWay(page: Page, path: string): Promise<() => void> {
  let arrive = () => {}
  const take = (route: Route) => {
    arrive = () => route.continue()
  }
  await page.route(`**${path}`, take, { times: 1 })
  return () => arrive()
}

/** Lets the login of a nurse lapse, on every device. */
export const lapse = (page: Page, phone = sampleLogin.phone) => tell(page, 'lapse', { phone })

/** Sets the platform's clock so far ahead of the world's. */
export const setAhead = (page: Page, minutes: number) => tell(page, 'clock', { minutes })
