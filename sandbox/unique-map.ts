/** Builds a map, and throws where a plain one would let a duplicate key silently win. */
export function uniqueMap<Value>(kind: string, entries: [key: string, value: Value][]) {
  const map = new Map<string, Value>()
  for (const [key, value] of entries) {
    if (map.has(key)) throw new Error(`duplicate sandbox ${kind}: ${key}`)
    map.set(key, value)
  }
  return map
}
