/*
 * Lets a buyer change the address or the SKU of an existing order. The address precheck only tells
 * the app which question to ask about related take-along orders; the change itself comes with a
 * second request, which repeats the checks on its own. Both changing endpoints refuse before they
 * touch anything, so a refused request leaves orders and stock as they were.
 */
import type { changeAddress, changeSku, orderEditCheckCheck } from '@/service/order'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { fullAddressOf } from '../addresses/book.ts'
import { findProduct } from '../catalogue/products.ts'
import { returnStock, takeStock } from '../catalogue/stock.ts'
import { requireDestination } from '../checkout/destination.ts'
import { freightPrice, freightRules } from '../checkout/freight.ts'
import type { Destination } from '../checkout/destination.ts'
import { childrenOf, ordersOfMain, takeAlongsOf } from './book.ts'
import type { Order } from './order.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'
import { canChangeAddress, canChangeSku, hasAddressChangesLeft } from './terms.ts'

const PROMPT = { NOTICE: 1, FORCED_CHOICE: 2, ASK_FOR_OTHERS: 3 }
const ALL_ORDERS = 2

/**
 * Each line is priced by itself, because one product that has no direct freight price for the
 * destination is enough to rule the order out. A price of 0 still counts as deliverable, hence the
 * comparison with undefined.
 */
const isDeliverable = (world: World, { lines }: Order, to: Destination) =>
  !to.isOverseas &&
  lines.every(({ goodsId, skuId }) => {
    const rules = freightRules(findProduct(world, goodsId)!, [skuId], to)
    return freightPrice(rules, 'direct') !== undefined
  })

export const endpoints: Endpoints = {
  /** Take-along goods travel to the address of the goods that they came with. */
  'POST /pym-order-app/api/auth/after_sale/edit_address_precheck'(
    call: OrderCall,
  ): Answer<typeof orderEditCheckCheck> {
    const order = requireOrder(call)
    // A take-along order cannot choose freely: the app is offered the addresses of the orders
    // under the same main number that are neither take-along nor child orders.
    if (order.options.takeAlongBuy) {
      const selectAddressList = ordersOfMain(call.world, order.mainOrderNo)
        .filter(({ options, parentOrderNo }) => !options.takeAlongBuy && !parentOrderNo)
        .map(({ consignee }) => ({
          addressId: consignee.addressId,
          addressDetailFull: fullAddressOf(consignee),
          receiver: consignee.name,
          mobile: consignee.cellphone,
        }))
      return { promptType: PROMPT.FORCED_CHOICE, promptTitle: '修改收货地址', selectAddressList }
    }
    const [takeAlong] = takeAlongsOf(call.world, order)
    // Null means that there is nothing to ask, and the app can go on with the change.
    if (!takeAlong) return null
    const { orderNo } = takeAlong
    return canChangeAddress(takeAlong)
      ? {
          promptType: PROMPT.ASK_FOR_OTHERS,
          promptTitle: '提示',
          promptContent: '该订单有顺手带商品，是否同时修改它的收货地址？',
          orderNo,
        }
      : {
          promptType: PROMPT.NOTICE,
          promptContent: `顺手带订单 ${orderNo} 的地址已不可修改`,
          orderNo,
        }
  },

  'POST /pym-order-app/api/auth/after_sale/edit_address'(
    call: OrderCall<{ addressId: number; addressEditType?: number }>,
  ): Answer<typeof changeAddress> {
    const { world, fields } = call
    const order = requireOrder(call)
    if (!canChangeAddress(order)) throw new Refusal('当前订单不可修改地址')
    if (!hasAddressChangesLeft(order)) throw new Refusal('收货地址最多修改 3 次')
    const to = requireDestination(call, fields.addressId)
    // Take-along orders move only when the buyer agreed to it with addressEditType 2. Child orders
    // are included below without being asked about.
    const takeAlongs = fields.addressEditType === ALL_ORDERS ? takeAlongsOf(world, order) : []
    // Related orders whose address is fixed by now are skipped silently. The order itself has
    // passed the same test above, so the list is never empty.
    const moved = [order, ...childrenOf(world, order), ...takeAlongs].filter(canChangeAddress)
    // All orders are tested before the first is changed, so one undeliverable order stops the
    // whole move and none is left half done.
    if (!moved.every((one) => isDeliverable(world, one, to))) throw new Refusal('该地区不发货')
    for (const one of moved) {
      // Every order gets a copy of its own, so a later edit of one consignee does not show up in
      // the others.
      one.consignee = { ...to.consignee }
      // Each moved order counts its own changes, starting from a missing count: the first move
      // gives 1.
      one.wishes = { ...one.wishes, addressChanges: (one.wishes?.addressChanges ?? 0) + 1 }
    }
  },

  'POST /pym-order-app/api/auth/after_sale/edit_sku'(
    call: OrderCall<{ oldSkuId: number; newSkuId: number }>,
  ): Answer<typeof changeSku> {
    const { world, fields } = call
    const order = requireOrder(call)
    const line = order.lines.find(({ skuId }) => skuId === fields.oldSkuId)
    if (!line || !canChangeSku(order)) throw new Refusal('当前订单不可修改规格')
    if (line.isSkuChanged) throw new Refusal('每件商品只能修改一次规格')
    const { skuList } = findProduct(world, line.goodsId)!
    // The lookup keeps the order of the two ids, so before is the current SKU and after the wanted
    // one, or undefined if the product has no such SKU.
    const [before, after] = [line.skuId, fields.newSkuId].map((id) =>
      skuList.find(({ skuId }) => skuId === id),
    )
    // With equal prices, the line's amounts, the bill and the total stay valid and need no update.
    if (!after || after.price !== before!.price) throw new Refusal('只能更换为同价格的规格')
    // This also refuses a change to the SKU that the line already has, as the line itself is among
    // those searched.
    if (order.lines.some(({ skuId }) => skuId === after.skuId))
      throw new Refusal('订单中已有该规格')
    if (after.stock < line.qty) throw new Refusal('该规格库存不足')
    // The order of these three steps matters: the stock goes back while the line still names the
    // old SKU, and is taken once it names the new one.
    returnStock(world, [line])
    Object.assign(line, { skuId: after.skuId, isSkuChanged: true })
    takeStock(world, [line])
  },
}
