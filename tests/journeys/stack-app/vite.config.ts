/*
 * Builds the small app from this folder, while `@` leads to the main `src`, so it runs the real
 * code.
 */
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vite'
import { icons } from '../../../build/icons.ts'
import { rpxUnit } from '../../../build/rpx.ts'

export default defineConfig({
  root: import.meta.dirname,
  plugins: [vue(), icons(), rpxUnit()],
  resolve: { alias: { '@': fileURLToPath(new URL('../../../src', import.meta.url)) } },

  logLevel: 'warn',
})
