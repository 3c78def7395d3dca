/** An after-sale type as the back end offers it for one line. */
export interface AftersaleTypeSupport {
  isSupport: boolean
  saleType: number
  saleTypeName: string
  label?: string
  tips?: string
  /** For type 6: 0 a refusal, 1 a parcel that never arrived. */
  rejectExtendType?: number
  supportReissue?: boolean
  supportRefund?: boolean
}

/** A hint for take-along orders. It applies when all the fields that it has agree with the form. */
export interface AftersaleHint {
  saleType: number
  tipText: string
  rejectExtendType?: number | null
  refuseTypes?: number[] | null
  isCertificate?: number | null
}

/** A sample of a picture that the user must supply. */
export interface ProofSample {
  /** The `isCertificate` values of the reasons that require it. */
  needFillConditionList?: number[]
  needFillExample: string
  needFillName: string
}

/** The fields that an order's detail has when it is requested with the flag "aftersale". */
export interface AftersaleViewFields {
  takeAlongBuyAfterSaleHintList?: AftersaleHint[]
  needFillList?: ProofSample[]
  provinceId?: number
  cityId?: number
  areaId?: number
  /** A notice, as rich text, before a return for another reason than quality. Type 3 forbids it. */
  afterSalePopFlag?: number | boolean
  afterSalePopMsg?: string
  afterSalePopType?: number
  /** A request would cost the user a lottery chance. */
  lotteryExpireFlag?: number | boolean
  lotteryExpireMsg?: string
}
