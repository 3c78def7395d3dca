import { isPromotionOrder } from '@/service/order'
import type { OrderUpdateSubject, OrderUpdateTag } from '@/service/order'

interface Place {
  isRecycleBin: boolean
  isFirstTab: boolean
  /** The rows are after-sale requests, not orders. */
  listsRequests?: boolean
}

/** The changes after which an order still belongs on its tab. */
const keepsState = (tag: string) =>
  ['changeSku', 'remind', 'changeAddress', 'outdated'].includes(tag) || tag.includes('aftersale')

/** What a list does about a changed order: load everything again, or drop or refresh its row. */
export function reactionTo(
  subject: OrderUpdateSubject | undefined,
  tag: OrderUpdateTag | undefined,
  { isRecycleBin, isFirstTab, listsRequests }: Place,
): 'reload' | 'drop' | 'refresh' | 'keep' {
  // Neither the next order nor an opposite button may come under a finger that tries again.
  if (tag === 'unanswered') return isRecycleBin ? 'keep' : 'refresh'
  if (!subject || !tag || isPromotionOrder(subject)) return 'reload'
  if (listsRequests) return subject.saleNo ? 'refresh' : 'reload'
  if (tag === 'outdated' && isRecycleBin) return 'reload'
  if (tag === 'restore') return isRecycleBin ? 'drop' : 'reload'
  if (tag === 'del' || tag === 'del2') return 'drop'
  return keepsState(tag) || isFirstTab ? 'refresh' : 'drop'
}
