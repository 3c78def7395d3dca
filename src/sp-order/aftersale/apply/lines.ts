/*
 * Prepares order lines for the application form, for a new request or for one being edited, and
 * decides which of them may be ticked together. Lines start from toApplyLine, which sets the open
 * quantity and the offered types that the later checks compare.
 */
import type { AftersaleAnswer } from '@/service/aftersale'
import type { OrderLine } from '@/service/order'
import { TYPE, typeOptionsOf } from './types'
import type { AftersaleTypeOption } from './types'

/** An order line with what the user has chosen for it. */
export interface ApplyLine extends OrderLine {
  options: AftersaleTypeOption[]
  isTicked: boolean
  maxSaleQty: number
  saleQty: number
  propertiesName?: string
  hasChangeSku?: boolean
  exchangeSkuId?: number
  exchangeSkuName?: string
  exchangeSkuProperties?: string
}

export function toApplyLine(line: OrderLine, isTicked: boolean): ApplyLine {
  const open = Math.max(0, line.maxSaleQty ?? 0)
  const options = typeOptionsOf(line)
  // A line with no open pieces stays unticked even when the caller asks for a tick.
  return { ...line, options, maxSaleQty: open, saleQty: open, isTicked: isTicked && open > 0 }
}

/** The lines of a request that is being edited. Its own pieces count as open again. */
export const linesOfRequest = (lines: OrderLine[], request: AftersaleAnswer): ApplyLine[] =>
  lines.flatMap((line) => {
    const asked = request.details?.find(({ skuId }) => skuId === line.skuId)
    if (!asked) return []
    const { exchangeSkuId, exchangeSkuName } = asked
    // Number keeps the sum below from joining text: 1 open piece and '2' asked give 3, not '12'.
    const saleQty = Number(asked.saleQty ?? asked.qty ?? 0)
    const exchange = { skuProId: '', hasChangeSku: true, exchangeSkuId, exchangeSkuName }
    return {
      ...toApplyLine({ ...line, maxSaleQty: (line.maxSaleQty ?? 0) + saleQty }, true),
      saleQty,
      ...(request.type === TYPE.EXCHANGE && exchange),
    }
  })

/**
 * Sorting makes [6, 1] and [1, 6] equal as "1,6". Repeats are kept, so [1, 6, 6] differs.
 */
const offeredTypes = ({ options }: ApplyLine) =>
  options
    .map(({ value }) => value)
    .sort()
    .join()

/** One request combines only lines that offer the same types. */
export const canTick = (line: ApplyLine, ticked: ApplyLine[]) =>
  line.maxSaleQty > 0 && ticked.every((other) => offeredTypes(other) === offeredTypes(line))

/**
 * Points the exchange at the line's own SKU, which isExchangedForOther reads as no exchange.
 */
export const withoutExchange = (line: ApplyLine): ApplyLine => ({
  ...line,
  skuProId: '',
  hasChangeSku: false,
  exchangeSkuId: line.skuId,
  exchangeSkuName: line.skuName,
  exchangeSkuProperties: '',
})

export const isExchangedForOther = ({ skuId, exchangeSkuId }: ApplyLine) =>
  Boolean(exchangeSkuId) && exchangeSkuId !== skuId
