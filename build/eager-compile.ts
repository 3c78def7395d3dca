import type { Plugin } from 'vite'

/**
 * With this first line Chromium compiles a script in the background while it loads. Without it,
 * each function is compiled at its first call, which is while the user waits for a page.
 */
const hint = '//# allFunctionsCalledOnLoad\n'

export const eagerCompile = (): Plugin => ({
  name: 'eager-compile',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = hint + file.code
      }
    },
  },
})
