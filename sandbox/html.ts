/** Markup that needs no escaping. */
export class Html {
  constructor(readonly text: string) {}
}

type Value = Html | Html[] | string | number | undefined

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

function write(value: Value): string {
  if (value instanceof Html) return value.text
  if (Array.isArray(value)) return value.map(write).join('')
  return String(value ?? '').replace(/[&<>"]/g, (sign) => entities[sign]!)
}

/** A template tag that escapes every value except `Html`. */
export const html = (markup: TemplateStringsArray, ...values: Value[]) =>
  new Html(String.raw({ raw: markup }, ...values.map(write)))
