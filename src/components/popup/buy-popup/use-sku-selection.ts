import { computed, reactive, ref, shallowRef } from 'vue'
import { chosenSku, SkuTable } from '@/utils/sku'
import type { PurchaseProduct, SkuSelection } from '@/utils/sku'
import { fixedSelection } from './prepare-purchase'
import type { Purchase } from './prepare-purchase'

export type SkuChoice = ReturnType<typeof useSkuSelection>

/** The chosen attribute values of a product, the SKU that they give, and the quantity. */
export function useSkuSelection(isPointsGoods: () => boolean = () => false) {
  const product = ref<PurchaseProduct>({})
  const table = shallowRef(new SkuTable([], [])) // up to thousands of SKUs that never change
  const selection = ref<SkuSelection>({})
  const nums = ref(1)

  const sku = computed(() =>
    chosenSku(product.value, table.value.find(selection.value), isPointsGoods()),
  )

  function reset(purchase: Purchase, quantity?: number) {
    product.value = purchase.product
    table.value = purchase.table
    selection.value = purchase.selection
    nums.value = quantity || sku.value.minNum
  }

  function select(values: SkuSelection) {
    selection.value = { ...fixedSelection(product.value), ...values }
    nums.value = sku.value.minNum
  }

  /** Ignores a value that the variant of the page doesn't have. */
  function toggle(valueId: number) {
    const next = table.value.tap(selection.value, valueId)
    const fixed = fixedSelection(product.value)
    if (product.value.selectedAttrId && !table.value.has({ ...next, ...fixed })) return
    if (next !== selection.value) select(next)
  }

  return reactive({ product, table, selection, nums, sku, reset, select, toggle })
}
