/*
 * Checks the order, the limit and the storage of the search words, reopening the history to see
 * what was stored.
 */
import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { SearchHistory } from './search-history'

const open = () => reactive(new SearchHistory('goods', 3))

test('keeps the newest words, each once, for the next visit too', () => {
  const history = open()
  // After "d" the limit of 3 drops "a"; the second "b" moves to the front, the empty word is
  // ignored, and " b" counts as a word of its own.
  for (const word of ['a', 'b', 'c', 'd', 'b', '', ' b']) history.add(word)
  expect(history.list).toEqual([' b', 'b', 'd'])
  history.moveToFirst(2)
  history.remove(1)
  expect(open().list).toEqual(['d', 'b'])

  // Taken before the removal, to show that the same array is emptied rather than replaced.
  const { list } = history
  history.removeAll()
  expect(list).toEqual([])
  expect(open().list).toEqual([])
  expect(localStorage.getItem('qov-search-goods')).toBeNull()
})

// Broken JSON and values other than a list count as no history; from a list, the strings are kept.
test.each([
  ['["a', ['new']],
  ['null', ['new']],
  ['"a"', ['new']],
  ['[null,"a",{}]', ['new', 'a']],
])('recovers from the damaged history %s', (stored, words) => {
  localStorage.setItem('qov-search-goods', stored)
  open().add('new')
  expect(open().list).toEqual(words)
})
