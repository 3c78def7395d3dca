/*
 * Passes HTML through a DOMPurify instance with fixed lists of tags and attributes. One hook then
 * judges addresses while attributes are being checked, and another completes media elements and
 * narrows styles once that is done. Both are registered when the module loads, before `clean` can
 * be called.
 */
import DOMPurify from 'dompurify'
import { webAddress } from '@/kit/web-view'
import { keepHarmlessStyles } from './styles'

const tags = [
  ...['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'p', 'div', 'blockquote', 'pre', 'hr', 'br'],
  ...['ul', 'ol', 'li', 'dl', 'dt', 'dd'],
  ...['table', 'caption', 'colgroup', 'col', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td'],
  ...['a', 'b', 'strong', 'i', 'em', 'u', 's', 'del', 'ins', 'small', 'sub', 'sup', 'code', 'span'],
  ...['img', 'video', 'source', 'figure', 'figcaption'],
]

const attributes = [
  'href',
  'src',
  'poster',
  'alt',
  'width',
  'height',
  'colspan',
  'rowspan',
  'style',
]

const addressRules: Record<string, (address: string) => boolean> = {
  // Links need a full http or https address, so "/page" and "tel:1" lose their `href`.
  href: (address) => /^https?:\/\//i.test(address),
  src: (address) => Boolean(webAddress(address)),
  poster: (address) => Boolean(webAddress(address)),
}

/**
 * An instance of its own keeps these hooks away from other users of DOMPurify.
 */
const purifier = DOMPurify()

purifier.addHook('uponSanitizeAttribute', (_element, attribute) => {
  // An attribute without a rule here is left to the list of allowed attributes.
  const isAllowed = addressRules[attribute.attrName]
  if (isAllowed && !isAllowed(attribute.attrValue)) attribute.keepAttr = false
})

purifier.addHook('afterSanitizeAttributes', (element) => {
  // `controls` is not an allowed attribute, so it has to be set after the filtering.
  if (element.nodeName === 'VIDEO') element.toggleAttribute('controls', true)
  if (element.nodeName === 'IMG' && !element.hasAttribute('alt'))
    element.setAttribute('alt', '图片')
  if (element.hasAttribute('style')) keepHarmlessStyles(element as HTMLElement)
})

/** Reduces external HTML to text, media, links and harmless styles. */
export const clean = (html: string): string =>
  purifier.sanitize(html, {
    ALLOWED_TAGS: tags,
    ALLOWED_ATTR: attributes,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })
