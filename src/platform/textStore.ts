export type TextStore = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  getAllKeys(): Promise<readonly string[]>
}

/** Keeps its entries until the browser's tab is closed, or in the apps, until the app is closed. */
export type TabStore = Omit<TextStore, 'getAllKeys'>
