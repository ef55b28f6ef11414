import { Storage } from '@/platform/storage'
import { createShared, useShared } from '@/utils/shared'
import { english } from './english'

type Params = Record<string, unknown>

const KEY = 'app-lang'
const CHINESE = 'zh'

const locale = createShared(CHINESE)

/** Also accepts names such as "en-US". */
function switchTo(name: string) {
  const [code = CHINESE] = name.replaceAll('"', '').toLowerCase().split(/[_-]+/)
  locale.set(code)
}

/** The language of the webcast that was opened last. The app starts in Chinese, whatever is stored. */
export const I18N = {
  get locale() {
    return locale.get()
  },

  async setLanguage(name: string) {
    switchTo(name || CHINESE)
    await Storage.save(KEY, name === 'en' ? 'en' : CHINESE)
  },

  /** Switches to the stored language, and returns it. */
  async getLanguage(): Promise<string> {
    const stored = (await Storage.getText(KEY)) || CHINESE
    switchTo(stored)
    return stored
  },
}

function translate(code: string, text: string, params: Params = {}) {
  const found = (code === 'en' && english.get(text)) || text
  return found.replace(/\{(\w+)\}/g, (_, name) => {
    const value = params[name]
    return value || value === 0 ? String(value) : ''
  })
}

/** Translates a text into the current language. The param `name` replaces "{name}" in it. */
export const lang = (text: string, params?: Params) => translate(locale.get(), text, params)

/** Returns a `lang` for components, which re-render when the language changes. */
export function useLang(): typeof lang {
  const current = useShared(locale)
  return (text, params) => translate(current, text, params)
}
