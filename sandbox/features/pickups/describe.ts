/*
 * Builds the answers that describe a pickup, and adds pickup details to the descriptions of
 * after-sale requests. `describePickup` gathers the requests, the freight and the courier's data
 * into one answer. The listener at the end runs whenever a request is described, so the after-sale
 * code needs no knowledge of pickups. Fees are reckoned in cents elsewhere and leave here in yuan.
 */
import { isSettled, PICK_CHANNEL, PICKUP_STATE } from '@/service/pickup/records'
import type { PickupAnswer, PickupSaleAnswer } from '@/service/pickup/records'
import { yuan } from '../../money.ts'
import { shopTime } from '../../shop-time.ts'
import type { World } from '../../world.ts'
import { describeSale } from '../aftersale/describe.ts'
import { saleDescribed } from '../aftersale/sale-events.ts'
import { receiver } from './addresses.ts'
import { pickupOfSale, salesIn } from './book.ts'
import type { Pickup } from './book.ts'
import { freightOf, isUnpaid, onlineFee } from './freight.ts'
import { WINDOW_LENGTH } from './windows.ts'

export const stateNames: Record<number, string> = {
  [PICKUP_STATE.FAILED]: '下单失败',
  [PICKUP_STATE.PROCESSING]: '处理中',
  [PICKUP_STATE.BOOKED]: '待取件',
  [PICKUP_STATE.PICKED_UP]: '已取件',
  [PICKUP_STATE.CANCELLED]: '已取消',
  [PICKUP_STATE.FALSE_PICKUP]: '虚假揽件',
  [PICKUP_STATE.COLLECTED]: '已揽收',
  [PICKUP_STATE.IN_TRANSIT]: '在途中',
  [PICKUP_STATE.SIGNED]: '已签收',
}

export const courierCarrier = { carrierCode: 'QN', carrierName: '青鸟速运' }

/**
 * The code exists only once a courier is assigned: P50000003 gives 6003, a 6 followed by the last
 * three digits.
 */
const pickCodeOf = ({ hasCourier, pickNo }: Pickup) =>
  hasCourier ? `6${pickNo.slice(-3)}` : undefined

/**
 * Each goods line carries the number and time of its request, since the lines of several requests
 * end up in one flat list.
 */
export const goodsIn = (world: World, pickup: Pickup): PickupSaleAnswer[] =>
  salesIn(world, pickup).flatMap((sale) => {
    const { saleNo, createTime, details = [] } = describeSale(world, sale)
    return details.map((line) => ({ ...line, saleNo, orderTime: createTime }))
  })

/** A shared pickup is described as that of `askedSaleNo`, else as that of its first request. */
export function describePickup(world: World, pickup: Pickup, askedSaleNo?: string): PickupAnswer {
  const { pickNo, state, sender, trackingNo, startTime } = pickup
  const sales = salesIn(world, pickup)
  // An unknown or missing number falls back to the first request, so a pickup must have at least
  // one.
  const { saleNo, orderNo } = sales.find((sale) => sale.saleNo === askedSaleNo) ?? sales[0]!
  const freight = freightOf(world, pickup)
  // This stays 0 until the parcel has been weighed and the bill settled, and also for the channel
  // that is paid to the courier.
  const fee = yuan(onlineFee(world, pickup))
  // Later spreads override earlier ones, so the settled `totalFee` must follow `freight`. With a
  // carriage of 16 yuan and a premium of 2, `cost` is 18 and the settled `totalFee` is 16, while
  // `payableFee` still includes the premium and deducts the subsidy.
  return {
    ...{ pickNo, orderNo, saleNo, state, sender, receiver },
    ...freight,
    // A settled bill lists the premium and the subsidy beside the carriage.
    ...(isSettled(state) && { totalFee: freight.cost! - freight.premiumFee! }),
    startDate: shopTime(startTime),
    endDate: shopTime(startTime + WINDOW_LENGTH),
    createTime: shopTime(pickup.createTime),
    pickCode: pickCodeOf(pickup),
    ...(pickup.hasCourier && { personName: '周师傅', personTel: '10000007788' }),
    ...(trackingNo && {
      transportName: courierCarrier.carrierName,
      transportNo: trackingNo,
      transportState: stateNames[state],
      pickHint: '包裹称重后将更新运费',
    }),
    isPay: Number(!!pickup.isPaid),
    payableFee: pickup.isPaid ? 0 : fee,
    realPayFee: pickup.isPaid ? fee : 0,
    freightInsType: Number(!!freight.subsidyFee),
    relatedNum: sales.length,
    afterSaleDetail: goodsIn(world, pickup),
  }
}

const channels = [
  {
    pickChannel: PICK_CHANNEL.KDN,
    pickChannelTitle: '普通上门取件',
    pickChannelContent: '首重12元，取件后在线支付运费',
    pickChannelHint: '免填单号，最晚48小时内上门',
  },
  {
    pickChannel: PICK_CHANNEL.SF,
    pickChannelTitle: '特快上门取件',
    pickChannelContent: '运费与快递员当面结算',
  },
]

// The fields about booking are set for every request, as they offer a pickup that may not exist
// yet.
saleDescribed.on((world, { saleNo }, answer) => {
  answer.showPick = 1
  answer.pickUpAmt = answer.freightStaAmt
  answer.pickUpConfig = channels
  answer.returnPackageHint = '寄出后请及时填写物流单号'
  const pickup = pickupOfSale(world, saleNo)
  // Cancelled and failed pickups are not found here, so such a request is described as if it had
  // none.
  if (!pickup) return
  answer.pickNo = pickup.pickNo
  answer.pickCode = pickCodeOf(pickup)
  answer.needPay = Number(isUnpaid(world, pickup))
})
