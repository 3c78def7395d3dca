import { onScopeDispose, reactive } from 'vue'
import { confirmUrl } from '@/components/order/confirm-query'
import { $push, $toast } from '@/framework/utils/common'
import { verifyAccount } from '@/service/cart'
import type { CartGroup, CartLine } from '@/service/cart'
import { cartShareCode } from '@/service/share-cart'
import { useIsInFront } from '@/utils/in-front'
import { groupRefusal, idsOf } from './selection'
import { settleEntries, settleQuery, settleRefusal } from './settling'

interface OrderingOptions {
  groups: () => CartGroup[]
  selectedLines: () => CartLine[]
  /** Resolves when all quantity changes are saved; with false when one was refused meanwhile. */
  whenSaved(): Promise<boolean>
  /** Resolves with whether the user has to bind a phone first. */
  askForPhone(): Promise<boolean>
  openShare(lines: CartLine[], shareCode: string): unknown
}

/** Settles or shares the selected lines. */
export function useOrdering(options: OrderingOptions) {
  const { groups, selectedLines, whenSaved, askForPhone, openShare } = options
  const isPageInFront = useIsInFront()
  // A tab change removes the cart while its page stays in front.
  let isRemoved = false
  onScopeDispose(() => (isRemoved = true))
  const isVisible = () => !isRemoved && isPageInFront()
  let isSharing = false

  async function submit() {
    // The user has seen a quantity that will not be ordered, and decides anew.
    if (!(await whenSaved()) || !isVisible()) return
    const refusal = groupRefusal(groups(), selectedLines())
    if (refusal) return void $toast(refusal)
    if (!(await askForPhone().catch(() => false))) await settle(selectedLines())
  }

  async function settle(lines: CartLine[]) {
    const refusal = settleRefusal(lines)
    if (refusal) return void $toast(refusal)
    await verifyAccount({ shoppingCartIds: idsOf(lines), shoppingCartList: settleEntries(lines) })
    if (isVisible()) void $push(confirmUrl(settleQuery(lines)))
  }

  async function onShare() {
    if (isSharing) return
    isSharing = true
    await share().finally(() => (isSharing = false))
  }

  async function share() {
    await whenSaved()
    const lines = selectedLines()
    if (!lines.length) return void $toast('请先勾选商品')
    const shareCode = await cartShareCode(idsOf(lines))
    if (isVisible()) await openShare(lines, shareCode)
  }

  return reactive({ submit, onShare })
}
