/*
 * Adds sharing to a product component that already loads its record. A new record becomes a share
 * card, which goes to the page's own share data or, half-screen, to the host as an event. A tap on
 * the share button takes another path: it checks the product's switch, logs, asks for login and
 * then opens the sheet found through the `allshare` ref.
 */
import { defineComponent } from 'vue'
import { collectionShade } from '@/service/product'
import type { ProductId } from '@/service/product'
import { login } from '@/service/user'
import type { ShareData } from '@/utils/wx-share'
import type NewShare from '../new-share.vue'
import type { HalfShareRequest } from '../new-share/share-options'
import { productLoading } from './loading'
import { shareCardOf } from './share-card'

/** What a host does for a product that it shows half-screen. */
export type HalfShare = ({ type: 'wxCard'; productId: ProductId } & ShareData) | HalfShareRequest

export const productSharing = defineComponent({
  mixins: [productLoading],

  emits: { halfShare: (_share: HalfShare) => true },

  data: () => ({ productAutoplay: true }),

  watch: {
    // Runs when the record is replaced, not when one of its fields changes, as the watcher is
    // shallow.
    record() {
      const card = shareCardOf(this.record!, this)
      if (!this.isHalf) return this.$updateShareData(card)
      this.$emit('halfShare', { type: 'wxCard', productId: this.productId, ...card })
    },
  },

  methods: {
    async share() {
      const { shareSwitch, shareCloseTip } = this.record!
      if (!shareSwitch) return void this.$toast(shareCloseTip || '当前商品不支持分享哦～')
      // Logged before the login, so a tap counts even when the login is rejected.
      this.logShare('btn')
      await login()
      const { allshare } = this.$refs as { allshare?: InstanceType<typeof NewShare> }
      await allshare?.showShare({ product: this.productDetail! })
    },

    leaveToHost(request: HalfShareRequest) {
      this.$emit('halfShare', request)
    },

    reportShare() {
      collectionShade({ type: 1, productId: this.productId }).catch(console.info)
    },

    logShare(from: 'btn' | 'menu') {
      const { productId, myUserInfo } = this
      this.$logger.logEvent({
        event: 'qov-product-share',
        productId,
        from,
        grade: myUserInfo?.grade,
      })
    },
  },
})
