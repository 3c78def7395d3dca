/*
 * Turns an order answer into the record for display. completeOrder totals the child orders first,
 * lays the view's fields and those totals over the answer, then adds the amounts to the order's
 * total and to the matching rows of the bill. For a child view the totals come from an empty list,
 * so the order keeps its own amounts.
 */
import { toCents, toYuan, unitPrice } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import type { ChildOrder, OrderCost, PromotionLine, PromotionTotals } from './detail-records'
import { completeLine, freightText } from './lines'
import type { ChildView, OrderAnswer, OrderDetail, OrderLine, OrderLineAnswer } from './records'

/** The `freightInsType` of a cover that the buyer has paid for. */
const PAID_COVER = 2

/**
 * Adds in cents because fractions of a yuan drift in floating point: 0.1 + 0.2 gives
 * 0.30000000000000004, while 10 + 20 cents are exactly 30.
 */
const sum = (amounts: RawAmount[]) =>
  toYuan(amounts.reduce<number>((cents, amount) => cents + toCents(amount), 0))

/**
 * With a qty of 3 and a detailSaleQty of 1, maxSaleQty is 2. A line without a skuFreightId gets no
 * freightText from here.
 */
const detailLine = (line: OrderLineAnswer): OrderLine => ({
  ...completeLine(line),
  maxSaleQty: line.qty - (line.detailSaleQty ?? 0),
  ...(line.skuFreightId && { freightText: freightText(line.skuFreightAmt) }),
})

/**
 * Freight belongs to the child order as a whole, so each of its lines repeats the same
 * freightText; adding it up by line would count it more than once.
 */
function promotionLines(child: ChildOrder): PromotionLine[] {
  const { orderNo, state, stateName, productId, deleteAt } = child
  return (child.skuList ?? []).map(
    ({ productName, productImg, productTotalAmt, qty, skuName }) => ({
      title: productName,
      image: productImg,
      price: unitPrice(productTotalAmt, qty),
      qty,
      skuName,
      orderNo,
      state,
      stateName,
      productId,
      deleteAt,
      freightText: freightText(child.freightAmt),
    }),
  )
}

function promotionTotals(children: ChildOrder[]): PromotionTotals {
  const lines = children.flatMap((child) => child.skuList ?? [])
  const insured = children.filter((child) => child.freightInsType === PAID_COVER)
  return {
    promotionSkus: children.flatMap(promotionLines),
    totalPromotionAmount: sum(lines.map((line) => line.productTotalAmt)),
    totalPromotionFreight: sum(children.map((child) => child.freightAmt)),
    totalPromotionIns: sum(insured.map((child) => child.freightInsAmt)),
    hasPromotionOrders: children.length || undefined,
  }
}

/**
 * Rows are matched by type: a goods row of 100 with 20.5 of exchange goods becomes 120.5. The
 * insurance row changes its type whenever there are child orders, even if their paid cover adds 0.
 */
function addChildCosts(cost: OrderCost, totals: PromotionTotals): OrderCost {
  const plus = (amount: number) => ({ ...cost, amt: sum([cost.amt, amount]) })
  if (!totals.hasPromotionOrders) return cost
  if (cost.type === 'goods') return plus(totals.totalPromotionAmount)
  if (cost.type === 'freight') return plus(totals.totalPromotionFreight)
  if (cost.type !== 'freight_insurance') return cost
  return { ...plus(totals.totalPromotionIns), type: 'freight_insurance_fix' }
}

/** What changes on an order with child orders, by the view in which it is shown. */
const viewFields = (order: OrderAnswer, isChild?: ChildView): Partial<OrderDetail> =>
  isChild
    ? {
        promotionOrderDetailList: [],
        state: order.gatherState ?? order.state,
        gatherStateName: order.stateName,
      }
    : { freightInsType: 0 }

/** Adds the display fields, and the child orders' amounts unless `isChild` asks for the order alone. */
export function completeOrder(order: OrderAnswer, isChild?: ChildView): OrderDetail {
  const children = order.promotionOrderDetailList ?? []
  const totals = promotionTotals(isChild ? [] : children)
  const { totalPromotionAmount, totalPromotionFreight, totalPromotionIns } = totals
  // Later spreads win, so viewFields must follow the order to replace its state or freightInsType.
  // Products sort by skuFreightId, those without one first; map has already made a new array, so
  // the answer's own list keeps its order.
  return {
    ...order,
    ...(children.length > 0 && viewFields(order, isChild)),
    ...totals,
    isChild,
    isProOrder: Boolean(isChild) || children.length > 0,
    products: (order.products ?? [])
      .map(detailLine)
      .sort((a, b) => (a.skuFreightId ?? 0) - (b.skuFreightId ?? 0)),
    totalAmt: sum([order.totalAmt, totalPromotionAmount, totalPromotionFreight, totalPromotionIns]),
    costs: order.costs?.map((cost) => addChildCosts(cost, totals)),
  }
}
