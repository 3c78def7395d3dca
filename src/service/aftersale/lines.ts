/*
 * Turns the back end's order lines into the lines that the product components read. A list row
 * gets the renamed fields only; a full request also gets a fallback for the piece count and the
 * freight texts.
 */
import { freightText } from '@/service/order'
import { SALE_TYPE } from './kinds'
import type {
  AftersaleAnswer,
  AftersaleLine,
  AftersaleLineAnswer,
  AftersaleRequest,
} from './records'

/**
 * The exchange name counts for exchanges only and must not be empty, whereas a non-zero
 * `exchangeSkuId` replaces `skuId` for every type.
 */
const completeLine = (line: AftersaleLineAnswer, type: number): AftersaleLine => ({
  ...line,
  image: line.productImg,
  title: line.productName,
  price: line.orgAmt,
  qty: line.saleQty ?? undefined,
  skuName: (Number(type) === SALE_TYPE.EXCHANGE && line.exchangeSkuName) || line.skuName,
  skuId: line.exchangeSkuId || line.skuId,
})

/** Lines that follow each other in one freight group share the text of the first. */
const startsFreightGroup = (
  { skuFreightId }: AftersaleLineAnswer,
  previous?: AftersaleLineAnswer,
) => skuFreightId !== undefined && !(skuFreightId && skuFreightId === previous?.skuFreightId)

export const completeRow = (request: AftersaleAnswer): AftersaleRequest => ({
  ...request,
  details: (request.details ?? []).map((line) => completeLine(line, request.type)),
})

/**
 * `qty` must follow the spread to override the value from `completeLine`. Groups 7, 7, 9 put a
 * text on the first and third lines.
 */
export const completeRequest = (request: AftersaleAnswer): AftersaleRequest => ({
  ...request,
  details: (request.details ?? []).map((line, index, lines) => ({
    ...completeLine(line, request.type),
    qty: line.saleQty ?? line.qty,
    ...(startsFreightGroup(line, lines[index - 1]) && {
      freightText: freightText(line.skuFreightAmt),
    }),
  })),
})
