/*
 * Answers requests for licence pictures of products and shops. A product's files cost a captcha
 * code, while a shop's certificate takes two calls: the first returns an id, and the second trades
 * that id for the picture.
 */
import type { queryGoodExtends } from '@/service/product'
import type { getFileByIds, getShopCert } from '@/service/shop-cert'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import { useUpCaptcha } from './captcha.ts'

const certificateId = 7001

/** The app leaves out the document among them. */
const cosmeticsFiles = ['production.png', 'test-report.pdf', 'business.png']

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/detail_extends'(
    call: Call<{ goodsId: string; code: string }>,
  ): Answer<typeof queryGoodExtends> {
    // The product is looked up before the captcha is used, so a refusal there doesn't cost the
    // user the code. Other categories get an empty string.
    const files = requireProduct(call).category === '美妆' ? cosmeticsFiles : []
    useUpCaptcha(call)
    return { merLicStr: files.map((name) => picture(`licences/${name}`)).join(',') }
  },

  'POST /pym-pay-account/api/shopkeeper/get_mer_cert_pic'(call: Call): Answer<typeof getShopCert> {
    // A missing, zero or non-numeric uid is refused.
    if (!Number(call.fields.uid)) throw new Refusal('店铺不存在')
    return certificateId
  },

  'GET /pym-pay-account/api/auth/asset/files': ({ fields }: Call): Answer<typeof getFileByIds> =>
    Number(fields.reqIds) === certificateId
      ? { [certificateId]: picture('licences/business.png') }
      : {},
}
