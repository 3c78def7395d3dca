import { config } from '@/framework/config'
import type { Failure } from '@/framework/hooks'
import { $formatQuery, $toast } from '@/framework/utils/common'
import { isAlipayInstalled, openAlipay } from '@/kit/alipay'
import { showLoading } from '@/kit/feedback'
import { push, redirect, topPage } from '@/kit/pages/stack'
import { $openMiniProgram } from '@/utils/common'
import { jump } from '@/utils/jump'
import { giftSendUrl } from '../../give-gifts'
import { requestPayment } from '../../pay'
import type { PayChannel, PayTradeResult } from '../../pay'
import { isFlagSet } from './order-info'
import type { PayOrderInfo } from './order-info'
import { paySuccessUrl } from './success-url'

export const friendPayPath = '/sp-order/order/friend-pay'

const unsupported: Failure = { msg: '暂不支持此支付方式' }

export const showPayLoading = () => showLoading('请求支付中', { mask: true })

/**
 * Pays from the balance, or hands the payment over to a friend, another app or a web cashier. After
 * a hand-over only a pay query tells the result. `pwd` and `payKey` are for the balance.
 */
export async function payChannel(
  channel: PayChannel,
  order: PayOrderInfo,
  pwd?: string,
  payKey?: PayChannel['timestamp'],
): Promise<void> {
  const { appId, channelType, tradeType, outputType, discount } = channel
  if (appId === 'friend') return void redirect(friendPayPath + $formatQuery(order))
  if (channelType === 'wx') return payInMiniProgram(channel, order)
  if (channelType === 'ali' && !isAlipayInstalled()) return $toast('请先安装支付宝')

  const payingPage = topPage()
  const loading = showPayLoading()
  const result = await requestPayment({
    ...order,
    channelType,
    tradeType,
    appId,
    outputType,
    pwd,
    payKey,
    payReductionActivityId: discount?.activityId,
  }).finally(loading.hide)

  if (appId !== 'wallet') return handOver(channel, result)
  const nextPage = pageAfterBalance(order, result)
  // The back key works during the request, and the page that it uncovers must not be replaced.
  if (nextPage) void (topPage() === payingPage ? redirect : push)(nextPage)
}

function payInMiniProgram(channel: PayChannel, params: PayOrderInfo) {
  if (!config.isInstallWechat()) return $toast('请先安装微信')
  const query = $formatQuery({ channel: { ...channel, tradeType: 'mini' }, params })
  $openMiniProgram({ miniPath: `/sp-order/app/pay-app${query}` })
}

function pageAfterBalance(order: PayOrderInfo, result: PayTradeResult) {
  if (result.giveGiftsNo) return giftSendUrl(result.giveGiftsNo)
  if (isFlagSet(order.formHalf)) return
  const { mainOrderNo, totalAmt, friend = '', hasMultGoodsList } = order
  const orderNo = order.orderNo || result.orderNo || ''
  return paySuccessUrl({ mainOrderNo, orderNo, totalAmt, friend, hasMultGoodsList })
}

/** The paying page stays below: it asks for the result when the user comes back. */
function handOver({ channelType }: PayChannel, { tn, cashier, miniProgramOrgId }: PayTradeResult) {
  if (!tn) throw unsupported
  if (channelType === 'union_pay') void push(bankCashierUrl(tn))
  else if (channelType === 'ali') openAlipay(tn)
  else if (channelType === 'yjzf' && cashier) openWebCashier(tn)
  else if (channelType === 'wx_yp' && miniProgramOrgId) {
    $openMiniProgram({ originId: miniProgramOrgId, miniPath: tn, type: 0 })
  } else throw unsupported
}

/** Encoded, because a link's URL is decoded once, and the address may carry an escaped signature. */
const openWebCashier = (address: string) =>
  void jump({ key: 'h5', value: { url: encodeURIComponent(address) } })

function bankCashierUrl(query: string) {
  const url = `${import.meta.env.VITE_BANK_CASHIER_HOST}/cashier/std?${query}`
  return `/pages/richText/webview?url=${encodeURIComponent(url)}`
}
