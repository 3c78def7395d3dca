/*
 * Maps the name of an after-sale action to its step, which takes the request instead of an order.
 * Cancelling is the one entry that changes data here: it asks, sends the request and announces the
 * result, while the others only open pages.
 */
import {
  aftersaleAppendUrl,
  aftersaleApplyUrl,
  aftersaleDetailUrl,
  aftersaleEvaluateUrl,
  pickupDetailUrl,
  sendBackUrl,
} from '@/components/aftersale/urls'
import { $push, $toast } from '@/framework/utils/common'
import { cancel, checkCancelTakeAlongbuy } from '@/service/aftersale'
import type { AftersaleRequest } from '@/service/aftersale'
import { customerService } from './flows'
import { announce, ask, openFreebieResult, openPage } from './steps'

type RequestFlow = (request: AftersaleRequest) => unknown

/**
 * Returns the opening words of the cancel question. With type 1 and the content "X" the user reads
 * "X, 售后订单取消后不可恢复，确定取消吗？"; in other cases the text is empty and the plain question remains.
 */
async function takeAlongWarning({ takeAlongBuyCheck, orderNo, saleNo }: AftersaleRequest) {
  if (takeAlongBuyCheck !== 1) return ''
  const { promptType, promptContent } = await checkCancelTakeAlongbuy({ orderNo, saleNo })
  return promptType === 1 ? `${promptContent ?? ''},` : ''
}

const cancelRequest: RequestFlow = async (request) => {
  // The warning is fetched before the question appears, so a failed check ends the flow with
  // nothing asked or cancelled.
  await ask(`${await takeAlongWarning(request)} 售后订单取消后不可恢复，确定取消吗？`)
  await cancel(request.saleNo)
  await $toast('已取消', 'success')
  // Comes after the awaited toast, so pages that listen do not reload before its promise resolves.
  announce(request, 'aftersale-cancel')
}

/**
 * Serves both the pickup's detail and its payment.
 */
const openPickup: RequestFlow = ({ pickNo, saleNo }) =>
  $push(pickupDetailUrl({ pickNo: pickNo ?? '', saleNo }))

/** The actions of an after-sale request. The dispatcher itself handles "aftersale-send". */
export const requestFlows: Partial<Record<string, RequestFlow>> = {
  'aftersale-cancel': cancelRequest,
  'aftersale-edit': ({ orderNo, saleNo }) =>
    $push(aftersaleApplyUrl({ orderNo, saleNo, reApply: 1 })),
  'aftersale-append': ({ saleNo, orderNo }) => $push(aftersaleAppendUrl({ saleNo, orderNo })),
  'aftersale-view': ({ saleNo }) => $push(aftersaleDetailUrl({ saleNo })),
  'aftersale-resend': ({ saleNo }) => $push(sendBackUrl({ saleNo })),
  'aftersale-pj': ({ saleNo }) => $push(aftersaleEvaluateUrl({ saleNo })),
  'aftersale-pickup-detail': openPickup,
  'aftersale-needpay': openPickup,
  'aftersale-cs': ({ productId, details, saleNo }) =>
    openPage(customerService, {
      from: 'aftersale',
      productId: productId || details[0]?.productId,
      saleNo,
    }),
  courtesyresult: openFreebieResult,
}
