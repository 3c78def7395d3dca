import { describe, expect, it } from 'vitest'
import type { CouponReceiveDetail, OrderCoupons } from '@/service/coupon'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { availableCoupons } from './book.ts'
import { SAMPLE_GIVE_CODE } from './samples.ts'

const marketing = 'POST /pym-marketing/api'
const envelope = 'POST /pym-activity/api/auth/user/lucky/red/envelope'
const [friend, giver, third] = ['10000006021', '10000006022', '10000006023']

const families = [
  {
    kind: 'platform' as const,
    id: 501,
    give: [`${marketing}/auth/coupon/give_new`, { id: 501, count: 1, recoveryDay: 1 }] as const,
    cancel: `${marketing}/auth/coupon/cancel_give_new`,
    detail: `${marketing}/transform/coupon/give_detail_new`,
    receive: `${marketing}/auth/coupon/give_receive_new`,
  },
  {
    kind: 'gifted' as const,
    id: 507,
    give: [`${envelope}/give/new`, { recordCode: 'R507', num: 1, giveTime: 24 }] as const,
    cancel: `${envelope}/cancel/give/new`,
    detail: `${envelope}/give/detail/new`,
    receive: `${envelope}/give/receive/new`,
  },
]

function startGiving({ kind, id, give, detail }: (typeof families)[number]) {
  const client = createClient()
  client.logIn(giver)
  const activeCode = client.send(give[0], give[1]).data
  return {
    ...client,
    activeCode,
    giverCanPay: () => availableCoupons(client.world, 6022, kind).some((one) => one.id === id),
    friendHolds: () => availableCoupons(client.world, 6021, kind).length,
    view: () => client.send(detail, { activeCode }).data as CouponReceiveDetail,
  }
}

describe.each(families)('a $kind coupon that is being given', (family) => {
  it('cannot pay, keeps its code, and is received once', () => {
    const { send, logIn, activeCode, giverCanPay, friendHolds, view } = startGiving(family)
    const receive = () => send(family.receive, { activeCode }).code
    expect(giverCanPay()).toBe(false)
    expect(send(family.give[0], family.give[1]).data).toBe(activeCode)
    expect(view().hasOwner).toBe(true)
    expect(receive()).not.toBe(0)

    logIn(friend)
    expect([receive(), receive()]).toEqual([0, 500])
    expect(friendHolds()).toBe(1)
    logIn(third)
    expect(view()).toMatchObject({ invalid: true, selfReceive: false })
    logIn(giver)
    expect(send(family.cancel, { id: family.id, activeCode }).code).not.toBe(0)
    expect(giverCanPay()).toBe(false)
  })

  it('comes back when its giver, and nobody else, cancels', () => {
    const { send, logIn, activeCode, giverCanPay } = startGiving(family)
    const cancel = () => send(family.cancel, { id: family.id, activeCode }).code
    logIn(friend)
    expect(cancel()).not.toBe(0)
    logIn(giver)
    expect(cancel()).toBe(0)
    expect(giverCanPay()).toBe(true)
    logIn(friend)
    expect(send(family.receive, { activeCode }).code).not.toBe(0)
  })

  it('comes back when the friend lets the period pass', () => {
    const { send, logIn, world, activeCode, giverCanPay, friendHolds, view } = startGiving(family)
    logIn(friend)
    if (family.kind === 'platform') send(family.receive, { activeCode })
    moveClock(world, day + 1)
    expect(view().invalid).toBe(true)
    expect([giverCanPay(), friendHolds()]).toEqual([true, 0])
  })
})

it("marks an order's coupons by threshold, goods and use elsewhere", () => {
  const { send, logIn } = createClient()
  logIn(giver)
  const buyData = [
    { goodsId: 1001, totalPrice: 499 },
    { goodsId: 1206, totalPrice: 498.99 },
  ]
  const route = `${marketing}/auth/seckill_goods/available_coupon_list`
  const lists = send(route, { buyData, useCouponIds: [502] }).data as OrderCoupons
  const idsWith = (goodsId: number, mark: 'disabled' | 'whetherUse') =>
    lists[goodsId]!.filter((coupon) => coupon[mark]).map(({ couponReceiveId }) => couponReceiveId)
  expect(idsWith(1001, 'disabled')).toEqual([504])
  expect(idsWith(1206, 'disabled')).toEqual([503])
  expect(idsWith(1001, 'whetherUse')).toEqual([502])
})

it('leads the giver of the sample give to the coupon that is being given', () => {
  const { logIn, send } = createClient()
  logIn(third)
  const { data } = send(`${envelope}/give/detail/new`, { activeCode: SAMPLE_GIVE_CODE })
  const { recordCode } = (data as CouponReceiveDetail).giveInfoList![0]!
  expect(send(`${envelope}/record_detail`, { recordCode }).data).toMatchObject({
    activeCode: SAMPLE_GIVE_CODE,
  })
})
