/*
 * Gives each back-end call for health activities, their groups and their rankings a function of
 * its own. A function fixes the method and the path and passes its argument on unchanged to
 * `request`, which puts `/pym-health/api/` in front. Arguments are typed only as `object` and
 * answers as `unknown`, so the compiler catches neither a misspelt field nor a wrong reading of
 * the result.
 */
import { request } from './request'

export const queryHistoryList = (data: object) =>
  request('postJson', 'auth/health/activity/user/my/page', data)

export const querySelectList = () => request('get', 'auth/health/activity/select/list')

export const updateGroup = (data: object) =>
  request('postJson', 'auth/health/activity/group/name/update', data)

export const createGroup = (data: object) =>
  request('postJson', 'auth/health/activity/group/create', data)

export const queryActivityDetail = (data: object) =>
  request('get', 'auth/health/activity/user/group/detail', data)

export const queryGroupList = (data: object) =>
  request('postJson', 'auth/health/activity/group/my/list', data)

export const queryGroupUserList = (data: object) =>
  request('postJson', 'auth/health/activity/user/list', data)

export const queryGroupJoinList = (data: object) =>
  request('postJson', 'auth/health/activity/group/join/list', data)

export const queryGroupInfo = (data: object) =>
  request('get', 'auth/health/activity/group/info', data)

/**
 * The only call here that is sent as a form; the other posts send JSON, so the method can't simply
 * be aligned with theirs.
 */
export const joinGroup = (data: object) =>
  request('postForm', 'auth/health/activity/user/join', data)

export const queryRankingList = (data: object) =>
  request('postJson', 'auth/health/activity/ranking/page', data)

export const queryRankingTopList = (data: object) =>
  request('postJson', 'auth/health/activity/ranking/top/list', data)

export const checkJoin = (data: object) => request('get', 'auth/health/activity/join/check', data)

export const joinLimit = (data: object) =>
  request('get', 'auth/health/activity/user/join/condition', data)

export const queryLimitGoodsList = (data: object) =>
  request('get', 'auth/health/activity/user/join/buy/goods/list', data)
