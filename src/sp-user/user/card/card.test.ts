import { answer, buttons, logIn, openPage, tap, toast } from '@tests/support'
import { expect, test } from 'vitest'
import Card from '../card.vue'

test.each([
  [true, '领取成功', '已领取'],
  [false, '领取失败，请稍后重试', '确认领取'],
])('a claim that is answered with %s shows "%s"', async (isReceived, message, label) => {
  logIn()
  const card = { type: 1, status: 1, effectiveTime: '2031-05-03 12:00:00' }
  answer('/invite_code/detail', card)
  answer('/invite_code/receive', isReceived)
  await openPage(Card, '/sp-user/user/card?iCode=SV1')
  if (isReceived) answer('/invite_code/detail', { ...card, status: 3 })
  await tap('确认领取')
  expect([toast(), buttons().includes(label)]).toEqual([message, true])
})
