import { answer, buttons, logIn, networkError, openPage, tap, toast } from '@tests/support'
import { expect, test } from 'vitest'
import Card from '../card.vue'

test.each([
  [true, 3, '领取成功', '已领取'],
  [false, 1, '领取失败，请稍后重试', '确认领取'],
  [networkError, 3, '当前网络不给力 >_<', '已领取'],
])('after the answer %j and with the status %i, "%s" is shown', async (...row) => {
  const [outcome, status, message, label] = row
  const card = { type: 1, status: 1, effectiveTime: '2031-05-03 12:00:00' }
  logIn()
  answer('/invite_code/detail', card)
  await openPage(Card, '/sp-user/user/card?iCode=SV1')
  answer({ '/invite_code/receive': outcome, '/invite_code/detail': { ...card, status } })
  await tap('确认领取')
  expect([toast(), buttons().includes(label)]).toEqual([message, true])
})
