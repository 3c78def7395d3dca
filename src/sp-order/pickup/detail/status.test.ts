/*
 * Checks for the same pickup that the status figure and the freight line agree on what is paid,
 * owed or deducted.
 */
import { expect, test } from 'vitest'
import type { PickupAnswer } from '@/service/pickup'
import { freightLine, statusOf } from './status'

const amounts = { state: 301, totalFee: 14, firstWeightAmount: 12, payableFee: 0 }

// Each row overrides fields of `amounts`. An undefined `payableFee` replaces the 0 there, because
// an unknown fee must not read as nothing to pay.
test.each<[Partial<PickupAnswer>, string | undefined, string]>([
  [{ payableFee: 4 }, '待支付￥4.00', '待支付 ￥4.00'],
  [{ isPay: 1, realPayFee: 4 }, '您已支付￥4.00', '实付 ￥4.00'],
  [{ pickChannel: 'SF' }, '已抵扣首重￥12.00', '已抵扣 ￥12.00'],
  [{ subsidyFee: 10, freightComCode: 'PICC' }, '退换无忧已抵扣￥10.00', '已抵扣 ￥10.00'],
  [{ payableFee: undefined }, undefined, ''],
  [{ state: 104 }, '预估运费￥14.00', '运费以快递实际计量为准'],
])('%o shows "%s" and "%s"', (fields, figure, line) => {
  const pickup = { ...amounts, ...fields }
  expect([statusOf(pickup).figure?.join(''), freightLine(pickup)]).toEqual([figure, line])
})
