import { clockTick } from '../../events.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { phaseOf } from './schedule.ts'
import type { Scheduled } from './schedule.ts'

const settled = table('settledCampaigns', (): string[] => [])

/** Calls `settle` once for each campaign that ends. Samples that ended before the opening are settled already. */
export function onCampaignEnd<Campaign extends Scheduled & { id: number }>(
  kind: string,
  campaigns: Campaign[],
  settle: (world: World, campaign: Campaign) => void,
) {
  clockTick.on((world) => {
    for (const campaign of campaigns) {
      const key = `${kind}:${campaign.id}`
      const isDue = campaign.days[1] > 0 && phaseOf(world, campaign) === 'ENDED'
      if (!isDue || settled(world).includes(key)) continue
      settled(world).push(key)
      settle(world, campaign)
    }
  })
}
