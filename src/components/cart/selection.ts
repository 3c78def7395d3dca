import type { CartGroup, CartLine } from '@/service/cart'
import { missesExchange } from './amounts'

/** The ids of the chosen lines. */
export type Selection = ReadonlySet<number>

/** What becomes of a selection by a tap, and what the user is told about it. */
export interface Choice {
  selection: Selection
  message?: string
}

const idsOf = (lines: CartLine[]) => lines.map(({ id }) => id)

export const chosenOf = (lines: CartLine[], selection: Selection) =>
  lines.filter(({ id }) => selection.has(id))

export const isWhole = (lines: CartLine[], selection: Selection) =>
  lines.length > 0 && lines.every(({ id }) => selection.has(id))

function without(selection: Selection, lines: CartLine[]): Selection {
  const gone = new Set(idsOf(lines))
  return new Set([...selection].filter((id) => !gone.has(id)))
}

/** Each group is an order of its own. */
export function groupRefusal(groups: CartGroup[], lines: CartLine[]): string | undefined {
  if (new Set(lines.map(({ _groupIdx }) => _groupIdx)).size < 2) return
  const names = groups.map(({ classification }) => classification).join('、')
  return `下单商品包含${names}时，请分开下单`
}

export const hasPicks = ({ promotionGoods }: CartLine) => Boolean(promotionGoods?.length)

/** Whoever takes goods along with a line must buy enough of it, and do so once for each product. */
function exchangeRefusal(line: CartLine, chosen: CartLine[]): string | undefined {
  if (!hasPicks(line)) return
  if (missesExchange(line)) return `下单满${line.promotionActivityVo!.payAmount}元才能换购哦～`
  const isTaken = chosen.some((one) => one.goodsId === line.goodsId && hasPicks(one))
  if (isTaken) return '加价换购活动目前只能单独提交订单享受优惠哦～'
}

export function tapLine(groups: CartGroup[], selection: Selection, line: CartLine): Choice {
  if (selection.has(line.id)) return { selection: without(selection, [line]) }
  const chosen = chosenOf(linesOf(groups), selection)
  const refusal = groupRefusal(groups, [...chosen, line]) ?? exchangeRefusal(line, chosen)
  if (refusal) return { selection, message: refusal }
  return {
    selection: new Set([...selection, line.id]),
    message: line.status === 30 ? undefined : '商品暂未开售',
  }
}

/** Takes in the whole group, whatever is taken along with its lines. */
export function tapGroup(groups: CartGroup[], selection: Selection, group: CartGroup): Choice {
  const lines = group.cartDetailList
  if (isWhole(lines, selection)) return { selection: without(selection, lines) }
  const refusal = groupRefusal(groups, [...chosenOf(linesOf(groups), selection), ...lines])
  if (refusal) return { selection, message: refusal }
  return { selection: new Set([...selection, ...idsOf(lines)]) }
}

/** Offered only where there is one group. What isn't on sale yet is taken in, but told. */
export function tapAll(lines: CartLine[], selection: Selection): Choice {
  if (isWhole(lines, selection)) return { selection: new Set() }
  const chosen = chosenOf(lines, selection)
  let message = lines.some(({ status }) => status === 20) ? '包含未开售商品无法结算' : undefined
  for (const line of lines.filter(({ id }) => !selection.has(id))) {
    const refusal = exchangeRefusal(line, chosen)
    if (refusal) message = refusal
    else chosen.push(line)
  }
  return { selection: new Set(idsOf(chosen)), message }
}

export const linesOf = (groups: CartGroup[]) =>
  groups.flatMap(({ cartDetailList }) => cartDetailList)
