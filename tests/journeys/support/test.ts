import { randomUUID } from 'node:crypto'
import { test as base, expect } from '@playwright/test'
import { worldHeader } from '../../../sandbox/worlds.ts'

/** Refused requests and cancelled dialogs reach the app's error handler too, but not as errors. */
const errorLine = /^\[Vue warn\]|^errorHandler\S* \w*(Error|Exception)\b/

export const test = base.extend<{ expectError: (text: RegExp) => void }>({
  extraHTTPHeaders: ({ baseURL: _ }, use) => use({ [worldHeader]: randomUUID() }),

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
