import { html } from '../../html.ts'
import { cents, yuan } from '../../money.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { accounts } from '../account/accounts.ts'
import { channelLabels } from './bill.ts'
import { credit, walletOf } from './book.ts'
import { failPayout, findPending, isPending, payOut, withdrawals } from './payouts.ts'

const money = (amount = 0) => yuan(amount).toFixed(2)

export const walletSection: Section = {
  title: '钱包',

  show: (world) =>
    html`<ul>
      ${accounts(world).map(({ uid, userName }) => {
        const { balance, compensation } = walletOf(world, uid)
        return html`<li>
          <small>${userName} · 余额 ￥${money(balance)} · 补偿金 ￥${money(compensation)}</small>
          <form action="/sandbox/top-up"><button name="uid" value="${uid}">转入100元</button></form>
          <form action="/sandbox/compensate">
            <button name="uid" value="${uid}">补偿20元</button>
          </form>
        </li>`
      })}
    </ul>`,

  calls: {
    'top-up': (world, { uid }) =>
      credit(world, { uid: Number(uid), kind: 'topUp', amount: cents(100) }),
    compensate: (world, { uid }) =>
      credit(world, { uid: Number(uid), kind: 'compensation', amount: cents(20) }),
  },
}

export const payoutSection: Section = {
  title: '提现',

  show: (world) =>
    showList(
      withdrawals(world)
        .filter(isPending)
        .map(
          ({ reqNo, channel, amount }) =>
            html`<li>
              <small>${reqNo} · ${channelLabels[channel]} · ￥${money(amount)}</small>
              <form action="/sandbox/pay-out">
                <button name="reqNo" value="${reqNo}">打款成功</button>
              </form>
              <form action="/sandbox/fail-payout">
                <button name="reqNo" value="${reqNo}">打款失败</button>
              </form>
            </li>`,
        ),
      '还没到账的提现申请会出现在这里。',
    ),

  calls: {
    'pay-out': (world, { reqNo }) => payOut(world, reqNo),
    'fail-payout': (world, { reqNo }) => failPayout(world, reqNo),
    'transfer-amount': (world, { reqNo }) => money(findPending(world, reqNo)?.amount),
  },
}
