import { defineConfig } from '@playwright/test'
import { chromium } from './build/chromium.ts'

export default defineConfig({
  testDir: 'tests/journeys',
  globalSetup: './tests/journeys/support/server.ts',
  outputDir: process.env.JOURNEYS_OUTPUT ?? 'test-results',
  fullyParallel: true,
  reporter: [['list']],
  forbidOnly: Boolean(process.env.CI),
  // Of a journey that passes only the second time, the report says "flaky".
  retries: process.env.CI ? 1 : 0,
  // Generous, so that a busy machine fails no journey; a passing one never waits this long.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: chromium() },
  },
  projects: [
    { name: 'production', use: { baseURL: process.env.JOURNEYS_URL } },
    {
      name: 'development',
      testMatch: 'every-page.spec.ts',
      use: { baseURL: process.env.JOURNEYS_DEVELOPMENT_URL },
    },
  ],
})
