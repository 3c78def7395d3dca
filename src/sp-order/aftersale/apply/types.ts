import { SALE_TYPE } from '@/service/aftersale/kinds'
import type { OrderLine } from '@/service/order'

/** A lost parcel is sent as a refusal, but has a `saleType` and reasons of its own. */
export const TYPE = { ...SALE_TYPE, LOST: 7 } as const

/** What the user wants after a refusal or a lost parcel. */
export const REFUSE_TYPE = { REISSUE: 1, REFUND: 2 } as const

/** A type that a line offers, or a preset row of `AFTERSALE_TYPES`, which has no `saleType`. */
export interface AftersaleTypeOption {
  name: string
  label: string
  tips?: string
  value: number
  icon: number
  saleType?: number
  rejectExtendType?: number
  supportReissue?: boolean
  supportRefund?: boolean
}

export const isOneOf = (value: number | undefined, ...types: number[]) => types.includes(value!)

/** A lost parcel is sent as a refusal, but has its own reasons and icon. */
export const reasonTypeOf = (value: number, rejectExtendType?: number) =>
  value === TYPE.REFUSAL && rejectExtendType === 1 ? TYPE.LOST : value

export const typeOptionsOf = (line: OrderLine): AftersaleTypeOption[] =>
  (line.afterSaleTypeSupports ?? [])
    .filter(({ isSupport }) => isSupport)
    .map((type) => ({
      ...type,
      name: type.saleTypeName,
      label: type.label || type.saleTypeName,
      value: type.saleType,
      icon: reasonTypeOf(type.saleType, type.rejectExtendType),
    }))
