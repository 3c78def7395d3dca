import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { sum } from '../../money.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Order, OrderLine } from '../orders/order.ts'
import { isUnserved } from './sale.ts'
import type { Sale } from './sale.ts'
import { sampleSales } from './samples.ts'

export type SaleCall<Fields = unknown> = Call<Fields & { saleNo: string }>

/** Every request of every user, the newest first. */
export const sales = table('sales', sampleSales)

export const salesOf = (world: World, uid: number) =>
  sales(world).filter((sale) => sale.uid === uid)

export const salesOfOrder = (world: World, orderNo: string) =>
  sales(world).filter((sale) => sale.orderNo === orderNo)

export const findSale = (world: World, saleNo: string) =>
  sales(world).find((sale) => sale.saleNo === saleNo)

/** The caller's request that the call names. */
export function requireSale(call: SaleCall, saleNo = call.fields.saleNo): Sale {
  const { uid } = call.account
  const sale = findSale(call.world, saleNo)
  if (sale?.uid !== uid) throw new Refusal('售后单不存在')
  return sale
}

export const piecesIn = (requests: Sale[], skuId: number) =>
  sum(
    requests.flatMap(({ lines }) => lines),
    (line) => (line.skuId === skuId ? line.qty : 0),
  )

/** The pieces of a line that can still be applied for. Those of `edited` count as open. */
export function openPieces(world: World, order: Order, line: OrderLine, edited?: Sale) {
  const others = salesOfOrder(world, order.orderNo).filter((sale) => sale !== edited)
  const holding = others.filter((sale) => !isUnserved(sale))
  return line.qty - piecesIn(holding, line.skuId)
}

/** `html` is shown as rich text, so whatever the buyer has typed must be escaped. */
export function addStep(world: World, sale: Sale, html: string, media?: string[]) {
  sale.trail.unshift({ time: now(world), text: html, media })
}
