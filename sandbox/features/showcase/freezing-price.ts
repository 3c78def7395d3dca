/*
 * Serves the settings of the freezing-price page, and a panel section that changes one of them,
 * the number of goods in a row. Both sides share the `freezingLayout` table: the panel's call
 * writes `lineNum`, and the endpoint reads it for each answer. The other settings are fixed.
 */
import type { getActivityInfo } from '@/service/freezing-price'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { html } from '../../html.ts'
import { topicLink } from '../../links.ts'
import type { Section } from '../../panel/feature.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import { freezingSale } from './sales.ts'

/**
 * The number sits in an object so that the panel's call can change it in place.
 */
const layout = table('freezingLayout', () => ({ lineNum: 2 }))

export const freezingSection: Section = {
  title: '冰点价',

  show: (world) => html`
    <p>每行 ${layout(world).lineNum} 件商品</p>
    <form action="/sandbox/set-freezing-layout">
      <button name="lineNum" value="1">1 件</button>
      <button name="lineNum" value="2">2 件</button>
      <button name="lineNum" value="3">3 件</button>
    </form>
  `,

  calls: {
    'set-freezing-layout': (world, { lineNum }) => void (layout(world).lineNum = Number(lineNum)),
  },
}

/**
 * The outer `jumpUrl` holds the bare id of the sale as text, whereas the one in `images` comes
 * from `topicLink`.
 */
export const endpoints: Endpoints = {
  'POST /pym-activity/api/freezing_point_price/get': ({
    world,
  }: Call): Answer<typeof getActivityInfo> => ({
    bgColor: '#c9eae7',
    fontColor: '#08474a',
    imageUrl: picture('activities/freezing-head.webp'),
    images: [{ imageUrl: picture('activities/member-strip.webp'), jumpUrl: topicLink('member') }],
    lineNum: layout(world).lineNum,
    jumpUrl: String(freezingSale.id),
  }),
}
