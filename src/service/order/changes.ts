import { service } from '@/framework'

/** Moves the order into the recycle bin. */
export const deleteOrder = (orderNo: string) =>
  service.postJson({ url: '/pym-pay-trade/api/auth/trade/order/remove', data: { orderNo } })

/** Deletes the order for good. */
export const deleteOrder2 = (orderNo: string) =>
  service.postJson({ url: '/pym-pay-trade/api/auth/trade/order/remove_ever', data: { orderNo } })

export const restoreOrder = (orderNo: string) =>
  service.get({ url: '/pym-order-app/api/auth/order/restore', data: { orderNo } })

/** Confirms that the goods have arrived. */
export const confirmOrder = (orderNo: string) =>
  service.postJson({
    url: '/pym-pay-trade/api/auth/trade/order/submit_receiving',
    data: { orderNo },
  })

export const changeSku = (data: {
  newSkuId: number
  oldSkuId: number
  orderNo: string
  saleQty: number
}) => service.postJson({ url: '/pym-order-app/api/auth/after_sale/edit_sku', data })
