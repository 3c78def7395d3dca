/*
 * Builds the picture blocks of the home page. Each pairs a background picture with its content as
 * a JSON string, in which tapAreas lays links over the picture in percentages.
 */
import type { ChannelConfig, ChannelContent, TapRow } from '@/service/home'
import type { LinkTarget } from '@/utils/jump'
import { routeTarget } from '../../links.ts'
import { picture } from '../../pictures.ts'
import { anchorIds } from '../live/anchors.ts'

/** Divides a picture evenly among rows of links. */
const tapAreas = (rows: LinkTarget[][]): TapRow[] =>
  rows.map((links, row) => ({
    id: row,
    height: 100 / rows.length,
    items: links.map((jump, id) => ({ id, point: 100 / links.length, jump })),
  }))

const column = (name: string, content: ChannelContent): ChannelConfig => ({
  bgUrl: picture(`home/${name}.webp`),
  bgContent: JSON.stringify(content),
})

/**
 * The first block has two rows of one link, so each row has height 50 and each link point 100. The
 * four links in the single row of the second have point 25.
 */
export const homeColumns = (): ChannelConfig[] => [
  column('beside-live', {
    type: 2,
    height: 380,
    anchorList: anchorIds.join(),
    location: tapAreas([[{ key: 'todayLimit' }], [{ key: 'active', value: { id: 701 } }]]),
  }),
  column('offers', {
    height: 148,
    location: tapAreas([
      [
        routeTarget('/sp-marketing/product/freezing-price'),
        routeTarget('/sp-marketing/product/collage-list'),
        routeTarget('/sp-order/healthy/recommend?recordCode=H1001'),
        { key: 'hotActive' },
      ],
    ]),
  }),
]
