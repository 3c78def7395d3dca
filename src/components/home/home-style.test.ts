/*
 * Checks how the configured style is merged with the defaults, from unusable JSON to single
 * fields.
 */
import { expect, test } from 'vitest'
import { defaultStyle, merge } from './home-style'

// The first three are parsed as "null", and reading `card` of null then throws; "{banner" already
// fails in parsing. Both ways end in the `catch`.
test.each([undefined, null, '', '{banner', 'null'])('%s gives the default', (text) => {
  expect(merge(text)).toEqual(defaultStyle)
})

// The last column holds only the differences from the default. A null `floor` counts as no floors
// and keeps `search`, but 0 or a null entry throws, which discards the whole configuration,
// `search` included. A sent `floorDefault` is ignored.
test.each([
  ['a number', 5, {}],
  ['a list', [{ search: true }], {}],
  [
    'empty values',
    { banner: { height: 0, mt: 20 } },
    { banner: { ...defaultStyle.banner, mt: 20 } },
  ],
  ['an empty text', { searchText: '', notice: { mode: 0 } }, {}],
  ['unknown fields', { banner: { radius: 8 }, column: null, extra: 1 }, {}],
  [
    'a number as text',
    { banner: { height: '600' } },
    { banner: { ...defaultStyle.banner, height: '600' } },
  ],
  [
    'further fields of the card',
    { card: { enable: true, showProgressIcon: true, progressIcon: 'a.png', bgImg: null } },
    {
      card: {
        enable: true,
        showProgressIcon: true,
        progressIcon: 'a.png',
        bgImg: '',
        subscript: false,
        subscriptImg: '',
      },
    },
  ],
  [
    'a floor',
    { floor: [{ id: 3, bgColor: '#000' }], floorDefault: { bgColor: 'red' } },
    { floor: [{ ...defaultStyle.floorDefault, id: 3, bgColor: '#000' }] },
  ],
  ['no floors', { search: true, floor: null }, { search: true }],
  ['broken floors', { search: true, floor: 0 }, {}],
  ['a broken floor', { search: true, floor: [{ id: 3 }, null] }, {}],
])('%s', (_, sent, changes) => {
  expect(merge(JSON.stringify(sent))).toEqual({ ...defaultStyle, ...changes })
})
