/** One way to earn chances. Its `joinType` decides which group of fields is filled. */
export interface ChanceRule
  extends OrderFields, PointsFields, GuessFields, ReceiptFields, BrowseFields {
  id: number
  lotteryId: number
  /** A `JOIN_TYPE`. */
  joinType: number
  /** 1 when there is nothing more to earn. */
  isComplete?: number
}

/** For buying listed goods, and for paying an amount. */
interface OrderFields {
  /** The chances earned so far, and their limit. */
  orderUserDayGainNum?: number
  orderGainNum?: number
  orderDayGainNum?: number
  /** 1: any purchase of the goods counts. Otherwise the order must reach `productAmt`. */
  productType?: number
  productAmt?: number
  productDayGainNum?: number
  orderAmt?: number
  /** HTML: how much is still to pay. */
  userOrderAmtDesc?: string
}

interface PointsFields {
  /** The price of a chance. */
  creditPoint?: number
  /** The exchanges made, and their limit. */
  userCreditNum?: number | null
  creditNum?: number
}

interface GuessFields {
  goldMedalNum?: number
}

interface ReceiptFields {
  /** 0: only listed goods count. */
  orderConfirmProductType?: number
  orderConfirmUserDayGainNum?: number
  orderConfirmDayGainNum?: number
  orderConfirmGainNum?: number
}

interface BrowseFields {
  viewPageId?: number
  viewPageTitle?: string
  /** JSON text of a link. */
  viewPageJump?: string
  viewPageDayUserGainNum?: number
  viewPageDayGainNum?: number
}
