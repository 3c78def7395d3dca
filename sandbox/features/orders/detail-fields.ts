/*
 * Builds the full answer for one order's detail. describeDetail starts from the fields that
 * describeOrder gives, adds the bill, the child orders, the address, the times and the optional
 * insurance and warehouse parts, and then raises orderDetailed with the finished object. The
 * helpers read the order without changing it. Amounts stay in cents until yuan converts them for
 * the answer.
 */
import { STATE_END } from '@/constants/order'
import type { ChildOrder, OrderAnswer, OrderCost } from '@/service/order'
import { sum, yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { findAddress, isInAddressBook } from '../addresses/book.ts'
import { findChannel } from '../addresses/channels.ts'
import { findProduct } from '../catalogue/products.ts'
import { insuranceOf } from '../checkout/insurance.ts'
import { childrenOf } from './book.ts'
import { dayChangesLeft } from './delivery.ts'
import { consolidationFields, describeLine, describeOrder } from './describe.ts'
import { freightOf, stateNameOf } from './describe.ts'
import { orderDetailed } from './order-events.ts'
import type { Order } from './order.ts'
import { isPoints } from './terms.ts'

type Fields = Partial<OrderAnswer>

const warehouseStates: Record<number, [name: string, description: string]> = {
  1: ['已预报', '包裹正在寄往集运仓'],
  20: ['待验货', '包裹已入库，请前往集运仓验货'],
  30: ['待出库', '验货完成，可以安排寄往海外'],
  100: ['已出库', '包裹已寄往海外'],
}

/**
 * Adds up the bill rows of one type, in cents and with their sign, so a discount comes out
 * negative. An order without such a row gives 0.
 */
const costOf = ({ costs }: Order, wanted: string) =>
  sum(costs, ({ type, amount }) => (type === wanted ? amount : 0))

function costRows({ costs, points }: Order): OrderCost[] {
  // The app gets amounts without a sign, and the direction goes into intoType. A discount of -500
  // cents becomes yuan(500) with intoType 2, while a charge of 500 has the same amt with intoType
  // 1.
  const rows = costs.map(({ type, name, amount }) => ({
    type,
    name,
    simpleName: name.split('-')[0],
    amt: yuan(Math.abs(amount)),
    intoType: amount < 0 ? 2 : 1,
  }))
  // Points are no row of costs, so their row is added here. They are a count and not cents, which
  // is why they bypass yuan. Missing or zero points add no row.
  return points
    ? [...rows, { type: 'use_points', name: '使用积分', amt: points, intoType: 2 }]
    : rows
}

/**
 * Needs at least one line, because the first one supplies productId. Any negative state sets
 * deleteAt to 1.
 */
function describeChild(world: World, child: Order): ChildOrder {
  return {
    orderNo: child.orderNo,
    state: child.state,
    stateName: stateNameOf(child),
    productId: child.lines[0]!.goodsId,
    deleteAt: child.state < 0 ? 1 : undefined,
    freightAmt: yuan(freightOf(child)),
    freightInsType: child.options.freightInsType,
    freightInsAmt: yuan(costOf(child, 'freight_insurance')),
    skuList: child.lines.map((line) => ({
      ...describeLine(world, line),
      productTotalAmt: yuan(line.paid),
    })),
  }
}

/**
 * Returns an empty object for an uninsured order, so that spreading it into the answer adds
 * nothing. The insurance counts as expired once the order has ended or has a cancelTime.
 */
function insurance(world: World, order: Order): Fields {
  const { freightInsType } = order.options
  if (!freightInsType) return {}
  const hasExpired = order.state === STATE_END || order.cancelTime
  return {
    freightInsType,
    freightInsState: hasExpired ? -20 : 1,
    freightInsAmt: yuan(costOf(order, 'freight_insurance')),
    freightComCode: insuranceOf(findProduct(world, order.lines[0]!.goodsId)!)?.companyCode,
    freightStaAmt: 10,
  }
}

function warehouse(order: Order): Fields {
  const channel = findChannel(order.options.overseaPackageChannel)
  if (!channel) return {}
  const { overseaPackageState, overseaPackageVerify } = consolidationFields(order)
  // A state that is missing from the table falls back to an empty pair, which leaves name and
  // description undefined instead of failing on the destructuring.
  const [name, description] = warehouseStates[overseaPackageState!] ?? []
  return {
    overseaPackageStateName: name,
    overseaPackageStateDesc: description,
    overseaPackageInfo: {
      overseaPackageState,
      overseaPackageVerify,
      overseaRuleId: channel.ruleId,
      overseaPackageRuleId: channel.ruleId,
      overseaPackageChannel: channel.code,
      overseaPackageChannelName: channel.name,
      overseaPackageChannelAddressId: channel.warehouse.addressId,
      overseaPackageNeedPay: order.consolidation?.owesFreight ? 1 : 0,
    },
  }
}

/** A promotion order's amounts are its own alone; the app adds those of the child orders. */
export function describeDetail(world: World, order: Order): OrderAnswer {
  const { uid, consignee, lines, options } = order
  const base = describeOrder(world, order)
  // The subsidy is a negative bill row, so the minus makes it positive: a row of -300 gives 300.
  // At zero no product gets the field, otherwise the first one carries the whole sum.
  const subsidy = -costOf(order, 'plat_subsidy')
  const answer: OrderAnswer = {
    ...base,
    products: base.products.map((line, index) =>
      subsidy && !index ? { ...line, productSubsidyAmt: yuan(subsidy) } : line,
    ),
    productId: isPoints(order) ? lines[0]!.goodsId : undefined,
    productQty: sum(lines, ({ qty }) => qty),
    productTitle: base.products[0]!.productName,
    gatherState: order.state,
    promotionOrderDetailList: childrenOf(world, order).map((child) => describeChild(world, child)),
    costs: costRows(order),
    addressDetail: [consignee.provinceName, consignee.cityName, consignee.regionName].join('/'),
    riskArea: findAddress(world, uid, consignee.addressId)?.riskArea,
    userAddressExist: isInAddressBook(world, uid, consignee),
    buyerRemark: options.remark,
    cancelReason: order.cancelReason,
    payTime: order.payTime,
    sendTime: order.sendTime,
    completeTime: order.completeTime,
    cancelTime: order.cancelTime,
    userExpectDeliverTime: order.wishes?.deliveryDay,
    userExpectRemainCount: dayChangesLeft(order),
    ...insurance(world, order),
    ...warehouse(order),
    freebieStepAwardList: order.offers?.stepAwards,
  }
  // Must come after the answer is complete and before it is returned, because listeners get this
  // same object and set their own fields on it.
  orderDetailed.emit(world, order, answer)
  return answer
}
