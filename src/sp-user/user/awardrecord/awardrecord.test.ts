import { addresses, answer, element, logIn, openPage, sentData, tap, text } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Records from '../awardrecord.vue'

const route = '/sp-user/user/awardrecord'

beforeEach(() => logIn())

test.each([
  ['lotteryId=7', '7'],
  ['type=newType&id=[12,15]', '12,15'],
  ['type=newType', ''],
])('the query %s asks for the records of "%s"', async (query, lotteryId) => {
  await openPage(Records, `${route}?${query}`)
  await tap('中奖记录')
  expect([...sentData('/raffle_record'), ...sentData('/my_award')]).toMatchObject([
    { lotteryId },
    { lotteryId },
  ])
})

async function openWith(fields: object) {
  const record = { isAward: 1, awardTitle: '奖品', lotteryTitle: '周年庆', ...fields }
  answer('/raffle_record', { list: [record] })
  await openPage(Records, `${route}?lotteryId=7`)
}

test.each([
  [{ awardType: '2' }, ['/sp-user/user/coupon'], true],
  [{ awardType: 3, isAward: 2 }, ['/sp-user/user/mygift?activeHeadTab=1'], false],
  [{ awardType: 4, awardLotteryId: 9 }, ['/sp-user/user/trantabledraw?lotteryId=9'], true],
  [{ awardType: 7, freeOrderNo: 'Q1' }, ['/pages/order/detail?orderNo=Q1'], true],
  [{ awardType: 6 }, [], false],
  [{ awardType: 1, isAward: 0 }, [], false],
])('the picture of %o opens %j', async (fields, opened, hasButton) => {
  await openWith(fields)
  expect(text('body')!.includes('查看')).toBe(hasButton)
  await tap(element('.campaign-picture'))
  expect(addresses().slice(1)).toEqual(opened)
})

test('the title of a free order opens its note instead of the order', async () => {
  await openWith({ awardType: 7, freeOrderNo: 'Q1' })
  await tap('奖品')
  expect(text('body')).toContain('当前订单为免单订单')
  expect(addresses()).toHaveLength(1)
})
