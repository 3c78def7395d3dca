/*
 * Builds the complete answer for one request. `describeSale` finds the order, writes the basic
 * fields and spreads in the groups made by the helpers, which return an empty object when they
 * have nothing to add. Because the groups are spread last, a key they share with the basic fields
 * would replace the earlier value. Listeners of `saleDescribed` get the finished object before it
 * is returned. The state and type names also serve the merchant's list and the order's lines.
 */
import {
  AFTERSALE_CANCEL,
  AFTERSALE_CHECK,
  AFTERSALE_CLOSED,
  AFTERSALE_COMPLETE,
  AFTERSALE_INIT,
  AFTERSALE_PAY_PLATFORM,
  AFTERSALE_PAY_SELLER,
  AFTERSALE_REJECT,
  AFTERSALE_REPLY,
  AFTERSALE_REVOCATION,
  AFTERSALE_TYPES,
} from '@/constants/order'
import type { AftersaleAnswer, AftersaleLineAnswer } from '@/service/aftersale'
import { SALE_TYPE } from '@/service/aftersale/kinds'
import { sum, yuan } from '../../money.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { findOrder, takeAlongsOf } from '../orders/book.ts'
import { describeLine } from '../orders/describe.ts'
import { describeDetail } from '../orders/detail-fields.ts'
import type { Order } from '../orders/order.ts'
import { transferFeeFields } from '../orders/transfer-fees.ts'
import { bills } from '../wallet/book.ts'
import { piecesIn, salesOfOrder } from './book.ts'
import { awaitsReturn, mustSendBack, returnAddressText } from './life-cycle.ts'
import { saleDescribed } from './sale-events.ts'
import { endsInRefund, isOpen, isUnserved, RETURN_ADDRESS, TIME_TO_ANSWER } from './sale.ts'
import type { Note, Sale, SaleLine } from './sale.ts'
import { orderLineOf, paidFor, paidForAll } from './settling.ts'
import { transferParcelOf } from './traces.ts'

type Fields = Partial<AftersaleAnswer>

export const saleStateNames: Record<number, string> = {
  [AFTERSALE_INIT]: '待商家处理',
  [AFTERSALE_PAY_PLATFORM]: '待寄回商品',
  [AFTERSALE_PAY_SELLER]: '待商家收货',
  [AFTERSALE_CHECK]: '待商家确认',
  [AFTERSALE_COMPLETE]: '售后完成',
  [AFTERSALE_CANCEL]: '已取消',
  [AFTERSALE_REJECT]: '已拒绝',
  [AFTERSALE_REPLY]: '已回复',
  [AFTERSALE_CLOSED]: '已关闭',
  [AFTERSALE_REVOCATION]: '已撤回',
}

/**
 * Entries are told apart by `value` together with `rejectExtendType`. A missing `rejectExtendType`
 * counts as 0 on both sides, so an ordinary request finds the entry that leaves it out.
 */
export const typeNameOf = ({ type, rejectExtendType }: Sale) =>
  AFTERSALE_TYPES.find(
    (one) => one.value === type && (one.rejectExtendType ?? 0) === (rejectExtendType ?? 0),
  )?.name

export const describeNote = ({ time, text, media = [] }: Note) => ({
  leaveMsg: text,
  leaveImage: media.join(','),
  createTime: shopTime(time),
})

function describeSaleLine(
  world: World,
  sale: Sale,
  order: Order,
  line: SaleLine,
): AftersaleLineAnswer {
  const bought = orderLineOf(order, line)
  const { skuId, skuName, productImg, productName } = describeLine(world, bought)
  // A copy of the bought line under the replacement's `skuId`, so that `describeLine` can name the
  // new variant. Without a replacement it falls back to the bought one.
  const wanted = { ...bought, skuId: line.exchangeSkuId ?? skuId }
  // `orgAmt` is the price on the order line, while `realPrice` is what `paidFor` works out for
  // this request's line.
  return {
    ...{ skuId, skuName, productImg, productName },
    orgAmt: yuan(bought.price),
    realPrice: yuan(paidFor(world, sale, line)),
    saleQty: line.qty,
    ...(sale.type === SALE_TYPE.EXCHANGE && {
      exchangeSkuId: wanted.skuId,
      exchangeSkuName: describeLine(world, wanted).skuName,
    }),
  }
}

