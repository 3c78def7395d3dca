import { PACKAGE_STATE } from '@/service/gift-codes'
import { sum } from '../../money.ts'
import { INSTANT_DISCOUNT_PER_PIECE, SUBSIDY_PER_PIECE } from '../checkout/quote.ts'
import type { Item } from '../checkout/items.ts'

/** The amounts are of one piece, in cents. */
export interface PackageLine {
  goodsId: number
  skuId: number
  qty: number
  price: number
  instantDiscount: number
  subsidy: number
}

export interface Share {
  lines: PackageLine[]
  /** In a draw: 1 for the best prize. */
  level?: number
  receipt?: { uid: number; giftId: number; orderNos: string[] }
}

/** Goods that a user has bought for friends. */
export interface GiftPackage {
  giveGiftsNo: string
  uid: number
  /** One for each receiver. They are all alike, except in a draw. */
  shares: Share[]
  isDraw?: boolean
  showsLevels?: boolean
  isMysterious?: boolean
  namedUids?: number[]
  invoiceId?: number
  createTime: number
  payTime?: number
  /** Of paying, and once it is paid, of receiving. */
  endTime: number
  /** Cancelled or lapsed: the shares that were left have gone back. */
  isClosed?: boolean
  boxId?: number
  blessing?: string
  shareText?: string
}

export const packageLine = ({ product, sku, qty, price }: Item): PackageLine => ({
  goodsId: product.id,
  skuId: sku.skuId,
  qty,
  price,
  instantDiscount: product.traits.includes('instantDiscount') ? INSTANT_DISCOUNT_PER_PIECE : 0,
  subsidy: product.traits.includes('subsidy') ? SUBSIDY_PER_PIECE : 0,
})

export const linesOf = (shares: Share[]) => shares.flatMap(({ lines }) => lines)

export const totalOf = (lines: PackageLine[], amount: 'price' | 'instantDiscount' | 'subsidy') =>
  sum(lines, (line) => line[amount] * line.qty)

export const costOf = (lines: PackageLine[]) =>
  totalOf(lines, 'price') - totalOf(lines, 'instantDiscount') - totalOf(lines, 'subsidy')

export const sharesLeft = ({ shares }: GiftPackage) => shares.filter(({ receipt }) => !receipt)

/** The newest first. */
export const receivedShares = ({ shares }: GiftPackage) =>
  shares
    .flatMap(({ receipt, ...share }) => (receipt ? { ...share, ...receipt } : []))
    .sort((one, other) => other.giftId - one.giftId)

export function packageState(sent: GiftPackage) {
  if (!sharesLeft(sent).length) return PACKAGE_STATE.ALL_RECEIVED
  if (!sent.isClosed) return PACKAGE_STATE.RUNNING
  return receivedShares(sent).length ? PACKAGE_STATE.PARTLY_REFUNDED : PACKAGE_STATE.REFUNDED
}
