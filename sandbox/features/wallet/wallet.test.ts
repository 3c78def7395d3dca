import { expect, it } from 'vitest'
import type { BillPage, WithdrawResult } from '@/service/wallet'
import { startShopping } from '../../gateway/test-shopper.ts'
import { sum } from '../../money.ts'
import { failPayout, payOut } from './payouts.ts'

const base = '/pym-pay-account/api/auth/account'

function start() {
  const { send, world } = startShopping()
  const request = { payPassword: '602200', accountType: '3', tradeAmt: '100' }
  return {
    send,
    world,
    withdraw: (fields = {}) =>
      send(`POST ${base}/opt/compensate_withdraw_new`, { ...request, ...fields }),
    account: () => send(`GET ${base}/query/get`).data,
  }
}

it.each([
  [{ payPassword: '000000' }, '支付密码错误'],
  [{ tradeAmt: '298.51' }, '可提现余额不足'],
  [{ tradeAmt: '-5' }, '提现金额须大于0.1元'],
  [{ accountType: '2' }, '请填写支付宝账号和姓名'],
])('refuses a withdrawal with %j', (fields, message) => {
  expect(start().withdraw(fields).msg).toBe(message)
})

it('holds a withdrawal, then pays it once or frees it', () => {
  const { world, withdraw, account } = start()
  const [paid, failed] = [withdraw(), withdraw()].map(
    ({ data }) => (data as WithdrawResult).packageInfo,
  )
  expect(account()).toMatchObject({ compensateAmt: 328.5, enableCashingAmt: 98.5 })
  payOut(world, paid)
  payOut(world, paid)
  failPayout(world, failed)
  payOut(world, failed)
  expect(account()).toMatchObject({ compensateAmt: 228.5, enableCashingAmt: 198.5 })
})

it('pages the bills, with the totals of the whole selection', () => {
  const { send } = start()
  const query = { dateRange: ['2000-01-01', '2999-01-01'], amtType: [1, 3], trxType: [200] }
  const first = send(`POST ${base}/query/history`, query).data as BillPage
  const second = send(`POST ${base}/query/history`, { ...query, pk: first.pk }).data as BillPage
  expect([first.have, second.have]).toEqual([true, false])
  expect(first.incomeAmt).toBe(sum([...first.list, ...second.list], (bill) => bill.tradeAmt!))
})
