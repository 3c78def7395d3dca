/*
 * Holds the send-back form's data rules: formOf fills it from the request, isComplete decides
 * whether it can be sent, and fieldsOf shapes it for sending.
 */
import type { AftersaleAnswer, Carrier } from '@/service/aftersale'

/** The starting values; a parcel that was reported before can be corrected. */
export function formOf({ transport, alipayName, alipayAccount }: Partial<AftersaleAnswer> = {}) {
  const { backTransportCode: code, backTransportName, backImage, backPayImage } = transport ?? {}
  // A flag of '0' or a missing one becomes 0, so later code can test it as a plain truth value.
  const isBxFee = Number(transport?.isBxFee) ? 1 : 0
  const company: Carrier | undefined = code ? { code, name: backTransportName ?? '' } : undefined
  return {
    company,
    isBxFee,
    transportNo: transport?.backTransportNo ?? '',
    contact: transport?.backReceiverName ?? '',
    phone: transport?.backReceiverMobile ?? '',
    backImage: backImage ?? '',
    backPayImage: (isBxFee && backPayImage) || '',
    alipayName: alipayName ?? '',
    alipayAccount: alipayAccount ?? '',
  }
}

export type SendBackForm = ReturnType<typeof formOf>

export const isComplete = (form: SendBackForm) =>
  Boolean(
    form.company && form.transportNo && form.backImage && (!form.isBxFee || form.backPayImage),
  )

/**
 * The payment image is emptied again here because the fee may be switched off after an image was
 * added.
 */
export const fieldsOf = ({ company, ...fields }: SendBackForm) => ({
  ...fields,
  transportCode: company?.code ?? '',
  backPayImage: fields.isBxFee ? fields.backPayImage : '',
})
