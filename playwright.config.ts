import { join } from 'node:path'
import { defineConfig } from '@playwright/test'
import type { BrowserTestOptions } from './tests/fixtures'
import { findBrowser } from './tools/browser'

const phone = (name: string) => ({
  name,
  testDir: 'tests/phone',
  use: { webRoot: `tests/phone/dist/${name}`, hasTouch: true },
})

export default defineConfig<BrowserTestOptions>({
  testMatch: '**/*.test.ts',
  projects: [
    { name: 'browser', testDir: 'tests', testIgnore: join(__dirname, 'tests/phone/**') },
    phone('ios'),
    phone('android'),
  ],
  fullyParallel: true,
  workers: 4,
  retries: 2, // a busy machine can be late; the report calls such a test flaky
  timeout: 60_000,
  expect: { timeout: 30_000 }, // a busy machine needs longer to start the application
  use: {
    viewport: { width: 390, height: 844 },
    launchOptions: { executablePath: findBrowser() },
    permissions: ['notifications'], // whoever has them off is asked to turn them on
    trace: { mode: 'retain-on-failure', screenshots: false }, // which take a third of the processor's time
    screenshot: 'only-on-failure',
  },
})
