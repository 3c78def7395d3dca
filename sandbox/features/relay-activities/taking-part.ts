import { DISCHARGE } from '@/service/campaign-codes'
import { Refusal } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { allPurchases, purchasesOf } from '../campaigns/purchases.ts'
import { phaseOf, requireRunning } from '../campaigns/schedule.ts'
import { onCampaignEnd } from '../campaigns/settling.ts'
import type { Order } from '../orders/order.ts'
import { relays } from './relays.ts'
import type { Relay } from './relays.ts'

/** By relay, the numbers of the orders whose buyers have acted. */
const usedOrders = table('relayActions', (): Record<number, string[]> => ({}))

/** The uids of those who have acted. An action is taken back with its order. */
export const actorsOf = (world: World, relay: Relay) =>
  purchasesOf(world, relay).flatMap(({ order }) =>
    usedOrders(world)[relay.id]?.includes(order.orderNo) ? order.uid : [],
  )

const holdersOf = (world: World, relay: Relay) => [
  ...new Set(purchasesOf(world, relay).map(({ order }) => order.uid)),
]

/** At the end, the action is performed for every buyer who hasn't done it. */
export const totalOf = (world: World, relay: Relay) =>
  relay.otherActions +
  (phaseOf(world, relay) === 'ENDED' ? holdersOf : actorsOf)(world, relay).length

export function dischargeOf(world: World, relay: Relay, uid?: number) {
  const own = allPurchases(world, relay).filter(({ order }) => order.uid === uid)
  if (!own.length) return DISCHARGE.NONE
  return own.every(({ isVoid }) => isVoid) ? DISCHARGE.EXPIRED : DISCHARGE.HELD
}

export function act(world: World, relay: Relay, uid: number) {
  const { topicClap, topicName } = relay.topic
  requireRunning(world, relay, '接龙')
  const purchase = purchasesOf(world, relay).find(({ order }) => order.uid === uid)
  if (!purchase) throw new Refusal(`您还没有${topicName}，购买活动商品即可获得`)
  if (actorsOf(world, relay).includes(uid)) throw new Refusal(`您已${topicClap}过${topicName}`)
  ;(usedOrders(world)[relay.id] ??= []).push(purchase.order.orderNo)
}

/** The running relay that one of these paid orders takes part in. */
export const relayOfOrders = (world: World, paid: Order[]) =>
  relays.find(
    (relay) =>
      phaseOf(world, relay) === 'RUNNING' &&
      purchasesOf(world, relay).some(({ order }) => paid.includes(order)),
  )

onCampaignEnd('relay', relays, (world, relay, pay) => {
  const reached = relay.steps.filter(({ total }) => total <= totalOf(world, relay))
  for (const uid of holdersOf(world, relay)) {
    for (const { prize } of relay.upgrades ? reached.slice(-1) : reached) pay(uid, prize)
  }
})
