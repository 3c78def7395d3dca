import { expect, it } from 'vitest'
import type { GoodsCategory, HomeLive } from '@/service/home'
import type { SeckillGoods } from '@/service/product'
import { hour } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'

const seckill = 'GET /pym-marketing/api/transform/home/seckill'

it.each([611, 621, 631, 651, 701, 702, -1])(
  'divides the goods of activity %d among its categories, and sorts them by price',
  (seckillId) => {
    const { send } = createClient()
    const goods = (fields: object) =>
      send(`${seckill}/goods_list`, { seckillId, selectType: 'other', ...fields })
        .data as SeckillGoods[]
    const [all, ...categories] = send(`${seckill}/goods_cate_list`, { seckillId })
      .data as GoodsCategory[]
    const prices = goods({ cate1Id: all!.cateId, sortType: 3 }).map(({ price }) => Number(price))
    const divided = categories.flatMap(({ cateId }) => goods({ cate1Id: cateId }))

    expect(categories.length).toBeGreaterThan(1)
    expect(prices).toEqual(
      divided.map(({ price }) => Number(price)).sort((one, other) => other - one),
    )
  },
)

it("keeps each user's reservation, and starts the live by the clock", () => {
  const { send, logIn, world } = createClient()
  const lives = 'POST /pym-live/api/auth/live'
  const live = () =>
    (send(`${lives}/find_live_info_by_anchor_id`, { anchorIds: ['72'] }).data as HomeLive[])[0]!
  logIn()
  send(`${lives}/reservation_live`, { liveId: live().id, type: '1' })
  expect(live()).toMatchObject({ liveStatus: 0, isReservation: 1 })
  logIn('10000006022')
  expect(live().isReservation).toBe(0)
  moveClock(world, 3 * hour)
  expect(live().liveStatus).toBe(1)
})
