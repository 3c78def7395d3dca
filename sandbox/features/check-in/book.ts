/*
 * Keeps the check-ins, reservations and page visits of the sandbox world, and reads them by
 * campaign and member. One list holds the check-ins of all campaigns, oldest first, as new ones
 * are pushed at its end; other modules count and slice it in that order. Filtered results are new
 * arrays of the same records, so changing a record lasts but pushing to such an array doesn't.
 */
import { day, hour } from '../../durations.ts'
import { picture } from '../../pictures.ts'
import { startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { friends } from '../account/neighbours.ts'
import { requireCampaign } from '../campaigns/schedule.ts'
import { CAMPAIGNS } from './campaigns.ts'
import type { Campaign } from './campaigns.ts'

export interface CheckIn {
  id: number
  clockId: number
  uid: number
  time: number
  /**
   * Answers in the order of the campaign's form fields, as the two are matched by index alone.
   */
  values: (string | null)[]
  posterImageUrl?: string
  isTop?: boolean
  /** Why the note was rejected. */
  reason?: string
  /** Only the note is gone; the day still counts. */
  isDeleted?: boolean
}

/**
 * Several images travel as one string, joined by commas, since a form field has a single value.
 */
const scenes = (...names: string[]) => names.map((name) => picture(`scenes/${name}.webp`)).join(',')

export const posterImages = () => scenes('vase-window', 'rose-tulips', 'morning-coffee')

const sampleNotes = () => [
  [
    '早起十分钟，给自己冲一杯咖啡，再给花换水。',
    scenes('morning-coffee', 'vase-window', 'rose-tulips'),
  ],
  ['午休去公园坐了半小时，什么也没做。', scenes('picnic')],
  ['傍晚点了一支蜡烛，读完了半本书。', scenes('candle-evening')],
  ['把包里的东西都理了一遍，轻了不少。', scenes('bag-contents', 'watch-notebook')],
  ['泡了个长长的澡，手机留在门外。', scenes('bath-shelf')],
]

/** Oldest first. 林木 has checked in on eight days, so today's check-in wins a prize. */
export const checkIns = table('checkIns', (world): CheckIn[] => {
  const notes = sampleNotes()
  const own = [11, 10, 9, 7, 6, 4, 3, 1].map((daysAgo) => ({ uid: 6022, daysAgo }))
  const others = [5, 4, 3, 2, 2, 1, 1].map((daysAgo, index) => ({
    uid: friends[index]!.uid,
    daysAgo,
  }))
  const past = [13, 12, 10].map((daysAgo) => ({ uid: 6022, daysAgo, clockId: 10 }))
  // Sorting before numbering makes ids and times rise together. The hour runs from 7 to 21 by
  // index, and at index 14 the 97-second steps add only 22 minutes 38 seconds, so no sample slips
  // into the next day.
  return [...past, ...[...own, ...others].map((sample) => ({ ...sample, clockId: 1 }))]
    .sort((one, other) => other.daysAgo - one.daysAgo)
    .map(({ uid, daysAgo, clockId }, index) => ({
      id: index + 1,
      clockId,
      uid,
      time: startOfShopDay(now(world)) - daysAgo * day + (7 + (index % 15)) * hour + index * 97_000,
      values: notes[index % notes.length]!,
      posterImageUrl: campaignOf(clockId).posterJump ? scenes('vase-window') : undefined,
      isTop: uid === friends[0]!.uid,
      reason: uid === 6022 && daysAgo === 3 ? '图片与主题无关' : undefined,
    }))
})

/** Both hold uids by campaign id. */
const subscribers = table('checkInSubscribers', (): Record<number, number[]> => ({}))
const browsers = table('checkInBrowsers', (): Record<number, number[]> => ({}))

/**
 * A missing list is stored as well as returned, so a caller's push is kept in the world.
 */
export const subscribersOf = (world: World, { id }: Campaign) => (subscribers(world)[id] ??= [])

export const browsersOf = (world: World, { id }: Campaign) => (browsers(world)[id] ??= [])

export const campaignOf = (id: unknown) => requireCampaign(CAMPAIGNS, id)

export const checkInsTo = (world: World, { id }: Campaign) =>
  checkIns(world).filter(({ clockId }) => clockId === id)

export const checkInsOf = (world: World, campaign: Campaign, uid: number) =>
  checkInsTo(world, campaign).filter((checkIn) => checkIn.uid === uid)
