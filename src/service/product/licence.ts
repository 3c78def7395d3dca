import { service } from '@/framework'
import type { ProductId } from './records'

/** The licences can be viewed unless the result is 1. */
export const isGoodExtends = (goodsId: ProductId) =>
  service.get<number | null>({
    url: '/pym-marketing/api/transform/seckill_goods/flag',
    data: { goodsId },
  })

/** The comma-separated URLs of the licence files; `code` is the solved captcha. */
export const queryGoodExtends = (goodsId: ProductId, code: string) =>
  service.get<{ merLicStr?: string } | null>({
    url: '/pym-marketing/api/transform/seckill_goods/detail_extends',
    data: { code, goodsId },
  })

/** The captcha: a PNG as Base64 text. */
export const getCode = (data?: object) =>
  service.postJson<string>({
    url: '/pym-common/api/auth/verification/generate',
    data,
    needsData: true,
  })

export const validateCode = (code: string) =>
  service.postForm<unknown>({
    url: '/pym-common/api/auth/verification/validate',
    data: { code },
  })
