/*
 * Turns stored packages, their lines and their orders into the shapes that the service types
 * describe. The public description is the base, and the giver's description spreads it and adds
 * state, payment and totals. Goods rows in both, and in the orders of a received share, come from
 * describeGoods. Amounts are added or multiplied as stored and pass through yuan last.
 */
import { PACKAGE_TYPE } from '@/service/gift-codes'
import type { GiftOrder, GiveGifts, GiveGiftsGoods } from '@/service/give-gifts'
import { yuan } from '../../money.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { findItem } from '../checkout/items.ts'
import { findOrder } from '../orders/book.ts'
import { stateNameOf } from '../orders/describe.ts'
import { paymentOf } from '../payment/payments.ts'
import { boxOf } from './boxes.ts'
import { costOf, linesOf, packageState, receivedShares, totalOf } from './package.ts'
import type { GiftPackage, PackageLine } from './package.ts'

/**
 * The price comes from the package line and not from the catalogue, so the row shows what the line
 * recorded even if the product's price differs by now.
 */
export function describeGoods(world: World, { skuId, qty, price }: PackageLine): GiveGiftsGoods {
  const { product, sku } = findItem(world, skuId, qty)
  return {
    skuId,
    thumb: sku.thumb!,
    goodsName: product.title,
    skuName: sku.propertiesName,
    price: yuan(price),
    goodsQty: qty,
  }
}

/** What the giver and the receivers both read. The goods are one share, or the prizes of a draw. */
export function describePublicly(world: World, sent: GiftPackage) {
  // Shares of an ordinary package hold the same goods, so the first stands for the rest: three
  // shares of two goods give two rows, not six. In a draw each share is a different prize, so the
  // lines of the shares are joined. The package needs at least one share.
  const lines = sent.isDraw ? linesOf(sent.shares) : sent.shares[0]!.lines
  return {
    giftsType: sent.isDraw ? PACKAGE_TYPE.DRAW : PACKAGE_TYPE.ALL_GOODS,
    mysterious: sent.isMysterious ? 1 : 0,
    levelMode: sent.showsLevels ? 1 : 0,
    giftsNum: sent.shares.length,
    receiveNum: receivedShares(sent).length,
    endTime: shopTime(sent.endTime),
    boxImageUrl: boxOf(sent)?.imageUrl,
    blessings: sent.blessing,
    customizeShare: sent.shareText,
    giveGiftsDetails: lines.map((line) => describeGoods(world, line)),
  }
}

export function describePackage(world: World, sent: GiftPackage): GiveGifts {
  const { giveGiftsNo } = sent
  const lines = linesOf(sent.shares)
  // The rows from the public part may cover one share, but the totals cover the lines of the whole
  // package. payNo stays undefined until payment; when no payment record is found, G50000001
  // yields P50000001.
  return {
    ...describePublicly(world, sent),
    giveGiftsNo,
    giftsTypeName: sent.isDraw ? '抽奖礼包' : '普通礼包',
    giftsState: packageState(sent),
    specifyUser: sent.namedUids ? 1 : 0,
    createTime: shopTime(sent.createTime),
    totalGoodsAmt: yuan(totalOf(lines, 'price')),
    totalEconomizePrice: yuan(totalOf(lines, 'instantDiscount')),
    totalPlatformPrice: yuan(totalOf(lines, 'subsidy')),
    payAmt: yuan(costOf(lines)),
    payNo: sent.payTime
      ? (paymentOf(world, giveGiftsNo)?.id ?? giveGiftsNo.replace('G', 'P'))
      : undefined,
    boxName: boxOf(sent)?.name,
  }
}

/**
 * Lines and orderNos run in parallel: the order at an index carries the line at that index. The
 * share must therefore be a received one, with an order number for each line.
 */
export const describeOrders = (world: World, share: { lines: PackageLine[]; orderNos: string[] }) =>
  share.lines.map((line, index): GiftOrder => {
    const order = findOrder(world, share.orderNos[index]!)!
    const { skuId, thumb, goodsName, skuName, price } = describeGoods(world, line)
    const goods = { id: skuId, productImg: thumb, productName: goodsName, skuName, price }
    return {
      skuId,
      orderNo: order.orderNo,
      state: order.state,
      stateName: stateNameOf(order),
      createTime: shopTime(order.createTime),
      orderDetails: [{ ...goods, qty: line.qty, totalAmt: yuan(line.price * line.qty) }],
    }
  })
