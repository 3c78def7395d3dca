/*
 * Builds the in-app addresses of the community's post, topic and column pages.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { CircleId } from '@/service/circle'

/**
 * The query must stay in place: `shareMaterial` appends `&uid=` to this address.
 */
export const detailUrl = (id: CircleId) => `/sp-user/circle/detail?id=${id}`

export const topicUrl = (id: CircleId, columnId?: CircleId) =>
  `/sp-user/circle/topic${$formatQuery({ id, columnId })}`

export const columnUrl = (columnId?: CircleId | null, type?: CircleId | null) =>
  `/sp-user/circle/second-index${$formatQuery({ columnId: columnId ?? '', type: type ?? '' })}`
