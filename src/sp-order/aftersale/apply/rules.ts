/*
 * Decides what the application form still lacks, which tip fits it and whether a gift goes back
 * with the goods. firstGap is the shared check: isComplete uses it to allow sending, guidance to
 * word the next step, and they differ just in when a description is wanted. The functions read the
 * form and never change it.
 */
import type { AftersaleReason } from '@/service/aftersale'
import type { AftersaleHint, CouponGiftOrder } from '@/service/order'
import type { ApplyLine } from './lines'
import { isOneOf, REFUSE_TYPE, TYPE } from './types'
import type { AftersaleTypeOption } from './types'

export interface ApplyForm {
  type?: AftersaleTypeOption
  /**
   * For a preset or an edited request this starts as the text alone, without id or isCertificate.
   */
  reason?: AftersaleReason
  refuseType?: number
  receiveType?: number
  description?: string
  isQuality: number
  piclist: string[]
  videoList: string[]
}

export const needsProof = ({ reason }: ApplyForm) => reason?.isCertificate === 1

export const isReturnOrExchange = ({ type }: ApplyForm) =>
  isOneOf(type?.value, TYPE.RETURN, TYPE.EXCHANGE)

export const needsAddress = ({ type }: ApplyForm) =>
  isOneOf(type?.value, TYPE.REISSUE, TYPE.EXCHANGE)

export const needsDescription = (form: ApplyForm) => needsProof(form) && isReturnOrExchange(form)

/**
 * Returns the first gap, or undefined when there is none, so the order of the checks is the order
 * in which the user is prompted.
 */
function firstGap(form: ApplyForm, ticked: number, samples: number, wantsDescription: boolean) {
  if (!form.type) return '请选择售后类型'
  if (!form.reason) return '请选择售后原因'
  if (form.type.value === TYPE.REFUSAL && !form.refuseType) return '请选择类型'
  if (wantsDescription && !form.description) return '请填写描述'
  if (!ticked) return '请勾选要进行售后的商品'
  // Comes before the proof check so that the message can name the number. With 0 samples it never
  // applies, and the next check still asks for one picture.
  if (form.piclist.length < samples) return `请至少上传${samples}张凭证`
  if (needsProof(form) && !form.piclist.length) return '请选上传凭证'
}

export const isComplete = (form: ApplyForm, ticked: number, samples: number) =>
  !firstGap(form, ticked, samples, needsDescription(form))

/** What a tap on the disabled button says. It also asks for descriptions that are optional. */
export const guidance = (form: ApplyForm, ticked: number, samples: number) =>
  firstGap(form, ticked, samples, needsProof(form) || !isReturnOrExchange(form))

export function getMatchingTipText(hints: AftersaleHint[], form: ApplyForm): string {
  const { type, reason, refuseType } = form
  // A condition that the hint leaves null or undefined falls back to the given value and so
  // matches anything. The first matching hint wins, which makes the order of the list matter.
  const agrees = (wanted?: number | null, given?: number) => (wanted ?? given) === given
  const hint = hints.find(
    ({ saleType, rejectExtendType, refuseTypes, isCertificate }) =>
      saleType === type?.value &&
      agrees(rejectExtendType, type.rejectExtendType) &&
      agrees(isCertificate, reason?.isCertificate) &&
      (!refuseTypes?.length || refuseTypes.includes(refuseType!)),
  )
  return hint?.tipText ?? ''
}

/**
 * Tests saleType rather than value, so a type without a saleType never counts as ending in a
 * refund.
 */
const endsInRefund = ({ type, refuseType }: ApplyForm) =>
  isOneOf(type?.saleType, TYPE.RETURN, TYPE.REFUND) ||
  (isOneOf(type?.saleType, TYPE.REFUSAL, TYPE.LOST) && refuseType === REFUSE_TYPE.REFUND)

/** The gift goes back when all the goods that earned it are refunded. */
export function isShowGift(
  gift: CouponGiftOrder | undefined,
  ticked: ApplyLine[],
  form: ApplyForm,
) {
  const entries = gift?.goodsInfoList?.filter(({ isRefund }) => isRefund !== 1) ?? []
  // If two unrefunded entries share a goodsId, at least two ticked lines must carry it, each with
  // its full open quantity. One piece held back keeps the gift.
  const goesBackWhole = ({ goodsId }: (typeof entries)[number]) => {
    const lines = ticked.filter(({ productId }) => productId === goodsId)
    return (
      lines.length >= entries.filter((entry) => entry.goodsId === goodsId).length &&
      lines.every(({ saleQty, maxSaleQty }) => saleQty === maxSaleQty)
    )
  }
  // The length check is needed because every() is true for an empty list, which would show a gift
  // where none is at stake.
  return entries.length > 0 && entries.every(goesBackWhole) && endsInRefund(form)
}