/** What was paid for the whole order, and its freight cover. */
function orderFields(world: World, order: Order): Fields {
  const { freightInsType, freightInsState, freightInsAmt, freightComCode, freightStaAmt } =
    describeDetail(world, order)
  // Deductions are stored as negative costs, so the sign is turned: two costs of -300 and -200 of
  // one type add up to 500 before `yuan` formats them.
  const saved = (type: string) =>
    yuan(sum(order.costs, (cost) => (cost.type === type ? -cost.amount : 0)))
  return {
    ...{ freightInsType, freightInsState, freightInsAmt, freightComCode, freightStaAmt },
    fromType: order.fromType,
    takeAlongBuyCheck: Number(takeAlongsOf(world, order).length > 0),
    orderTime: shopTime(order.createTime),
    realPayAmt: yuan(order.total),
    totatPoints: order.points,
    pointsDeductAmt: saved('points'),
    redEnvelopeAmt: saved('lucky_red_envelope'),
    redEnvelopeDesc: order.costs.find(({ type }) => type === 'lucky_red_envelope')?.name,
  }
}

function refundFields(world: World, { refunded, refundBillIds = [] }: Sale): Fields {
  // Zero is treated like no refund here, so neither case yields any refund fields.
  if (!refunded) return {}
  // The entries follow the order of the wallet's bills, not that of `refundBillIds`, and this
  // decides which bill counts as the first one below.
  const ways = bills(world)
    .filter(({ id }) => refundBillIds.includes(id))
    .map(({ id, payWay = '', amount }) => ({
      payWay,
      payWayName: payWay,
      refundAmt: yuan(amount),
      refundDetailId: id,
    }))
  // One bill gives its own `payWay`, two or more give `MIX`, and none leaves it undefined. The
  // top-level `refundDetailId` names the first bill only.
  return {
    totalRefundAmt: yuan(refunded),
    payWay: ways.length > 1 ? 'MIX' : ways[0]?.payWay,
    refundDetailId: ways[0]?.refundDetailId,
    refundDetailIPath: '原路退回',
    refundWayDtos: ways,
  }
}

/**
 * A `revocationBillId` means that the compensation was taken back. The whole amount is then
 * reported as withdrawn, beside the original compensation.
 */
function compensationFields({ compensation, revocationBillId: id }: Sale): Fields {
  if (!compensation) return {}
  const amount = yuan(compensation)
  return {
    compensateFee: amount,
    totalCompensateAmt: amount,
    ...(id && {
      totalWithdrawCompensateAmt: amount,
      saleWithdrawRecord: [{ id, optAccountId: id, totalWithdrawCompensateAmt: amount }],
    }),
  }
}

/** A voucher's gift goes back with the request that refunds the last of the order's pieces. */
function giftFields(world: World, sale: Sale, order: Order): Fields {
  const gift = describeDetail(world, order).couponGiftOrder
  if (!gift) return {}
  // Requests that are still open count too, as long as they end in a refund and are not unserved,
  // so the gift can be claimed before the money is paid.
  const refunds = salesOfOrder(world, order.orderNo).filter(
    (one) => endsInRefund(one) && !isUnserved(one),
  )
  // With a line of 2 pieces, one request for 1 gives 1 >= 2 and fails; a second request for 1
  // makes it 2 >= 2. Every line must pass.
  const refundsAll = order.lines.every(({ skuId, qty }) => piecesIn(refunds, skuId) >= qty)
  // The list runs from newest to oldest, so `refunds[0]` is the latest refund request. Of two
  // requests that together cover the order, the newer gets 1 and the older 0.
  return { couponGiftOrder: { ...gift, isRefund: refundsAll && refunds[0] === sale ? 1 : 0 } }
}

