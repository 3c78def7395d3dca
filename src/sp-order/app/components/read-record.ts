/** A record from a query field; `undefined` when the field is missing or holds none. */
export function readRecord<Fields extends object>(json = ''): Fields | undefined {
  try {
    const record = JSON.parse(json.startsWith('%') ? decodeURIComponent(json) : json)
    return record && typeof record === 'object' ? record : undefined
  } catch {
    return undefined
  }
}
