// Built with the app, for the few journeys that call its code in the browser. See `appModules`.
export { confirmUrl, readConfirmQuery } from '@/components/order/confirm-query'
export { drawPayPoster } from '@/components/order/pay-zfb-order-popup/draw-poster'
export { showLoading } from '@/kit/feedback'
export { rpxToPx } from '@/kit/rpx'
export { back, push, topPage } from '@/kit/pages/stack'
export { clean } from '@/qov-ui/rich-text/clean'
export { setFreePay } from '@/service/pay'
