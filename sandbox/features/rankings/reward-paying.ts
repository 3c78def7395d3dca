import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { purchasesOf } from '../campaigns/purchases.ts'
import { onCampaignEnd, onOpening } from '../campaigns/settling.ts'
import { orderPaid } from '../orders/order-events.ts'
import { creditPastPrize, creditPrize } from '../prizes/credit.ts'
import { hasReached, rewards } from './rewards.ts'
import type { Reward } from './rewards.ts'
import { placeOf, prizesAt, standingsOf } from './standings.ts'

const instantRewards = rewards.filter(({ paysAtOnce }) => paysAtOnce)

/** As "reward:uid:total". A step that is reached again after a refund doesn't pay again. */
const paidSteps = table('paidRewardSteps', (): string[] => [])

/** The prizes of the reached steps that haven't paid yet. From now on they count as paid. */
function takeDuePrizes(world: World, reward: Reward, uid: number) {
  const place = placeOf(world, reward, uid)
  const reached = reward.steps.filter((step) => hasReached(step, place))
  return (reward.paysEveryStep ? reached : reached.slice(-1)).flatMap(({ total, prize }) => {
    const key = `${reward.id}:${uid}:${total}`
    if (paidSteps(world).includes(key)) return []
    paidSteps(world).push(key)
    return prize
  })
}

onOpening('reward', (world) => {
  for (const reward of instantRewards) {
    // The newest first, so that a prize is dated by the buyer's last order.
    for (const { order } of purchasesOf(world, reward).reverse()) {
      for (const prize of takeDuePrizes(world, reward, order.uid)) {
        creditPastPrize(world, order.uid, prize, reward.title, order.payTime!)
      }
    }
  }
})

orderPaid.on((world, order) => {
  for (const reward of instantRewards) {
    if (!purchasesOf(world, reward).some((purchase) => purchase.order === order)) continue
    for (const prize of takeDuePrizes(world, reward, order.uid)) {
      creditPrize(world, order.uid, prize, reward.title)
    }
  }
})

onCampaignEnd('reward', rewards, (world, reward, pay) => {
  for (const { uid, ranking } of standingsOf(world, reward)) {
    if (!uid) continue
    const prizes = [...takeDuePrizes(world, reward, uid), ...prizesAt(reward, ranking)]
    for (const prize of prizes) pay(uid, prize)
  }
})
