/*
 * Shows the merchant's list of requests and carries out the chosen step. `nextSteps` picks the
 * buttons from a request's state, each button's form names a key of `steps`, and `calls` is built
 * from that same table, so every entry has a handler. The buttons only reflect the state when the
 * list was drawn; a step such as `acceptSale` checks it again.
 */
import {
  AFTERSALE_CHECK,
  AFTERSALE_COMPLETE,
  AFTERSALE_INIT,
  AFTERSALE_PAY_SELLER,
  AFTERSALE_REJECT,
  AFTERSALE_REPLY,
} from '@/constants/order'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { findSale, sales } from './book.ts'
import { saleStateNames, typeNameOf } from './describe.ts'
import { acceptSale } from './life-cycle.ts'
import { endsInNewParcel, endsInRefund } from './sale.ts'
import type { Sale } from './sale.ts'
import { completeSale, receiveGoods, revokeCompensation, turnDown } from './settling.ts'

/**
 * The keys serve as form paths and call names as well, and `nextSteps` must use the same ones.
 */
const steps = {
  'accept-sale': acceptSale,
  'refuse-sale': (world: World, sale: Sale) => turnDown(world, sale, AFTERSALE_REJECT),
  'answer-sale': (world: World, sale: Sale) => turnDown(world, sale, AFTERSALE_REPLY),
  'receive-return': receiveGoods,
  'complete-sale': completeSale,
  'revoke-compensation': revokeCompensation,
}

/** The labels of the steps that the merchant can take next. */
function nextSteps(sale: Sale): Partial<Record<keyof typeof steps, string>> {
  const { state } = sale
  if (state === AFTERSALE_INIT)
    return { 'accept-sale': '同意', 'refuse-sale': '拒绝', 'answer-sale': '仅回复' }
  // A booked courier leaves the state without a parcel, so no button appears until the parcel is
  // recorded.
  if (state === AFTERSALE_PAY_SELLER && sale.returnParcel) return { 'receive-return': '收到退货' }
  // One step with three labels: refund is tested first, then a new parcel, and compensation is
  // what remains.
  if (state === AFTERSALE_CHECK)
    return {
      'complete-sale': endsInRefund(sale) ? '退款' : endsInNewParcel(sale) ? '重新发货' : '补偿',
    }
  if (state === AFTERSALE_COMPLETE && sale.compensation)
    return { 'revoke-compensation': '撤回补偿' }
  return {}
}

function showSale(sale: Sale) {
  const buttons = Object.entries(nextSteps(sale)).map(
    ([step, label]) =>
      html`<form action="/sandbox/${step}">
        <button name="saleNo" value="${sale.saleNo}">${label}</button>
      </form>`,
  )
  // A request that needs nothing from the merchant is left out, and with none remaining the
  // placeholder text appears.
  if (!buttons.length) return []
  const destination = sale.receiver ? ` · 寄往 ${sale.receiver.address}` : ''
  return html`<li>
    <small
      >${sale.saleNo} · ${typeNameOf(sale)} · ${saleStateNames[sale.state]}${destination}</small
    >
    ${buttons}
  </li>`
}

export const merchantSection: Section = {
  title: '售后处理',
  show: (world) => showList(sales(world).flatMap(showSale), '等待商家处理的售后单会出现在这里。'),
  calls: Object.fromEntries(
    Object.entries(steps).map(([name, step]) => [
      name,
      (world: World, { saleNo = '' }) => {
        // Searches the requests of all users, since the merchant has no buyer's account. An
        // unknown number does nothing.
        const sale = findSale(world, saleNo)
        if (sale) step(world, sale)
      },
    ]),
  ),
}
