/**
 * Computes the whole layout in the constructor and writes each position onto the caller's own
 * items, which `getList` then returns.
 */
export interface WaterfallItem {
  /** Pixels. */
  _height: number
  _position?: { top: string; left: string }
}

/** Places cards of different heights, each in the column that is shortest so far. */
export class Waterfall<Item extends WaterfallItem> {
  totalHeight = 0
  readonly columnsHeight: { column: number; height: number }[]

  constructor(
    readonly columns: number,
    readonly listData: Item[],
  ) {
    this.columnsHeight = Array.from({ length: columns }, (_, column) => ({ column, height: 0 }))
    for (const item of listData) this.place(item)
  }

  getList(): (Item & Required<WaterfallItem>)[] {
    return this.listData as (Item & Required<WaterfallItem>)[]
  }

  private place(item: Item) {
    // The sort reorders the array in place, so entries carry their column number. It is stable, so
    // on a tie the column filled last comes first: after two cards of 9, the third goes to column
    // 1.
    const shortest = this.columnsHeight.sort((a, b) => a.height - b.height)[0]!
    const left = (shortest.column / this.columns) * 100
    item._position = { top: `${shortest.height}px`, left: `${left}%` }
    shortest.height += item._height
    this.totalHeight = Math.max(this.totalHeight, shortest.height)
  }
}
