import { toRaw } from 'vue'
import type { PageResult } from '@/framework/page-result'

export type ListType = 'pk' | 'page'

/** How far a list has been loaded. */
export interface Progress {
  pageNum: number
  /** The cursor of the next page. */
  pk: string | number
  /** The cursor that the last loaded page was requested with. */
  prePk: string | number
  finish: boolean
}

export type PageRequest = Partial<Progress> & { pageSize?: number }
export type Page = PageResult<unknown>

interface Paging {
  request(list: Progress & { pageSize: number }): PageRequest
  /** `loaded` counts the rows of all pages. */
  advance(page: Page, sent: PageRequest, loaded: number): Partial<Progress>
}

export const initialProgress = (): Progress => ({ pageNum: 1, pk: '', prePk: '', finish: false })

export const pagings: Record<ListType, Paging> = {
  pk: {
    request: ({ pk }) => ({ pk }),
    advance: ({ have, pk = '' }, sent) => ({
      finish: !have,
      pk,
      ...(have && sent.pk && { prePk: sent.pk }),
    }),
  },

  page: {
    request: ({ pageSize, pageNum }) => ({ pageSize, pageNum }),
    advance({ list, total }, { pageNum = 1, pageSize = 0 }, loaded) {
      // An empty page ends the list even below the total: rows may have been deleted meanwhile.
      const isLast = !list.length || (total ? loaded >= total : list.length < pageSize)
      return { finish: isLast, pageNum: pageNum + 1 }
    },
  },
}

export const readPage = (answer: Partial<Page> | null): Page => ({
  ...answer,
  list: answer?.list ?? [],
})

/** Rows become reactive when they are read from the result, so the copy skips their proxies. */
export const joinPages = (loaded: Page | undefined, next: Page): Page => ({
  ...next,
  list: [...toRaw(loaded?.list ?? []), ...next.list],
})
