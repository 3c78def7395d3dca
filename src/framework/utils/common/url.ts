import type { PageQuery } from '@/kit/pages/address'
import { $decodeChineseChar } from './text'

export { isOwnWebPage as $isQovHtml } from '@/utils/own-web-page'

/** Adds query fields; those that the URL already has keep their values. */
export function $urlAddParams(url: string, params: object): string {
  if (!url) return url
  const [base = '', query = ''] = url.split('?')
  const fields = Object.entries({ ...params, ...readFields(query, '&') })
  const pairs = fields.map(([name, value]) => `${name}=${value ?? ''}`)
  return pairs.length ? `${base}?${pairs.join('&')}` : base
}

/** Parses `scene`, the one string in which a mini-program code passes its fields to a page. */
export function $getSceneParams({ scene }: PageQuery): PageQuery {
  return scene ? readFields($decodeChineseChar(scene), ',') : {}
}

function readFields(text: string, separator: string): PageQuery {
  const pairs = text.split(separator).filter(Boolean)
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name, value = ''] = pair.split('=')
      return [name, value]
    }),
  )
}
