/*
 * Decides whether an account may be deleted, from its orders, aftersales, payouts and wallet. The
 * checks are computed afresh on each call and are shared between the page that shows them and the
 * submission that enforces them. Money left in the wallet is no obstacle, but it makes a phone
 * number necessary.
 */
import {
  STATE_GROUP_WAIT,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import type { logoffChecnPhone, LogoffCondition, SelectLoginOff } from '@/service/user/logoff'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import type { Account } from '../account/accounts.ts'
import { salesOf } from '../aftersale/book.ts'
import { isOpen } from '../aftersale/sale.ts'
import { ordersOf } from '../orders/book.ts'
import { walletOf } from '../wallet/book.ts'
import { isPending, withdrawals } from '../wallet/payouts.ts'

/**
 * An order in one of these states counts as unfinished and blocks the deletion.
 */
const openStates = [
  STATE_WAIT_PAYMENT,
  STATE_GROUP_WAIT,
  STATE_WAIT_SEND,
  STATE_WAIT_PREPARE,
  STATE_WAIT_RECEIVE,
]

/**
 * Compensation counts as much as the balance, so either one alone is enough.
 */
function hasMoney(world: World, uid: number) {
  const { balance, compensation } = walletOf(world, uid)
  return balance + compensation > 0
}

/**
 * `state` is true when the condition is met, which is why each check is negated. The order matters
 * too: a refused submission names the first required one that fails.
 */
export function conditionsOf(world: World, { uid }: Account): LogoffCondition[] {
  const hasOrder = ordersOf(world, uid).some(({ state }) => openStates.includes(state))
  // Withdrawals of all accounts share one list, hence the check of the uid.
  const hasPayout = withdrawals(world).some((payout) => payout.uid === uid && isPending(payout))
  return [
    { required: true, state: !hasOrder, desc: '没有未完成的订单' },
    { required: true, state: !salesOf(world, uid).some(isOpen), desc: '没有处理中的售后' },
    { required: true, state: !hasPayout, desc: '没有处理中的提现' },
    { required: false, state: !hasMoney(world, uid), desc: '账户余额已用完或提现' },
  ]
}

/** Only an account that holds money is worth proving by phone. */
export const needsPhone = (world: World, { uid, userPhone }: Account) =>
  !userPhone && hasMoney(world, uid)

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/v2/user/logoff/conditions/get'({
    world,
    account,
  }: Call): Answer<typeof SelectLoginOff> {
    // Shown as text with two decimals; the promotion and profit amounts are always 0.
    const { balance, compensation } = walletOf(world, account.uid)
    return {
      conditions: conditionsOf(world, account),
      accountAmt: {
        balanceAmt: yuan(balance).toFixed(2),
        compensateAmt: yuan(compensation).toFixed(2),
        promotionAmt: 0,
        transProfitAmt: 0,
      },
    }
  },

  'POST /pym-user/api/auth/user/logoff/check_phone': ({
    world,
    account,
  }: Call): Answer<typeof logoffChecnPhone> => needsPhone(world, account),
}
