import { randomUUID } from 'node:crypto'
import { test as base, expect } from '@playwright/test'
import { worldHeader } from '../../../sandbox/worlds.ts'
import { lookBeforeTapping } from './touch'

/** Refused requests and cancelled dialogs reach the app's error handler too, but not as errors. */
const errorLine = /^\[Vue warn\]|^errorHandler\S* \w*(Error|Exception)\b/

/** Nobody goes back from what isn't painted yet, and no thumb is faster than this. */
const awaitThumb = () =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 100)))

export const test = base.extend<{ expectError: (text: RegExp) => void }>({
  extraHTTPHeaders: ({ baseURL: _ }, use) => use({ [worldHeader]: randomUUID() }),

  page: async ({ page }, use) => {
    lookBeforeTapping(page)
    const goBack = page.goBack.bind(page)
    page.goBack = async (options) => {
      await page.evaluate(awaitThumb)
      return goBack(options)
    }
    await use(page)
  },

  expectError: [
    async ({ context }, use) => {
      const errors: string[] = []
      const expected: RegExp[] = []
      context.on('weberror', (event) => errors.push(event.error().stack || String(event.error())))
      context.on('console', (line) => errorLine.test(line.text()) && errors.push(line.text()))

      await use((text) => void expected.push(text))

      const unexpected = errors.filter((error) => !expected.some((text) => text.test(error)))
      expect(unexpected, 'script errors and Vue warnings').toEqual([])
      for (const text of expected) expect(errors).toContainEqual(expect.stringMatching(text))
    },
    { auto: true },
  ],
})
