import { cents, divide, yuan } from '../../money.ts'
import { reductionsOf } from '../campaigns/campaigns.ts'
import type { Reduction } from '../campaigns/campaigns.ts'
import { amountOf } from './items.ts'
import type { Item } from './items.ts'

/** A spend-and-save discount with the products that share it. Amounts are in cents. */
export interface AppliedReduction {
  reduction: Reduction
  /** HTML. */
  progress: string
  shares: { items: Item[]; saving: number }[]
}

function apply(reduction: Reduction, goods: Item[][]): AppliedReduction {
  const purchases = goods
    .flat()
    .map(({ product, price, qty }) => ({ product, price: yuan(price), num: qty }))
  const savings = divide(cents(reduction.saving(purchases)), goods.map(amountOf))
  return {
    reduction,
    progress: reduction.describe(purchases),
    shares: goods.map((items, index) => ({ items, saving: savings[index]! })),
  }
}

/** A product gets one discount. As in the cart, that of the first product takes all it can. */
export function applyReductions(goods: Item[][]): AppliedReduction[] {
  const offersOf = (items: Item[]) => reductionsOf(items[0]!.product)
  const [reduction] = goods.flatMap(offersOf)
  if (!reduction) return []
  const joining = goods.filter((items) => offersOf(items).includes(reduction))
  const others = goods.filter((items) => !joining.includes(items))
  return [apply(reduction, joining), ...applyReductions(others)]
}
