/*
 * Plays the courier in the sandbox panel, where buttons move a booked pickup through its states.
 * Each entry of `steps` knows when it may come next and what it does. `show` lists the pickups
 * that have a next step, and the `move-pickup` call carries out the chosen one. Steps that touch
 * the goods also update the after-sale requests, so that both sides stay in line.
 */
import { AFTERSALE_PAY_SELLER } from '@/constants/order'
import { PICKUP_STATE } from '@/service/pickup/records'
import { html } from '../../html.ts'
import type { Section } from '../../panel/feature.ts'
import { showList } from '../../panel/list.ts'
import type { World } from '../../world.ts'
import { awaitReturn, markSentBack } from '../aftersale/life-cycle.ts'
import { awaitsCourier, findPickup, pickups, salesIn } from './book.ts'
import type { Pickup } from './book.ts'
import { courierCarrier, stateNames } from './describe.ts'
import { isUnpaid } from './freight.ts'

/**
 * Requests that have moved on to another state in the meantime are left alone, so a late courier
 * step cannot pull them back.
 */
const travelling = (world: World, saleNos: string[]) =>
  salesIn(world, { saleNos }).filter(({ state }) => state === AFTERSALE_PAY_SELLER)

/** The goods of these requests have to be sent back anew. */
export function release(world: World, saleNos: string[], step: string) {
  for (const sale of travelling(world, saleNos)) awaitReturn(world, sale, step)
}

interface Step {
  label: string
  isNext(pickup: Pickup): boolean
  take(world: World, pickup: Pickup): unknown
}

/**
 * Builds a step that is open in exactly one state. The new state is set before the effect runs, so
 * the effect sees the pickup as already moved.
 */
const move = (label: string, from: number, to: number, effect?: Step['take']): Step => ({
  label,
  isNext: ({ state }) => state === from,
  take(world, pickup) {
    pickup.state = to
    effect?.(world, pickup)
  },
})

function pickUp(world: World, pickup: Pickup) {
  // The number is derived from the pickup's own: P50000001 becomes QN8850000001.
  const trackingNo =
    (pickup.trackingNo = `${courierCarrier.carrierCode}88${pickup.pickNo.slice(1)}`)
  for (const sale of travelling(world, pickup.saleNos))
    markSentBack(world, sale, '快递员已取件，等待商家收货', { ...courierCarrier, trackingNo })
}

function fail(world: World, pickup: Pickup) {
  // Courier and tracking number are cleared so that a pickup booked again after a failure starts
  // without them.
  pickup.trackingNo = pickup.hasCourier = undefined
  release(world, pickup.saleNos, '上门取件未成功，请重新寄回商品')
}

/**
 * The measured weight is one kilogram above the estimate of one per request. Two requests are
 * estimated at 2 kg and weighed at 3, which raises the carriage from 14 to 16 yuan.
 */
const weigh = (_: World, pickup: Pickup) => (pickup.weight = pickup.saleNos.length + 1)

const { BOOKED, PICKED_UP, COLLECTED, IN_TRANSIT, SIGNED, FAILED, FALSE_PICKUP } = PICKUP_STATE

const steps: Record<string, Step> = {
  confirm: move('接单', PICKUP_STATE.PROCESSING, BOOKED),
  assign: {
    label: '分配快递员',
    // Assigning a courier leaves the state as it is, so the flag is what keeps this step from
    // being offered twice.
    isNext: (pickup) => awaitsCourier(pickup) && !pickup.hasCourier,
    take: (_, pickup) => (pickup.hasCourier = true),
  },
  pickUp: move('上门取件', BOOKED, PICKED_UP, pickUp),
  fail: move('下单失败', BOOKED, FAILED, fail),
  settle: move('称重结算', PICKED_UP, COLLECTED, weigh),
  revoke: move('虚假揽件', PICKED_UP, FALSE_PICKUP, fail),
  carry: move('发往仓库', COLLECTED, IN_TRANSIT),
  deliver: move('签收', IN_TRANSIT, SIGNED),
}

export const courierSection: Section = {
  title: '上门取件',

  show: (world) =>
    showList(
      pickups(world).flatMap((pickup) => {
        const { pickNo, channel, saleNos, state } = pickup
        const next = Object.entries(steps).filter(([, step]) => step.isNext(pickup))
        // An empty array vanishes in `flatMap`, so pickups without a next step do not appear in
        // the list.
        if (!next.length) return []
        const debt = isUnpaid(world, pickup) ? ' · 运费待支付' : ''
        return html`<li>
          <small
            >${pickNo} · ${channel} · ${saleNos.join('、')} · ${stateNames[state]}${debt}</small
          >
          <form action="/sandbox/move-pickup">
            <input type="hidden" name="pickNo" value="${pickNo}" />
            ${next.map(([name, { label }]) => html`<button name="step" value="${name}">${label}</button>`)}
          </form>
        </li>`
      }),
      '预约的上门取件会出现在这里。',
    ),

  calls: {
    'move-pickup'(world, { pickNo, step = '' }) {
      const pickup = findPickup(world, pickNo)
      // The condition is checked again because the panel may be out of date. A button for a step
      // that has already been taken then does nothing.
      if (pickup && steps[step]?.isNext(pickup)) steps[step].take(world, pickup)
    },
  },
}
