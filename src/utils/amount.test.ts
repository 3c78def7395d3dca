/*
 * Pins down which raw values count as amounts; 1.005 must give 101 cents although `1.005 * 100`
 * falls just below 100.5.
 */
import { expect, it } from 'vitest'
import { readAmount, toCents } from './amount'

it.each([
  [12.5, 12.5, 1250],
  ['12.50', 12.5, 1250],
  [0, 0, 0],
  [1.005, 1.005, 101],
  [19.9, 19.9, 1990],
  [null, undefined, 0],
  [' ', undefined, 0],
  ['null', undefined, 0],
])('reads %j as %j yuan and %j cents', (raw, yuan, cents) => {
  expect([readAmount(raw), toCents(raw)]).toEqual([yuan, cents])
})
