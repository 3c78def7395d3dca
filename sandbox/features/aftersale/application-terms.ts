/*
 * Decides which after-sale types a line may use and which reasons go with a type, and adds the
 * types and notices to an order's answer through a listener. `reasonsOf` and `offersType` also
 * judge submitted applications, so a change here alters both what the buyer is offered and what is
 * accepted.
 */
import { AFTERSALE_TYPES } from '@/constants/order'
import type { AftersaleReason } from '@/service/aftersale'
import { SALE_TYPE } from '@/service/aftersale/kinds'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { takeAlongsOf } from '../orders/book.ts'
import { orderOfferedForAftersale } from '../orders/order-events.ts'
import type { Order, OrderLine } from '../orders/order.ts'

const { RETURN, REISSUE, COMPENSATION, EXCHANGE, REFUND, REFUSAL } = SALE_TYPE
const [NOT_RECEIVED, RECEIVED, EITHER] = [0, 1, 2]
/**
 * Stands in the type column of the reasons table. An application with `rejectExtendType` is looked
 * up under this value instead of its own type.
 */
export const LOST_PARCEL = 7
const FORBIDDING_NOTICE = 3

const faultTypes = [RETURN, EXCHANGE, REISSUE, COMPENSATION, REFUND]
/**
 * A row's position gives the reason its id, so inserting a row in the middle renumbers all rows
 * after it.
 */
const reasons: [text: string, receiveType: number, isCertificate: number, types: number[]][] = [
  ['不喜欢/不想要', EITHER, 0, [RETURN, REFUSAL]],
  ['尺码/款式不合适', RECEIVED, 0, [RETURN, EXCHANGE]],
  ['做工问题', RECEIVED, 1, faultTypes],
  ['商品破损', RECEIVED, 1, faultTypes],
  ['与描述不符', RECEIVED, 1, faultTypes],
  ['少件/漏发', RECEIVED, 1, [REISSUE, COMPENSATION, REFUND]],
  ['与商家协商一致', EITHER, 0, [REFUND]],
  ['未发货', NOT_RECEIVED, 0, [REFUND]],
  ['包裹破损', NOT_RECEIVED, 1, [REFUSAL]],
  ['快递一直未送到', NOT_RECEIVED, 0, [LOST_PARCEL]],
]

/**
 * The id is taken from the whole table before rows are dropped: 未发货 is the eighth row and has id 8
 * even when fewer reasons are returned.
 */
export const reasonsOf = (type: number): AftersaleReason[] =>
  reasons.flatMap(([reason, receiveType, isCertificate, types], index) =>
    types.includes(type)
      ? { id: index + 1, reason, receiveType, isCertificate, qualityType: isCertificate }
      : [],
  )

export const hasCategory = (world: World, lines: OrderLine[], category: string) =>
  lines.some(({ goodsId }) => findProduct(world, goodsId)!.category === category)

/** Cosmetics are not exchanged, and only a parcel that is still under way can be refused. */
export function offersType(world: World, order: Order, line: OrderLine, type: number) {
  // Must come first: an order that has not been sent allows a refund and nothing else, whatever
  // the goods are.
  if (!order.sendTime) return type === REFUND
  // `faultTypes` contains EXCHANGE, so without this earlier test cosmetics would pass the last
  // line.
  if (type === EXCHANGE) return !hasCategory(world, [line], '美妆')
  return type === REFUSAL ? !order.completeTime : faultTypes.some((one) => one === type)
}

orderOfferedForAftersale.on((world, order, answer) => {
  // Lines and `answer.products` are matched by index, so both must keep the same order.
  order.lines.forEach((line, index) => {
    answer.products[index]!.afterSaleTypeSupports = AFTERSALE_TYPES.map((type) => ({
      isSupport: offersType(world, order, line, type.value),
      saleType: type.value,
      saleTypeName: type.name,
      label: type.label,
      tips: type.tips,
      rejectExtendType: type.rejectExtendType,
      supportReissue: true,
      supportRefund: true,
    }))
  })
  if (hasCategory(world, order.lines, '包袋')) {
    answer.needFillList = ['商品全貌', '问题细节'].map((needFillName) => ({
      needFillName,
      needFillExample: answer.products[0]!.productImg,
      needFillConditionList: [1],
    }))
  }
  if (hasCategory(world, order.lines, '美妆')) {
    answer.afterSalePopFlag = 1
    answer.afterSalePopMsg = '<p>美妆商品<b>拆封后</b>不支持无理由退换，请确认塑封完好。</p>'
    answer.afterSalePopType = 1
  }
  // Writes the same three fields as the cosmetics notice above. An order with both kinds of goods
  // therefore shows only this one, and swapping the blocks would reverse that.
  if (order.lines.some(({ goodsId }) => findProduct(world, goodsId)!.title.includes('刻字'))) {
    answer.afterSalePopFlag = 1
    answer.afterSalePopMsg = '<p>刻字商品为您单独定制，<b>非质量问题</b>不支持退换。</p>'
    answer.afterSalePopType = FORBIDDING_NOTICE
  }
  if (takeAlongsOf(world, order).length) {
    const tipText = '主商品退款后，顺手买商品需一并退回'
    answer.takeAlongBuyAfterSaleHintList = [RETURN, REFUND].map((saleType) => ({
      saleType,
      tipText,
    }))
  }
})
