/*
 * Runs taps on a line, a group and select-all through tables of small carts. Each row gives the
 * selection before the tap, and the ids and message expected after it. The functions under test
 * return a new result and need no page, so a row is complete in itself.
 */
import { expect, test } from 'vitest'
import type { CartGroup, CartLine } from '@/service/cart'
import { linesOf, tapAll, tapGroup, tapLine } from './selection'
import type { TapResult, Selection } from './selection'
import { cartOf, line, pick } from '@tests/support/fixtures/cart'

/**
 * A fixture line costs 100, so with these picks it just reaches the threshold. Rows that need a
 * miss lower the price.
 */
const picks = { promotionGoods: [pick], promotionActivityVo: { id: 7, payAmount: 100 } }
const upcoming = { status: 20 } as const

/**
 * Names all groups of the cart, not only those with selected lines.
 */
const mixedGroups = '下单商品包含甲、乙时，请分开下单'
const belowThreshold = '下单满100元才能换购哦～'
const duplicatePicks = '加价换购活动目前只能单独提交订单享受优惠哦～'
const notOnSale = '商品暂未开售'
const someNotOnSale = '包含未开售商品无法结算'

/**
 * Sorted, because a selection keeps the order of the taps, which the rows do not state. A row
 * without a message expects undefined.
 */
const outcome = ({ selection, message }: TapResult) => [[...selection].sort(), message]

test.each<[string, CartGroup[], number[], number, number[], string?]>([
  ['selects it', cartOf([line(1), line(2)]), [1], 2, [1, 2]],
  ['unselects it without checks', cartOf([line(1, upcoming)], [line(2)]), [1, 2], 1, [2]],
  ['refuses another group', cartOf([line(1)], [line(2)]), [1], 2, [1], mixedGroups],
  ['selects an upcoming line with a warning', cartOf([line(1, upcoming)]), [], 1, [1], notOnSale],
  [
    'refuses picks below the threshold',
    cartOf([line(1, { ...picks, price: 99.99 })]),
    [],
    1,
    [],
    belowThreshold,
  ],
  ['compares in cents', cartOf([line(1, { ...picks, price: 33.34, nums: 3 })]), [], 1, [1]],
  [
    'ignores the threshold without picks',
    cartOf([line(1, { ...picks, price: 1, promotionGoods: [] })]),
    [],
    1,
    [1],
  ],
  [
    'allows picks once per product',
    cartOf([line(1, picks), line(2, { ...picks, goodsId: 10 })]),
    [1],
    2,
    [1],
    duplicatePicks,
  ],
  ['allows picks on different products', cartOf([line(1, picks), line(2, picks)]), [1], 2, [1, 2]],
  [
    'allows the same product without picks',
    cartOf([line(1, picks), line(2, { goodsId: 10 })]),
    [1],
    2,
    [1, 2],
  ],
  [
    'checks the group before the picks',
    cartOf([line(1)], [line(2, { ...picks, price: 1 })]),
    [1],
    2,
    [1],
    mixedGroups,
  ],
])('a tap on a line %s', (_name, groups, before, id, after, message) => {
  const tapped = linesOf(groups).find((one) => one.id === id)!
  expect(outcome(tapLine(groups, new Set(before), tapped))).toEqual([after, message])
})

/**
 * With a total of 1 it is far below its threshold of 100. A tap on its group selects it
 * nevertheless, while select-all leaves it out.
 */
const cheap = line(2, { ...picks, price: 1 })

test.each<[string, Selection, number, number[], string?]>([
  ['selects all its lines without checks', new Set([1]), 0, [1, 2, 3]],
  ['unselects all lines', new Set([1, 2, 3]), 0, []],
  ['refuses while another group is selected', new Set([1]), 1, [1], mixedGroups],
  ['unselects only that group', new Set([1, 4]), 1, [1]],
])('a tap on a group %s', (_name, selection, index, after, message) => {
  const groups = cartOf([line(1), cheap, line(3, upcoming)], [line(4)])
  expect(outcome(tapGroup(groups, selection, groups[index]!))).toEqual([after, message])
})

test.each<[string, CartLine[], number[], number[], string?]>([
  ['selects all lines', [line(1), line(2)], [2], [1, 2]],
  ['unselects all lines', [line(1), line(2, upcoming)], [1, 2], []],
  ['warns of upcoming lines', [line(1), line(2, upcoming)], [], [1, 2], someNotOnSale],
  ['skips lines below their threshold', [line(1), cheap, line(3)], [], [1, 3], belowThreshold],
  [
    'allows picks once per product',
    [line(1, picks), line(2, { ...picks, goodsId: 10 })],
    [],
    [1],
    duplicatePicks,
  ],
  [
    'keeps the line that was selected first',
    [line(1, { ...picks, goodsId: 20 }), line(2, picks)],
    [2],
    [2],
    duplicatePicks,
  ],
])('select-all %s', (_name, lines, before, after, message) => {
  expect(outcome(tapAll(lines, new Set(before)))).toEqual([after, message])
})
