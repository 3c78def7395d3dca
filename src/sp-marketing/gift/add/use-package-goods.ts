import { computed, reactive, ref } from 'vue'
import { useLatestLoad } from '@/components/checkout/use-latest-load'
import { $toast } from '@/framework/utils/common'
import { showModal } from '@/kit/feedback'
import { queryGiftsGoodsMoney } from '@/service/give-gifts'
import type { GiftGoodsPricing, GiftSku } from '@/service/give-gifts'
import { additionRefusal, countPieces, withQuantity, withSku } from './rules'
import type { ChosenSku, Line, Selected } from './rules'

/** A quote always follows a tap or opens the page. */
function requestQuote(selection: Selected[]) {
  const skuInfoList = selection.map(({ skuId, goodsQty }) => ({ skuId, nums: goodsQty }))
  return queryGiftsGoodsMoney({ skuInfoList })
}

/** The goods of one share, and their quote. */
export function usePackageGoods() {
  const lines = ref<Line[]>([])
  const quote = ref<GiftGoodsPricing>({})
  const goodsType = ref<number | ''>('')
  const load = useLatestLoad()

  /** What will replace the lines once it is quoted. Changes made meanwhile apply to it too. */
  let pending: Selected[] | undefined

  const selection = () => pending ?? lines.value

  /** The back end decides the order, the prices and the limits of the lines. */
  const takeLinesFromQuote = (wanted: Selected[]) =>
    load.run(
      () => requestQuote(wanted),
      (answer) => {
        quote.value = answer
        goodsType.value = answer.goodsList?.[0]?.goodsType ?? ''
        lines.value = (answer.goodsSkuList ?? []).map((line) => ({
          ...line,
          goodsQty: Number(line.nums),
        }))
      },
    )

  async function select(wanted: Selected[]) {
    pending = wanted
    const outcome = await takeLinesFromQuote(wanted)
    if (outcome !== 'replaced') pending = undefined
    return outcome
  }

  function change(edit: <Row extends Selected>(rows: Row[]) => Row[]) {
    lines.value = edit(lines.value)
    if (pending) return select(edit(pending))
    return load.run(
      () => requestQuote(lines.value),
      (answer) => (quote.value = answer),
    )
  }

  return reactive({
    lines,
    quote,
    goodsType,
    pieces: computed(() => countPieces(lines.value)),
    start: (skus: GiftSku[]) => select(skus.map(({ skuId, nums }) => ({ skuId, goodsQty: nums }))),
    selection,
    select,

    add(sku: ChosenSku) {
      const goods = quote.value.goodsList?.find(({ goodsId }) => goodsId === sku.goodsId)
      const refusal = additionRefusal(selection(), sku, goods?.singleLimit)
      return refusal ? $toast(refusal) : select(withSku(selection(), sku))
    },

    setQuantity: (skuId: number, qty: number) => change((rows) => withQuantity(rows, skuId, qty)),

    async remove(skuId: number) {
      if (lines.value.length <= 1) return $toast('至少添加一个送礼商品哦')
      if (!(await showModal({ title: '提示', content: '确认删除该商品吗？' }))) return
      await change((rows) => rows.filter((row) => row.skuId !== skuId))
    },

    /** Waits for a quote that is under way, and resolves with false when that one fails. */
    async whenQuoted() {
      if (!load.isRunning) return true
      await load.whenIdle()
      return !load.hasFailed
    },
  })
}
