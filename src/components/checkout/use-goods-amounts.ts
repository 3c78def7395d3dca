import { computed, reactive, watch } from 'vue'
import type { ConfirmGoods, OrderActivity } from '@/service/cart'
import { toYuan } from '@/utils/amount'
import { payableAmount, totalFreightPrice, totalGoodsPrice } from './goods-amounts'

interface Item {
  sku: ConfirmGoods
  promotionGoods?: ConfirmGoods[] | null
  activityVo?: OrderActivity
}

/** The amounts of a confirm item in yuan, from its props. `payable` is a text with two decimals. */
export function useGoodsAmounts(item: Item, onPayableChange: (payable: string) => void) {
  const exchanges = () => item.promotionGoods ?? []
  const payable = computed(() =>
    toYuan(payableAmount(item.sku, exchanges(), item.activityVo)).toFixed(2),
  )
  watch(payable, (amount) => onPayableChange(amount))

  return reactive({
    goods: computed(() => toYuan(totalGoodsPrice(item.sku, exchanges()))),
    freight: computed(() => toYuan(totalFreightPrice(item.sku, exchanges()))),
    payable,
  })
}
