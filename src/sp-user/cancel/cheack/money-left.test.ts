/*
 * Runs each set of amounts through both the warning and the rows, which differ for a missing
 * amount: it warns but has no row.
 */
import { expect, test } from 'vitest'
import { mayHoldMoney, moneyRows } from './money-left'

const empty = { balanceAmt: 0, compensateAmt: '0.00', promotionAmt: '0', transProfitAmt: 0 }

// Rows follow the fixed label order, not that of the amounts.
test.each([
  [empty, false, []],
  [
    { ...empty, transProfitAmt: '3.00', balanceAmt: 12.5 },
    true,
    ['余额 12.5', '待结算服务费 3.00'],
  ],
  [{ ...empty, promotionAmt: null }, true, []],
  [{}, true, []],
])('the amounts %j', (amounts, isWarned, rows) => {
  expect(mayHoldMoney(amounts)).toBe(isWarned)
  expect(moneyRows(amounts).map(({ label, amount }) => `${label} ${amount}`)).toEqual(rows)
})
