import { afterEach, expect, it, vi } from 'vitest'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { coupons } from '../coupons/book.ts'
import { giftsOf } from '../gifts/won-gifts.ts'

afterEach(() => vi.useRealTimers())

function start() {
  vi.setSystemTime('2030-04-16T23:50:00+08:00')
  const shop = startShopping()
  const path = 'GET /pym-moments/api/auth/sign_in_promotion'
  return {
    ...shop,
    signIn: (signInPromotionId: number) => shop.send(`${path}/sign_in`, { signInPromotionId }),
    run: () => shop.send(`${path}/current/start/activity`).data,
  }
}

it('pays once a day by the shop’s clock, and a missed day ends the run', () => {
  const { world, signIn, run, points } = start()
  expect(signIn(1).data).toMatchObject([{ value: 5 }, { value: 20, condition: 3 }])
  expect(signIn(1).msg).toBe('今天已经签到过了')
  expect(points()).toBe(5225)

  moveClock(world, 20 * 60_000)
  expect(signIn(1).data).toMatchObject([{ value: 5 }])
  expect(run()).toMatchObject({ signInDayNum: 4, todaySignIn: true })
  moveClock(world, 2 * day)
  expect(run()).toMatchObject({ signInDayNum: 0, todaySignIn: false })
})

it('credits the prizes that are left, and none outside the promotion', () => {
  const { world, signIn } = start()
  const counts = () => [coupons(world).length, giftsOf(world, 6022).length]
  const [couponCount, giftCount] = counts()
  expect(signIn(2).data).toMatchObject([{ result: '发放成功', qty: 2 }, { result: '发放失败' }])
  expect(counts()).toEqual([couponCount! + 2, giftCount])
  expect([signIn(4).msg, signIn(5).msg]).toEqual(['不在活动时间内', '不在活动时间内'])
})
