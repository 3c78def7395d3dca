import type { crossborder } from '@/service/cart'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { Product } from '../catalogue/products.ts'

/** Customs compare the buyer's and the payer's names for goods from the bonded warehouse. */
const CHANNEL = { BONDED: 1, DIRECT_MAIL: 2 }

/** Undefined for domestic goods. */
export function customsChannelOf({ traits, category }: Product): number | undefined {
  if (!traits.includes('crossBorder')) return
  return category === '包袋' ? CHANNEL.DIRECT_MAIL : CHANNEL.BONDED
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/query/crossborder': ({
    fields,
  }: Call<{ channelId: string }>): Answer<typeof crossborder> => ({
    isApply: Number(Number(fields.channelId) === CHANNEL.BONDED),
  }),
}
