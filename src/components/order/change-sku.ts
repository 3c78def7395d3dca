import { EVENT_ORDER_UPDATE } from '@/constants/order'
import { $toast } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { changeSku } from '@/service/order'
import type { OrderDetail, OrderLine } from '@/service/order'

/** Replaces the SKU of an order's line. Choosing the same SKU again does nothing. */
export async function changeLineSku(order: OrderDetail, line: OrderLine, newSkuId: number) {
  if (newSkuId === line.skuId) return
  await changeSku({ saleQty: line.qty, oldSkuId: line.skuId, newSkuId, orderNo: order.orderNo })
  void $toast('操作成功', 'success')
  bus.emit(EVENT_ORDER_UPDATE, order, 'changeSku')
}
