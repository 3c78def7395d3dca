import type { ReplenishmentLine, ShoppingCartEntry, TakeAlongPick } from '@/service/cart'
import { worldEvent } from '../../events.ts'
import type { Account } from '../account/accounts.ts'

/** What a user asks to buy, before anything is looked up. */
export type Purchase = (
  | {
      kind: 'direct'
      skuId: number
      nums: number
      groupBuyActId?: number
      orderDiscountId?: number
    }
  | { kind: 'cart'; entries: ShoppingCartEntry[] }
  | { kind: 'replenishment'; lines: ReplenishmentLine[] }
) & { takeAlong?: TakeAlongPick[] }

/**
 * Raised whenever a purchase is priced, also just before it is ordered. A campaign checks its own
 * conditions here, such as an allowance or a full group, and throws a `Refusal` to stop it.
 */
export const purchasePriced = worldEvent<[buyer: Account, purchase: Purchase]>()

export const groupOf = (purchase: Purchase) =>
  purchase.kind === 'direct' ? purchase.groupBuyActId : undefined

export const orderDiscountOf = (purchase: Purchase) =>
  purchase.kind === 'direct' ? purchase.orderDiscountId : undefined
