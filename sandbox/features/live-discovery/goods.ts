/*
 * Answers the goods requests of a live room: its paged and searchable list, the consultation check
 * and a plain lookup by number. Room goods are built afresh on each call from the catalogue and
 * the room's list of numbers, so a change of price, stock or explained product shows at the next
 * request. The plain lookup skips the room and shares just the basic row with it.
 */
import type {
  clickGoodsConsultation,
  getLiveGoodsList,
  LiveGoodsItem,
  LiveGoodsRequest,
  queryComGoodsList,
} from '@/service/live'
import { hasEnded, RECORDING } from '@/service/live/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { products } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { offerOf, videoOf } from '../catalogue/rows.ts'
import { requireRoom, salesOf } from '../live/book.ts'
import type { Room } from '../live/room.ts'
import { livePageOf } from './paging.ts'

function rowOf(world: World, product: Product) {
  const { title, sell, thumb, price, maxPrice, stock, status } = offerOf(product, now(world))
  return { goodsId: product.id, title, sell, thumb, price, maxPrice, stock, status }
}

/** The goods of a room by their numbers. Every third one has been explained and recorded. */
export function goodsOf(world: World, room: Room): LiveGoodsItem[] {
  // Each number in `room.goodsIds` must exist in the catalogue. The lookup below asserts this, and
  // an unknown number would hand undefined to `rowOf`.
  const catalogue = products(world)
  return room.goodsIds.map((goodsId, index) => {
    const product = catalogue.find(({ id }) => id === goodsId)!
    // Indexes 1, 4 and 7 match, which viewers see as numbers 2, 5 and 8.
    const isRecorded = index % 3 === 1
    return {
      ...rowOf(world, product),
      seq: index + 1,
      sales: salesOf(world, product),
      startTime: shopTime(product.startTime),
      explanationStatus: Number(goodsId === room.explainedGoodsId && !hasEnded(room.status)),
      recordingStatus: isRecorded ? RECORDING.READY : RECORDING.NONE,
      videoPath: isRecorded ? (videoOf(product) ?? picture(`video/${room.film}-480.mp4`)) : '',
      goodsActivityLabels: product.labels.map((labelName) => ({ labelName })),
    }
  })
}

/**
 * An exact number wins over titles: "12" gives just the twelfth product, even if another title
 * contains 12. An empty keyword equals no number but is part of every title, so it returns the
 * whole list. The keyword must already be in lower case, as titles are lowered here.
 */
function search(goods: LiveGoodsItem[], keyword: string) {
  const numbered = goods.filter(({ seq }) => String(seq) === keyword)
  return numbered.length
    ? numbered
    : goods.filter(({ title }) => title.toLowerCase().includes(keyword))
}

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_goods_page'({
    world,
    fields,
  }: Call<LiveGoodsRequest>): Answer<typeof getLiveGoodsList> {
    // The product being explained moves to the front, and the stable sort leaves the rest in room
    // order. `goodsOf` returns a new array, so sorting does not reorder the room itself.
    const goods = goodsOf(world, requireRoom(world, fields.liveId))
      .filter(({ goodsId }) => !fields.goodsId || goodsId === Number(fields.goodsId))
      .sort((one, other) => other.explanationStatus - one.explanationStatus)
    return livePageOf(search(goods, (fields.keyword ?? '').trim().toLowerCase()), fields)
  },

  'POST /pym-live/api/auth/live/goods_consultation'({
    world,
    fields,
  }: Call<{ liveId: string; goodsId: string }>): Answer<typeof clickGoodsConsultation> {
    const room = requireRoom(world, fields.liveId)
    if (hasEnded(room.status)) throw new Refusal('直播已结束')
    // The room holds numbers while the request sends text, so without the conversion no product
    // would match.
    if (!room.goodsIds.includes(Number(fields.goodsId))) throw new Refusal('商品不在本场直播中')
  },

  'POST /pym-live/api/auth/live/goods/list': ({
    world,
    fields: { goodsIds = '' },
  }): Answer<typeof queryComGoodsList> =>
    products(world)
      .filter(({ id }) => goodsIds.split(',').includes(String(id)))
      .map((product) => rowOf(world, product)),
}
