/*
 * Offers extra goods to buyers of certain products and checks the ones they pick. The endpoint and
 * `takeAlongItem` read the same table with the same two conditions: the main product is bought,
 * and the extra one isn't already. Thus a listed product can also be ordered, as long as the
 * purchase stays the same and the SKU can still be found.
 */
import type { takeAlongBuy, TakeAlongGoods, TakeAlongPick } from '@/service/cart'
import { TAKE_ALONG_TYPE } from '@/service/cart/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { findItem } from './items.ts'
import type { Item } from './items.ts'

const { ORDINARY, BRAND } = TAKE_ALONG_TYPE

/** Few goods have an offer, because an offer hides the second consignee. */
const offers = [
  { mainGoodsId: 1101, goodsId: 1116, type: ORDINARY },
  { mainGoodsId: 1101, goodsId: 1127, type: ORDINARY },
  { mainGoodsId: 1308, goodsId: 1315, type: BRAND },
  { mainGoodsId: 1308, goodsId: 1330, type: ORDINARY },
  { mainGoodsId: 1205, goodsId: 1127, type: ORDINARY },
]

/**
 * The quantity is always 1, whatever the pick says. The type and main product come from the table
 * too.
 */
export function takeAlongItem(world: World, mainItems: Item[], pick: TakeAlongPick): Item {
  const item = findItem(world, Number(pick.skuId), 1)
  const isBought = (id: number) => mainItems.some(({ product }) => product.id === id)
  // The first match wins: 1127 goes with 1101 if both 1101 and 1205 are bought.
  const offer = offers.find((one) => one.goodsId === item.product.id && isBought(one.mainGoodsId))
  if (!offer || isBought(offer.goodsId)) throw new Refusal('该商品已不能顺手带')
  return { ...item, takeAlong: { type: offer.type, mainGoodsId: offer.mainGoodsId } }
}

/**
 * Gives a list so that `flatMap` drops sold-out goods. Each `goodsId` in the table must exist in
 * the catalogue.
 */
function describeOffer(world: World, offer: (typeof offers)[number]): TakeAlongGoods[] {
  const { id, title, skuList } = findProduct(world, offer.goodsId)!
  // Only the first SKU in stock is offered.
  const sku = skuList.find(({ stock }) => stock > 0)
  if (!sku) return []
  const { skuId, thumb, properties, propertiesName, price, marketPrice } = sku
  return [
    {
      goodsId: id,
      skuId,
      title,
      thumb,
      skuName: propertiesName,
      properties,
      price,
      marketPrice,
      type: offer.type,
      actTitle: offer.type === BRAND ? '品牌好物 一起带走' : '顺手带一件',
      takeAlongBuyMainGoodsId: offer.mainGoodsId,
    },
  ]
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/goods_recommend/take_along_buy'({
    world,
    fields,
  }: Call<{ goodsExcluds: string }>): Answer<typeof takeAlongBuy> {
    // A missing field becomes NaN, which matches no offer, so the answer is an empty list.
    const bought = String(fields.goodsExcluds).split(',').map(Number)
    // The second filter keeps the first offer for each product. With 1101 and 1205 bought, 1127 is
    // listed once, under 1101, as `takeAlongItem` would choose.
    return offers
      .filter(
        ({ mainGoodsId, goodsId }) => bought.includes(mainGoodsId) && !bought.includes(goodsId),
      )
      .filter(
        ({ goodsId }, index, all) => all.findIndex((one) => one.goodsId === goodsId) === index,
      )
      .flatMap((offer) => describeOffer(world, offer))
  },
}
