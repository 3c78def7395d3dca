/*
 * Fetches the content of the health home page, along with its agreements, articles and share
 * settings. Most calls go through `request`, which fixes the `/pym-health/api/` prefix and leaves
 * the answer `unknown`. The last two functions belong to other back-end services, so they call
 * `service.get` with a full URL.
 */
import { pathSegment } from '@/utils/path-segment'
import { service } from '@/framework'
import { request } from './request'

export const queryBannerList = (data: object) =>
  request('get', 'auth/health/home/banner/list', data)

export const queryMyList = (data: object) =>
  request('get', 'auth/health/home/page/my/activity', data)

export const queryHotList = (data: object) =>
  request('get', 'auth/health/home/page/hot/activity', data)

export const queryCateList = (data: object) => request('get', 'auth/health/category/list', data)

/**
 * Unlike its neighbours, this path has no `auth/` or `health/` part: the full URL is
 * `/pym-health/api/getPageGoodsList`.
 */
export const queryColumnProducts = (data: object) => request('postJson', 'getPageGoodsList', data)

export const queryCategoryList = (data: object) => request('get', 'health/column/list', data)

export const queryCategoryShow = () => request('get', 'health/category/show')

export const queryNavShow = () => request('get', 'health/switch')

export const queryHomeTier = () => request('get', 'health/home/tier/get')

/**
 * Sent as a GET although it saves; `queryReadedAgreement` reads the state back from the same path
 * with `/state` added.
 */
export const saveReadedAgreement = (data: object) =>
  request('get', 'auth/health/user/readed/agreement', data)

export const queryReadedAgreement = () => request('get', 'auth/health/user/readed/agreement/state')

export const queryAgreementList = () => request('get', 'health/read/agreement/list')

export const newHomeConfig = () => request('get', 'auth/health/health_home_config/query/all')

export const newHomeBanner = () => request('postForm', 'auth/health/banner/list')

/**
 * Both `newHomeCategory()` and `newHomeCategory({})` send `sysShow: true`; only an explicit value
 * changes it. The path is the one `queryCategoryList` uses with fields of the caller's choice.
 */
export const newHomeCategory = ({ sysShow = true } = {}) =>
  request('get', 'health/column/list', { sysShow })

export const getHomeMainList = () => request('get', 'auth/health/healthMainList')

/**
 * The id is part of the path, not a field of `data`, hence `pathSegment`.
 */
export const getArticleDetail = (id: number | string) =>
  request('get', `auth/health/getArticle/${pathSegment(id)}`)

export const getShareData = (key: string) =>
  request('get', `health/share/config/${pathSegment(key)}/get`)

export const getIndexHeadImage = () => request('get', 'health_head_image/getIndexHeadImage')

export const getActivityHeadImage = () => request('get', 'health_head_image/getActivityHeadImage')

export const queryArticleDetail = (articleId: number | string) =>
  service.get<unknown>({
    url: '/pym-marketing/api/transform/goods/health/article_detail',
    data: { articleId },
  })

export const getAiUsageFrequencyLimit = () =>
  service.get<unknown>({ url: '/pym-agent/api/auth/food/usage_frequency_limit' })
