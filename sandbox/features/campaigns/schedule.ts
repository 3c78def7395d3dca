/*
 * Places campaigns in time relative to the opening of the world's shop, so samples keep their
 * phase whatever the real date is. `periodOf` turns day offsets into timestamps, and the phase,
 * the texts and the running check all build on it.
 */
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { openingTime } from '../catalogue/products.ts'

export interface Scheduled {
  /** The start and the end, in days from the opening of the shop. */
  days: [number, number]
}

/** The running campaigns outlast the sales of all their goods. */
export const running: Scheduled = { days: [-7, 30] }
export const upcoming: Scheduled = { days: [1, 8] }
export const ended: Scheduled = { days: [-14, -7] }

export function periodOf(world: World, { days }: Scheduled) {
  // Rounded down to the hour, so that campaigns start and end on whole hours: an opening at 09:42
  // counts as 09:00.
  const opened = Math.floor(openingTime(world) / hour) * hour
  return { start: opened + days[0] * day, end: opened + days[1] * day }
}

export function phaseOf(world: World, campaign: Scheduled) {
  const { start, end } = periodOf(world, campaign)
  // The start belongs to the period and the end doesn't, so at the exact end time the campaign is
  // over.
  if (now(world) < start) return 'UPCOMING'
  return now(world) < end ? 'RUNNING' : 'ENDED'
}

export function timeTexts(world: World, campaign: Scheduled) {
  const { start, end } = periodOf(world, campaign)
  return { startTime: shopTime(start), endTime: shopTime(end) }
}

export function requireRunning(world: World, campaign: Scheduled, kind: string) {
  const phase = phaseOf(world, campaign)
  if (phase !== 'RUNNING')
    throw new Refusal(`${kind}活动${phase === 'ENDED' ? '已结束' : '未开始'}`)
}

/**
 * Accepts a text id, and refuses one without a match.
 */
export function requireCampaign<Campaign extends { id: number }>(all: Campaign[], id: unknown) {
  const campaign = all.find((one) => one.id === Number(id))
  if (!campaign) throw new Refusal('活动不存在')
  return campaign
}
