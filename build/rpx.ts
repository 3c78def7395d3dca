import type { Plugin } from 'vite'

const length = /(?<![\w.-])(-?\d*\.?\d+)rpx\b/g

/** Turns `28rpx` into the `calc()` that browsers understand. */
export const expandRpx = (css: string) => css.replace(length, 'calc($1 * var(--rpx))')

/** Lets style sheets and `<style>` blocks use the `rpx` unit: the screen is 750rpx wide. */
export const rpxUnit = (): Plugin => ({
  name: 'rpx-unit',
  config: () => ({
    css: {
      postcss: {
        plugins: [
          {
            postcssPlugin: 'rpx-unit',
            Once(root) {
              root.walkDecls((declaration) => {
                declaration.value = expandRpx(declaration.value)
              })
            },
          },
        ],
      },
    },
  }),
})
