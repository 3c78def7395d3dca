/*
 * Takes an application through its questions and then sends it. send admits one run at a time;
 * askAndSend builds the body once and awaits the confirmations in turn, and the first one that
 * yields false ends the run without a request. The two questions returned here are answered by the
 * page's dialogs, while the other warnings use showModal. After the request the order update goes
 * out on the bus.
 */
import { reactive, toRefs } from 'vue'
import { orderListUrl } from '@/components/order/urls'
import { EVENT_ORDER_UPDATE, STATE_AFTERSALING } from '@/constants/order'
import { bus } from '@/kit/bus'
import { showModal } from '@/kit/feedback'
import { hasPuzzleCard, preCheckAftersale, submitAftersale } from '@/service/aftersale'
import type { AftersaleApplication, AftersalePrompt } from '@/service/aftersale'
import { getProductSkuInfo } from '@/service/product'
import { offerRecords } from '@/utils/offer-records'
import { bodyOf } from './body'
import type { ApplyLine } from './lines'
import { isReturnOrExchange } from './rules'
import { isOneOf, TYPE } from './types'
import type { Application } from './use-application'
import { useQuestion } from './use-question'

export const PROMPT = { LIST: 1, NOTICE: 2, CUSTOMER_SERVICE: 3 } as const

const STOCK_WARNING = {
  title: '温馨提示',
  content:
    '因售后库存随时流动，可能会因无库存驳回售后，如通过售后您可先寄回，有库存将正常换出，如无库存将默认退款，请确认后操作。',
  confirmText: '继续提交',
}
const PUZZLE_WARNING = { title: '提示', content: '申请退款会影响您的拼图，点击确认则生成售后单' }

/** Each new SKU's stock is compared with the pieces of all lines together. */
async function isStockLow(lines: ApplyLine[]) {
  // Lines of 1 and 2 pieces give a total of 3, so a new SKU with a stock of 2 counts as low for
  // either line.
  const total = lines.reduce((sum, { saleQty }) => sum + saleQty, 0)
  for (const { productId, exchangeSkuId } of lines) {
    const info = await getProductSkuInfo(productId)
    const sku = info?.skuList?.find(({ skuId }) => skuId === exchangeSkuId)
    // A SKU that is not found raises no warning, while one found without a stock figure counts as
    // having 0.
    if (sku && (sku.afterSaleStock ?? 0) < total) return true
  }
  return false
}

/** The questions before an application is sent, each of which can stop it, and the sending. */
export function useSubmission(
  application: Application,
  page: { isInFront: () => boolean; openCustomerService: () => unknown },
) {
  const state = reactive({ isBusy: false, success: false, prompt: {} as AftersalePrompt })
  const notice = useQuestion()
  const precheck = useQuestion()

  async function confirmStock({ type }: AftersaleApplication) {
    // The type is tested first, so stock is requested only for exchanges.
    if (type !== TYPE.EXCHANGE || !(await isStockLow(application.ticked))) return true
    return page.isInFront() && showModal(STOCK_WARNING)
  }

  async function confirmPuzzle({ type, orderNo }: AftersaleApplication) {
    const { hasCount } = await hasPuzzleCard({ orderNo })
    if (!hasCount || !isOneOf(type, TYPE.RETURN, TYPE.REFUND)) return true
    return page.isInFront() && showModal(PUZZLE_WARNING)
  }

  async function confirmPrecheck(body: AftersaleApplication) {
    const prompt = await preCheckAftersale(body)
    if (!prompt?.promptType) return true
    // The prompt is stored before the question opens, so that the dialog has its content when it
    // appears.
    state.prompt = prompt
    if (!page.isInFront() || !(await precheck.ask())) return false
    // Customer service opens after a positive answer, but the result is still false, so the
    // application is not sent.
    if (prompt.promptType === PROMPT.CUSTOMER_SERVICE) page.openCustomerService()
    return prompt.promptType === PROMPT.LIST || prompt.promptType === PROMPT.NOTICE
  }

  async function askAndSend() {
    // Read once, so that the questions are about what is sent even if the form changes meanwhile.
    const { order, form, saleNo, lines } = application
    const body = bodyOf(application)
    const hasNotice =
      order!.afterSalePopFlag && isReturnOrExchange(form) && form.reason!.isCertificate === 0
    const confirmNotice = () => !hasNotice || notice.ask()

    for (const confirm of [confirmStock, confirmPuzzle, confirmNotice, confirmPrecheck]) {
      // The page is tested again before each question, because the user may leave while an earlier
      // one is awaited.
      if (!page.isInFront() || !(await confirm(body))) return
    }
    const subject = { ...order!, ...(saleNo && { saleNo, products: lines }) }
    const listUrl = orderListUrl({ state: STATE_AFTERSALING })
    // The update is announced after a failure too, since finally runs either way.
    await submitAftersale(body)
      .catch(offerRecords('申请', '售后申请可能已提交', '售后列表', listUrl))
      .finally(() => bus.emit(EVENT_ORDER_UPDATE, subject, 'apply-aftersale'))
    state.success = true
  }

  async function send() {
    if (state.isBusy) return
    state.isBusy = true
    // finally also clears the flag when a question or the request throws; otherwise send would
    // stay blocked.
    await askAndSend().finally(() => (state.isBusy = false))
  }

  return reactive({ ...toRefs(state), notice, precheck, send })
}
