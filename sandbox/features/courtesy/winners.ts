/*
 * Works out who takes which place in a round and pays the prizes when it ends. Places are never
 * stored: they are counted again from the purchases whenever they are needed, with the rivals
 * always in front. Settling then pays each winning prize and notes the outcome on the order.
 */
import { JOIN_TYPE } from '@/service/campaign-codes'
import { minute } from '../../durations.ts'
import type { World } from '../../world.ts'
import { neighbour } from '../account/neighbours.ts'
import { purchasesOf } from '../campaigns/purchases.ts'
import { periodOf } from '../campaigns/schedule.ts'
import { endedBeforeOpening, onCampaignEnd } from '../campaigns/settling.ts'
import type { Order } from '../orders/order.ts'
import type { Prize } from '../prizes/prize.ts'
import { rounds } from './rounds.ts'
import type { Round } from './rounds.ts'

export const placesOf = ({ tiers }: Round) => tiers.at(-1)!.lastPlace

/**
 * The rivals pay 42 seconds apart from the start of the period, so 30 of them take 21 minutes.
 */
export const rivalsOf = (world: World, round: Round) =>
  Array.from({ length: round.rivals }, (_, index) => ({
    ...neighbour(index),
    payTime: periodOf(world, round).start + (index + 1) * 0.7 * minute,
  }))

/** The orders that took part, the earliest payment first. Those that came too late have no prizes. */
export function entriesOf(world: World, round: Round): { order: Order; prizes: Prize[] }[] {
  const buyers = new Set<number>()
  let place = round.rivals + 1
  return purchasesOf(world, round).map(({ order, pieces }) => {
    // A buyer's further orders win nothing and don't use up a place.
    if (round.joinType === JOIN_TYPE.BUYERS && buyers.has(order.uid)) return { order, prizes: [] }
    buyers.add(order.uid)
    const prizes = round.tiers.find(({ lastPlace }) => place <= lastPlace)?.prizes ?? []
    // Moves on after the prize is chosen, so an order wins if its first piece still has a place:
    // at place 30 of 30, two pieces win and the next order starts at 32.
    place += round.joinType === JOIN_TYPE.PIECES ? pieces : 1
    return { order, prizes }
  })
}

onCampaignEnd('courtesy', rounds, (world, round, pay) => {
  const { id, title } = round
  for (const { order, prizes } of entriesOf(world, round)) {
    // Comes before the check below, so rounds that ended before the opening are paid as well.
    for (const prize of prizes) pay(order.uid, prize)
    // The sample orders name their rounds themselves.
    if (endedBeforeOpening(round)) continue
    const freebies = [...(order.offers?.freebies ?? []), { id, title, isWon: prizes.length > 0 }]
    order.offers = { ...order.offers, freebies }
  }
})
