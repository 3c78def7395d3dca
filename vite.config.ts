import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { firstScreen } from './build/first-screen.ts'
import { icons } from './build/icons.ts'
import { records } from './build/records.ts'
import { startChunk } from './build/start-chunk.ts'
import { sandbox } from './sandbox/plugin.ts'

export default defineConfig({
  plugins: [vue(), icons(), records(), firstScreen(), sandbox()],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  server: { port: Number(process.env.PORT) || 5173, strictPort: true },
  build: {
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: ['index.html', 'static/agreement/index.html'],
      output: { codeSplitting: { groups: [{ name: startChunk }] } },
    },
  },
  test: { environment: 'happy-dom', include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'] },
})
