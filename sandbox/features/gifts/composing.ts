/*
 * Prices a gift package while it is composed, and creates it. Both requests turn SKU lines into
 * the items of one share through `requireItems`, which merges lines and refuses unfit or mixed
 * goods. Creating then checks the receivers and afterwards the goods for all shares together; only
 * when nothing refuses is the package added. Item quantities stay per share throughout, except
 * inside `checkGoods`.
 */
import type { createGifts, GiftSku, NewPackage, queryGiftsGoodsMoney } from '@/service/give-gifts'
import { PACKAGE_TYPE } from '@/service/gift-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { traitFields } from '../catalogue/rows.ts'
import { findBlocker } from '../checkout/availability.ts'
import { findItem, groupByProduct, piecesOf } from '../checkout/items.ts'
import type { Item } from '../checkout/items.ts'
import { GOODS_TYPE, goodsTypeOf, isGiftGoods } from './goods.ts'
import { addPackage } from './package-book.ts'
import { costOf, linesOf, packageLine, totalOf } from './package.ts'
import { isKnownUser } from './people.ts'

const MAX_RECEIVERS = 100

/** The goods of one share. Lines of the same SKU are merged. */
function requireItems({ world, now }: Call<unknown>, skus: GiftSku[]): Item[] {
  const quantities = new Map<number, number>()
  // Two lines of one SKU with 1 and 2 pieces become a single item of 3, so later checks see the
  // full quantity.
  for (const { skuId, nums } of skus) quantities.set(skuId, (quantities.get(skuId) ?? 0) + nums)
  const items = [...quantities].map(([skuId, qty]) => findItem(world, skuId, qty))
  const unfit = items.find(({ product }) => !isGiftGoods(product, now))
  if (unfit) throw new Refusal(`${unfit.product.title}暂不支持送礼`)
  // One share holds a single goods type, so `isColdChain` speaks for the whole share. An empty
  // list passes here; `checkGoods` refuses it on creation.
  if (new Set(items.map(({ product }) => goodsTypeOf(product))).size > 1) {
    throw new Refusal('冷链商品不能与其他商品一起赠送')
  }
  return items
}

const isColdChain = (items: Item[]) =>
  items.some(({ product }) => goodsTypeOf(product) === GOODS_TYPE.COLD_CHAIN)

function describeItem(item: Item) {
  const { product, sku, qty } = item
  const { singleLimit } = traitFields(product)
  // `tradePrice` is the cost of one piece, hence the line built with a quantity of 1, while `nums`
  // keeps the quantity in the share.
  return {
    skuId: sku.skuId,
    goodsId: product.id,
    nums: qty,
    title: product.title,
    thumb: sku.thumb!,
    propertiesName: sku.propertiesName,
    price: sku.price,
    tradePrice: yuan(costOf([packageLine({ ...item, qty: 1 })])),
    singleLimit,
    goodsSkuNum: product.skuList.length,
    goods: { singleLimit },
  }
}

function checkReceivers(world: World, { giftsNum, specifyUser, specifyUserIds = [] }: NewPackage) {
  // `isInteger` also turns away NaN and numbers sent as text, which matters because `giftsNum`
  // later multiplies quantities and sets the number of shares.
  if (!Number.isInteger(giftsNum) || giftsNum < 1 || giftsNum > MAX_RECEIVERS) {
    throw new Refusal(`收礼人数须在1到${MAX_RECEIVERS}人之间`)
  }
  // Unknown users and repeated ids do not count: two shares for the same uid named twice give a
  // size of 1 and are refused.
  const named = new Set(specifyUserIds.filter((uid) => isKnownUser(world, uid)))
  if (specifyUser && named.size !== giftsNum) throw new Refusal('指定用户与礼品份数不符')
}

/** Stock and limits have to suffice for all shares together. */
function checkGoods(call: Call<NewPackage>, items: Item[]) {
  const { giftsNum, mysterious } = call.fields
  if (!items.length) throw new Refusal('请先添加礼包商品')
  if (mysterious && isColdChain(items)) throw new Refusal('冷链生鲜类商品不支持开启神秘感')
  // The items of one share are scaled up as copies: 2 pieces for 30 receivers are checked as 60,
  // while the caller's items keep 2.
  const all = items.map((item) => ({ ...item, qty: item.qty * giftsNum }))
  for (const item of all) {
    // Every item is judged with the whole scaled list at hand, and the first blocker found ends
    // the check under that product's title.
    const blocker = findBlocker(call, item, all)
    if (blocker) throw new Refusal(`${item.product.title}：${blocker}`)
  }
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/confirm/give/gifts/goods'(
    call: Call<{ skuInfoList?: GiftSku[] }>,
  ): Answer<typeof queryGiftsGoodsMoney> {
    const items = requireItems(call, call.fields.skuInfoList ?? [])
    const lines = items.map(packageLine)
    // The amounts cover one share, since the number of receivers is not part of this request.
    // Cold-chain goods turn the tips on and the mystery option off, in line with the refusal in
    // `checkGoods`.
    return {
      goodsSkuList: items.map(describeItem),
      goodsList: groupByProduct(items).map((own) => ({
        goodsId: own[0]!.product.id,
        goodsType: goodsTypeOf(own[0]!.product),
        goodsQty: piecesOf(own),
        singleLimit: traitFields(own[0]!.product).singleLimit,
      })),
      economizePrice: yuan(totalOf(lines, 'instantDiscount')),
      platformPrice: yuan(totalOf(lines, 'subsidy')),
      showInvoiceSwitch: items.some(({ product }) => product.category === '包袋'),
      showGoodsTypeTips: isColdChain(items),
      openMysterious: !isColdChain(items),
      nums: piecesOf(items),
    }
  },

  'POST /pym-moments/api/auth/give/gifts/create'(
    call: Call<NewPackage>,
  ): Answer<typeof createGifts> {
    const { world, account, fields } = call
    if (fields.giftsType !== PACKAGE_TYPE.ALL_GOODS) throw new Refusal('暂不支持该礼包类型')
    const skus = fields.giveGiftsDetails.map(({ skuId, goodsQty }) => ({ skuId, nums: goodsQty }))
    const items = requireItems(call, skus)
    // This comes before the goods check, which multiplies by `giftsNum` and so needs it to be a
    // whole number within range.
    checkReceivers(world, fields)
    checkGoods(call, items)
    // The callback runs once per share, so each gets a `lines` array of its own. User ids sent
    // without `specifyUser` are dropped.
    const { giveGiftsNo, shares, endTime } = addPackage(world, {
      uid: account.uid,
      shares: Array.from({ length: fields.giftsNum }, () => ({ lines: items.map(packageLine) })),
      isMysterious: Boolean(fields.mysterious),
      namedUids: fields.specifyUser ? fields.specifyUserIds : undefined,
      invoiceId: fields.invoiceId,
    })
    // Summed over the lines of all shares, so the amount covers every receiver and not just one
    // share.
    const totalAmt = yuan(costOf(linesOf(shares)))
    return { giveGiftsNo, totalAmt, busSource: 'give_gifts', autoCancelTime: endTime }
  },
}
