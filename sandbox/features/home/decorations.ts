/*
 * Switches the home page between a plain and a festive look and answers the requests for its
 * floating windows and its barrage of purchases. The look is kept per world and set from the
 * panel, and isFestive reads it together with the visitor's uid. The barrage is derived from the
 * paid orders at each request and stores nothing.
 */
import type { FloatingWindow, getBulletList, getHomeFlowNew } from '@/service/home'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { html } from '../../html.ts'
import { writeLink } from '../../links.ts'
import type { Section } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { findProduct } from '../catalogue/products.ts'
import { hasSquareEntry } from '../live-discovery/square.ts'
import { orders } from '../orders/book.ts'
import { isGift } from '../orders/terms.ts'

/** This account always gets the festive home page, so that a link can show it. */
export const festiveUid = 6023

const bulletsPerBuyer = 4

const decorations = table('homeDecorations', () => ({ isFestive: false }))

/** A festive home page has a running notice, an animated strip and floating windows. */
export const isFestive = ({ world, visitor }: Call) =>
  decorations(world).isFestive || visitor?.uid === festiveUid

/**
 * The form sends the kind that the call below receives. Any kind other than 'festive' sets the
 * plain look.
 */
export const decorationSection: Section = {
  title: '首页装扮',

  show: (world) => html`
    <p>${decorations(world).isFestive ? '节日：滚动公告、动效条与悬浮窗' : '日常：公告轮播'}</p>
    <form action="/sandbox/set-home-decorations">
      <button name="kind" value="plain">日常</button>
      <button name="kind" value="festive">节日</button>
    </form>
  `,

  calls: {
    'set-home-decorations': (world, { kind }) =>
      void (decorations(world).isFestive = kind === 'festive'),
  },
}

/**
 * The key goes through writeLink, so jumpUrl holds a written link and not the bare key.
 */
const floatingWindow = (id: number, windowName: string, icon: string, key: string) => ({
  id,
  windowName,
  imageUrl: picture(`home/${icon}.webp`),
  jumpType: 1,
  jumpUrl: writeLink({ key }),
})

const windows = (): FloatingWindow[] => [
  floatingWindow(1, '许愿', 'star', 'wishList'),
  floatingWindow(2, '热门', 'flame', 'hotActive'),
]

export const endpoints: Endpoints = {
  'POST /pym-activity/api/transform/suspended/window/config/detail'(
    call: Call,
  ): Answer<typeof getHomeFlowNew> {
    if (isFestive(call)) return { isEnable: true, independentWindows: windows() }
    // The live square's entry shows only where the floating windows are switched off.
    return hasSquareEntry(call.world) ? { isEnable: false } : null
  },

  /** A few purchases of each buyer, so that one busy account doesn't fill the barrage. */
  'GET /pym-order-app/api/open/order/rolling_orders'({
    world,
  }: Call): Answer<typeof getBulletList> {
    // Orders without a payment time must go first, since the sort relies on payTime being there.
    // The newest payment leads, so own[0] below is a buyer's latest purchase.
    const paid = orders(world)
      .filter((order) => order.payTime && !isGift(order))
      .sort((one, other) => other.payTime! - one.payTime!)
    const byBuyer = accounts(world).map((buyer) => ({
      buyer,
      own: paid.filter(({ uid }) => uid === buyer.uid),
    }))
    // Turn 0 takes the latest purchase of every buyer, turn 1 the one before it, and so on, which
    // mixes the buyers. A buyer with nine orders still adds four rows at most.
    return Array.from({ length: bulletsPerBuyer }).flatMap((_, turn) =>
      byBuyer.flatMap(({ buyer, own }) => {
        // Just the first line of an order is named, however many it has.
        const line = own[turn]?.lines[0]
        const product = line && findProduct(world, line.goodsId)
        // A buyer with fewer orders than turns, or a product that isn't found, adds no row.
        if (!product) return []
        // Spreading the name splits it by code points, so a first character such as an emoji isn't
        // cut in half.
        const rollingTitle = `${[...buyer.userName][0]}** 买了${product.title.split(' ')[0]}`
        return { buyerPhoto: buyer.userPhoto, rollingTitle }
      }),
    )
  },
}
