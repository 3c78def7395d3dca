/*
 * Shows the latest payments on the panel and lets waiting ones be finished by hand. Its calls also
 * serve the pay app or web cashier: one describes a payment by its token, another passes the
 * chosen outcome to finishPayment, and two more read and switch whether Alipay is installed.
 */
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { showTime } from '../../panel/time.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { payments } from './payments.ts'
import type { Payment } from './payments.ts'
import { channelShare, finishPayment } from './settling.ts'
import type { Outcome } from './settling.ts'

const alipay = table('alipay', () => ({ isInstalled: true }))

export const stateNames: Record<Payment['state'], string> = {
  waiting: '等待付款',
  paid: '已支付',
  cancelled: '已取消',
  failed: '支付失败',
  returned: '已原路退回',
}

/**
 * The keys are sent as the outcome of the form, so they must be values that finishPayment takes.
 */
export const outcomeNames: Record<Outcome, string> = {
  paid: '确认付款',
  failed: '付款失败',
  cancelled: '取消付款',
}

/** What a pay app or a web cashier shows of a payment. */
export function describeCharge(world: World, token?: string) {
  // A missing or unknown token finds nothing, and the answer is undefined.
  const payment = payments(world).find(({ id }) => id === token)
  if (!payment) return
  const { title, label, state } = payment
  // Shows what the channel has to collect, not the whole total: 8000 cents with 3000 from the
  // balance and a discount of 300 give "47.00".
  return { title, label, state, amount: (channelShare(payment) / 100).toFixed(2) }
}

export type Charge = NonNullable<ReturnType<typeof describeCharge>>

/**
 * The amount here is the whole total, including the balance part and the discount. Only a waiting
 * payment gets buttons, as finishPayment ignores the others.
 */
const showPayment = ({ id, title, label, total, state, startTime }: Payment) => html`
  <li>
    <b>￥${(total / 100).toFixed(2)} ${label}</b> ${stateNames[state]}
    <small>${title} · ${showTime(startTime)}</small>
    ${
      state === 'waiting'
        ? html`<form action="/sandbox/finish-payment">
            <input type="hidden" name="token" value="${id}" />
            ${Object.entries(outcomeNames).map(
              ([outcome, name]) => html`<button name="outcome" value="${outcome}">${name}</button>`,
            )}
          </form>`
        : ''
    }
  </li>
`

export const paymentSection: Section = {
  title: '付款',

  // The payments table has the newest first, so the slice keeps the latest eight.
  show(world) {
    const { isInstalled } = alipay(world)
    return html`
      <form action="/sandbox/switch-alipay">
        支付宝${isInstalled ? '已安装' : '未安装'}
        <button>${isInstalled ? '卸载' : '安装'}</button>
      </form>
      ${showList(
        payments(world).slice(0, 8).map(showPayment),
        '付款记录会出现在这里；没付完的可以在这里完成。',
      )}
    `
  },

  calls: {
    alipay,
    'switch-alipay': (world) => void (alipay(world).isInstalled = !alipay(world).isInstalled),
    charge: (world, { token }) => describeCharge(world, token),
    'finish-payment': (world, { token, outcome }) =>
      finishPayment(world, token!, outcome as Outcome),
  },
}
