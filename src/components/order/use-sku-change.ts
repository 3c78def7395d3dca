import { EVENT_ORDER_UPDATE } from '@/constants/order'
import type { BuyPopupOptions } from '@/components/popup/buy-popup/options'
import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { changeSku } from '@/service/order'
import type { OrderDetail, OrderLine } from '@/service/order'
import { attempt } from './order-action/steps'

/** Replaces the SKU of an order's line by the one chosen in the purchase popup. */
export function useSkuChange() {
  let edited: { order: OrderDetail; line: OrderLine }

  return {
    /** Returns what the popup is opened with. */
    start(order: OrderDetail, line: OrderLine): BuyPopupOptions {
      edited = { order, line }
      return { type: 'changeSku', productId: line.productId, properties: line.skuProId }
    },

    async confirm({ skuId: newSkuId }: { skuId: number }) {
      const { order, line } = edited
      if (newSkuId === line.skuId) return
      const { qty: saleQty, skuId: oldSkuId } = line
      const { orderNo } = order
      await attempt(order, () => changeSku({ saleQty, oldSkuId, newSkuId, orderNo }))
      void $toast('操作成功', 'success')
      bus.emit(EVENT_ORDER_UPDATE, order, 'changeSku')
    },
  }
}
