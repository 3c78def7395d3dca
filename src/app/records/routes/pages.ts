/*
 * Window settings for the main package's pages: a string is the title of a usual page, and a kind
 * stands where a page needs more.
 */
import { entry, refreshed, titleBar } from './kinds'
import type { PageTable } from './kinds'

/**
 * `entry` has to stay first, as the routes test expects `routes[0]` to be the page that quits the
 * app.
 */
export const mainPages: PageTable = {
  '/pages/index/index': entry,
  '/pages/index/nav': refreshed(),
  '/pages/order/transport': '物流详情',
  '/pages/order/pay': '收银台',
  '/pages/order/list': '订单列表',
  '/pages/order/confirm': '确认订单',
  '/pages/order/detail': refreshed('订单详情'),
  '/pages/order/success': '收银台',
  '/pages/product/detail': refreshed(),
  '/pages/product/sku-list': refreshed(),
  '/pages/richText/index': '',
  '/pages/richText/agreement': '协议',
  '/pages/richText/webview': titleBar(),
  '/pages/richText/headlessWebview': '',
  '/pages/richText/appWebview': titleBar({
    titleNView: { buttons: [{ type: 'share' }] },
    animationType: 'slide-in-right',
    animationDuration: 200,
  }),
}
