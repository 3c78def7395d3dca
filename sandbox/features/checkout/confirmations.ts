/*
 * Answers the confirm page for a direct purchase, a cart and a replenishment. Each endpoint merely
 * translates its request into a `Purchase`; `confirm` then prices it, describes the quote and
 * issues a token for the same purchase and address. The token is what a later order request refers
 * to.
 */
import type {
  CartPurchase,
  ConfirmAnswer,
  DirectPurchase,
  PricingChoices,
  ReplenishmentRequest,
  requestCartConfirmation,
  requestDirectConfirmation,
  requestReplenishmentConfirmation,
} from '@/service/cart'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { describeQuote } from './describe-quote.ts'
import { requireDestination } from './destination.ts'
import type { Purchase } from './purchase.ts'
import { quoteFor } from './quote.ts'
import { issueToken } from './tokens.ts'

function confirm(call: Call<PricingChoices>, goods: Purchase): ConfirmAnswer {
  const { addressId, multipleSkuList } = call.fields
  const purchase = { ...goods, takeAlong: multipleSkuList }
  // Without an address the quote has no destination, and the token is issued without an address
  // id.
  const to = addressId ? requireDestination(call, addressId) : undefined
  const answer = describeQuote(call, quoteFor(call, purchase, to))
  return { ...answer, token: issueToken(call, purchase, to?.consignee.addressId) }
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/confirm_order'(
    call: Call<DirectPurchase>,
  ): Answer<typeof requestDirectConfirmation> {
    const { skuId, nums, groupBuyActId, promotionId } = call.fields
    // A missing id becomes NaN, and `||` turns both NaN and 0 into undefined, which stands for no
    // promotion.
    return confirm(call, {
      kind: 'direct',
      skuId: Number(skuId),
      nums: Number(nums),
      groupBuyActId: Number(groupBuyActId) || undefined,
      orderDiscountId: Number(promotionId) || undefined,
    })
  },

  'POST /pym-marketing/api/auth/shopping_cart_confirm_order'(
    call: Call<CartPurchase>,
  ): Answer<typeof requestCartConfirmation> {
    const { shoppingCartIds = [], shoppingCartList } = call.fields
    // A filled `shoppingCartList` wins over the plain ids, since its entries can carry promotion
    // choices. If both are missing, the cart purchase has no entries.
    const entries = shoppingCartList?.length
      ? shoppingCartList
      : shoppingCartIds.map((id) => ({ cartId: Number(id) }))
    return confirm(call, { kind: 'cart', entries })
  },

  'POST /pym-marketing/api/auth/supplement_confirm_order': (
    call: Call<ReplenishmentRequest>,
  ): Answer<typeof requestReplenishmentConfirmation> =>
    confirm(call, { kind: 'replenishment', lines: call.fields.skuInfoList ?? [] }),
}
