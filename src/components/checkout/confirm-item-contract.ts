import type { PropType } from 'vue'
import type { ConfirmGoods, OrderActivity } from '@/service/cart'

// What the confirm items of the page and of the live room have in common.

export const itemProps = {
  /** The product, with all its SKUs. */
  sku: { type: Object as PropType<ConfirmGoods>, required: true },
  /** The exchange goods bought with it. */
  promotionGoods: { type: Array as PropType<ConfirmGoods[]>, default: undefined },
  activityVo: { type: Object as PropType<OrderActivity>, default: undefined },
  index: { type: Number, default: 0 },
  errorMsg: { type: String, default: '' },
} as const

export const itemEmits = {
  showCoupon: (_goods: ConfirmGoods, _index: number) => true,
  showShopkeeperCoupon: (_goods: ConfirmGoods, _index: number) => true,
  showPoint: (_goods: ConfirmGoods) => true,
  /** `main` is given for exchange goods. */
  buyIns: (_goods: ConfirmGoods, _main?: ConfirmGoods) => true,
  transfer: (_goods: ConfirmGoods) => true,
  openCoupon: (_goods: ConfirmGoods) => true,
  totalPriceChange: (_payable: string) => true,
}
