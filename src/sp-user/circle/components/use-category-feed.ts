import { nextTick, reactive } from 'vue'
import type { CircleCategory } from '@/service/circle'

interface Controls {
  /** Chooses the first category chip, which then calls `choose`. */
  chooseFirstChip(): void
  reloadList(): unknown
}

/** The filters of a feed with category chips and a search box. */
export function useCategoryFeed({ chooseFirstChip, reloadList }: Controls) {
  const feed = reactive({
    categories: [] as CircleCategory[],
    cateId: '' as number | '',
    keyword: '',

    async start(categories?: CircleCategory[] | null) {
      feed.categories = categories ?? []
      await nextTick()
      feed.restart()
    },

    /** Without categories no chip would start the list. */
    restart() {
      if (feed.categories.length) chooseFirstChip()
      else reloadList()
    },

    choose(cateId: number) {
      feed.cateId = cateId
      reloadList()
    },

    type(keyword: string) {
      feed.keyword = keyword
      if (!keyword) reloadList()
    },
  })
  return feed
}
