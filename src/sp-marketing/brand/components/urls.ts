/*
 * Builds the address of the download list page from its query.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { DownloadTarget } from '@/service/face-to-face'

export interface DownloadListQuery extends DownloadTarget {
  backImage: string
  /** 1 starts a new download; 0 shows the recorded one. */
  isDown: 0 | 1
}

/**
 * Encoding keeps a `?` or `&` inside `backImage` from breaking up the query.
 */
export const downloadListUrl = (query: DownloadListQuery) =>
  `/sp-marketing/brand/downloadlist${$formatQuery({ ...query, backImage: encodeURIComponent(query.backImage) })}`
