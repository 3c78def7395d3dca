/*
 * Keeps the loaded cart in shallow refs and derives the flat line list and the selected lines from
 * them. Shallow refs react only to a new value, so edits rebuild the group array and the selection
 * set.
 */
import { computed, reactive, shallowRef } from 'vue'
import { CART_GROUP_TYPE } from '@/service/cart'
import type { CartGroup, CartLine } from '@/service/cart'
import { cartPromotionGoods, SALE_STATUS } from '@/service/product'
import { idsOf, linesOf, selectedOf } from './selection'
import type { Selection } from './selection'

const isInvalid = (group: CartGroup) => group.classificationType === CART_GROUP_TYPE.INVALID

/** The cart's lines and selection. Lines are replaced, never mutated, so `v-memo` sees changes. */
export function useCart() {
  /** Without the group of invalid lines. */
  const groups = shallowRef<CartGroup[]>([])
  const invalidLines = shallowRef<CartLine[]>([])
  const isLoaded = shallowRef(false)
  const selection = shallowRef<Selection>(new Set())
  const lines = computed(() => linesOf(groups.value))
  const selectedLines = computed(() => selectedOf(lines.value, selection.value))

  /** Lines that are still listed stay selected. */
  function setGroups(loaded: CartGroup[]) {
    invalidLines.value = loaded.find(isInvalid)?.cartDetailList ?? []
    // Filters before mapping, so `_groupIdx` counts only the groups that are shown. `prepareGroup`
    // still reads the previous lines, because `groups` is assigned last.
    groups.value = loaded.filter((group) => !isInvalid(group)).map(prepareGroup)
    isLoaded.value = true
    // Has to follow the assignment of `groups`, so that the new lines are paired with the old ids.
    setSelection(idsOf(selectedLines.value))
  }

  /** An unchanged line keeps its object, so that a reload doesn't render it again. */
  function prepareGroup(group: CartGroup, _groupIdx: number): CartGroup {
    // The JSON text is the key, so a line is reused only if its serialised fields, `_groupIdx`
    // included, are equal and in the same order.
    const previous = new Map(lines.value.map((line) => [JSON.stringify(line), line]))
    const cartDetailList = group.cartDetailList.map((loaded) => {
      // Removed picks are stored as null; both null and a missing entry become undefined, which
      // JSON leaves out.
      const promotionGoods = cartPromotionGoods[loaded.id] ?? undefined
      const line = { ...loaded, promotionGoods, _groupIdx }
      return previous.get(JSON.stringify(line)) ?? line
    })
    return { ...group, cartDetailList }
  }

  function updateLine({ id }: CartLine, changes: Partial<CartLine>) {
    const update = (line: CartLine) => (line.id === id ? { ...line, ...changes } : line)
    groups.value = groups.value.map((group) => ({
      ...group,
      cartDetailList: group.cartDetailList.map(update),
    }))
  }

  function setSelection(ids: Iterable<number>) {
    selection.value = new Set(ids)
  }

  function addToSelection(ids: number[]) {
    setSelection([...selection.value, ...ids])
  }

  function startSale({ skuId }: CartLine) {
    const line = lines.value.find((one) => one.skuId === skuId)
    // A line in any other status is left alone, so a repeated call changes nothing.
    if (line?.status === SALE_STATUS.UPCOMING) updateLine(line, { status: SALE_STATUS.ON_SALE })
  }

  return reactive({
    groups,
    invalidLines,
    isLoaded,
    selection,
    lines,
    selectedLines,
    setGroups,
    updateLine,
    setSelection,
    addToSelection,
    startSale,
  })
}
