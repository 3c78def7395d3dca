import type { ProductSku, SkuAttribute } from '@/service/product'
import { LIMITED_TIME_STATUS } from '@/service/product/codes'

/** The chosen value ids, keyed by attribute id. */
export type SkuSelection = Record<number, number>

export interface ValueState {
  selected: boolean
  /** No SKU has the value together with the other choices. */
  disabled: boolean
  /** A SKU that is sold out can still be chosen. */
  noStock: boolean
  hot: boolean
  /** A limited-time points price applies. */
  isShowSiscount: boolean
}

interface Row {
  sku: ProductSku
  values: number[]
}

const readIds = (properties: string) =>
  properties
    .split(',')
    .filter(Boolean)
    .map(Number)
    .sort((one, other) => one - other)

const hasTimedPoints = ({ skuPointsInfo }: ProductSku) =>
  Boolean(skuPointsInfo?.skuId && skuPointsInfo.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING)

const isInStock = ({ stock }: ProductSku) => stock !== 0

/** What to preselect: the first SKU in stock, or else the first. */
export const firstInStock = (skus: ProductSku[]): ProductSku | undefined =>
  skus.find(isInStock) ?? skus[0]

/** The SKUs of a product, found by the values of its attributes. */
export class SkuTable {
  private readonly attributeOf = new Map<number, number>()
  private readonly rows: Row[]
  private readonly byValues: Map<string, ProductSku>

  constructor(
    readonly attributes: SkuAttribute[],
    skus: ProductSku[],
  ) {
    for (const { id, values } of attributes) {
      for (const value of values) this.attributeOf.set(value.id, id)
    }
    this.rows = skus
      .map((sku) => {
        const values = readIds(sku.properties)
        return { sku: { ...sku, properties: values.join() }, values }
      })
      .filter(({ values }) => values.length === attributes.length)
    this.byValues = new Map(this.rows.map(({ sku }) => [sku.properties, sku]))
  }

  get firstSku(): ProductSku | undefined {
    return this.rows[0]?.sku
  }

  /** The matching SKU; undefined until every attribute has a value. */
  find(selection: SkuSelection): ProductSku | undefined {
    return this.byValues.get(readIds(Object.values(selection).join()).join())
  }

  selectionOf(properties: string): SkuSelection {
    const known = readIds(properties).filter((value) => this.attributeOf.has(value))
    return Object.fromEntries(known.map((value) => [this.attributeOf.get(value)!, value]))
  }

  /** Preselects the attributes that have only one value. */
  firstSelection(): SkuSelection {
    const single = this.attributes.filter(({ values }) => values.length === 1)
    return Object.fromEntries(single.map(({ id, values }) => [id, values[0]!.id]))
  }

  /**
   * Computes the state of every value in one pass. A SKU that matches the whole selection counts
   * for all its values; one that differs in a single attribute counts only for its value of that
   * attribute; the others are skipped.
   */
  states(selection: SkuSelection): Map<number, ValueState> {
    const chosen = Object.values(selection)
    const states = new Map<number, ValueState>()
    for (const value of this.attributeOf.keys()) {
      const selected = chosen.includes(value)
      const unknown = { disabled: true, noStock: true, hot: false, isShowSiscount: false }
      states.set(value, { selected, ...unknown })
    }
    for (const { sku, values } of this.rows) {
      const missed = chosen.filter((value) => !values.includes(value))
      if (missed.length > 1) continue
      const differing = missed.length ? this.attributeOf.get(missed[0]!) : undefined
      for (const value of values) {
        if (differing !== undefined && this.attributeOf.get(value) !== differing) continue
        const state = states.get(value)
        if (state) addSku(state, sku)
      }
    }
    return states
  }

  /** Whether a SKU has all the chosen values. */
  has(selection: SkuSelection): boolean {
    return this.allWith(Object.values(selection)).length > 0
  }

  /** The selection after a tap on a value; the same one when the tap changes nothing. */
  tap(selection: SkuSelection, value: number): SkuSelection {
    const attribute = this.attributeOf.get(value)!
    if (!this.has({ ...selection, [attribute]: value })) {
      return this.attributes.length === 1 ? selection : { [attribute]: value }
    }
    const { [attribute]: before, ...others } = selection
    return before === value ? others : { ...others, [attribute]: value }
  }

  /**
   * One SKU per value of the attribute: one that matches the other choices, or else any with that
   * value.
   */
  variants(attribute: number, selection: SkuSelection): ProductSku[] {
    const values = this.attributes.find(({ id }) => id === attribute)?.values ?? []
    return values.flatMap(({ id }) => {
      const wanted = Object.values({ ...selection, [attribute]: id })
      return firstInStock(this.allWith(wanted)) ?? firstInStock(this.allWith([id])) ?? []
    })
  }

  /** Completes a partial selection from a matching variant of the attribute. */
  complete(selection: SkuSelection, attribute: number): SkuSelection {
    const chosen = Object.values(selection)
    const matching = this.variants(attribute, selection).filter(({ properties }) => {
      const values = readIds(properties)
      return chosen.every((value) => values.includes(value))
    })
    const variant = firstInStock(matching)
    return chosen.length && variant ? this.selectionOf(variant.properties) : selection
  }

  private allWith(wanted: number[]): ProductSku[] {
    const rows = this.rows.filter(({ values }) => wanted.every((value) => values.includes(value)))
    return rows.map(({ sku }) => sku)
  }
}

function addSku(state: ValueState, sku: ProductSku) {
  const inStock = isInStock(sku)
  state.disabled = false
  state.noStock &&= !inStock
  state.hot ||= inStock && Boolean(sku.hot)
  state.isShowSiscount ||= hasTimedPoints(sku)
}
