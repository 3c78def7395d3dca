/*
 * Answers the requests made around a customer service chat without keeping any state. Every known
 * product belongs to the same merchant, and an unknown one gives null. The token is built from the
 * caller's uid, so it differs between users but not between calls.
 */
import type {
  requestAuthToken,
  requestMerchantId,
  requestUserInfoUpload,
} from '@/service/customer-service'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { findProduct } from '../catalogue/products.ts'

const merchantId = 8001

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/seckill_goods/supplier/merchant': ({
    world,
    fields,
  }: Call): Answer<typeof requestMerchantId> =>
    findProduct(world, Number(fields.goodsId)) ? merchantId : null,

  // Customer service reads the same accounts here, so there is nothing to copy.
  'POST /pym-order-after-sales/api/auth/update_info': (): Answer<typeof requestUserInfoUpload> =>
    null,

  'GET /pym-user/api/auth/qiyu/auth_token': ({ account }: Call): Answer<typeof requestAuthToken> =>
    `service-token-${account.uid}`,
}
