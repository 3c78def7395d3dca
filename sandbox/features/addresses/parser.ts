/*
 * Splits a pasted text into name, phone, area and street. The phone, the labels and the
 * punctuation all become commas, the area name is located in what remains, and the text on either
 * side of it yields the name and the details. The second endpoint uses only the area search, to
 * turn names into ids.
 */
import type { detectAddress, DetectedAddress, matchAddress } from '@/service/address'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { findArea } from './find-area.ts'

/**
 * Three groups let the digits be joined without blanks, dashes or the 86 prefix: "+86
 * 100-0000-4190" gives 10000004190. The lookarounds reject eleven digits inside a longer number.
 */
const phone = /(?<!\d)(?:\+?86[ -]?)?(1\d{2})[ -]?(\d{4})[ -]?(\d{4})(?!\d)/
const labels =
  /(?:收[货件]人|联系人|姓名|(?:联系)?电话|手机(?:号码?)?|所在地区|(?:详细|收[货件])?地址)\s*[:：]/g
const separators = /[，。；;、\n]/g

/**
 * Two to four Han characters or one or two Latin words, unless the text ends like a street or
 * building, so 青石巷 isn't taken for a person.
 */
const looksLikeName = (text: string) =>
  /^(?:\p{Script=Han}{2,4}|[a-z]{2,}(?: [a-z]+)?)$/iu.test(text) &&
  !/[路街巷号室楼栋幢层座区厦村镇店]$|单元|前台/.test(text)

const piecesOf = (text: string) =>
  text
    .split(',')
    .map((piece) => piece.trim())
    .filter(Boolean)

/** The name stands on its own, or follows the street after a blank or the door number. */
function splitName(text: string): { name?: string; details: string } {
  const pieces = piecesOf(text)
  const name = pieces.findLast(looksLikeName)
  const details = pieces.filter((piece) => piece !== name).join(' ')
  if (name) return { name, details }
  // Greedy, so it cuts at the last blank or door number: "青石巷 42号林建平" gives 青石巷 42号 and 林建平.
  const [, street, last] = /^(.*(?:\s|\d[室号]))(\S+)$/.exec(details) ?? []
  return last && looksLikeName(last) ? { name: last, details: street!.trim() } : { details }
}

export function parseAddress(pasted: string): DetectedAddress {
  const mobile = phone.exec(pasted)?.slice(1).join('')
  // The phone goes first, while its blanks and dashes are intact, and a comma in its place keeps
  // its neighbours apart.
  const text = pasted.replace(phone, ',').replace(labels, ',').replace(separators, ',')
  const { province, city, region, start = 0, end = 0 } = findArea(text) ?? {}
  // Without an area, start and end are both 0: nothing precedes it, and the whole text goes to the
  // name search.
  const [name] = piecesOf(text.slice(0, start))
  const rest = text.slice(end)
  return {
    ...(name ? { name, details: piecesOf(rest).join(' ') } : splitName(rest)),
    mobile,
    province: province?.name,
    provinceId: province?.id,
    city: city?.name,
    cityId: city?.id,
    area: region?.name,
    regionId: region?.id,
  }
}

export const endpoints: Endpoints = {
  'POST /pym-common/api/auth/address'({ fields }: Call): Answer<typeof detectAddress> {
    const found = parseAddress((fields.address ?? '').slice(0, 200))
    // A name or street alone isn't enough; a province or a phone must be found.
    if (!found.provinceId && !found.mobile) throw new Refusal('未能识别，请手动填写')
    return found
  },

  'POST /pym-user/api/auth/user_address/match_find_id'({
    fields: { provinceName, cityName, countyName },
  }: Call): Answer<typeof matchAddress> {
    const { province, city, region } = findArea([provinceName, cityName, countyName].join('')) ?? {}
    const found = [province, city, region].filter((area) => area !== undefined)
    return Object.fromEntries(found.map(({ id, name }) => [id, name]))
  },
}
