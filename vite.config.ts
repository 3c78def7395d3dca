import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vite'
import { chunkNamer } from './build/chunks.ts'
import { eagerCompile } from './build/eager-compile.ts'
import { icons } from './build/icons.ts'
import { rpxUnit } from './build/rpx.ts'
import { records } from './build/records.ts'
import { releaseSettings } from './build/release-settings.ts'
import { splashFirst } from './build/splash-first.ts'
import { startSize } from './build/start-size.ts'
import { sandbox } from './sandbox/plugin.ts'

export default defineConfig({
  plugins: [
    vue(),
    icons(),
    rpxUnit(),
    records(),
    eagerCompile(),
    startSize(),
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
      // Lets the start leave out those modules of a service's index that it doesn't use.
      treeshake: { moduleSideEffects: [{ test: /\/src\/service\//, sideEffects: false }] },
      onLog(level, log, print) {
        // The entry page is in the loaders' table and is imported statically on purpose.
        const isExpected =
          log.code === 'INEFFECTIVE_DYNAMIC_IMPORT' && log.message.includes('pages/index/index.vue')
        if (!isExpected) print(level, log)
      },
      output: {
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            { name: chunkNamer(), debugName: 'first-screens', priority: 1 },
            // An icon that several pages share is too small for a file of its own.
            { name: 'icons', test: /icon:/, minShareCount: 2 },
          ],
        },
      },
    },
  },
})
