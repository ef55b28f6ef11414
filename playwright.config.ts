import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium'

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/setup.ts',
  fullyParallel: true,
  // Journeys often wait, so that one for each core keeps it busy.
  workers: '100%',
  // As long as they take on a slow laptop that does something else, too.
  timeout: 90_000,
  expect: { timeout: 10_000 },
  // A busy machine may be slow for once; the report names every journey that needed a second try.
  retries: process.env.CI ? 1 : 0,
  reporter: [['list'], ['json', { outputFile: 'dist/journeys.json' }]],
  use: {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      // Chromium refuses to start in its sandbox as root.
      chromiumSandbox: process.getuid?.() !== 0,
    },
  },
})
