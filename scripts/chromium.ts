import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './run'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The browser that CHROMIUM names, else one on PATH, else (undefined) the test tool's own. */
export function findChromium(): string | undefined {
  const folders: string[] = process.env.PATH?.split(delimiter) ?? []
  const found = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)))
  return process.env.CHROMIUM || found.find(existsSync)
}

export async function installChromium() {
  if (findChromium()) return
  console.log('Installing Chromium …')
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  await run(
    isDebianRoot
      ? 'apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends chromium fonts-noto-cjk'
      : 'playwright install chromium',
  )
}
