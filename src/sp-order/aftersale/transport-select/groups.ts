/*
 * Groups carriers by their jp value and sorts the groups by its first character; those without one
 * share '#', which precedes the letters.
 */
import type { Carrier } from '@/service/aftersale'

export function groupCarriers(carriers: Carrier[]) {
  const groups = new Map<string, Carrier[]>()
  for (const carrier of carriers) {
    const jp = carrier.jp || '#'
    groups.set(jp, [...(groups.get(jp) ?? []), { ...carrier, jp }])
  }
  return Array.from(groups, ([letter, carriers]) => ({ letter, carriers })).sort(
    (one, other) => one.letter.charCodeAt(0) - other.letter.charCodeAt(0),
  )
}
