import { reactive } from 'vue'
import { showModal } from '@/kit/feedback'
import { changeNum } from '@/service/cart'
import type { CartLine } from '@/service/cart'
import { cartPromotionGoods } from '@/service/product'
import { writeQueue } from '@/utils/write-queue'
import { exchangeThreshold, missesExchange } from './amounts'
import { hasPicks } from './selection'

interface QuantitiesOptions {
  updateLine(line: CartLine, changes: Partial<CartLine>): void
  /** After a failure, the quantity that the back end holds is unknown. */
  onSaved(isAsWanted: boolean): unknown
}

/** Changes the quantities of cart lines, with one write queue for each line. */
export function useQuantities({ updateLine, onSaved }: QuantitiesOptions) {
  const queues = new Map<number, (nums: number) => Promise<number>>()
  let saving: Promise<unknown> = Promise.resolve()
  let failures = 0
  let isConfirming = false

  async function changeQty(line: CartLine, nums: number) {
    if (isConfirming) return
    const losesPicks = nums < line.nums && hasPicks(line) && missesExchange({ ...line, nums })
    if (losesPicks && !(await confirmRemovePicks(line))) return
    saving = Promise.all([saving, save(line, nums)])
  }

  async function confirmRemovePicks(line: CartLine) {
    const content = `下单满${exchangeThreshold(line)}元才能换购哦~点击确定将移除换购商品`
    isConfirming = true
    const isConfirmed = await showModal({ title: '提示', content })
    isConfirming = false
    if (!isConfirmed) return false
    cartPromotionGoods[line.id] = null
    updateLine(line, { promotionGoods: undefined })
    return true
  }

  const write = (id: number, nums: number) =>
    changeNum(id, nums).catch((failure) => {
      failures++
      throw failure
    })

  /** Resolves when nothing is being saved, with whether all that was saved meanwhile is as wanted. */
  async function whenSaved() {
    const before = failures
    await saving
    return failures === before
  }

  /** Optimistic: shows the new quantity at once, and afterwards the one that the back end holds. */
  async function save(line: CartLine, nums: number) {
    const { id } = line
    const queue = queues.get(id) ?? writeQueue(line.nums, (value) => write(id, value))
    queues.set(id, queue)
    updateLine(line, { nums })
    const before = failures
    const saved = await queue(nums)
    queues.delete(id)
    updateLine(line, { nums: saved })
    await onSaved(failures === before)
  }

  return reactive({ changeQty, isSaving: () => queues.size > 0, whenSaved })
}
