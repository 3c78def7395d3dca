import type { World } from '../../world.ts'

/** The numbers that a pay request or a pay query names. */
export interface PayNumbers {
  /** A main order's number, or the number of a gift package, a fee or a store coupon. */
  number: string
  /** Narrows a main order to one of its orders, with that order's exchange goods. */
  orderNo?: string
}

/** Something that can be paid, as it is right now. */
export interface Payable {
  /** The owner. */
  uid: number
  /** For the wallet's bill and the pay app. */
  title: string
  /** The numbers that one payment settles together, such as a main order's orders. */
  items: string[]
  /** In cents. */
  total: number
  state: 'unpaid' | 'paid' | 'lapsed' | 'cancelled'
  allowsFriend?: boolean
  /** Called once, when the money has arrived. */
  markPaid(): void
}

type Finder = (world: World, numbers: PayNumbers) => Payable | undefined

const finders: Finder[] = []

/** A feature registers a finder that answers for its own numbers, and with nothing for others. */
export const payables = {
  register: (finder: Finder) => void finders.push(finder),

  find(world: World, numbers: PayNumbers): Payable | undefined {
    for (const finder of finders) {
      const payable = finder(world, numbers)
      if (payable) return payable
    }
  },
}
