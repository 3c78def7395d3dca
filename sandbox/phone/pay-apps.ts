import type { Charge } from '../features/payment/payments-section.ts'
import { html } from '../html.ts'
import { call } from './call.ts'
import { ask } from './sheet.ts'

const outcomes = { paid: '付款成功', failed: '付款失败', waiting: '先不付，稍后在沙盒面板完成' }

/** A pay app's screen. Resolves with whether the money was paid. */
export async function showPayApp(token: string): Promise<boolean> {
  const { label, title, amount } = call<Charge>('charge', { token })
  const choices = Object.entries(outcomes).map(
    ([value, name], index) => html`
      <label>
        <span>${name}</span>
        <input type="radio" name="outcome" value="${value}" ${index ? '' : 'checked'} />
      </label>
    `,
  )
  const outcome = await ask({
    title: `${label}（沙盒）`,
    content: html`<p>￥${amount}<small>${title}</small></p>
      ${choices}`,
    refuse: '取消',
    accept: '完成',
  }).then(
    (fields) => fields.get('outcome') as string,
    () => 'cancelled',
  )
  if (outcome !== 'waiting') call('finish-payment', { token, outcome })
  return outcome === 'paid'
}

/** Opens a page of our own mini program in a new tab, as the same user, until that tab closes. */
export function runMiniProgram(path: string): Promise<void> {
  const settings = new URLSearchParams(location.search)
  settings.set('mini', '1')
  const tab = window.open(`/?${settings}#${path}`)
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      if (tab && !tab.closed) return
      clearInterval(timer)
      resolve()
    }, 200)
  })
}
