/*
 * Builds the request body from the application's order, form, ticked lines and address.
 */
import type { AftersaleApplication } from '@/service/aftersale'
import { needsAddress, needsProof } from './rules'
import { TYPE } from './types'
import type { Application } from './use-application'

/** What is sent for a complete form. */
export function bodyOf({
  order,
  saleNo,
  form,
  ticked,
  address,
}: Application): AftersaleApplication {
  // The assertions rely on a loaded order and on a form that isComplete accepts; without a type or
  // a reason this throws.
  const { value: type, rejectExtendType } = form.type!
  // A line without an exchange choice names its own SKU as the exchange. Spreading false adds no
  // keys, so the refusal and address fields are absent for types that do not use them.
  return {
    orderNo: order!.orderNo,
    saleNo,
    type,
    reason: form.reason!.reason,
    qualityType: form.reason!.qualityType,
    description: form.description,
    receiveType: form.receiveType,
    isQuality: needsProof(form) ? 1 : form.isQuality,
    certificateImage: [...form.piclist, ...form.videoList].join(),
    details: ticked.map(({ skuId, skuName, saleQty, ...line }) => ({
      skuId,
      skuName,
      saleQty,
      exchangeSkuId: line.exchangeSkuId ?? skuId,
      exchangeSkuName: line.exchangeSkuName ?? line.propertiesName,
    })),
    ...(type === TYPE.REFUSAL && { rejectExtendType, refuseType: form.refuseType }),
    ...(needsAddress(form) && { userReceiveAddress: { ...address!, saleNo } }),
  }
}
