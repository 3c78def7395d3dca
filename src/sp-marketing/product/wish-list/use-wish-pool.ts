import { reactive } from 'vue'
import type { PageResult } from '@/framework/page-result'
import { secondary, subordinate, wishList } from '@/service/wish'
import type { WishCategory, WishGoods } from '@/service/wish'
import { newestRun } from '@/utils/newest-run'

const none = -1

/** What the wish pool lists: a category, one of its tabs, or a search. */
export function useWishPool() {
  const pool = reactive({
    /** The second-level categories; `undefined` until loaded, like `tabs`. */
    groups: undefined as WishCategory[] | undefined,
    groupIndex: 0,
    /** The chosen group's third-level categories. */
    tabs: undefined as WishCategory[] | undefined,
    tabIndex: 0,
    keyword: '',
    chooseGroup,
    search,
    loadPage,
  })

  function chooseGroup(groupIndex: number) {
    Object.assign(pool, { groupIndex, tabs: undefined, tabIndex: 0 })
  }

  function search(keyword: string) {
    chooseGroup(none)
    pool.keyword = keyword
  }

  /** First loads the missing categories, so that the list's retry mends their failure too. */
  async function loadPage(paging: {
    pageNum?: number
    pageSize?: number
  }): Promise<PageResult<WishGoods>> {
    const isNewest = newestRun(pool, 'goods')
    if (pool.groupIndex === none) return wishList({ keyword: pool.keyword, ...paging })

    pool.groups ??= await secondary()
    const cateId2 = pool.groups[pool.groupIndex]?.id
    if (cateId2 === undefined) return { list: [] }
    const tabs = pool.tabs ?? (await subordinate({ cateId2 }))
    if (!isNewest()) return { list: [] }
    pool.tabs = tabs
    return wishList({ cateId2, cateId3: tabs[pool.tabIndex]?.id, ...paging })
  }

  return pool
}
