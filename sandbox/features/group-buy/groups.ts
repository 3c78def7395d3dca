/*
 * Builds the table of group-buys from fixed samples and from up to 29 groups made out of ordinary
 * goods, and works out whether a group is open, full, ended or failed. A full group is known only
 * by its entry in `fullTimes`, which is filled here for neighbours and later by releaseIfFull as
 * buyers pay.
 */
import { hour, minute } from '../../durations.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { requireCampaign } from '../campaigns/schedule.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { shopGoods } from '../catalogue/products.ts'

/**
 * A group-buy. A timed one has one group, which takes further buyers until the end; in any other,
 * a full group is followed by the next.
 */
export interface Group {
  id: number
  name: string
  goodsIds: number[]
  size: number
  isTimed: boolean
  startTime: number
  endTime: number
  /** The members without an account. */
  neighbours: { subGroupIndex: number; time: number }[]
  /** When each group became full, in the order of their `subGroupIndex`, which counts from 1. */
  fullTimes: number[]
}

/**
 * `joined` is the number of neighbours. The hours are the start and end counted from the table's
 * opening hour, negative ones lying before it.
 */
type Sample = [
  name: string,
  goodsIds: number[],
  size: number,
  joined: number,
  hours: [number, number],
  isTimed?: boolean,
]

const samples: Sample[] = [
  ['西湖区邻里团', [1404], 5, 2, [-48, 26]],
  ['滨江区邻里团', [1404], 8, 34, [-72, 50]],
  ['新月手拎牛皮包 春日十人团', [1002, 1005, 1008], 10, 8, [-30, 28]],
  ['真丝发圈 三人随时成团', [1127], 3, 1, [-48, 30 * 24], false],
  ['素陶花瓶 明日开团', [1415], 6, 0, [24, 96]],
  ['羊毛围巾 二十人团', [1109], 20, 7, [-96, -24]],
  ['香薰蜡烛 五人团', [1401], 5, 6, [-96, -24]],
]

const everydayGroups = (world: World) =>
  mixGoods(shopGoods(world).filter(({ traits }) => !traits.length))
    .slice(0, 29)
    .map(({ id, title }, index): Sample => {
      // Sizes run 4, 6, 8, 10 and repeat. The remainder stays below the size, so none of these
      // groups starts full: index 5 gives size 6 with 5 joined.
      const size = 4 + (index % 4) * 2
      return [`${title} ${size}人团`, [id], size, index % size, [-24, 30 + index]]
    })

export const groups = table('groupBuys', (world): Group[] => {
  // Rounded down to the hour, so opening at 14:40 counts from 14:00.
  const opened = Math.floor(now(world) / hour) * hour
  return [...samples, ...everydayGroups(world)].map(
    ([name, goodsIds, size, joined, [from, to], isTimed = true], index) => {
      const startTime = opened + from * hour
      // Neighbours join the first group, 37 minutes apart.
      const neighbours = Array.from({ length: joined }, (_, place) => ({
        subGroupIndex: 1,
        time: startTime + (place + 1) * 37 * minute,
      }))
      // The group filled when neighbour number `size` came, not the last one: with size 8 and 34
      // joined, that is 8 × 37 = 296 minutes after the start.
      const fullTimes = joined < size ? [] : [neighbours[size - 1]!.time]
      return {
        id: index + 1,
        name,
        goodsIds,
        size,
        isTimed,
        startTime,
        endTime: opened + to * hour,
        neighbours,
        fullTimes,
      }
    },
  )
})

export const requireGroup = (world: World, id: unknown) => requireCampaign(groups(world), id)

/** The group that a new buyer joins. */
export const openIndex = ({ isTimed, fullTimes }: Group) => (isTimed ? 1 : fullTimes.length + 1)

/**
 * Undefined until the group is full.
 */
export const fullTime = ({ fullTimes }: Group, subGroupIndex: number) =>
  fullTimes[subGroupIndex - 1]

export const hasEnded = (world: World, { endTime }: Group) => now(world) >= endTime

/**
 * A group that filled even once can't fail, however its orders fare afterwards.
 */
export const hasFailed = (world: World, group: Group, subGroupIndex: number) =>
  hasEnded(world, group) && !fullTime(group, subGroupIndex)
