/*
 * Checks the compensation tab of the wallet: it requests no bills, answers a withdrawal without
 * funds by a toast, and explains the amount still under way in a dialog.
 */
import { answer, logIn, openPage, sent, tap, text, toast } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Index from '../index.vue'

beforeEach(() => void logIn())

test('the compensation tab reads no bills, and offers no withdrawal of nothing', async () => {
  answer('/compensate_withdrawing', { waitWithdrawCompensate: 12.5, totalNums: 1 })
  await openPage(Index, '/sp-user/wallet/index?currentTab=1')
  expect(sent('/top20')).toEqual([])
  await tap('申请提现')
  expect(toast()).toBe('暂无可提现金额哦~')
  await tap('申请中金额：￥12.50')
  expect(text('.modal-tip')).toContain('您申请了1笔提现，共计12.5元')
})
