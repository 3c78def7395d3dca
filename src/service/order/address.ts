import { service } from '@/framework'

/** How an address change treats the other orders of a purchase with take-along goods. */
export const ADDRESS_PROMPT = { NOTICE: 1, FORCED_CHOICE: 2, ASK_FOR_OTHERS: 3 } as const

export const ADDRESS_EDIT = { THIS_ORDER: 1, ALL_ORDERS: 2 } as const

export interface AddressEditPrecheck {
  promptType?: number
  promptTitle?: string
  promptContent?: string
  /** The order that the prompt names. */
  orderNo?: string
  selectAddressList?: {
    addressId: number
    addressDetailFull: string
    receiver: string
    mobile: string
  }[]
}

export const changeAddress = (data: {
  addressId: number
  orderNo: string
  addressEditType?: number
}) => service.postJson({ url: '/pym-order-app/api/auth/after_sale/edit_address', data })

export const orderEditCheckCheck = (data: { orderNo: string }) =>
  service.postJson<AddressEditPrecheck | null>({
    url: '/pym-order-app/api/auth/after_sale/edit_address_precheck',
    data,
  })
