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

/** What the device holds in the entry whose name ends so; encrypted, it is another text after each change. */
export const keptFor = (page: Page, name: string) =>
  page.evaluate(
    (end) =>
      new Promise<string>((resolve) => {
        const opening = indexedDB.open('orvanta-crypt')
        opening.onsuccess = () => {
          const entries = opening.result.transaction('entries').objectStore('entries')
          const keys = entries.getAllKeys()
          keys.onsuccess = () => {
            const key = keys.result.find((one) => String(one).endsWith(end)) ?? end
            const value = entries.get(key)
            value.onsuccess = () => resolve(JSON.stringify(value.result, spell))
          }
        }
        const spell = (_: string, value: unknown) =>
          value instanceof ArrayBuffer || ArrayBuffer.isView(value)
            ? String(new Uint8Array(value instanceof ArrayBuffer ? value : value.buffer))
            : value
      }),
    name,
  )
