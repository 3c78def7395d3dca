import { $formatQuery, $toast } from '@/framework/utils/common'
import { push, topPage } from '@/kit/pages/stack'
import type { ProductId, SeckillGoods } from '@/service/product'
import { login } from '@/service/user/app'
import { debugLog } from '../debug-log'
import { rememberProduct } from '../known-products'
import { newestRun } from '../newest-run'
import { readLink } from './link'
import type { LinkTarget, LinkValue } from './link'
import { productLink } from './product-link'
import type { Caller, Target } from './targets'

export type { LinkTarget } from './link'

const unknownTarget: Target = {
  follow: () => void $toast('暂不支持此功能，请升级APP后重试'),
}

/** Kept, because even the import of a loaded module waits for a turn of the event loop. */
let loadedTargets: Record<string, Target> | undefined

/** A separate chunk, because the first screen needs none of the link targets. */
export const loadTargets = async () => (loadedTargets ??= (await import('./targets')).targets)

/** Follows a link, given as an object or as JSON. Never rejects, so callers needn't await it. */
export async function jump(link?: LinkTarget | string | null, caller?: Caller): Promise<void> {
  const { key, value } = readLink(link)
  if (!key) return
  const isNewest = newestRun(jump, 'link')
  const page = topPage()
  /** A link may need a request first: the last tap counts, and only while its page is in front. */
  const isWanted = () => isNewest() && topPage() === page
  try {
    const targets = await loadTargets()
    const target = Object.hasOwn(targets, key) ? targets[key]! : unknownTarget
    if (isWanted()) await follow(target, (value ?? {}) as LinkValue, isWanted, caller)
  } catch (failure) {
    debugLog(`the link "${key}" was not followed`, failure) // the user cancelled or saw a toast
  }
}

async function follow(target: Target, value: LinkValue, isWanted: () => boolean, caller?: Caller) {
  if (target.needs && !value[target.needs]) return
  if ('follow' in target) {
    const link = await target.follow(value, caller)
    if (link && isWanted()) await jump(link)
    return
  }

  const { page, query, login: needsLogin } = target
  const address = typeof page === 'string' ? page : page(value)
  const fields = $formatQuery(query ? await query(value) : value, true)
  if (!isWanted()) return
  if (needsLogin) await login()
  void push(fields ? `${address}?${fields}` : address)
}

/** Opens the page that fits the product. */
export function $jumpProductDetail(productId: ProductId, product: Partial<SeckillGoods>) {
  rememberProduct(productId, product)
  return jump(productLink(productId, product))
}
