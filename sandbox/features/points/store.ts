/*
 * Serves the points store: its groups, lists and details, the address check and the exchange.
 * Reading goes through `describeGoods`, while an exchange first passes the checks of sale period
 * and quota. Then it splits: virtual goods are paid and credited at once, and sent goods become an
 * order with free delivery.
 */
import type { createIntegralOrder } from '@/service/cart'
import type {
  checkInteralAddress,
  getGrouplist,
  PointsGoodsQuery,
  queryJxGoodsTop,
  selectIntegralDetail,
  selectIntegralList,
} from '@/service/integral'
import { POINTS_GOODS_STATUS } from '@/service/integral/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { cents } from '../../money.ts'
import { grantTitle } from '../account/titles.ts'
import { freeDeliveryType, orderWithFreeDelivery } from '../checkout/free-delivery.ts'
import { describeNewOrder, FROM_TYPE } from '../checkout/order-kinds.ts'
import { creditPrize } from '../prizes/credit.ts'
import { spendPoints } from './book.ts'
import { describeGoods } from './describe.ts'
import { exchangesOf, saleOf, virtualExchanges } from './exchanges.ts'
import { ALL_GOODS, storeGoods, storeGroups } from './store-goods.ts'
import type { VirtualGoods } from './store-goods.ts'

type StoreCall = Call<{ pointsGoodsId: number | string; addressId: number; remark?: string | null }>

const findGoods = ({ fields }: StoreCall) =>
  storeGoods.find(({ id }) => id === Number(fields.pointsGoodsId))

/**
 * Refuses listed products as well as unknown ids, since those are not exchanged here. The goods
 * returned therefore have a price in points and a sale period.
 */
function requireGoods(call: StoreCall) {
  const goods = findGoods(call)
  if (!goods || 'goodsId' in goods) throw new Refusal('该商品已下架')
  return goods
}

function exchangeVirtual(
  { world, account: { uid } }: StoreCall,
  goods: VirtualGoods,
  price: number,
) {
  const { title, stock } = describeGoods(world, goods)
  if (stock <= 0) throw new Refusal('库存不足')
  // Throws when the points don't suffice, so it comes before the exchange is recorded and the
  // prize granted. A refusal leaves nothing behind.
  spendPoints(world, uid, price, `兑换${title}`)
  virtualExchanges(world).push({ id: goods.id, uid })
  if (goods.prize.type === 'title') grantTitle(world, uid, goods.prize.id)
  else creditPrize(world, uid, goods.prize, '积分兑换')
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/points/exchange/group/list': (): Answer<typeof getGrouplist> =>
    storeGroups,

  'POST /pym-marketing/api/transform/points_goods/list'({
    world,
    fields,
  }: Call<PointsGoodsQuery>): Answer<typeof selectIntegralList> {
    // A missing, zero or non-numeric group means all goods. Goods without a group, such as 2 and
    // 7, appear only there.
    const groupId = Number(fields.groupId) || ALL_GOODS
    // The keyword is matched after describing, because the titles come from the catalogue or the
    // prize. An empty keyword matches every title.
    const rows = storeGoods
      .filter((goods) => groupId === ALL_GOODS || goods.groupId === groupId)
      .map((goods) => describeGoods(world, goods))
      .filter(({ title }) => title.includes(fields.keyword?.trim() ?? ''))
    return pageOf(rows, fields)
  },

  'GET /pym-marketing/api/transform/points_goods/top10': ({
    world,
  }: Call): Answer<typeof queryJxGoodsTop> =>
    storeGoods.slice(0, 10).map((goods) => describeGoods(world, goods)),

  'POST /pym-marketing/api/transform/points_goods/detail'(
    call: StoreCall,
  ): Answer<typeof selectIntegralDetail> {
    // Listed products have details too, so this doesn't use `requireGoods`, and an unknown id
    // gives null instead of a refusal.
    const goods = findGoods(call)
    return goods ? describeGoods(call.world, goods) : null
  },

  'POST /pym-marketing/api/auth/points_goods/check_address'(
    call: StoreCall,
  ): Answer<typeof checkInteralAddress> {
    const goods = requireGoods(call)
    if ('prize' in goods) throw new Refusal('虚拟商品无需收货地址')
    return { freightType: freeDeliveryType(call, goods.skuId, call.fields.addressId) }
  },

  'POST /pym-marketing/api/auth/points_goods/exchange'(
    call: StoreCall,
  ): Answer<typeof createIntegralOrder> {
    const goods = requireGoods(call)
    const { status, price } = saleOf(call.world, goods)
    if (status !== POINTS_GOODS_STATUS.ON_SALE) throw new Refusal('不在兑换时间内')
    // Counted per user, unlike the sales. With a quota of 2, the third exchange is refused, and
    // without a quota there is no limit.
    const own = exchangesOf(call.world, goods).filter(({ uid }) => uid === call.account.uid)
    if (goods.quota && own.length >= goods.quota) throw new Refusal(`每人限兑${goods.quota}件`)
    if ('prize' in goods) {
      exchangeVirtual(call, goods, price)
      return { mainOrderNo: '' }
    }
    // `pointsGoodsId` ties the order to the goods. Without it `exchangesOf` would miss the order,
    // and neither sales nor quota would count it. The money part goes in as cents, so 69.9 yuan
    // become 6990, and goods for points alone cost 0.
    const order = orderWithFreeDelivery(call, {
      addressId: call.fields.addressId,
      skuId: goods.skuId,
      qty: 1,
      fromType: FROM_TYPE.POINTS,
      total: cents(goods.exchangePrice ?? 0),
      points: price,
      options: { pointsGoodsId: goods.id, remark: call.fields.remark ?? undefined },
    })
    return describeNewOrder(order)
  },
}
