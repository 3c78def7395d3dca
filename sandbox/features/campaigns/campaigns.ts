import type { FullReductionActivity } from '@/service/cart'
import type { ExchangePurchase } from '@/service/product'
import type { Product } from '../catalogue/products.ts'

export interface Purchase {
  product: Product
  price: number
  num: number
}

interface Reduction extends FullReductionActivity {
  /** HTML that states the current discount and how to reach the next one. */
  describe(purchases: Purchase[]): string
}

const money = (yuan: number) => `<b>￥${Math.round(yuan * 100) / 100}</b>`
const pieces = (count: number) => `<b>${count}</b> 件`

const costOf = (purchases: Purchase[]) =>
  purchases.reduce((sum, { price, num }) => sum + price * num, 0)

const pricesOf = (purchases: Purchase[]) =>
  purchases
    .flatMap(({ price, num }) => Array<number>(num).fill(price))
    .sort((one, other) => other - one)

const everyAmount = (amount: number, saving: number) => (purchases: Purchase[]) => {
  const cost = costOf(purchases)
  const times = Math.floor(cost / amount)
  const missing = money(amount * (times + 1) - cost)
  return times
    ? `已满 ${money(cost)}，已减 ${money(times * saving)}，再买 ${missing} 可再减 ${money(saving)}`
    : `再买 ${missing} 可减 ${money(saving)}`
}

function twoPieces(purchases: Purchase[]) {
  const missing = 2 - pricesOf(purchases).length
  if (missing > 0) return `再买 ${pieces(missing)} 可享85折`
  return `已享85折，已减 ${money(costOf(purchases) * 0.15)}`
}

function everySecondHalf(purchases: Purchase[]) {
  const halved = pricesOf(purchases).filter((_, index) => index % 2)
  if (!halved.length) return `再买 ${pieces(1)}，第二件半价`
  return `第二件半价，已减 ${money(halved.reduce((sum, price) => sum + price / 2, 0))}`
}

/** Discounts by product label or category; a label takes priority. */
const reductions: Record<string, Reduction> = {
  满300减40: {
    id: 1,
    activityTypeName: '满减',
    discountContent: '满300减40，上不封顶',
    describe: everyAmount(300, 40),
  },
  两件85折: {
    id: 2,
    activityTypeName: '满折',
    discountContent: '春日轻装，任选两件85折',
    describe: twoPieces,
  },
  第二件半价: {
    id: 3,
    activityTypeName: '半价',
    discountContent: '第二件半价',
    describe: everySecondHalf,
  },
  包袋: {
    id: 4,
    activityTypeName: '满减',
    discountContent: '满599减60，上不封顶',
    describe: everyAmount(599, 60),
  },
}

export const reductionsOf = ({ labels, category }: Product): Reduction[] =>
  [...labels, category].flatMap((name) => reductions[name] ?? [])

const exchanges: Record<string, ExchangePurchase> = {
  exchange: { id: 1, payAmount: 999 },
  smallExchange: { id: 2, payAmount: 299 },
}

export const exchangeOf = ({ traits }: Product): ExchangePurchase | undefined =>
  traits.map((name) => exchanges[name]).find(Boolean)
