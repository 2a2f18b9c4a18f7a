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
  retries: 2, // repeats failed tests, because a test can take too long on a busy computer
  timeout: 60_000,
  expect: { timeout: 30_000 }, // in ms; enough time to launch the application on a busy computer
  use: {
    viewport: { width: 390, height: 844 },
    launchOptions: { executablePath: findBrowser() },
    permissions: ['notifications'], // prevents the application from asking for this permission
    trace: { mode: 'retain-on-failure', screenshots: false }, // screenshots would make the tests slower
    screenshot: 'only-on-failure',
  },
})
