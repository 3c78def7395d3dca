import { common } from '@/framework'
import type { OverseaData, UserAddress } from '@/service/address'
import type { AddressEditPrecheck } from '@/service/order'

/** What the address book shows of the order whose consignee it changes. */
export interface OrderSummary {
  orderNo: string
  receiver?: string
  receiverMobile?: string
  addressDetailFull?: string
  /** How often the address has been changed. */
  addressModify?: number
}

export interface AddressListQuery {
  /** A tap on an entry hands it to `onSelectAddress` of the page below, or changes the `order`. */
  type?: 'select'
  addressType?: 'second'
  /** The entry that is in use and cannot be chosen. */
  selectedAddrId?: number | ''
  order?: OrderSummary | ''
  /** The answer of the order's address precheck. */
  buyBrandInfo?: AddressEditPrecheck | ''
  overseaPackageSupport?: number
  overseaData?: OverseaData | null
  /** Opens the overseas tab. */
  isOverseas?: true
}

/** What `onSelectAddress` receives. Only an opener with overseas support gets `OverseaData`. */
export type SelectedAddress<Choice = UserAddress | OverseaData> = Choice & { addressType?: string }

export const orderSummary = (order: OrderSummary): OrderSummary => ({
  orderNo: order.orderNo,
  receiver: order.receiver,
  receiverMobile: order.receiverMobile,
  addressDetailFull: order.addressDetailFull,
  addressModify: order.addressModify,
})

/** `order` may be a whole order; only its summary is sent. */
export const addressListUrl = ({ order, ...query }: AddressListQuery = {}) =>
  `/sp-user/address/list${common.$formatQuery({ ...query, order: order && orderSummary(order) })}`

export interface OverseaRuleQuery {
  id?: number
  /** The order action that leads to the rule, such as "payfreight". */
  action?: string
  overseaPackageChannel?: string
}

export const overseaRuleUrl = (query: OverseaRuleQuery) =>
  `/sp-user/address/oversea-detail${common.$formatQuery(query)}`

/** A tap on a card hands it to `onSelectInfo` of the page below. */
export const idCardListUrl = (selectedAddrId: number | '' = '') =>
  `/sp-order/cross-border/card-list${common.$formatQuery({ selectedAddrId })}`