function parcelFields(world: World, sale: Sale): Fields {
  const { returnParcel, newParcel } = sale
  // The return address appears only once the merchant has agreed, and goes away when the request
  // ends.
  const showsAddress = mustSendBack(sale) && isOpen(sale) && sale.state !== AFTERSALE_INIT
  // The deadline is given only while the goods are awaited. The number of the new parcel is also
  // written under a key that depends on the type: `exchangeTransportNo` for an exchange,
  // `comTransportNo` for the rest.
  return {
    showBack: Number(mustSendBack(sale)),
    showSelfBack: 1,
    backOverTime: awaitsReturn(sale) ? sale.sendBackBy : undefined,
    ...(showsAddress && {
      backTransportAddr: {
        remark: [RETURN_ADDRESS.name, RETURN_ADDRESS.cellphone, returnAddressText()].join(','),
        optLog: '推送寄回地址<p>请保持商品与包装完整，附上售后单号，不要使用到付。</p>',
      },
    }),
    transport: {
      backTransportNo: returnParcel?.trackingNo,
      backTransportCode: returnParcel?.carrierCode,
      backTransportName: returnParcel?.carrierName,
      comeTransferTransportNo: transferParcelOf(world, sale)?.trackingNo,
      comeTransportNo: newParcel?.trackingNo,
      comeTransportName: newParcel?.carrierName,
    },
    comeTransportName: newParcel?.carrierName,
    [sale.type === SALE_TYPE.EXCHANGE ? 'exchangeTransportNo' : 'comTransportNo']:
      newParcel?.trackingNo,
  }
}

export function describeSale(world: World, sale: Sale): AftersaleAnswer {
  const { saleNo, orderNo, type, state, rejectExtendType, refuseType, reason, description } = sale
  // Relies on the order of a stored request still being in the book; there is no fallback for a
  // missing one.
  const order = findOrder(world, orderNo)!
  // A number because the answer uses 1 and 0 as flags. It drives `isAppend` and `isModifyType`,
  // and limits `overTime` to requests that still wait for the merchant.
  const isNew = Number(state === AFTERSALE_INIT)
  // `trace` shows `trail[0]`, which is the latest step because `addStep` puts new steps at the
  // front.
  const answer: AftersaleAnswer = {
    ...{ saleNo, orderNo, type, state, rejectExtendType, refuseType, reason, description },
    typeName: typeNameOf(sale),
    stateName: saleStateNames[state],
    isQuality: sale.isQuality ? 1 : 0,
    createTime: shopTime(sale.createTime),
    endTime: sale.endTime ? shopTime(sale.endTime) : undefined,
    overTime: isNew ? sale.createTime + TIME_TO_ANSWER : undefined,
    certificateImage: sale.proof?.join(','),
    appendInfo: sale.additions.map(describeNote),
    details: sale.lines.map((line) => describeSaleLine(world, sale, order, line)),
    refundAmt: yuan(paidForAll(world, sale)),
    trace: { optLog: sale.trail[0]?.text },
    isAppend: isNew,
    isModifyType: isNew,
    enableEvaluate: Number(state === AFTERSALE_COMPLETE),
    isEvaluate: sale.rating ? 1 : 0,
    userEvaluate: sale.rating,
    ...orderFields(world, order),
    ...refundFields(world, sale),
    ...compensationFields(sale),
    ...giftFields(world, sale, order),
    ...parcelFields(world, sale),
    ...transferFeeFields(world, saleNo),
  }
  // Emitted after all groups are in place, so a listener can read or replace any field; the same
  // object is returned.
  saleDescribed.emit(world, sale, answer)
  return answer
}
