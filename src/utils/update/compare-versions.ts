const partsOf = (version: string) => version.split('.').map((part) => parseInt(part) || 0)

/** 1 when the first is newer, 0 when they are equal, -1 when it is older. Missing parts count as 0. */
export function compareVersions(first: string, second: string): number {
  const [one, other] = [partsOf(first), partsOf(second)]
  for (let index = 0; index < Math.max(one.length, other.length); index++) {
    const difference = (one[index] ?? 0) - (other[index] ?? 0)
    if (difference) return Math.sign(difference)
  }
  return 0
}
