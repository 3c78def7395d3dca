import type { CartGroup, CartLine } from '@/service/cart'
import { SALE_STATUS } from '@/service/product'
import { exchangeThreshold, missesExchange } from './amounts'

/** The ids of the selected lines. */
export type Selection = ReadonlySet<number>

/** The selection after a tap, and the toast to show. */
export interface TapResult {
  selection: Selection
  message?: string
}

export const idsOf = (lines: CartLine[]) => lines.map(({ id }) => id)

export const selectedOf = (lines: CartLine[], selection: Selection) =>
  lines.filter(({ id }) => selection.has(id))

export const areAllSelected = (lines: CartLine[], selection: Selection) =>
  lines.length > 0 && lines.every(({ id }) => selection.has(id))

function without(selection: Selection, lines: CartLine[]): Selection {
  const removed = new Set(idsOf(lines))
  return new Set([...selection].filter((id) => !removed.has(id)))
}

/** Lines of different groups cannot be ordered together. */
export function groupRefusal(groups: CartGroup[], lines: CartLine[]): string | undefined {
  if (new Set(lines.map(({ _groupIdx }) => _groupIdx)).size < 2) return
  const names = groups.map(({ classification }) => classification).join('、')
  return `下单商品包含${names}时，请分开下单`
}

/** Picks are the exchange goods that the user has added to a line at a special price. */
export const hasPicks = ({ promotionGoods }: CartLine) => Boolean(promotionGoods?.length)

/** A line with picks must reach its threshold, and only one such line per product is allowed. */
function exchangeRefusal(line: CartLine, selected: CartLine[]): string | undefined {
  if (!hasPicks(line)) return
  if (missesExchange(line)) return `下单满${exchangeThreshold(line)}元才能换购哦～`
  const isTaken = selected.some((one) => one.goodsId === line.goodsId && hasPicks(one))
  if (isTaken) return '加价换购活动目前只能单独提交订单享受优惠哦～'
}

export function tapLine(groups: CartGroup[], selection: Selection, line: CartLine): TapResult {
  if (selection.has(line.id)) return { selection: without(selection, [line]) }
  const selected = selectedOf(linesOf(groups), selection)
  const refusal = groupRefusal(groups, [...selected, line]) ?? exchangeRefusal(line, selected)
  if (refusal) return { selection, message: refusal }
  return {
    selection: new Set([...selection, line.id]),
    message: line.status === SALE_STATUS.ON_SALE ? undefined : '商品暂未开售',
  }
}

/** Selects the whole group without the exchange check. */
export function tapGroup(groups: CartGroup[], selection: Selection, group: CartGroup): TapResult {
  const lines = group.cartDetailList
  if (areAllSelected(lines, selection)) return { selection: without(selection, lines) }
  const refusal = groupRefusal(groups, [...selectedOf(linesOf(groups), selection), ...lines])
  if (refusal) return { selection, message: refusal }
  return { selection: new Set([...selection, ...idsOf(lines)]) }
}

/** For a cart with a single group. Lines not yet on sale are selected too, with a warning. */
export function tapAll(lines: CartLine[], selection: Selection): TapResult {
  if (areAllSelected(lines, selection)) return { selection: new Set() }
  const selected = selectedOf(lines, selection)
  let message = lines.some(({ status }) => status === SALE_STATUS.UPCOMING)
    ? '包含未开售商品无法结算'
    : undefined
  for (const line of lines.filter(({ id }) => !selection.has(id))) {
    const refusal = exchangeRefusal(line, selected)
    if (refusal) message = refusal
    else selected.push(line)
  }
  return { selection: new Set(idsOf(selected)), message }
}

export const linesOf = (groups: CartGroup[]) =>
  groups.flatMap(({ cartDetailList }) => cartDetailList)
