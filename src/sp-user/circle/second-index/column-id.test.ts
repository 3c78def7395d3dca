/*
 * Runs readColumnId over plain, listed and percent-encoded ids, and over empty, malformed or
 * absent text.
 */
import { expect, test } from 'vitest'
import { readColumnId } from './column-id'

test.each([
  ['11', 11],
  ['[1,12]', 12],
  ['%5B1%2C12%5D', 12],
  ['', ''],
  ['[]', ''],
  ['null', ''],
  ['abc', ''],
  [undefined, ''],
])('the column in the query %j is %j', (text, id) => expect(readColumnId(text)).toBe(id))
