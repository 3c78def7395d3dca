/*
 * Turns the secondary answers about a product into campaign rows for its page. Each entry of the
 * one big array spreads a list: rowIf yields one row or none, and the mapped lists yield a row for
 * each element. Moving an entry therefore moves its row on the page. Nothing is requested or
 * stored here, so an answer that is still absent just leaves its row out until the function is
 * called again with it.
 */
import type { FullReduction, ProductId } from '@/service/product'
import { readAmount } from '@/utils/amount'
import type { LinkTarget } from '@/utils/jump'
import { appPage } from '@/utils/jump/product-link'
import { ruleTips } from '../order-discount-rule'
import type { SecondaryData } from './secondary'

export interface CampaignRow {
  label: string
  text?: string
  /**
   * Left out when there is no page to open, as for a promotion without an id.
   */
  link?: LinkTarget
  /** The campaign gives a gift or a prize; its label has its own colours. */
  isGift?: boolean
}

/** The unit of "the first N", by `joinType`. */
const units: Record<number, string> = { 1: '名', 2: '单' }

/**
 * The page is given relative to the marketing package, without a leading slash.
 */
const marketingPage = (page: string, query: object) => appPage(`/sp-marketing/${page}`, query)

/**
 * Wraps the row in an array so that the caller can spread it. Any falsy value gives an empty
 * array, so an id of 0 or an empty label adds no row, just like null.
 */
const rowIf = <Value>(
  value: Value | null | undefined,
  toRow: (value: NonNullable<Value>) => CampaignRow,
): CampaignRow[] => (value ? [toRow(value)] : [])

/** The rows of the campaigns that a product is in, in display order. */
export function campaignRows(productId: ProductId, secondary: SecondaryData): CampaignRow[] {
  // The courtesy row needs a joinNum. With joinNum 100 and joinType 1 its text is 前100名支付可获取赠品; a
  // joinType without an entry in units, such as 3, gives 前100件支付可获取赠品.
  const { courtesyObj, discount, drawId, groupRelay, jielongActiveList, pointsGoodsDes } = secondary
  // Where an object may arrive empty, the condition is the field that makes it usable, such as the
  // id of groupRelay or the labelText of pointsGoodsDes. The callback then receives only that
  // field, and reads the rest from the outer object with a non-null assertion that the condition
  // justifies.
  return [
    ...rowIf(discount?.reducePrice, (activity) => reduction('满减', activity)),
    ...rowIf(discount?.freeShipping, (activity) => reduction('满包邮', activity)),
    ...rowIf(secondary.buyReward, ({ id }) => ({
      label: '满送',
      text: '下单即可参与活动',
      link: id ? marketingPage('buy-reward/index', { id }) : undefined,
    })),
    ...rowIf(secondary.buyRank, ([first, ...others]) => ({
      label: '消费榜',
      text: '下单即冲榜，拿名次赢丰厚奖品',
      link: others.length
        ? marketingPage('consume-rank/list', { goodsId: productId })
        : marketingPage('consume-rank/detail', { id: first!.id }),
    })),
    ...rowIf(secondary.orderDiscountInfo?.id, (id) => ({
      label: '下单换购',
      text: `下单累计满 ${ruleTips(secondary.orderDiscountInfo!)}可换购商品`,
      link: marketingPage('product/order-discount', { id }),
    })),
    ...rowIf(secondary.promotion, ({ id, payAmount }) => ({
      label: '超值换购',
      text: `下单满${readAmount(payAmount) ?? ''}元可换购`,
      link: id ? marketingPage('product/promotion', { id }) : undefined,
    })),
    ...(secondary.productGroupList ?? []).map(({ id, groupWebName, groupName }) => ({
      label: '区域团',
      text: groupWebName || groupName,
      link: marketingPage('product/collage-detail', { id, productId }),
    })),
    ...rowIf(courtesyObj?.joinNum ? courtesyObj : null, ({ id, joinNum, joinType, hasMore }) => ({
      label: '前N有礼',
      text: `前${joinNum}${units[joinType] ?? '件'}支付可获取赠品`,
      link: hasMore
        ? marketingPage('courtesy/pre-courtesy', { productId })
        : marketingPage('courtesy/pre-courtesydetail', { freebieId: id }),
      isGift: true,
    })),
    ...rowIf(drawId, (lotteryId) => ({
      label: '下单抽奖',
      text: '购买商品达到活动要求可参与抽奖',
      link: appPage('/sp-user/user/trantabledraw', { lotteryId }),
      isGift: true,
    })),
    ...rowIf(groupRelay?.id, (jielongGroupId) => ({
      label: '团购接龙',
      text: groupRelay!.groupWebName || groupRelay!.groupName || '下单即可参与团购',
      link: marketingPage('buy-relay/index', { jielongGroupId, goodsId: productId }),
      isGift: true,
    })),
    ...rowIf(secondary.puzzleId, (id) => ({
      label: '拼图活动',
      text: '购买商品达到活动要求可参与',
      link: { key: 'puzzle', value: { id } },
      isGift: true,
    })),
    ...(jielongActiveList ?? []).map(({ id, title, topicClap, topicName }) => ({
      label: (topicClap ?? '') + (topicName ?? ''),
      text: title,
      link: appPage('/sp-user/user/jielongActive', { jielongId: id }),
    })),
    ...rowIf(pointsGoodsDes?.labelText, (label) => ({
      label,
      text: pointsGoodsDes!.awardText,
      link: pointsGoodsDes!.descr ? marketingPage('sign-in/rule', { productId }) : undefined,
    })),
  ]
}

/**
 * Both kinds of reduction open the same page, which tells them apart by activityId alone.
 */
const reduction = (label: string, { id, discountContent }: FullReduction): CampaignRow => ({
  label,
  text: discountContent,
  link: marketingPage('max-out/index', { activityId: id }),
})
