/*
 * Checks that emoji stay whole and that text which can't be decoded, such as a lone %, comes back
 * unchanged.
 */
import { expect, test } from 'vitest'
import { $decodeChineseChar, $encodeChineseChar, $unicodeSplit } from './text'

test('an emoji is one character', () => {
  expect($unicodeSplit('林😀a')).toEqual(['林', '😀', 'a'])
})

test('decoding reverses encoding and leaves invalid escapes alone', () => {
  expect($decodeChineseChar($encodeChineseChar('包 100%&'))).toBe('包 100%&')
  expect($decodeChineseChar('包 100%')).toBe('包 100%')
})
