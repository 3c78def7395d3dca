/*
 * Tracks the chosen SKU and passes it on in choose-SKU mode. A choice is looked up in the loaded
 * SKUs, stored, and then handed to the half-screen host by event or to the page below by a method
 * call.
 */
import { defineComponent } from 'vue'
import { pageBelow } from '@/kit/pages/stack'
import type { ProductSku } from '@/service/product'
import { productPurchase } from './purchase'

/** The SKU that the user looks at, which another page may have asked for. */
export const skuChoice = defineComponent({
  mixins: [productPurchase],

  emits: {
    chooseSku: (_sku: ProductSku) => true,
    tickSku: () => true,
    close: () => true,
  },

  data: () => ({ chosenSku: undefined as ProductSku | undefined }),

  methods: {
    /** Without a SKU the user wants to see them all. */
    async chooseSku(skuId?: number, closes = false) {
      if (!skuId) return this.goBuy()
      const sku = this.skuInfo?.skuList.find((one) => one.skuId === skuId)
      // An id outside the loaded SKUs changes nothing, so `skuId` and `chosenSku` stay in step.
      if (!sku) return
      this.skuId = skuId
      this.chosenSku = sku
      if (this.isChooseSku) this.handBack(sku, closes)
    },

    handBack(sku: ProductSku, closes: boolean) {
      if (this.isHalf) {
        this.$emit('chooseSku', sku)
        if (closes) this.$emit('close')
        return
      }
      // Must be looked up before `$back`, which changes the page stack.
      const below = pageBelow()
      if (!below) return console.error('there is no page to take the SKU')
      void below.call('confirmChangeSku', sku)
      if (closes) this.$back()
    },

    onTickSku() {
      if (this.isHalf) this.$emit('tickSku')
      else this.$setPrePageData('onSelectSku')
    },
  },
})
