import { reactive } from 'vue'
import { $toast } from '@/framework/utils/common'
import {
  likeSecondColumn,
  materialFirstlistTwo,
  materialSecondColumnNav,
  materialSecondDetail,
} from '@/service/circle'
import type { CircleColumn, CircleId, ColumnDetail, ColumnTab } from '@/service/circle'
import { newestRun } from '@/utils/newest-run'

/** A load runs these steps in order, from the one that it names. */
export const STEP = { TABS: 0, TREE: 1, DETAIL: 2 } as const

/** The column that the page shows. `onLoaded` runs whenever its detail has arrived. */
export function useColumn(onLoaded: () => unknown) {
  const column = reactive({
    id: '' as number | '',
    type: '' as CircleId,
    title: '',
    tabs: [] as ColumnTab[],
    tree: [] as CircleColumn[],
    detail: {} as ColumnDetail,
    /** The column that `detail` belongs to: `id` is ahead of it while another column loads. */
    shownId: '' as number | '',
    load,
    toggleFollow,
  })

  async function load(from: number) {
    const isNewest = newestRun(column, 'load')
    const query = () => ({ columnId: column.id, type: column.type })

    if (from <= STEP.TABS) {
      const { title, columns } = await materialSecondColumnNav(query())
      if (!isNewest()) return
      Object.assign(column, { title: title ?? '', tabs: columns ?? [] })
    }
    if (from <= STEP.TREE) {
      const tree = await materialFirstlistTwo()
      if (!isNewest()) return
      column.tree = tree
      column.id ||= tree[0]?.subColumns?.[0]?.columnId ?? ''
    }
    const detail = await materialSecondDetail(query())
    if (!isNewest()) return
    column.id ||= detail.columns?.[0]?.columnId ?? ''
    Object.assign(column, { detail, shownId: column.id })
    await onLoaded()
  }

  /** The request toggles, so after a lost answer only the column itself can tell what it has done. */
  async function toggleFollow() {
    const { detail, shownId: columnId, type } = column
    await likeSecondColumn({ columnId })
      .then(() => (detail.isLike = detail.isLike ? 0 : 1))
      .finally(async () => {
        detail.isLike = (await materialSecondDetail({ columnId, type })).isLike
      })
    void $toast(detail.isLike ? '关注成功' : '取消关注成功')
  }

  return column
}
