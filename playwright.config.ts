import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium'

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/setup.ts',
  fullyParallel: true,
  // Journeys often wait, so each processor core can run one.
  workers: '100%',
  // Enough for a slow laptop that is doing other work, too.
  timeout: 90_000,
  expect: { timeout: 10_000 },
  // A busy machine may be too slow once. The report names every journey that needed a second attempt.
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
