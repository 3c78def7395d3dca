/*
 * Builds the packages that the book starts with, along with the orders and parcels of shares
 * already received. Each sample is a short recipe measured back from the world's present time, and
 * samplePackages expands it into a full record and then adds its receipts. Those use the same
 * drafts and the same recordReceipt as live receiving, but the orders are numbered and dated here.
 * sampleReceiver also serves the panel when a friend takes a share.
 */
import { STATE_FINISH, STATE_WAIT_SEND } from '@/constants/order'
import { day, hour, minute } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { friends, personOf } from '../account/neighbours.ts'
import { consigneeOf, sampleAddress } from '../addresses/book.ts'
import { findItem } from '../checkout/items.ts'
import { orders } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { addSampleParcels } from '../parcels/book.ts'
import { boxOf } from './boxes.ts'
import { packageLine } from './package.ts'
import type { GiftPackage, Share } from './package.ts'
import { recordReceipt, shareDrafts } from './share-orders.ts'

type Sample = Partial<GiftPackage> & {
  /**
   * Counted back from the world's now. More than 24 makes the package a closed one.
   */
  hoursAgo: number
  /** The goods of each share, or the prizes of a draw from the best down. */
  skuIds: number[]
  /**
   * Applies to ordinary packages and is 1 when left out. A draw has one share for each prize
   * instead.
   */
  count?: number
  /**
   * The first receiver gets the first share, and so on, so there may be no more receivers than
   * shares.
   */
  receivers?: number[]
}

/**
 * Gives fewer ids when the friends list is shorter than the count.
 */
const some = (count: number) => friends.slice(0, count).map(({ uid }) => uid)

const draw = { isDraw: true, skuIds: [130401, 130801, 140101, 132501, 101701] }

/** Numbered from G50000001. The giver is 林木 unless a sample names another. */
const samples: Sample[] = [
  { hoursAgo: 0.3, skuIds: [140101, 110701], count: 3 },
  { hoursAgo: 1, skuIds: [130401, 140101], count: 6, boxId: 1, receivers: some(2) },
  { hoursAgo: 2, skuIds: [112901], count: 2, boxId: 4, isMysterious: true },
  {
    hoursAgo: 3,
    skuIds: [140901],
    count: 3,
    boxId: 2,
    namedUids: [6021, 7101, 7104],
    receivers: [7101],
  },
  { hoursAgo: 4, ...draw, boxId: 3, showsLevels: true, receivers: some(2) },
  { hoursAgo: 5, ...draw, boxId: 3, receivers: some(2), shareText: '试试手气，人人有份' },
  { hoursAgo: 170, skuIds: [101701], count: 12, boxId: 2, receivers: some(12) },
  { hoursAgo: 200, ...draw, boxId: 3, showsLevels: true, receivers: [6020, ...some(4)] },
  {
    hoursAgo: 220,
    skuIds: [130801, 140101],
    count: 5,
    boxId: 4,
    isMysterious: true,
    receivers: [6020],
  },
  { hoursAgo: 300, skuIds: [102101], count: 2 },
  { hoursAgo: 1, skuIds: [140301], count: 2, uid: 6020 },
]

function sharesOf(world: World, skuIds: number[], count: number, isDraw?: boolean): Share[] {
  const lines = skuIds.map((skuId) => packageLine(findItem(world, skuId, 1)))
  // The prizes get levels from their place, so 130401 is level 1 in the draws above. Ordinary
  // shares all point to the same lines array, so a change to the lines of one would show in the
  // others.
  return isDraw
    ? lines.map((line, index) => ({ lines: [line], level: index + 1 }))
    : Array.from({ length: count }, () => ({ lines }))
}

/** Friends without an address book live next door to 林木. */
export function sampleReceiver(world: World, uid: number) {
  // The address id is built from the uid: 7101 looks for 710101. Without such an address, a copy
  // of 602201 gets this person's name and a phone number of their own.
  const own = sampleAddress(world, uid * 100 + 1)
  const name = personOf(world, uid).userName
  const address = own ?? { ...sampleAddress(world, 602201)!, name, cellphone: `1000000${uid}` }
  return { uid, consignee: consigneeOf(address) }
}

/** Writes the orders straight into the book: they are history, and no feature reacts to them. */
function addReceipt(world: World, sent: GiftPackage, place: number, uid: number) {
  const share = sent.shares[place]!
  // The first share is received one minute after the package was made, the second after two, so
  // the receipts keep the order of the shares.
  const createTime = sent.createTime + (place + 1) * minute
  const delivery = { sendTime: createTime + hour, completeTime: createTime + 4 * day }
  // Delivery ends four days after receipt. Packages from 170 hours ago or earlier therefore have
  // finished orders, and those from the last few hours have orders waiting to be sent.
  const isDelivered = delivery.completeTime < now(world)
  const placed = shareDrafts(sent, share, sampleReceiver(world, uid)).map((draft, index): Order => {
    const number = `5${sent.giveGiftsNo.slice(-2)}${String(place).padStart(3, '0')}0${index}`
    const numbers = { orderNo: `Q${number}`, mainOrderNo: `M${number}` }
    const state = isDelivered ? { state: STATE_FINISH, ...delivery } : { state: STATE_WAIT_SEND }
    return { ...draft, ...numbers, createTime, payTime: createTime, ...state }
  })
  orders(world).push(...placed)
  for (const order of placed) addSampleParcels(world, order)
  recordReceipt(world, sent, share, placed)
}

export const samplePackages = (world: World): GiftPackage[] =>
  samples.map((sample, index) => {
    // These four belong to the recipe and are taken out, so that the rest can be spread into the
    // package as it is.
    const { hoursAgo, skuIds, count = 1, receivers = [], ...settings } = sample
    const createTime = now(world) - hoursAgo * hour
    // The sample's settings come last and replace the defaults, which is how one package gets the
    // giver 6020. Old packages start out closed, so the clock handler passes over them and refunds
    // nothing for their remaining shares.
    const sent: GiftPackage = {
      giveGiftsNo: `G${50_000_001 + index}`,
      uid: 6022,
      shares: sharesOf(world, skuIds, count, sample.isDraw),
      createTime,
      payTime: createTime,
      endTime: createTime + day,
      isClosed: hoursAgo * hour > day,
      blessing: boxOf(sample)?.blessings[0]!.blessings,
      ...settings,
    }
    receivers.forEach((uid, place) => addReceipt(world, sent, place, uid))
    return sent
  })
