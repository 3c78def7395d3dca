/*
 * Runs the benchmarks one after another on an emulated phone, with one web server for each entry
 * of `builds`, which compiles that checkout before serving it.
 */
import { defineConfig } from '@playwright/test'
import { chromium } from '../../build/chromium.ts'
import { builds, project } from './builds.ts'

/**
 * With BENCH_STEPS set, the endurance tests are left out. A second worker would compete for the
 * processor and distort the measured times.
 */
export default defineConfig({
  testMatch: process.env.BENCH_STEPS ? 'bench.ts' : ['bench.ts', 'endurance.ts'],
  workers: 1,
  reporter: [['line']],
  timeout: 0,
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    actionTimeout: 60_000,
    screenshot: 'only-on-failure',
    hasTouch: true,
    isMobile: true,
    launchOptions: { executablePath: chromium() },
  },
  // Every build is served with this checkout's sandbox, so that all get the same answers.
  webServer: builds.map(({ checkout, outDir, port }) => ({
    command: [
      `npx vite build --outDir "${outDir}" --emptyOutDir --logLevel error`,
      `cd "${project}"`,
      `npx vite preview --outDir "${outDir}" --port ${port} --strictPort --bypass-lock`,
    ].join(' && '),
    cwd: checkout,
    env: { SANDBOX_DIR: `${outDir}/sandbox` },
    port,
  })),
})
