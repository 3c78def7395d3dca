const bulletCount = 20
const defaultPeriod = 10
const longestPeriod = 20

/** The barrage's animation is made for exactly twenty entries, so fewer are repeated. */
export const fillBullets = <Entry>(entries: Entry[]): Entry[] =>
  Array.from(
    { length: entries.length && bulletCount },
    (_, index) => entries[index % entries.length]!,
  )

/** The seconds that one pass of the animated strip takes; 0 leaves it still. */
export function stripPeriod(time: string | number): number {
  const period = Math.min(longestPeriod, Number(time) || defaultPeriod)
  return Number.isInteger(period) && period > 0 ? period : 0
}
