import type { AreaNode } from '@/service/address'
import { areas, districts } from './areas.ts'
import type { District } from './areas.ts'

/** Where a text names an area; `end` is the first character after it. */
export interface FoundArea extends Partial<District> {
  start: number
  end: number
}

const suffix = /(?:(?:壮族|回族|维吾尔)?自治区|特别行政区|地区|[省市区县盟])$/

/** In "西湖大道", 西湖 names the street, not the district. */
const streetSuffix = /^[东南西北中]?(?:路|街|大道|大街|巷)/

/** Where the area's name ends when it stands at `at`, with or without its suffix; else 0. */
function endOfName(text: string, at: number, { name }: AreaNode): number {
  if (text.startsWith(name, at)) return at + name.length
  const short = name.replace(suffix, '')
  if (short.length < 2 || !text.startsWith(short, at)) return 0
  return streetSuffix.test(text.slice(at + short.length)) ? 0 : at + short.length
}

/** Reads province, city and district in this order; any of them may be left out. */
function readLevels(text: string, start: number, { province, city, region }: District) {
  let found: FoundArea = { start, end: start }
  const levels = [{ province }, { province, city }, { province, city, region }]
  for (const [index, area] of [province, city, region].entries()) {
    const gap = found.province ? /^[\s,/-]*/.exec(text.slice(found.end))![0].length : 0
    const end = endOfName(text, found.end + gap, area)
    if (end) found = { ...levels[index], start, end }
  }
  const isMunicipality = found.province && province.children!.length === 1
  return isMunicipality ? { city, ...found } : found
}

const names = [
  ...areas.flatMap((province) => [province, ...province.children!]),
  ...districts.map(({ region }) => region),
].map(({ name }) => name.slice(0, 2))

const nameStarts = new Set(names)

/** The longest run of area names. A name that fits several places equally well is no answer. */
export function findArea(text: string): FoundArea | undefined {
  const lengthOf = ({ start, end }: FoundArea) => end - start
  const found = text
    .split('')
    .flatMap((_, at) =>
      nameStarts.has(text.slice(at, at + 2))
        ? districts.map((one) => readLevels(text, at, one))
        : [],
    )
    .filter(lengthOf)
    .sort((one, other) => lengthOf(other) - lengthOf(one))
  const [best] = found
  const rivals = found.filter(({ start, end }) => start === best!.start && end === best!.end)
  if (rivals.some(({ province }) => province !== best!.province)) return undefined
  return best
}
