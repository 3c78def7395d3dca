import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'

/** The live service also tells the number of pages. */
export const livePageOf = <Row>(rows: Row[], paging: Paging) => ({
  ...pageOf(rows, paging),
  pages: Math.ceil(rows.length / Number(paging.pageSize ?? 10)),
})
