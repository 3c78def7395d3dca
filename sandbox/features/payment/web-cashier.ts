/*
 * Shows a payment by its token and lets the user pick how it ends. Each choice links back to this
 * page with an `outcome`, which is applied before the page is drawn again.
 */
import { html } from '../../html.ts'
import { webPage } from '../../web/page.ts'
import type { WebRequest } from '../../web/request.ts'
import { describeCharge, outcomeNames, stateNames } from './payments-section.ts'
import { finishPayment } from './settling.ts'
import type { Outcome } from './settling.ts'

/** The payment provider's page. Leaving it without a choice keeps the payment waiting. */
export function webCashierPage({ world, fields }: WebRequest) {
  const { token = '', outcome = '' } = fields
  // This has to run before `describeCharge`, so that the page shows the state after the choice and
  // offers no further choices once the payment is no longer waiting.
  if (outcome in outcomeNames) finishPayment(world, token, outcome as Outcome)
  const charge = describeCharge(world, token)
  if (!charge) return webPage('沙盒收银台', html`<h1>支付单不存在</h1>`)

  const choices = Object.entries(outcomeNames).map(
    ([value, name]) =>
      html`<section><a href="?token=${token}&outcome=${value}">${name}</a></section>`,
  )
  return webPage(
    '沙盒收银台',
    html`<h1>${charge.label}（沙盒）</h1>
      <section>${charge.title} <b>￥${charge.amount}</b> ${stateNames[charge.state]}</section>
      ${charge.state === 'waiting' ? choices : ''}`,
  )
}
