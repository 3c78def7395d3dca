/** Order states. 0 is a real state, so don't test a state for truthiness. */
export const STATE_WAIT_PAYMENT = 0
/** Paid; the group of a group-buy is not complete yet. */
export const STATE_GROUP_WAIT = 5
export const STATE_WAIT_SEND = 10
export const STATE_WAIT_PREPARE = 11
export const STATE_WAIT_RECEIVE = 20
export const STATE_FINISH = 30
/** Passed to the order list, it opens the after-sale requests. */
export const STATE_AFTERSALING = 80
export const STATE_REFUNDING = 100
export const STATE_CLOSED = 110
export const STATE_END = 200
export const STATE_CANCELED = 500
/** In the recycle bin. */
export const STATE_DELETED = -1
/** Deleted for good. */
export const STATE_DELETED2 = -2
/** Not a real state: selects the orders that are still eligible for after-sale. */
export const STATE_CAN_APPLY_AFTERSALE = 10080

export const ORDER_STATE_MAP: Readonly<Record<number, string>> = {
  [-1]: '已删除',
  [-2]: '彻底删除',
  0: '待支付',
  10: '待发货',
  11: '备货中',
  20: '待收货',
  30: '已完成',
  40: '已关闭',
  50: '已结束',
  80: '售后中',
  100: '退款中',
  500: '已取消',
}

/** The states of an after-sale request. */
export const AFTERSALE_INIT = 0
/** Accepted; the shopper has not sent the goods back yet. */
export const AFTERSALE_PAY_PLATFORM = 1
/** The goods are on their way back to the merchant. */
export const AFTERSALE_PAY_SELLER = 2
export const AFTERSALE_REISSUE = 3
export const AFTERSALE_CHECK = 100
export const AFTERSALE_REFUND = 110
export const AFTERSALE_COMPLETE = 200
export const AFTERSALE_CANCEL = -1
export const AFTERSALE_REJECT = -10
/** Answered by a reply instead of a service. */
export const AFTERSALE_REPLY = -20
export const AFTERSALE_CLOSED = -100
export const AFTERSALE_REVOCATION = -200

export interface AftersaleType {
  name: string
  /** The type code sent to the back end. */
  value: number
  /** Selects the icon and the list of reasons. */
  icon: number
  /** For a refused delivery: 1 when the parcel never arrived. */
  rejectExtendType?: number
  label: string
  tips: string
}

const type = (
  value: number,
  name: string,
  label: string,
  tips: string,
  rest?: Partial<AftersaleType>,
): Readonly<AftersaleType> => ({ value, icon: value, name, label, tips, ...rest })

/** Two types share the value 6; a lookup by value must find the plain refusal first. */
export const AFTERSALE_TYPES = [
  type(1, '退货退款', '我要退货退款', '已收到货物，需要退还已收到的货物'),
  type(5, '仅退款', '仅退款', '与商家已达成协议，只退款不退货'),
  type(4, '换货', '我要换货', '已收到货物，对货物不满意要求换货'),
  type(2, '补发', '我要补发', '商品破损或漏发，商家同意补发'),
  type(3, '补偿', '我要补偿', '商品存在缺陷或少发，商家同意补偿'),
  type(6, '拒收', '拒收', '未收到商品对商品不满意不想要了', { rejectExtendType: 0 }),
  type(6, '物流异常', '物流异常', '物流异常未收到商品/物流终端未收到商品', {
    icon: 7,
    rejectExtendType: 1,
  }),
]

/** Without arguments, listeners must assume that any order may have changed. */
export const EVENT_ORDER_UPDATE = 'event-order-update'
/** Carries the id of the invoice title chosen for an order that is being confirmed. */
export const EVENT_CONFIRM_ORDER_INVOICE = 'event-confirm-order-invoice'
