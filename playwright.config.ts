import { defineConfig } from '@playwright/test'
import { chromium } from './build/chromium.ts'

const port = 5198

/** The journeys have a world of their own, new for every run. */
const world = '.sandbox/journeys'

export default defineConfig({
  testDir: 'tests/journeys',
  workers: 1,
  reporter: [['list']],
  forbidOnly: Boolean(process.env.CI),
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    trace: 'retain-on-failure',
    launchOptions: { executablePath: chromium() },
  },
  webServer: {
    command: `rm -rf ${world} && npx vite --bypass-lock`,
    env: { PORT: String(port), SANDBOX_DIR: world },
    port,
  },
})
