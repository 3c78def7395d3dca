/*
 * Flattens the stages of a parcel into rows for the page, newest first, and cuts texts into pieces
 * so that numbers in them can be treated apart from the words.
 */
import type { ParcelTrace, TraceEntry, TraceSegment } from '@/service/order'
import { AWAITS_PICKUP, WITH_COURIER } from './statuses'

export interface TimeLineRow extends TraceEntry, Partial<Omit<TraceSegment, 'tracesDetailList'>> {}

const suffixes: Record<number, string> = { 4: '(转运)', 6: '(集运仓)' }

export const parcelName = ({ transportType = 0 }: ParcelTrace, index: number) =>
  `物流${index + 1}${suffixes[transportType] ?? ''}`

/** What the newest event of a stage shows besides its own text. */
function stageFields({ action: code, pickInfo, cnPickInfo, courierInfo }: TraceSegment) {
  const action = String(code ?? '')
  if (action !== AWAITS_PICKUP) return { action, courierInfo }
  // Pickup details without a code are dropped.
  return { action, pickInfo, cnPickInfo: cnPickInfo?.pickUpCode ? cnPickInfo : undefined }
}

/** The newest event first. Only the top row shows the courier, and only while they deliver. */
export function timeLineOf({ tracesList }: ParcelTrace): TimeLineRow[] {
  return (tracesList ?? [])
    .flatMap((stage) =>
      (stage.tracesDetailList ?? []).map((event, index, events): TimeLineRow => {
        const { acceptTime, acceptStation } = event
        // Events arrive oldest first, so the last one of a stage is its newest and carries the
        // stage's fields. For the others `false` is spread, which adds nothing.
        return { acceptTime, acceptStation, ...(index === events.length - 1 && stageFields(stage)) }
      }),
    )
    .reverse()
    .map((row, index) =>
      !index && WITH_COURIER.includes(row.action ?? '') ? row : { ...row, courierInfo: undefined },
    )
}

const phoneRegex = /(\d{3,}-\d{5,}|\d{11,})/
const numberRegex = /(\d{5,})/

/**
 * The patterns need their capturing group: with it, `split` keeps the matches, at odd positions.
 * "凭30186取件" cut by five digits gives "凭", "30186", "取件". Empty pieces may go only after the
 * positions have been read.
 */
const cutBy = (pattern: RegExp) => (text?: string) =>
  (text ?? '')
    .split(pattern)
    .map((piece, index) => ({ text: piece, isNumber: index % 2 === 1 }))
    .filter((piece) => piece.text)

export const cutAtPhoneNumbers = cutBy(phoneRegex)
export const cutAtPickupNumbers = cutBy(numberRegex)
