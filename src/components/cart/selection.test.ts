import { expect, test } from 'vitest'
import type { CartGroup, CartLine } from '@/service/cart'
import { linesOf, tapAll, tapGroup, tapLine } from './selection'
import type { TapResult, Selection } from './selection'
import { cartOf, line, pick } from './test-lines'

const picks = { promotionGoods: [pick], promotionActivityVo: { id: 7, payAmount: 100 } }
const soon = { status: 20 } as const

const apart = '下单商品包含甲、乙时，请分开下单'
const tooLittle = '下单满100元才能换购哦～'
const takenTwice = '加价换购活动目前只能单独提交订单享受优惠哦～'
const notYet = '商品暂未开售'
const notYetSome = '包含未开售商品无法结算'

const seen = ({ selection, message }: TapResult) => [[...selection].sort(), message]

test.each<[string, CartGroup[], number[], number, number[], string?]>([
  ['takes a line', cartOf([line(1), line(2)]), [1], 2, [1, 2]],
  ['gives one back unasked', cartOf([line(1, soon)], [line(2)]), [1, 2], 1, [2]],
  ['stays in its group', cartOf([line(1)], [line(2)]), [1], 2, [1], apart],
  ['takes what comes later', cartOf([line(1, soon)]), [], 1, [1], notYet],
  ['asks for the amount', cartOf([line(1, { ...picks, price: 99.99 })]), [], 1, [], tooLittle],
  ['counts in cents', cartOf([line(1, { ...picks, price: 33.34, nums: 3 })]), [], 1, [1]],
  [
    'needs it for picks only',
    cartOf([line(1, { ...picks, price: 1, promotionGoods: [] })]),
    [],
    1,
    [1],
  ],
  [
    'takes along once',
    cartOf([line(1, picks), line(2, { ...picks, goodsId: 10 })]),
    [1],
    2,
    [1],
    takenTwice,
  ],
  ['minds only the same goods', cartOf([line(1, picks), line(2, picks)]), [1], 2, [1, 2]],
  [
    'minds only lines with picks',
    cartOf([line(1, picks), line(2, { goodsId: 10 })]),
    [1],
    2,
    [1, 2],
  ],
  [
    'names the group first',
    cartOf([line(1)], [line(2, { ...picks, price: 1 })]),
    [1],
    2,
    [1],
    apart,
  ],
])('a tap on a line %s', (_name, groups, before, id, after, message) => {
  const tapped = linesOf(groups).find((one) => one.id === id)!
  expect(seen(tapLine(groups, new Set(before), tapped))).toEqual([after, message])
})

const dear = line(2, { ...picks, price: 1 })

test.each<[string, Selection, number, number[], string?]>([
  ['takes all in, whatever they are', new Set([1]), 0, [1, 2, 3]],
  ['gives all back', new Set([1, 2, 3]), 0, []],
  ['stays alone', new Set([1]), 1, [1], apart],
  ['leaves other groups alone', new Set([1, 4]), 1, [1]],
])('a tap on a group %s', (_name, selection, index, after, message) => {
  const groups = cartOf([line(1), dear, line(3, soon)], [line(4)])
  expect(seen(tapGroup(groups, selection, groups[index]!))).toEqual([after, message])
})

test.each<[string, CartLine[], number[], number[], string?]>([
  ['takes all in', [line(1), line(2)], [2], [1, 2]],
  ['gives all back', [line(1), line(2, soon)], [1, 2], []],
  ['tells what comes later', [line(1), line(2, soon)], [], [1, 2], notYetSome],
  ['leaves out what costs too little', [line(1), dear, line(3)], [], [1, 3], tooLittle],
  ['takes along once', [line(1, picks), line(2, { ...picks, goodsId: 10 })], [], [1], takenTwice],
  [
    'keeps what was chosen first',
    [line(1, { ...picks, goodsId: 20 }), line(2, picks)],
    [2],
    [2],
    takenTwice,
  ],
])('a tap on all %s', (_name, lines, before, after, message) => {
  expect(seen(tapAll(lines, new Set(before)))).toEqual([after, message])
})
