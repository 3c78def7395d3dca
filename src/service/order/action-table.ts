/**
 * Defines the buttons an order can offer, each with a caption, an action key and sometimes a
 * style, and derives from the table's keys the OrderAction type that limits which actions the
 * rules may name.
 */
export interface OrderActionButton<Action extends string = string> {
  /**
   * Not unique: cancel and giftcancel share a caption, as do cs and giftcs, so tell buttons apart
   * by action.
   */
  name: string
  /** The key by which the dispatcher finds the action's flow. */
  action: Action
  style?: 'primary' | 'active' | 'reorder' | 'disabled'
}

/**
 * Each key equals its entry's action, but the types don't enforce this. Using satisfies instead of
 * a Record annotation checks the entries yet keeps the literal keys, without which OrderAction
 * would widen to string.
 */
export const ORDER_ACTIONS = {
  pay: { name: '立即支付', action: 'pay', style: 'primary' },
  cancel: { name: '取消订单', action: 'cancel' },
  transport: { name: '物流查询', action: 'transport' },
  cs: { name: '联系客服', action: 'cs' },
  show: { name: '订单回执', action: 'show' },
  again: { name: '重新购买', action: 'again' },
  view_after_sale: { name: '查看售后', action: 'view_after_sale' },
  confirm: { name: '确认收货', action: 'confirm', style: 'active' },
  apply_after_sale: { name: '申请售后', action: 'apply_after_sale' },
  comment: { name: '商品评价', action: 'comment' },
  receipt: { name: '申请发票', action: 'receipt' },
  after_receipt: { name: '查看发票', action: 'after_receipt' },
  del: { name: '删除订单', action: 'del' },
  del2: { name: '彻底删除', action: 'del2' },
  restore: { name: '恢复订单', action: 'restore' },
  delay: { name: '延长收货', action: 'delay' },
  refund: { name: '申请退款', action: 'refund' },
  remind: { name: '催发货', action: 'remind' },
  giftcancel: { name: '取消订单', action: 'giftcancel' },
  giftcs: { name: '联系客服', action: 'giftcs' },
  courtesyresult: { name: '结果公示', action: 'courtesyresult' },
  replenishment: { name: '重新补单', action: 'replenishment', style: 'reorder' },
  priorityDelivery: { name: '优先发货', action: 'priorityDelivery' },
  delayDelivery: { name: '延迟发货', action: 'delayDelivery' },
} as const satisfies Record<string, OrderActionButton>

export type OrderAction = keyof typeof ORDER_ACTIONS
