// A set-up file of every unit test: a script error or Vue warning fails the test that caused it.
import { types } from 'node:util'
import { afterAll, afterEach } from 'vitest'

const errors: unknown[] = []
const expected: (string | RegExp)[] = []

/** Also true for errors of Node and happy-dom, which come from outside the test's context. */
export const isError = (value: unknown): value is Error =>
  types.isNativeError(value) || value instanceof Error

export const recordError = (error: unknown) => void errors.push(error)

/** The test must cause a script error or Vue warning with this text, and does not fail of it. */
export const expectError = (text: string | RegExp) => void expected.push(text)

const textOf = (error: unknown) =>
  isError(error) ? String(error) : JSON.stringify(error) || 'undefined'

const matches = (error: unknown, text: string | RegExp) =>
  typeof text === 'string' ? textOf(error).includes(text) : text.test(textOf(error))

function failOnErrors() {
  const [seen, wanted] = [errors.splice(0), expected.splice(0)]
  for (const error of seen) {
    if (wanted.some((text) => matches(error, text))) continue
    throw isError(error) ? error : new Error(`Unhandled rejection: ${textOf(error)}`)
  }
  const missing = wanted.find((text) => !seen.some((error) => matches(error, text)))
  if (missing) throw new Error(`The expected error ${missing} did not occur`)
}

const { warn } = console
console.warn = (...values) => {
  if (String(values[0]).startsWith('[Vue warn]')) recordError(new Error(values[0]))
  warn(...values)
}

const recordEvent = (event: ErrorEvent) => recordError(event.error)
globalThis.addEventListener?.('error', recordEvent)
process.on('unhandledRejection', recordError)

afterEach(failOnErrors)

afterAll(() => {
  console.warn = warn
  globalThis.removeEventListener?.('error', recordEvent)
  process.off('unhandledRejection', recordError)
  failOnErrors()
})
