import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vite'
import { firstScreen } from './build/first-screen.ts'
import { icons } from './build/icons.ts'
import { rpxUnit } from './build/rpx.ts'
import { records } from './build/records.ts'
import { releaseSettings } from './build/release-settings.ts'
import { splashFirst } from './build/splash-first.ts'
import { startChunk } from './build/start-chunk.ts'
import { sandbox } from './sandbox/plugin.ts'

/** Come together when several pages use them: each alone is too small for a file. */
const controls = /\/src\/(qov-ui|components\/(common|skeleton))\/|icon:/

export default defineConfig({
  plugins: [
    vue(),
    icons(),
    rpxUnit(),
    records(),
    firstScreen(),
    splashFirst(),
    releaseSettings(),
    sandbox(),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  server: { port: Number(process.env.PORT) || 5173, strictPort: true },
  build: {
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: ['index.html', 'static/agreement/index.html'],
      output: {
        codeSplitting: {
          groups: [
            { name: startChunk, priority: 1 },
            { name: 'controls', test: controls, minShareCount: 3 },
          ],
        },
      },
    },
  },
})
