import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './run'

/** In order of preference. The first one opens no windows, which saves work. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]

/** Returns the browser that CHROMIUM names, or one on the PATH. If there is none, Playwright uses its own. */
export function findChromium(): string | undefined {
  const folders: string[] = process.env.PATH?.split(delimiter) ?? []
  const found = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)))
  return process.env.CHROMIUM || found.find(existsSync)
}

export async function installChromium() {
  if (findChromium()) return
  console.log('Installing Chromium …')
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) {
    return run('playwright install --only-shell chromium')
  }
  const install = (browser: string) =>
    run(
      `DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends ${browser} fonts-noto-cjk`,
    )
  await run('apt-get update')
  // Older systems have only the package of the full browser.
  await install('chromium-headless-shell').catch(() => install('chromium'))
}
