import type { Page } from '@playwright/test'

/** Waits until the device has kept what was typed into a form: nobody reloads a page that fast. */
export const draftKept = (page: Page) =>
  page.waitForFunction(
    () =>
      new Promise((resolve) => {
        const opening = indexedDB.open('orvanta-crypt')
        opening.onsuccess = () => {
          const keys = opening.result.transaction('entries').objectStore('entries').getAllKeys()
          keys.onsuccess = () => resolve(String(keys.result).includes('/DRAFT_'))
        }
      }),
  )
