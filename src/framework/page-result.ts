/** One page of a list as the back end sends it. */
export interface PageResult<Row> {
  list: Row[]
  /** Cursor paging: the cursor to send for the next page. */
  pk?: string | number
  /** Cursor paging: whether there is a next page. */
  have?: boolean
  /** Number paging: the total row count; 0 or missing when it is unknown. */
  total?: number
}
