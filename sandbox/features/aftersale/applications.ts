/*
 * Serves the calls of the application page. `readApplication` turns the request fields into an
 * `Application` or throws a `Refusal` at the first broken rule. The precheck maps the result to a
 * prompt and stores nothing, while submit and edit hand it to `openSale` and `editSale`.
 * Quantities are checked only in those two, so a precheck can pass for a quantity that submit then
 * refuses.
 */
import { isDeepStrictEqual } from 'node:util'
import { AFTERSALE_INIT } from '@/constants/order'
import type { AftersaleApplication, AftersalePrompt, getReasonList } from '@/service/aftersale'
import type {
  hasPuzzleCard,
  preCheckAftersale,
  requestAftersaleEdit,
  requestNewAftersale,
} from '@/service/aftersale'
import { SALE_TYPE } from '@/service/aftersale/kinds'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { rewardsOf } from '../after-pay/rewards.ts'
import { findProduct } from '../catalogue/products.ts'
import { requireOrder } from '../orders/own-order.ts'
import type { OrderCall } from '../orders/own-order.ts'
import { allowsAfterSale, awaitsShipment } from '../orders/terms.ts'
import { unpaidPickups } from '../pickups/freight.ts'
import { LOST_PARCEL, offersType, reasonsOf } from './application-terms.ts'
import { requireSale, salesOfOrder } from './book.ts'
import { editSale, openSale } from './life-cycle.ts'
import type { Application } from './sale.ts'

type ApplyCall = Call<AftersaleApplication>

function readApplication(call: ApplyCall): Application {
  const { world, fields } = call
  const { type, rejectExtendType, refuseType, reason, description, details = [] } = fields
  const order = requireOrder(call)
  if (!allowsAfterSale(order) && !awaitsShipment(order)) throw new Refusal('该订单不能申请售后')
  // With `rejectExtendType` set, the reason must be one listed under `LOST_PARCEL`, yet the
  // application keeps the `type` that was sent.
  const listed = reasonsOf(rejectExtendType ? LOST_PARCEL : type).find(
    (one) => one.reason === reason,
  )
  const proof = fields.certificateImage ? fields.certificateImage.split(',') : []
  if (!listed) throw new Refusal('请选择售后原因')
  // Reasons flagged with `isCertificate` need at least one image: 做工问题 without `certificateImage`
  // stops here, while 不喜欢/不想要 goes on.
  if (listed.isCertificate && !proof.length) throw new Refusal('请上传凭证')
  if (type === SALE_TYPE.REFUSAL && !refuseType) throw new Refusal('请选择补发或退款')

  // Missing `details` give an empty list, which passes here and is refused later by `checkLines`.
  const lines = details.map(({ skuId, saleQty: qty, exchangeSkuId }) => {
    const line = order.lines.find((one) => one.skuId === skuId)
    if (!line || !offersType(world, order, line, type)) throw new Refusal('商品不支持该售后类型')
    // A replacement sent with another type is dropped, so it reaches neither the stored request
    // nor the comparison in `refuseRepeat`.
    if (type !== SALE_TYPE.EXCHANGE) return { skuId, qty }
    // The replacement must be a variant of the same goods as the bought line.
    const wanted = findProduct(world, line.goodsId)!.skuList.find(
      (sku) => sku.skuId === exchangeSkuId,
    )
    if (!wanted) throw new Refusal('换货规格不存在')
    return { skuId, qty, exchangeSkuId }
  })
  const to = fields.userReceiveAddress
  const receiver = to && { name: to.name!, cellphone: to.cellphone!, address: to.fullAddress! }
  // The flag that demands proof also marks a quality problem, so 包裹破损 counts as one and 未发货 does
  // not.
  const isQuality = Boolean(listed.isCertificate)
  return {
    type,
    rejectExtendType,
    refuseType,
    isQuality,
    reason,
    description,
    proof,
    lines,
    receiver,
  }
}

/** An application has no token, so a repeat is known by an equal request that still waits. */
function refuseRepeat({ world, fields }: ApplyCall, { type, reason, lines }: Application) {
  const waiting = salesOfOrder(world, fields.orderNo).filter((one) => one.state === AFTERSALE_INIT)
  // Lines are compared in order and in full, so the same two goods listed the other way round, or
  // with another quantity, are not taken for a repeat.
  const isSame = (one: Application) =>
    one.type === type && one.reason === reason && isDeepStrictEqual(one.lines, lines)
  if (waiting.some(isSame)) throw new Refusal('该售后申请已提交，请在售后列表查看')
}

/**
 * Null means that the page has nothing to tell the buyer. An exchange for 尺码/款式不合适 needs no proof,
 * so `isQuality` is false and prompt 1 is returned.
 */
function promptFor({ type, isQuality, reason }: Application): AftersalePrompt | null {
  if (type === SALE_TYPE.EXCHANGE && !isQuality) {
    const afterSalesPromptList = [
      { afterSalesPromptTitle: '商品要求', afterSalesPromptContent: '吊牌和包装须完好。' },
      { afterSalesPromptTitle: '寄回运费', afterSalesPromptContent: '非质量问题由您承担。' },
    ]
    return { promptType: 1, afterSalesPromptTitle: '换货须知', afterSalesPromptList }
  }
  if (type === SALE_TYPE.REFUSAL && reason === '不喜欢/不想要')
    return { promptType: 2, afterSalesPromptContent: '<p>请在快递送达时<b>当面拒收</b>。</p>' }
  if (type === SALE_TYPE.REFUND && reason === '与描述不符')
    return { promptType: 3, afterSalesPromptContent: '<p>该原因的仅退款需先由客服核实。</p>' }
  return null
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/after_sale/reasons'(
    call: OrderCall<{ saleType: string }>,
  ): Answer<typeof getReasonList> {
    // Called only for its refusal; the reasons themselves do not depend on the order.
    requireOrder(call)
    return reasonsOf(Number(call.fields.saleType))
  },

  'GET /pym-activity/api/auth/activity_puzzle/has_puzzle_card'(
    call: OrderCall,
  ): Answer<typeof hasPuzzleCard> {
    const { uid, mainOrderNo } = requireOrder(call)
    return { hasCount: rewardsOf(call.world, uid, mainOrderNo).puzzleCount }
  },

  'POST /pym-order-app/api/auth/after_sale/submit_precheck': (
    call: ApplyCall,
  ): Answer<typeof preCheckAftersale> => promptFor(readApplication(call)),

  'POST /pym-order-app/api/auth/after_sale/submit'(
    call: ApplyCall,
  ): Answer<typeof requestNewAftersale> {
    // Looks at all unpaid pickups of the account, not just those of this order, and comes before
    // the application is read, so this refusal wins over any fault in the form.
    if (unpaidPickups(call.world, call.account.uid).length)
      throw new Refusal('您有未支付的取件运费，请先支付')
    const application = readApplication(call)
    // Has to run before `openSale`, which stores the request: afterwards the new request would
    // match itself.
    refuseRepeat(call, application)
    openSale(call.world, requireOrder(call), application)
  },

  'POST /pym-order-app/api/auth/after_sale/edit'(
    call: ApplyCall & Call<{ saleNo: string }>,
  ): Answer<typeof requestAftersaleEdit> {
    const sale = requireSale(call)
    // The request is found by `saleNo` and the order by `orderNo`. Without this test an edit could
    // be checked against the terms of a different order.
    if (sale.orderNo !== call.fields.orderNo) throw new Refusal('售后单不存在')
    editSale(call.world, sale, readApplication(call))
  },
}
