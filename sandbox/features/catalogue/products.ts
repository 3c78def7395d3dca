import type { SaleStatus } from '@/service/product'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { readSamples } from './samples.ts'
import type { Sample } from './samples.ts'
import { periods } from './terms.ts'

export interface Product extends Sample {
  startTime: number
  endTime: number
}

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

let samples: Sample[] | undefined

const opening = table('shopOpening', () => ({ time: Date.now() }))

/** The shop opens anew every day: a world of last month still has sales that begin and end. */
function openShop(world: World): number {
  const shop = opening(world)
  if (Date.now() - shop.time > day) shop.time = Date.now()
  return shop.time
}

function periodOf({ id, terms }: Sample): [number, number] {
  const term = terms.find((name) => periods[name])
  return term ? periods[term]! : [-24 * (1 + (id % 20)), 24 * (3 + (id % 26)) + (id % 9)]
}

/** Some goods always begin or end within minutes: they are on sale half of the time. */
function roundOf(time: number): Pick<Product, 'startTime' | 'endTime'> {
  const startTime = time - (time % (10 * minute)) + 5 * minute
  return { startTime, endTime: startTime + 5 * minute }
}

/** Sales begin and end on the hour, or at least at a round minute when that is near. */
function roundTime(opened: number, hours: number): number {
  const step = Math.abs(hours) < 1 ? 5 * minute : hour
  return Math.floor((opened + hours * hour) / step) * step
}

export function products(world: World): Product[] {
  const opened = openShop(world)
  samples ??= readSamples()
  return samples.map((sample) => {
    if (sample.terms.includes('rounds')) return { ...sample, ...roundOf(now(world)) }
    const [start, end] = periodOf(sample)
    return { ...sample, startTime: roundTime(opened, start), endTime: roundTime(opened, end) }
  })
}

export const findProduct = (world: World, id: number) =>
  products(world).find((product) => product.id === id)

export const findProductOfSku = (world: World, id: number) =>
  products(world).find(({ skuList }) => skuList.some(({ skuId }) => skuId === id))

export function saleStatus({ startTime, endTime }: Product, now: number): SaleStatus {
  if (now < startTime) return 20
  return now < endTime ? 30 : 10
}

/** Points goods have a store of their own, and some goods are only for those who know them. */
export const shopGoods = (world: World) =>
  products(world).filter(
    ({ skuList, terms }) => !skuList[0]!.skuPointsInfo && !terms.includes('hidden'),
  )

/** Goods that have every word of the keyword somewhere in their texts. */
export function searchGoods(world: World, keyword: string): Product[] {
  const words = keyword.toLowerCase().split(/\s+/)
  return shopGoods(world).filter(({ title, sell, category, labels }) => {
    const text = [title, sell, category, ...labels].join(' ').toLowerCase()
    return words.every((word) => text.includes(word))
  })
}
