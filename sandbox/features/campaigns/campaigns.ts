/*
 * Defines the shop's discounts and decides which of them a product gets. Small factories make
 * rules, each a pair of `saving` and `describe`, which are spread into the named reductions.
 * `reductionsOf` then selects reductions by a product's labels and category. Amounts here are yuan
 * as floating-point numbers, rounded to cents when `money` prints them.
 */
import type { FullReductionActivity } from '@/service/cart'
import type { Product } from '../catalogue/products.ts'

export interface Purchase {
  product: Product
  price: number
  num: number
}

export interface Reduction extends FullReductionActivity {
  /** In yuan. */
  saving(purchases: Purchase[]): number
  /** HTML that states the current discount and how to reach the next one. */
  describe(purchases: Purchase[]): string
}

export const money = (yuan: number) => `<b>￥${Math.round(yuan * 100) / 100}</b>`
const pieces = (count: number) => `<b>${count}</b> 件`

export const costOf = (purchases: Purchase[]) =>
  purchases.reduce((sum, { price, num }) => sum + price * num, 0)

/**
 * One price per piece, not per line, the highest first. `num` must be a whole number of zero or
 * more, or creating the array throws.
 */
const pricesOf = (purchases: Purchase[]) =>
  purchases
    .flatMap(({ price, num }) => Array<number>(num).fill(price))
    .sort((one, other) => other - one)

type Rule = Pick<Reduction, 'saving' | 'describe'>

/**
 * With 300 and 40, a cost of 650 saves 80 and needs 250 more for the next 40. A cost of exactly
 * 300 saves 40 and needs another full 300.
 */
const everyAmount = (amount: number, step: number): Rule => ({
  saving: (purchases) => Math.floor(costOf(purchases) / amount) * step,
  describe(purchases) {
    const cost = costOf(purchases)
    // `describe` reads the saving through `this`, so it must be called on its reduction or on an
    // object that `saving` was spread into too.
    const saving = this.saving(purchases)
    const missing = money(amount - (cost % amount))
    return saving
      ? `已满 ${money(cost)}，已减 ${money(saving)}，再买 ${missing} 可再减 ${money(step)}`
      : `再买 ${missing} 可减 ${money(step)}`
  },
})

/** Each step is an amount and what it saves, the lowest first. */
const inSteps = (...steps: [amount: number, saving: number][]): Rule => ({
  // `findLast` relies on the ascending order. With steps at 499 and 799, a cost of 600 saves 50
  // and is 199 short of saving 90.
  saving: (purchases) => steps.findLast(([amount]) => amount <= costOf(purchases))?.[1] ?? 0,
  describe(purchases) {
    const cost = costOf(purchases)
    const saving = this.saving(purchases)
    const next = steps.find(([amount]) => amount > cost)
    const ahead = next && `再买 ${money(next[0] - cost)} 可减 ${money(next[1])}`
    // Below the first step the zero saving is dropped, and above the last step there is no next
    // one, so either half may stand alone.
    return [saving && `已减 ${money(saving)}`, ahead].filter(Boolean).join('，')
  },
})

const twoPieces: Rule = {
  // Two pieces of one product are enough, and the 15% applies to every piece: 100 and 50 save
  // 22.5.
  saving: (purchases) => (pricesOf(purchases).length < 2 ? 0 : costOf(purchases) * 0.15),
  describe(purchases) {
    const saving = this.saving(purchases)
    return saving ? `已享85折，已减 ${money(saving)}` : `再买 ${pieces(1)} 可享85折`
  },
}

const everySecondHalf: Rule = {
  // With the highest price first, the cheaper piece of each pair is halved: 100, 80 and 60 save
  // 40, and the third piece waits for a partner.
  saving: (purchases) =>
    pricesOf(purchases).reduce((sum, price, index) => sum + (index % 2 ? price / 2 : 0), 0),
  describe(purchases) {
    const saving = this.saving(purchases)
    return saving ? `第二件半价，已减 ${money(saving)}` : `再买 ${pieces(1)}，第二件半价`
  },
}

/** Discounts by product label or category; a label takes priority. */
const reductions: Record<string, Reduction> = {
  满300减40: {
    id: 1,
    activityTypeName: '满减',
    discountContent: '满300减40，上不封顶',
    ...everyAmount(300, 40),
  },
  两件85折: {
    id: 2,
    activityTypeName: '满折',
    discountContent: '春日轻装，任选两件85折',
    ...twoPieces,
  },
  第二件半价: {
    id: 3,
    activityTypeName: '半价',
    discountContent: '第二件半价',
    ...everySecondHalf,
  },
  包袋: {
    id: 4,
    activityTypeName: '满减',
    discountContent: '满599减60，上不封顶',
    ...everyAmount(599, 60),
  },
}

/** For the beauty and home goods that have no other discount. */
const steppedReduction: Reduction = {
  id: 6,
  activityTypeName: '满减',
  discountContent: '满499减50|满799减90',
  ...inSteps([499, 50], [799, 90]),
}

/**
 * Holds the same objects that `reductionsOf` returns; the full discounts compare them by identity,
 * so neither side may copy them.
 */
export const allReductions = [...Object.values(reductions), steppedReduction]

export function reductionsOf({ labels, category, skuList }: Product): Reduction[] {
  // Labels come before the category, so a caller that takes the first entry gets the label's
  // discount. Names without a discount vanish.
  const own = [...labels, category].flatMap((name) => reductions[name] ?? [])
  // The stepped discount is a fallback, and goods whose first SKU has points info don't get it.
  const hasSteps = ['美妆', '居家'].includes(category) && !skuList[0]!.skuPointsInfo
  return hasSteps && !own.length ? [steppedReduction] : own
}

export const freeShipping = { id: 5, discountContent: '满99元包邮', threshold: 99 }

export const freeShippingOf = ({ labels }: Product) =>
  labels.includes('包邮') ? freeShipping : undefined
