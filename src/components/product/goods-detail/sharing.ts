import { defineComponent } from 'vue'
import { collectionShade } from '@/service/product'
import type { ProductId } from '@/service/product'
import { login } from '@/service/user'
import type { ShareData } from '@/utils/wx-share'
import { productLoading } from './loading'
import { shareCardOf } from './share-card'

/** What a host does for a product that it shows half-screen. */
export type HalfShare = { productId: ProductId } & (
  ({ type: 'wxCard' } & ShareData) | { type: 'appShare'; pageTitle: string; miniImage?: string }
)

export const productSharing = defineComponent({
  mixins: [productLoading],

  emits: { halfShare: (_share: HalfShare) => true },

  watch: {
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
      this.logShare('btn')
      await login()
      this.shareWithFriend()
    },

    shareWithFriend() {
      const { productId } = this
      collectionShade({ type: 1, productId }).catch(console.info)
      if (!this.isHalf) return this.$shareMiniapp()
      const { miniTitle, miniImage } = shareCardOf(this.record!, this)
      this.$emit('halfShare', { type: 'appShare', productId, pageTitle: miniTitle!, miniImage })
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
