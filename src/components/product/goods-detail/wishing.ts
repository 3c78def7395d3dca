/*
 * Adds the wish toggle to a product component that loads its record. `collect` guards against
 * double taps, asks for login and then adds or removes the wish by the record's current state.
 */
import { defineComponent } from 'vue'
import { getWishCancel, getWishController } from '@/service/product'
import { login } from '@/service/user'
import { productLoading } from './loading'

export const productWishing = defineComponent({
  mixins: [productLoading],

  data: () => ({ showTips: false, isWishing: false }),

  methods: {
    async collect() {
      if (this.isWishing) return
      this.isWishing = true
      try {
        await login()
        await (this.record!.hasWish ? this.takeBackWish() : this.wish())
      } finally {
        // Also reached after a rejected login, so the next tap works.
        this.isWishing = false
      }
    },

    async wish() {
      this.record!.hasWish = await getWishController(this.productId)
      this.showTips = true
    },

    async takeBackWish() {
      await getWishCancel(this.productId)
      this.record!.hasWish = false
      void this.$toast('取消许愿')
    },
  },
})
