import { clockTick } from '../../events.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { creditPastPrize, creditPrize } from '../prizes/credit.ts'
import type { Prize } from '../prizes/prize.ts'
import { periodOf, phaseOf } from './schedule.ts'
import type { Scheduled } from './schedule.ts'

export type Pay = (uid: number, prize: Prize) => void

const settled = table('settledCampaigns', (): string[] => [])

function once(world: World, key: string, settle: () => void) {
  if (settled(world).includes(key)) return
  settled(world).push(key)
  settle()
}

export const endedBeforeOpening = ({ days }: Scheduled) => days[1] <= 0

/** Calls `settle` once for each campaign that has ended. `pay` books a prize of that campaign. */
export function onCampaignEnd<Campaign extends Scheduled & { id: number; title: string }>(
  kind: string,
  campaigns: Campaign[],
  settle: (world: World, campaign: Campaign, pay: Pay) => void,
) {
  clockTick.on((world) => {
    for (const campaign of campaigns.filter((one) => phaseOf(world, one) === 'ENDED')) {
      const pay: Pay = (uid, prize) =>
        endedBeforeOpening(campaign)
          ? creditPastPrize(world, uid, prize, campaign.title, periodOf(world, campaign).end)
          : creditPrize(world, uid, prize, campaign.title)
      once(world, `${kind}:${campaign.id}`, () => settle(world, campaign, pay))
    }
  })
}

/** Calls `settle` before a world's first request, to book what its samples have won already. */
export const onOpening = (kind: string, settle: (world: World) => void) =>
  clockTick.on((world) => once(world, `${kind}:opening`, () => settle(world)))
