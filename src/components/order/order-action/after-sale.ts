import { aftersaleApplyUrl, aftersaleDetailUrl, pickupDetailUrl } from '@/components/aftersale/urls'
import { STATE_AFTERSALING } from '@/constants/order'
import type { Failure } from '@/framework/hooks'
import { $push, $toast } from '@/framework/utils/common'
import { queryPickupCount, SALE_TYPE } from '@/service/aftersale'
import { STATION_DIFFER_ORDER, STATION_ORDER_TYPE, transferOrderInfo } from '@/service/order'
import type { UnpaidTransferFee } from '@/service/order'
import { orderDetailUrl, orderListUrl } from '../urls'
import TransferFeeTip from '../transfer-fee-tip.vue'
import PickupFeeTip from './pickup-fee-tip.vue'
import type { Flow } from './steps'

/** The `stationDifferType` of a fee that is paid on an after-sale request's page. */
const STATION_DIFFER_AFTER_SALE = 2

const openRequest = (saleNo = '') => $push(aftersaleDetailUrl({ saleNo }))

/** The request is silent for the sake of the start-up reminder; here the user waits for it. */
const unpaidPickups = () =>
  queryPickupCount().catch((failure: Failure) => {
    if (failure.msg) void $toast(failure.msg)
    throw failure
  })

/** Resolves with false when the fee has been paid meanwhile. */
async function openUnpaidPickup() {
  const [pickNo] = await unpaidPickups()
  if (pickNo) await $push(pickupDetailUrl({ pickNo }))
  return Boolean(pickNo)
}

function openTransferFee({ stationDifferNo, stationDifferType }: UnpaidTransferFee) {
  if (stationDifferType === STATION_DIFFER_AFTER_SALE) return openRequest(stationDifferNo)
  if (stationDifferType === STATION_DIFFER_ORDER)
    return $push(orderDetailUrl({ orderNo: stationDifferNo! }))
}

/** Unpaid fees bar a new application. */
export const applyAfterSale: Flow = async ({ orderNo }, openDialog, isInFront) => {
  if ((await unpaidPickups()).length) return void openDialog(PickupFeeTip, { openUnpaidPickup })
  const fee = await transferOrderInfo({ stationOrderType: STATION_ORDER_TYPE.AFTER_SALE })
  if (!isInFront()) return
  if (!fee?.stationDifferNo) return $push(aftersaleApplyUrl({ orderNo }))
  if (await openDialog(TransferFeeTip)) await openTransferFee(fee)
}

export const applyRefund: Flow = ({ orderNo }) =>
  $push(aftersaleApplyUrl({ orderNo, action: SALE_TYPE.REFUND, reason: '未发货' }))

export const viewAfterSale: Flow = ({ orderNo, afterSales }) =>
  afterSales?.length === 1
    ? openRequest(afterSales[0]!.saleNo)
    : $push(orderListUrl({ keyword: orderNo, state: STATE_AFTERSALING }))
