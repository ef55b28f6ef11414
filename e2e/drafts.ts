import type { Page } from '@playwright/test'

/** Waits until the device has stored what was typed into a form. Call it before a reload. */
export const waitForDraft = (page: Page) =>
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

/**
 * Returns the encrypted value that the device stores under a key with this ending. The value is different after
 * each change.
 */
export const storedValue = (page: Page, keyEnding: string) =>
  page.evaluate(
    (ending) =>
      new Promise<string>((resolve) => {
        const opening = indexedDB.open('orvanta-crypt')
        opening.onsuccess = () => {
          const entries = opening.result.transaction('entries').objectStore('entries')
          const keys = entries.getAllKeys()
          keys.onsuccess = () => {
            const key = keys.result.find((one) => String(one).endsWith(ending)) ?? ending
            const value = entries.get(key)
            value.onsuccess = () => resolve(JSON.stringify(value.result, toText))
          }
        }
        const toText = (_: string, value: unknown) =>
          value instanceof ArrayBuffer || ArrayBuffer.isView(value)
            ? String(new Uint8Array(value instanceof ArrayBuffer ? value : value.buffer))
            : value
      }),
    keyEnding,
  )
