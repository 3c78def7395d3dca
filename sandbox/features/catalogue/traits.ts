import type { ProductAnswer } from '@/service/product'
import {
  GOODS_ATTR,
  GOODS_SHOW_TYPE,
  LIMIT_NUM_TYPE,
  PRODUCT_PAGE,
  SHOP_TYPE,
} from '@/service/product/codes'

/** The product fields that each trait in goods.csv sets. */
export const traits: Record<string, Partial<ProductAnswer>> = {
  blackDiamond: { goodsAttr: GOODS_ATTR.BLACK_DIAMOND },
  channels: {
    videoShare: 1,
    goodsArticleUrl: 'https://articles.example/s/amber?from=channels&v=2',
  },
  crossBorder: { isHaitao: 1 },
  fiveAtOnce: { singleLimit: 5 },
  fivePerUser: { purchaseLimit: 5 },
  fresh: { goodsTitleLabels: [{ id: 1, labelName: '新品', labelStyle: '#007c80' }] },
  health: { shopType: SHOP_TYPE.HEALTH },
  hidden: { userInvisible: 1, invisibleTip: '该商品仅对员工与亲友开放' },
  inStore: { limitMsg: '仅限门店购买' },
  invited: { userLimitBuy: 1 },
  members: { userLimitGrade: 1, userLimitGradeInclude: '20,30,40' },
  noShare: { shareSwitch: 0, shareCloseTip: '该商品暂不支持分享' },
  onePerUser: { singleLimit: 1, purchaseLimit: 1, limitNumTypeName: '每人限购 1 件' },
  pairs: {
    limitNum: 2,
    limitNumType: LIMIT_NUM_TYPE.EACH_SKU,
    multipleNum: 2,
    limitNumTypeName: '2 件起购',
  },
  points: { shopType: SHOP_TYPE.POINTS },
  pointsAndMoney: { shopType: SHOP_TYPE.POINTS },
  themed: { isSpecialClothing: PRODUCT_PAGE.SKU_LIST },
  threeTogether: {
    limitNum: 3,
    limitNumType: LIMIT_NUM_TYPE.ALL_SKUS,
    limitNumTypeName: '任意规格 3 件起购',
  },
  trial: { goodsTrialId: 1 },
  videoFeed: {
    isSpecialClothing: PRODUCT_PAGE.SKU_LIST,
    goodsShowType: GOODS_SHOW_TYPE.VIDEO_FEED,
  },
}

/** When a sale begins and ends, in hours from the opening of the shop. */
export const periods: Record<string, [number, number]> = {
  ended: [-240, -48],
  ending: [-72, 0.5],
  running: [-2, 10],
  // Within ten minutes of its start, the home page would open on this slot, not on the running one.
  soon: [2, 72],
  later: [4, 76],
  tomorrow: [24, 120],
}
