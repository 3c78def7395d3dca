import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { purchasesOf } from '../campaigns/purchases.ts'
import { onCampaignEnd } from '../campaigns/settling.ts'
import { orderPaid } from '../orders/order-events.ts'
import { creditPrize } from '../prizes/credit.ts'
import { hasReached, rewards } from './rewards.ts'
import type { Reward, Step } from './rewards.ts'
import { placeOf, prizesAt, standingsOf, worthOf } from './standings.ts'

/** As "reward:uid:total". A step that is reached again after a refund doesn't pay again. */
const paidSteps = table('paidRewardSteps', (): string[] => [])

function payStep(world: World, reward: Reward, uid: number, { total, prize }: Step) {
  const key = `${reward.id}:${uid}:${total}`
  if (paidSteps(world).includes(key)) return
  paidSteps(world).push(key)
  creditPrize(world, uid, prize, reward.title)
}

orderPaid.on((world, order) => {
  for (const reward of rewards.filter(({ paysAtOnce }) => paysAtOnce)) {
    const purchase = purchasesOf(world, reward).find((one) => one.order === order)
    if (!purchase) continue
    const place = placeOf(world, reward, order.uid)
    const before = place.score - worthOf(reward, purchase)
    for (const step of reward.steps) {
      if (step.total > before && hasReached(step, place)) payStep(world, reward, order.uid, step)
    }
  }
})

onCampaignEnd('reward', rewards, (world, reward) => {
  for (const { uid, ...place } of standingsOf(world, reward)) {
    if (!uid) continue
    const reached = reward.paysAtOnce ? [] : reward.steps.filter((step) => hasReached(step, place))
    for (const step of reward.paysEveryStep ? reached : reached.slice(-1))
      payStep(world, reward, uid, step)
    for (const prize of prizesAt(reward, place.ranking))
      creditPrize(world, uid, prize, reward.title)
  }
})
