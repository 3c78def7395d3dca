/*
 * Lists links that open the confirmation page in many different situations, for the sandbox panel.
 * Each link holds a query string and the user to open it as. Most are fixed and rely on the ids in
 * the sandbox's catalogue and carts, while those for gifts and replenishment are looked up in the
 * current world.
 */
import type { Feature, PageLink } from '../../panel/feature.ts'
import type { World } from '../../world.ts'
import { giftNoOf, wonGifts } from '../gifts/won-gifts.ts'
import { paidOrdersOf } from '../orders/bought.ts'

/**
 * Both the default user of `link` and the owner of the gifts and orders looked up below, so the
 * links open as the user whose data they name.
 */
const buyer = 6022

const link = (label: string, query: string, note?: string, as = buyer): PageLink => ({
  label,
  query,
  note,
  as,
})

/** A SKU's id is that of its product, followed by two digits. */
const buy = (skuId: number, nums = 1) =>
  `isBuyNow=1&goodIds=${Math.floor(skuId / 100)}&skuId=${skuId}&nums=${nums}`

/**
 * Encoding keeps the quotes, brackets and commas of the JSON from breaking up the query string.
 */
const json = (value: unknown) => encodeURIComponent(JSON.stringify(value))

/**
 * The entry's `cartId` matches the `cartIds=2` of the link that carries it.
 */
const exchangeEntry = {
  cartId: 2,
  promotionId: 2,
  promotionSkuList: [
    { skuId: 112701, nums: 1 },
    { skuId: 140801, nums: 1 },
  ],
}

/**
 * `buy` derives the product from the SKU: `buy(100101, 2)` gives `goodIds=1001`, `skuId=100101`
 * and `nums=2`. A fourth argument to `link` replaces the default user where the case depends on
 * another account.
 */
const shopLinks = [
  link('立即购买', buy(100101, 2), '满减、三种券、积分、自费退换无忧；可再选一位收货人'),
  link(
    '购物车结算',
    'cartIds=1,2,3,4&goodIds=1001,1317,1109,1407&skuIds=100101,131701,110901,140701',
  ),
  link('部分商品不可购买', 'cartIds=7,8,11,13', '未开售、未达起购数量', 6023),
  link('已售罄', buy(133601)),
  link('还没有地址', buy(102401), undefined, 6024),
  link('未达满减门槛', buy(132001)),
  link('商家赠送退换无忧', buy(120101)),
  link('运费与满额包邮', buy(141801)),
  link('按规格计运费', buy(140701), '改用西藏的地址则不发货'),
  link('转运仓', buy(141701), '改用新疆的地址，转运更便宜'),
  link('只能转运', buy(130501), '改用新疆的地址，香水不能直邮'),
  link('转运费未补缴', buy(141701), '改用新疆的地址，再点转运仓', 6023),
  link('平台补贴与活动立减', buy(110701)),
  link('活动倒计时', buy(111001)),
  link('合并商品', buy(141301)),
  link('顺手带一件', buy(110101)),
  link('品牌顺手带', buy(130801)),
  link('跨境，须实名一致', buy(130701)),
  link('跨境直邮', buy(102601)),
  link('在本页支付', `${buy(102401)}&isDirect=1`),
  link('新品页进入', `${buy(102401)}&zaksource=newProduct`),
]

const campaignLinks = [
  link('超值换购', `cartIds=2&shoppingCartList=${json([exchangeEntry])}`),
  link('计入下单换购', buy(130401)),
  link('下单换购价', `${buy(132401)}&orderDiscountId=1`),
  link('区域团', `${buy(140401)}&groupBuyActId=1&subGroupIndex=1`, '浙江以外不可参团'),
  link('团购接龙', `${buy(141001)}&groupRelayId=1`),
]

const pointsLinks = [
  link('只用积分', `${buy(150101)}&shopType=4&pointsDeductionType=1`),
  link('只用积分，另付运费', `${buy(150501)}&shopType=4&pointsDeductionType=1`),
  link('只用积分，稍后确认', `${buy(150201)}&shopType=4&pointsDeductionType=1`),
  link('积分加现金', `${buy(150301)}&shopType=4&pointsDeductionType=2`),
  link('积分商城，只用积分', 'integralId=1'),
  link('积分商城，积分加现金', 'integralId=2'),
  link('积分商城，限时积分', 'integralId=3'),
  link('积分商城，积分不足', 'integralId=1', undefined, 6021),
]

function giftLinks(world: World): PageLink[] {
  // Gifts that have been claimed are dropped, as are those without a SKU, and two links at most
  // remain.
  const gifts = wonGifts(world).filter(({ uid, claim }) => uid === buyer && !claim)
  return gifts
    .filter((gift) => 'skuId' in gift)
    .slice(0, 2)
    .map((gift) =>
      link(
        `领取礼品 ×${gift.qty}`,
        `giftNo=${giftNoOf(gift)}&giftId=${gift.id}&giftNum=${gift.qty}`,
      ),
    )
}

function replenishmentLinks(world: World): PageLink[] {
  // Takes the first paid order that has a line of several pieces, but the link then names all
  // lines of that order in full. Without such an order there is no link.
  const order = paidOrdersOf(world, buyer).find(({ lines }) => lines.some(({ qty }) => qty > 1))
  if (!order) return []
  const { orderNo, lines } = order
  const list = lines.map(({ skuId, qty }) => ({ nums: qty, skuId, saleNo: `S${orderNo}` }))
  return [link('重新补单', `orderNo=${orderNo}&isReplenishmentFlag=1&skuInfoList=${json(list)}`)]
}

const route = '/pages/order/confirm'

export const feature: Feature = {
  title: '下单',
  // A function of the world, so that gift and replenishment links follow its state whenever the
  // pages are built.
  pages: (world) => [
    { title: '确认订单', route, links: shopLinks },
    { title: '确认订单：活动', route, links: campaignLinks },
    {
      title: '确认订单：积分、礼品与补单',
      route,
      links: [...pointsLinks, ...giftLinks(world), ...replenishmentLinks(world)],
    },
  ],
}
