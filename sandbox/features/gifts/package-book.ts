/*
 * Keeps the sent packages and carries them from creation to closing. A new package takes its stock
 * and waits for payment; paying, through the payables entry, opens it for receiving; each received
 * share becomes paid orders. endTime is first the deadline for paying and then the one for
 * receiving, so one clock handler closes both kinds. After that, cancelled orders and refunded
 * sales still send money to the giver.
 */
import { day } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { piecesIn, salesOfOrder } from '../aftersale/book.ts'
import { saleEnded } from '../aftersale/sale-events.ts'
import type { Sale } from '../aftersale/sale.ts'
import { findProduct } from '../catalogue/products.ts'
import { returnStock, takeStock } from '../catalogue/stock.ts'
import { markPaid, placeOrders } from '../orders/book.ts'
import { orderCancelled } from '../orders/order-events.ts'
import { TIME_TO_PAY } from '../orders/terms.ts'
import { returnParts } from '../payment/balance-parts.ts'
import { payables } from '../payment/payables.ts'
import { refund } from '../payment/settling.ts'
import { costOf, linesOf, receivedShares, sharesLeft } from './package.ts'
import type { GiftPackage, PackageLine, Share } from './package.ts'
import { samplePackages } from './package-samples.ts'
import { recordReceipt, shareDrafts } from './share-orders.ts'
import type { Receiver } from './share-orders.ts'

/** The newest first. */
export const packages = table('sentPackages', samplePackages)

const findPackage = (world: World, number?: string) =>
  packages(world).find(({ giveGiftsNo }) => giveGiftsNo === number)

export function requirePackage(world: World, giveGiftsNo?: string): GiftPackage {
  const sent = findPackage(world, giveGiftsNo)
  if (!sent) throw new Refusal('礼包不存在')
  return sent
}

type PackageDraft = Omit<GiftPackage, 'giveGiftsNo' | 'createTime' | 'endTime'>

/** The package holds the stock of all its shares until they are received or go back. */
export function addPackage(world: World, draft: PackageDraft): GiftPackage {
  const createTime = now(world)
  // The number follows from the length of the table: after the eleven samples comes G50000012.
  // Removing a package would make a number come up twice.
  const giveGiftsNo = `G${50_000_001 + packages(world).length}`
  const sent = { ...draft, giveGiftsNo, createTime, endTime: createTime + TIME_TO_PAY }
  // Added at the front, because readers of the table expect the newest first.
  packages(world).unshift(sent)
  takeStock(world, linesOf(sent.shares))
  return sent
}

/** Receiving lasts a day, or until the first of the goods goes off sale. */
function startReceiving(world: World, sent: GiftPackage) {
  const saleEnds = sent.shares[0]!.lines.map(({ goodsId }) => findProduct(world, goodsId)!.endTime)
  sent.payTime = now(world)
  // This replaces the deadline for paying. The earliest time wins: if one of the goods goes off
  // sale six hours after payment, receiving lasts six hours and not a day.
  sent.endTime = Math.min(sent.payTime + day, ...saleEnds)
}

export function nextShare(sent: GiftPackage): Share {
  // An ordinary package gives its first remaining share. A draw picks among the rest with equal
  // chance, so three left give index 0, 1 or 2. With none left the result is undefined despite the
  // type, so callers must make sure that one remains.
  const left = sharesLeft(sent)
  return left[sent.isDraw ? Math.floor(Math.random() * left.length) : 0]!
}

export function receiveShare(world: World, sent: GiftPackage, share: Share, receiver: Receiver) {
  // The order matters: the package already holds these pieces, so placing the orders first could
  // find too little stock for goods that are in fact set aside.
  returnStock(world, share.lines) // the orders take it again
  const placed = placeOrders(world, shareDrafts(sent, share, receiver))
  for (const order of placed) markPaid(world, order)
  recordReceipt(world, sent, share, placed)
}

/** Gives back the stock and the money of the shares that are left, once. */
export function closePackage(world: World, sent: GiftPackage) {
  if (sent.isClosed) return
  // The clock handler meets a closed package again on later ticks, since its endTime stays in the
  // past. The flag is what keeps stock and money from going back twice.
  sent.isClosed = true
  const lines = linesOf(sharesLeft(sent))
  returnStock(world, lines)
  // Of three shares with one received, the cost of two is refunded. An unpaid package has no
  // payment to refund, so just the parts recorded under its number are returned.
  if (sent.payTime) refund(world, sent.uid, sent.giveGiftsNo, costOf(lines))
  else returnParts(world, [sent.giveGiftsNo])
}

// A number that is not a package's gives no answer. Payment is tested before closing, so a paid
// package stays paid after it closes, and lapsed means closed without payment.
payables.register((world, { number }) => {
  const sent = findPackage(world, number)
  if (!sent) return
  return {
    uid: sent.uid,
    title: '送礼礼包',
    items: [sent.giveGiftsNo],
    total: costOf(linesOf(sent.shares)),
    state: sent.payTime ? 'paid' : sent.isClosed ? 'lapsed' : 'unpaid',
    markPaid: () => startReceiving(world, sent),
  }
})

clockTick.on((world, time) => {
  for (const sent of packages(world)) if (sent.endTime <= time) closePackage(world, sent)
})

/** The receiver has paid nothing, so the price of the pieces goes back to the giver. */
function refundGiver(world: World, orderNo: string, piecesOf: (line: PackageLine) => number) {
  for (const sent of packages(world)) {
    for (const { orderNos, lines } of receivedShares(sent)) {
      // Order numbers and lines share their positions. An order that is not in this share gives
      // index -1 and so no line, which is how ordinary orders pass through without a refund.
      const line = lines[orderNos.indexOf(orderNo)]
      if (!line) continue
      // The quantity is changed on a copy, so the stored line keeps its own.
      refund(world, sent.uid, sent.giveGiftsNo, costOf([{ ...line, qty: piecesOf(line) }]))
    }
  }
}

const isRefunded = ({ refunded }: Sale) => refunded !== undefined

orderCancelled.on((world, { orderNo }) => {
  // Pieces already refunded through a sale are taken off: of three pieces with one refunded,
  // cancelling the order pays back two.
  const refunds = salesOfOrder(world, orderNo).filter(isRefunded)
  refundGiver(world, orderNo, ({ skuId, qty }) => qty - piecesIn(refunds, skuId))
})

saleEnded.on((world, sale) => {
  if (isRefunded(sale)) refundGiver(world, sale.orderNo, ({ skuId }) => piecesIn([sale], skuId))
})
