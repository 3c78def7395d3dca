/*
 * Checks that going on with the cancellation asks for the account's conditions and money again,
 * instead of relying on what the page had loaded. `goOn` opens the page with nothing in the way,
 * swaps the answer and taps 下一步, so a test describes just what has changed in between.
 */
import { addresses, answer, logIn, openPage, settle, tap, texts, toast } from '@tests/support'
import { expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import Cheack from '../cheack.vue'

const noMoney = { balanceAmt: '0.00', compensateAmt: 0, promotionAmt: 0, transProfitAmt: 0 }
const unmet = (required: boolean) => [{ required, state: false, desc: '没有未完成的订单' }]

/** The page opens on an account without obstacles; `now` is what the second request finds. */
async function goOn(now: object) {
  logIn()
  answer('/conditions/get', { conditions: [], accountAmt: noMoney })
  await openPage(Cheack, '/sp-user/cancel/cheack')
  bus.emit('openSure', { data: true })
  await settle()
  // `now` is spread last, so that a test can replace the empty amounts too.
  answer('/conditions/get', { accountAmt: noMoney, ...now })
  await tap('下一步')
}

test.each([
  [true, '/sp-user/cancel/cheack'],
  [false, '/sp-user/cancel/index'],
])('an unmet condition with required %s leads to %s', async (required, address) => {
  await goOn({ conditions: unmet(required) })
  expect(addresses().at(-1)).toBe(address)
  // `toast()` may give nothing, and `Boolean` makes that comparable with `required`.
  expect(Boolean(toast()?.startsWith('该账号不满足注销要求'))).toBe(required)
})

test('warns of money that arrived after the page had loaded', async () => {
  await goOn({ accountAmt: { ...noMoney, balanceAmt: 12.5 } })
  expect(texts('.cancel-money-dialog .qov-cell-value')).toEqual(['￥12.5'])
  await tap('确认注销')
  expect(addresses().at(-1)).toBe('/sp-user/cancel/index')
})
