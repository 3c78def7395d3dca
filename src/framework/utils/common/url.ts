import type { PageQuery } from '@/kit/pages/address'
import { config } from '../../config'
import { $decodeChineseChar } from './text'

const webDomains = import.meta.env.VITE_WEB_DOMAINS.split(',').filter(Boolean)
const ownPages = [config.zhuantiHost, ...webDomains.map((domain) => `${domain}/zhuanti`)]
const privateNetwork = '//10.'

export function $isQovHtml(url: string): boolean {
  const isPrivate = config.env === 'test' && url.includes(privateNetwork)
  return isPrivate || ownPages.some((page) => url.includes(page))
}

/** What the url already says wins over the new fields. */
export function $urlAddParams(url: string, params: object): string {
  if (!url) return url
  const [base = '', query = ''] = url.split('?')
  const fields = Object.entries({ ...params, ...readFields(query, '&') })
  const pairs = fields.map(([name, value]) => `${name}=${value ?? ''}`)
  return pairs.length ? `${base}?${pairs.join('&')}` : base
}

/** The fields that a mini-program code hands to its page in one text. */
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
