/** The numbers are strings when they come from a query. */
export interface Paging {
  pageNum?: number | string
  pageSize?: number | string
}

export function pageOf<Row>(rows: Row[], { pageNum = 1, pageSize = 10 }: Paging) {
  const start = (Number(pageNum) - 1) * Number(pageSize)
  return { list: rows.slice(start, start + Number(pageSize)), total: rows.length }
}

/** Ten rows from the cursor on, which is an offset. */
export function cursorPage<Row>(rows: Row[], pk?: number | string) {
  const start = Number(pk) || 0
  const end = start + 10
  return { list: rows.slice(start, end), pk: end, have: rows.length > end }
}
