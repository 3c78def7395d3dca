import type { SALE_STATUS } from './codes'

/** Ids come as numbers from the back end and as text from the query of a page. */
export type ProductId = number | string

export type SaleStatus = (typeof SALE_STATUS)[keyof typeof SALE_STATUS]

/** The lowest and highest SKU prices, in yuan. */
export interface PriceRange {
  price?: number
  maxPrice?: number
  marketPrice?: number
  maxMarketPrice?: number
}

export interface SalePeriod {
  status?: SaleStatus
  /** Milliseconds. */
  startTime?: number
  endTime?: number
  /** 1 when the user has asked to be reminded of the start. */
  isRemind?: number
}

/** The fields that decide which page shows a product. */
export interface ProductPageKind {
  /** A `PRODUCT_PAGE`. */
  isSpecialClothing?: number | string
  /** `GOODS_SHOW_TYPE.VIDEO_FEED` replaces the themed SKU list with the video feed. */
  goodsShowType?: number | string
}

export interface PointsPrice {
  points?: number
  discountPoints?: number
  /** A `LIMITED_TIME_STATUS`. */
  limitedTimeStatus?: number
  price?: number
  marketPrice?: number
  /** Set when the price is the lowest of several. */
  startingPrice?: number
}

export interface PointsGoods extends PointsPrice {
  /** A `POINTS_DEDUCTION_TYPE`. */
  pointsDeductionType?: number
  pointsDiscountStartTime?: number
  pointsDiscountEndTime?: number
}

/** Any of these restricts who may buy; `checkCanBuy` checks the current user. */
interface UserLimits {
  userLimitGrade?: number
  /** Grade codes, separated by commas. */
  userLimitGradeInclude?: string
  userLimitNoOrder?: number
  userLimitOrder?: number
  userLimitOrderAfterTime?: string
  userLimitRegister?: number
  userLimitRegisterAfterTime?: string
  userLimitBuy?: number
}

interface QuantityLimits {
  /** The minimum quantity; `limitNumType` is a `LIMIT_NUM_TYPE`. */
  limitNum?: number
  limitNumType?: number
  limitNumTypeName?: string
  /** The maximum quantity per order and per user; 0 for no limit. */
  singleLimit?: number
  purchaseLimit?: number
  buyNum?: number
  /** Sold in multiples of this. */
  multipleNum?: number
  /** Shown in place of the buttons. */
  limitMsg?: string
}

export interface ShareTexts {
  shareSwitch?: number | boolean
  shareCloseTip?: string
  shareTitle?: string
  shareDesc?: string
  shareImage?: string
  /** 1: `shareTemplateImage` is the picture. */
  shareTemplate?: number
  shareTemplateImage?: string
  /** 1: can be posted as a channel video, with the article. */
  videoShare?: number
  goodsArticleUrl?: string
}

/** Lists of pictures are texts separated by commas. */
interface Pictures {
  image?: string
  /** Pictures and videos of the banner. */
  images: string
  videoCover?: string
  thumb?: string
  /** The suffix to append to each picture's URL. */
  contentPicParm?: string
  guaranteeImages?: string
  guaranteeImageShow?: number | boolean
  guaranteeImageDesc?: string
  afterSalesInstructionsImage?: string
  ingredientPicture?: string
}

/** A product as the back end sends it. */
export interface ProductAnswer
  extends
    PriceRange,
    SalePeriod,
    ProductPageKind,
    UserLimits,
    QuantityLimits,
    ShareTexts,
    Pictures {
  goodsId: number
  title: string
  sell?: string
  sellingPoint?: string[]
  /** `labelStyle` is the background colour. */
  goodsTitleLabels?: { id: number; labelName: string; labelStyle?: string }[]
  /** HTML. */
  content?: string
  /** JSON text of two lists: the labels and the values. */
  parameter?: string
  /** JSON text of one `ParameterStyle` for each label. */
  parameterStyle?: string
  guarantee?: (Guarantee | null)[]
  /** JSON texts of lists of {name, value, boldStyle, colorStyle}. */
  logisticsExplainNew?: string
  warmReminder?: string
  stock?: number
  sales?: number
  cumulativeSalesInfo?: string
  /** A `SHOP_TYPE`. */
  shopType?: number
  /** A `GOODS_ATTR`. */
  goodsAttr?: number
  /** 1 cross-border goods. */
  isHaitao?: number
  /** JSON text of {bigBgImg, bgColor, activityId}. */
  specialStyle?: string
  /** Set when the product is chosen for a campaign instead of bought. */
  participateActivities?: number | boolean
  /** Set when the values of the main attribute show as pictures. */
  mainAttrShow?: number | boolean
  /** The attribute whose values show the pictures of their SKUs. */
  openSkuChangeId?: number
  skuNumber?: number
  userInvisible?: number | boolean
  invisibleTip?: string
  pointsGoods?: PointsGoods
  /** Whether the product can be added to the wish list, and whether the user has added it. */
  wished?: number | boolean
  hasWish?: number | boolean
  goodsTrialId?: number
}

export interface ProductDetail extends Omit<
  ProductAnswer,
  'guarantee' | 'parameter' | 'parameterStyle'
> {
  guarantee?: Guarantee[]
  parameter?: string[][]
  parameterStyle?: ParameterStyle[]
  /** The rows of the parameter table; missing when the table is malformed. */
  transportAttr?: ProductParameter[]
  banners: ProductBanner[]
  /** The pictures among the banners. */
  _banners: string[]
}

export interface Guarantee {
  id?: number
  title: string
  content?: string
  icon?: string
}

export interface ParameterStyle {
  bold?: number | boolean
  colorStyle?: string
}

export interface ProductParameter extends ParameterStyle {
  label: string
  value: string
}

export interface ProductBanner {
  type: 'image' | 'video'
  url: string
  title: string
  /** The cover of a video. */
  image: string
}
