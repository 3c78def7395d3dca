/*
 * Gives the panel an issuer's desk: it lists open invoices with a button for each step, and
 * applies the step that is pressed. The steps table drives both halves, as its keys become the
 * form actions as well as the names of the calls, so a step added there gets its button and
 * handler together.
 */
import { INVOICE_STATE } from '@/service/invoice/records'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { invoices, isOpen } from './book.ts'
import type { Invoice } from './book.ts'
import { totalOf } from './describe.ts'

const steps: Record<string, { label: string; change(time: number): Partial<Invoice> }> = {
  'start-invoice': { label: '开始开具', change: () => ({ state: INVOICE_STATE.ISSUING }) },
  'issue-invoice': {
    label: '开电子发票',
    change: (issueTime) => ({ state: INVOICE_STATE.ISSUED, issueTime }),
  },
  'post-invoice': {
    label: '寄纸质发票',
    change: (issueTime) => ({ state: INVOICE_STATE.ISSUED, issueTime, isPaper: true }),
  },
  'refuse-invoice': {
    label: '驳回',
    change: () => ({ state: INVOICE_STATE.REJECTED, reason: '抬头信息有误，请核对后重新申请' }),
  },
}

function showRequest(invoice: Invoice) {
  const { id, state, title } = invoice
  const name = title.info.riseName || title.info.realName
  const buttons = Object.entries(steps).map(
    ([call, { label }]) =>
      html`<form action="/sandbox/${call}">
        <button name="id" value="${id}">${label}</button>
      </form>`,
  )
  return html`<li>
    <small>${id} · ${name} · ￥${totalOf(invoice).toFixed(2)} · ${state}</small>${buttons}
  </li>`
}

export const issuerSection: Section = {
  title: '开票申请',

  show: (world) =>
    showList(invoices(world).filter(isOpen).map(showRequest), '等待开具的发票会出现在这里。'),

  calls: Object.fromEntries(
    Object.entries(steps).map(([call, { change }]) => [
      call,
      (world: World, { id }: Record<string, string>) => {
        // The id arrives as text from the form. Openness is tested again here because the list may
        // be stale: pressing a button for an invoice closed meanwhile changes nothing and returns
        // an undefined state.
        const invoice = invoices(world).find((one) => one.id === Number(id) && isOpen(one))
        // Changes the stored invoice in place, so the app's endpoints see the new state at once.
        if (invoice) Object.assign(invoice, change(now(world)))
        return { state: invoice?.state }
      },
    ]),
  ),
}
