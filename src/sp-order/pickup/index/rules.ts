/*
 * Pure rules of the booking form: converting a chosen address, wording the risk banner and
 * limiting the declared value.
 */
import type { UserAddress } from '@/service/address'
import { KDN_MAX_VALUE, PICK_CHANNEL } from '@/service/pickup'
import type { PickupAddress } from '@/service/pickup'

export const toPickupAddress = (address: UserAddress): PickupAddress => ({
  personName: address.name,
  personMobile: address.cellphone,
  provinceId: address.provinceId,
  provinceName: address.provinceName,
  cityId: address.cityId,
  cityName: address.cityName,
  areaId: address.regionId,
  areaName: address.regionName,
  addressDetail: address.address,
})

const riskNames: Record<string, string> = { high: '高', middle: '中' }

export function riskBanner(senderRisk?: string, receiverRisk?: string) {
  const risks = [senderRisk, receiverRisk].filter((risk) => !!risk) as string[]
  // The length is checked as well because `every` holds for an empty list. A single level without
  // a name suppresses the whole banner.
  if (!risks.length || !risks.every((risk) => riskNames[risk])) return undefined
  const whose = (receiverRisk ? '收' : '') + (senderRisk ? '寄' : '')
  // Only high and middle get this far, so two different levels must be one of each.
  const level = new Set(risks).size > 1 ? '中和高' : riskNames[risks[0]!]
  return {
    text: `您的${whose}件地址暂时为${level}风险区所在区(县、市)，可能会影响物流时效`,
    isHigh: risks.includes('high'),
  }
}

export function readDeclaredValue(typed: string, pickChannel: string) {
  // The pattern also matches nothing at all, so `exec` never gives null here. "12.345" is cut to
  // "12.34", and "abc" becomes an empty text.
  const value = /^\d*(\.\d{0,2})?/.exec(typed)![0]
  const isTooHigh = pickChannel === PICK_CHANNEL.KDN && Number(value) > KDN_MAX_VALUE
  return { value: isTooHigh ? String(KDN_MAX_VALUE) : value, isTooHigh }
}
