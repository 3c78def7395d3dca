import type { FullReduction, OrderDiscount, ProductId } from '@/service/product'
import type { LinkTarget } from '@/utils/jump'
import { appPage } from '@/utils/jump/product-link'
import type { SecondaryData } from './secondary'

export interface CampaignRow {
  label: string
  text?: string
  link?: LinkTarget
  /** Something is given or won. */
  isGift?: boolean
}

/** What the first of a product's buyers are counted by. */
const units: Record<number, string> = { 1: '名', 2: '单' }

const campaign = (page: string, query: object) => appPage(`/sp-marketing/${page}`, query)

/** One row where there is something to tell. */
const tell = <Subject>(
  subject: Subject | null | undefined,
  describe: (subject: NonNullable<Subject>) => CampaignRow,
): CampaignRow[] => (subject ? [describe(subject)] : [])

/** The campaigns that a product is in, each with the page that tells more. */
export function campaignRows(productId: ProductId, secondary: SecondaryData): CampaignRow[] {
  const { courtesyObj, discount, drawId, groupRelay, jielongActiveList, pointsGoodsDes } = secondary
  return [
    ...tell(discount?.reducePrice, (activity) => reduction('满减', activity)),
    ...tell(discount?.freeShipping, (activity) => reduction('满包邮', activity)),
    ...tell(secondary.buyReward, ({ id }) => ({
      label: '满送',
      text: '下单即可参与活动',
      link: campaign('buy-reward/index', { id }),
    })),
    ...tell(secondary.buyRank, ([first, ...others]) => ({
      label: '消费榜',
      text: '下单即冲榜，拿名次赢丰厚奖品',
      link: others.length
        ? campaign('consume-rank/list', { goodsId: productId })
        : campaign('consume-rank/detail', { id: first!.id }),
    })),
    ...tell(secondary.orderDiscountInfo?.id, (id) => ({
      label: '下单换购',
      text: `下单累计满 ${ruleTips(secondary.orderDiscountInfo!)}可换购商品`,
      link: campaign('product/order-discount', { id }),
    })),
    ...tell(secondary.promotion, ({ id, payAmount = '' }) => ({
      label: '超值换购',
      text: `下单满${payAmount}元可换购`,
      link: campaign('product/promotion', { id }),
    })),
    ...(secondary.productGroupList ?? []).map(({ id, groupWebName, groupName }) => ({
      label: '区域团',
      text: groupWebName || groupName,
      link: campaign('product/collage-detail', { id, productId }),
    })),
    ...tell(courtesyObj?.joinNum ? courtesyObj : null, ({ id, joinNum, joinType, hasMore }) => ({
      label: '前N有礼',
      text: `前${joinNum}${units[joinType] ?? '件'}支付可获取赠品`,
      link: hasMore
        ? campaign('courtesy/pre-courtesy', { productId })
        : campaign('courtesy/pre-courtesydetail', { freebieId: id }),
      isGift: true,
    })),
    ...tell(drawId, (lotteryId) => ({
      label: '下单抽奖',
      text: '购买商品达到活动要求可参与抽奖',
      link: appPage('/sp-user/user/trantabledraw', { lotteryId }),
      isGift: true,
    })),
    ...tell(groupRelay?.id, (jielongGroupId) => ({
      label: '团购接龙',
      text: groupRelay!.groupWebName || groupRelay!.groupName || '下单即可参与团购',
      link: campaign('buy-relay/index', { jielongGroupId, goodsId: productId }),
      isGift: true,
    })),
    ...tell(secondary.puzzleId, (id) => ({
      label: '拼图活动',
      text: '购买商品达到活动要求可参与',
      link: { key: 'puzzle', value: { id } },
      isGift: true,
    })),
    ...(jielongActiveList ?? []).map(({ id, title, topicClap = '', topicName = '' }) => ({
      label: topicClap + topicName,
      text: title,
      link: appPage('/sp-user/user/jielongActive', { jielongId: id }),
    })),
    ...tell(pointsGoodsDes?.labelText, (label) => ({
      label,
      text: pointsGoodsDes!.awardText,
      link: pointsGoodsDes!.descr ? campaign('sign-in/rule', { productId }) : undefined,
    })),
  ]
}

const reduction = (label: string, { id, discountContent }: FullReduction): CampaignRow => ({
  label,
  text: discountContent,
  link: campaign('max-out/index', { activityId: id }),
})

function ruleTips({ activityType = 0, payAmount = 0, productQty = 0 }: OrderDiscount): string {
  if ([1, 2].includes(activityType)) return `${payAmount} 元`
  return activityType === 3 ? `${productQty} 件` : ''
}
