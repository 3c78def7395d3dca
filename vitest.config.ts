import { fileURLToPath } from 'node:url'
import { defineConfig, mergeConfig } from 'vitest/config'
import viteConfig from './vite.config.ts'

export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      alias: { '@tests': fileURLToPath(new URL('tests', import.meta.url)) },
      include: ['{src,sandbox,build,tests}/**/*.test.ts'],
      environment: 'happy-dom',
      // Each file still gets fresh globals and modules, but happy-dom loads only once per worker.
      pool: 'vmThreads',
      setupFiles: 'tests/support/errors.ts',
      silent: 'passed-only',
      // Generous, so that a busy machine fails no test.
      testTimeout: 30_000,
      hookTimeout: 30_000,
      // Some tests wait for a few real milliseconds, which a busy CI machine can overrun.
      retry: process.env.CI ? 1 : 0,
    },
  }),
)
