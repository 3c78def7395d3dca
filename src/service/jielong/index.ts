/*
 * Talks to the back end about one relay: its detail, goods and rolling messages, and the user's
 * action. `getJielongInfo` runs the raw answer through `normaliseJielong`, which adds the derived
 * step and text fields. Ids pass through `pathSegment` before they enter a URL.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { pathSegment } from '@/utils/path-segment'
import { normaliseJielong } from './normalise'
import type { JielongAnswer, JielongBullet, JielongGoods } from './records'

export * from './records'

type Id = number | string

export const requestJielongInfo = (id: Id) =>
  service.get<JielongAnswer>({
    url: `/pym-activity/api/transform/solitaire/detail/${pathSegment(id)}`,
    data: { id },
    fallback: {},
  })

export const getJielongInfo = async (id: Id) => normaliseJielong(await requestJielongInfo(id))

/**
 * A falsy `pk`, such as 0 or an empty string, is left out of the request.
 */
export const getActiveProductList = (id: Id, pk?: Id) =>
  service.get<PageResult<JielongGoods>>({
    url: `/pym-activity/api/transform/solitaire/goods_list/${pathSegment(id)}`,
    data: pk ? { id, pk } : { id },
    fallback: { list: [] },
  })

export const getBulletList = (id: Id) =>
  service.get<JielongBullet[]>({
    url: `/pym-activity/api/solitaire/rolling/${pathSegment(id)}`,
    data: { id },
    fallback: [],
  })

/** Performs the user's action. */
export const burnActive = (id: Id) =>
  service.get<unknown>({
    url: `/pym-activity/api/auth/solitaire/burn/${pathSegment(id)}`,
    data: { id },
  })
