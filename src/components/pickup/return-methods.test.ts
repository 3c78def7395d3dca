/*
 * Checks which return methods an after-sale answer leads to, and how the return address is taken
 * apart. Each method is flattened to its channel plus its hint, so one string shows order,
 * presence and hint together.
 */
import { expect, test } from 'vitest'
import type { AftersaleAnswer } from '@/service/aftersale'
import { returnAddress, returnMethods } from './return-methods'

const offer = {
  pickUpConfig: [{ pickChannel: 'KDN' }, { pickChannel: 'SF' }],
  returnPackageHint: '勿寄到付',
}

// The hint appears only in the first row, where self-return stands beside pickup channels.
test.each<[Partial<AftersaleAnswer>, string]>([
  [{ showPick: 1, showSelfBack: 1 }, 'KDN SF self勿寄到付'],
  [{ showPick: 1 }, 'KDN SF'],
  [{ showPick: 0, showSelfBack: 1 }, 'self'],
  [{ showPick: 0 }, ''],
])('%o offers "%s"', (flags, offered) => {
  const methods = returnMethods({ ...offer, ...flags })
  expect(methods.map(({ pickChannel, hint = '' }) => pickChannel + hint).join(' ')).toBe(offered)
})

test('the instructions start after the marker, and a comma does not cut the place', () => {
  // The first two commas split off name and phone; the third belongs to the place.
  const backTransportAddr = { optLog: '商家推送寄回地址请附纸条', remark: '仓库,100,云仓路,2号库' }
  expect(returnAddress({ backTransportAddr })).toMatchObject({
    instructions: '请附纸条',
    place: '云仓路,2号库',
  })
  expect(returnAddress({ backTransportAddr: { optLog: '请附纸条' } }).instructions).toBe('请附纸条')
})
