import type { SaleStatus } from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import { day, hour, minute } from '../../durations.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { mixGoods } from './mix.ts'
import { readSamples } from './samples.ts'
import type { Sample } from './samples.ts'
import { takenStock } from './stock.ts'
import { periods } from './traits.ts'

export interface Product extends Sample {
  startTime: number
  endTime: number
}

let samples: Sample[] | undefined

const opening = table('shopOpening', () => ({ time: Date.now() }))

/** The time that sales are scheduled from. It resets daily, so an old world still has running sales. */
export function openingTime(world: World): number {
  const shop = opening(world)
  if (Date.now() - shop.time > day) shop.time = Date.now()
  return shop.time
}

function periodOf({ id, traits }: Sample): [number, number] {
  const term = traits.find((name) => periods[name])
  return term ? periods[term]! : [-24 * (1 + (id % 20)), 24 * (3 + (id % 26)) + (id % 9)]
}

/** A sale that runs five minutes out of every ten, for watching a start and an end. */
function repeatingSale(time: number): Pick<Product, 'startTime' | 'endTime'> {
  const startTime = time - (time % (10 * minute)) + 5 * minute
  return { startTime, endTime: startTime + 5 * minute }
}

/** Rounds a sale's start or end to the hour, or to five minutes if it is less than an hour away. */
function roundTime(opened: number, hours: number): number {
  const step = Math.abs(hours) < 1 ? 5 * minute : hour
  return Math.floor((opened + hours * hour) / step) * step
}

function withStockLeft(world: World, sample: Sample): Sample {
  const taken = takenStock(world)
  if (!sample.skuList.some(({ skuId }) => taken[skuId])) return sample
  const skuList = sample.skuList.map((sku) => ({
    ...sku,
    stock: sku.stock - (taken[sku.skuId] ?? 0),
  }))
  return { ...sample, skuList }
}

export function products(world: World): Product[] {
  const opened = openingTime(world)
  samples ??= readSamples()
  return samples.map((listed) => {
    const sample = withStockLeft(world, listed)
    if (sample.traits.includes('rounds')) return { ...sample, ...repeatingSale(now(world)) }
    const [start, end] = periodOf(sample)
    return { ...sample, startTime: roundTime(opened, start), endTime: roundTime(opened, end) }
  })
}

export const findProduct = (world: World, id: number) =>
  products(world).find((product) => product.id === id)

export const findProductOfSku = (world: World, id: number) =>
  products(world).find(({ skuList }) => skuList.some(({ skuId }) => skuId === id))

export function saleStatus({ startTime, endTime }: Product, now: number): SaleStatus {
  if (now < startTime) return SALE_STATUS.UPCOMING
  return now < endTime ? SALE_STATUS.ON_SALE : SALE_STATUS.OFF_SALE
}

/** The goods in lists and searches: all but points goods and hidden ones. */
export const shopGoods = (world: World) =>
  products(world).filter(
    ({ skuList, traits }) => !skuList[0]!.skuPointsInfo && !traits.includes('hidden'),
  )

/** Goods that have every word of the keyword in their texts; matches by name come first. */
export function searchGoods(world: World, keyword: string): Product[] {
  const words = keyword.toLowerCase().split(/\s+/)
  const matches = (...texts: string[]) =>
    words.every((word) => texts.some((text) => text.toLowerCase().includes(word)))
  const matchesName = ({ title, category }: Product) => matches(title, category)
  const found = shopGoods(world).filter(({ title, sell, category, labels }) =>
    matches(title, sell, category, ...labels),
  )
  return [found.filter(matchesName), found.filter((one) => !matchesName(one))].flatMap(mixGoods)
}
