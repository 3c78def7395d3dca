import type { Page } from '@playwright/test'
import { tickInsurance } from './checkout.ts'
import { draws } from './draws.ts'
import { busyRoom } from './live-room.ts'
import { longLists } from './long-lists.ts'
import { tap } from './phone.ts'
import { start } from './start.ts'

/** An account with lines in its cart. */
export const account = 6022

/** Loose about the prefix, so that an older checkout can be measured too. */
const card = 'article[class*="product-item"]'
const tab = (label: string) => `nav button:has-text("${label}")`

type Step = (page: Page) => Promise<Record<string, number | undefined>>

/** The steps run in this order on one phone. Each answers its rows of the table. */
const allSteps: Record<string, Step> = {
  async cold(page) {
    const { time, requests, kilobytes, shift } = await start(page, card)
    return {
      'first card, cold (ms)': time,
      '  requests before it': requests,
      '  script and style (kB)': kilobytes,
      '  layout shift': shift,
    }
  },
  async product(page) {
    const [first, whole] = await tap(
      page,
      `${card} button`,
      '.goods-detail img',
      '.goods-detail [data-section="goodsInfo"]',
    )
    const [back] = await tap(
      page,
      '.goods-detail [aria-label="返回"]',
      '.page-frame:first-child:not(.is-covered)',
    )
    return { 'product, first paint (ms)': first, 'product, whole (ms)': whole, 'back (ms)': back }
  },
  tabs: async (page) => ({
    'cart tab (ms)': (await tap(page, tab('购物车'), 'article.sku-cart'))[0],
    'mine tab (ms)': (await tap(page, tab('我的'), '[class*="menu-floor"]'))[0],
    'home tab (ms)': (await tap(page, tab('首页'), card))[0],
  }),
  warm: async (page) => ({ 'first card, warm (ms)': (await start(page, card)).time }),
  tickInsurance,
  longLists,
  busyRoom,
  draws,
}

/** BENCH_STEPS may name some, separated by commas. "product" and "tabs" start where "cold" ends. */
export const steps = (process.env.BENCH_STEPS?.split(',') ?? Object.keys(allSteps)).map(
  (name) => allSteps[name]!,
)
