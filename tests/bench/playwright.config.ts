import { defineConfig } from '@playwright/test'
import { chromium } from '../../build/chromium.ts'

const port = 5199
const vite = (command: string) => `npx vite ${command} --config tests/bench/vite.config.ts`

export default defineConfig({
  testMatch: 'bench.ts',
  reporter: [['line']],
  timeout: 120_000,
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    launchOptions: { executablePath: chromium() },
  },
  webServer: {
    command: `${vite('build')} && ${vite('preview')} --port ${port} --strictPort`,
    cwd: '../..',
    port,
  },
})
