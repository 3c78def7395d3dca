/*
 * Covers names of one to seven characters, with a blank and an emoji.
 */
import { expect, test } from 'vitest'
import { handleHideNick } from './nick'

test.each([
  ['林', '林'],
  ['林 木', '林*'],
  ['一颗大柚子', '一***子'],
  ['橘子味的汽水啊', '橘***啊'],
  ['阿🍐妈', '阿*妈'],
])('an anonymous room shows %s as %s', (nick, masked) => {
  expect(handleHideNick(nick, 1)).toBe(masked)
})
