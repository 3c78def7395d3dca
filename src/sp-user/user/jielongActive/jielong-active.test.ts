import {
  addresses,
  answer,
  buttons,
  logIn,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { serverClock } from '@/utils/server-time'
import JielongActive from '../jielongActive.vue'

const [detail, goods, burn] = ['/detail/1', '/goods_list/1', '/burn/1']

const relay = {
  id: 1,
  state: 20,
  discharge: 1,
  solitaireNum: 600,
  topicClap: '燃放',
  topicName: '爆竹',
  stepRewardList: [100, 500, 1000].map((reachCondition, id) => ({
    id,
    reachCondition,
    rewardContent: { type: 'lottery', id: 77, desc: `奖${reachCondition}` },
  })),
}

function open(fields = {}) {
  answer(detail, { ...relay, ...fields })
  return openPage(JielongActive, '/sp-user/user/jielongActive?jielongId=1')
}

beforeEach(() => {
  logIn()
  answer(goods, { list: [{ id: 5, title: '蜡烛' }], have: true, pk: '' })
})

test.each([
  [{}, ''],
  [{ userBurn: true }, '您已成功燃放爆竹，活动结束预计可获得奖100奖500'],
  [{ userBurn: true, awardRule: 1 }, '您已成功燃放爆竹，活动结束预计可获得奖500'],
  [{ state: 30, awardRule: 1 }, '已为您自动燃放爆竹，已获得如下奖励奖500去查看'],
  [{ state: 30, discharge: 2, userBurn: true }, ''],
])('the rewards of %j', async (fields, card) => {
  await open(fields)
  expect(texts('.jielong-awards-card').join().replace(/\s/g, '')).toBe(card)
})

test("a won lottery opens by its own id, not by the step's", async () => {
  await open({ state: 30, awardRule: 1 })
  await tap('去查看')
  expect(addresses().at(-1)).toBe('/sp-user/user/trantabledraw?lotteryId=77')
})

test('an animation that is closed by a tap reloads once', async () => {
  await open({ topicClapGifImage: 'bang.gif' })
  await tap('立即燃放爆竹')
  await tap('关闭')
  await settle(3000)
  expect([sent(detail).length, texts('.campaign-goods-line h3')]).toEqual([2, ['蜡烛']])
  expect(text('.jielong-goods-card')).not.toContain('加载更多')
})

test('a refused action can be tried again, and a counted one cannot', async () => {
  await open()
  answer(burn, refusal('活动太火爆'))
  await tap('立即燃放爆竹')
  await settle(1000)
  answer(burn, null)
  answer(detail, { ...relay, userBurn: true })
  await tap('立即燃放爆竹')
  expect(toast()).toBe('参与活动成功')
  expect(buttons()).not.toContain('立即燃放爆竹')
})

test('the start of the relay loads it again', async () => {
  await open({ state: 10, startTime: serverClock.time + 5000 })
  expect(text('.jielong-main-card')).toContain('距开始')
  answer(detail, relay)
  await settle(7000)
  expect(text('.jielong-main-card')).toContain('立即燃放爆竹')
})
