/*
 * Turns an after-sale answer into the ways to send goods back, and its address record into
 * separate fields. Pickup channels come first in the server's order, and self-return is appended
 * when the answer allows it.
 */
import type { AftersaleAnswer } from '@/service/aftersale'

/** The choice of sending the goods back oneself; any other choice is a pickup channel. */
export const SELF_RETURN = 'self'

export interface ReturnMethod {
  pickChannel: string
  label?: string
  icon?: string
  text?: string
  hint?: string
}

export function returnMethods(request: Partial<AftersaleAnswer>): ReturnMethod[] {
  // `Number` accepts the flag as 1 or "1"; a missing channel list counts as empty.
  const channels = Number(request.showPick) === 1 ? (request.pickUpConfig ?? []) : []
  const methods: ReturnMethod[] = channels.map((channel) => ({
    pickChannel: channel.pickChannel,
    label: channel.pickChannelTitle,
    icon: channel.pickChannelIcon,
    text: channel.pickChannelContent,
    hint: channel.pickChannelHint,
  }))
  if (!request.showSelfBack) return methods
  // Self-return carries the hint only when there is a pickup channel to choose instead.
  const hint = methods.length ? request.returnPackageHint : undefined
  return [
    ...methods,
    { pickChannel: SELF_RETURN, label: '自行寄回', text: '运费自行支付/垫付', hint },
  ]
}

const marker = '推送寄回地址'

/** `remark` reads "name,phone,place"; `optLog` is the merchant's rich text. */
export function returnAddress({ backTransportAddr }: Partial<AftersaleAnswer>) {
  const optLog = backTransportAddr?.optLog ?? ''
  const remark = backTransportAddr?.remark ?? ''
  const start = optLog.indexOf(marker)
  // Without the marker the whole text is kept. With it at index 2, the text starts at 2 + 6 = 8.
  const instructions = start < 0 ? optLog : optLog.slice(start + marker.length)
  const [name, phone, ...place] = remark.split(',')
  return { remark, name, phone, place: place.join(','), instructions }
}
