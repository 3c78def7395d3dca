/*
 * Takes the chosen lines either to the order page or to a share popup. An order waits for unsaved
 * quantities, passes the checks on groups, phone and lines, and is verified by the back end before
 * the page opens. Sharing fetches a code for the lines, emits the share data and then opens the
 * popup. Both ways end silently if the cart is no longer in front when the back end has answered.
 */
import { defineComponent } from 'vue'
import { confirmUrl } from '@/components/order/confirm-query'
import type BindPhone from '@/components/popup/bind-phone.vue'
import type NewShare from '@/components/product/new-share.vue'
import { pageOf } from '@/kit/pages/own-page'
import { topPage } from '@/kit/pages/stack'
import { verifyAccount } from '@/service/cart'
import { cartShareCode } from '@/service/share-cart'
import { cartQuantities } from './quantities'
import { groupRefusal } from './selection'
import { settleEntries, settleQuery, settleRefusal } from './settling'

/** As what the chosen lines are shared. */
export interface CartShare {
  title: string
  desc: string
  /**
   * Empty when the first line has no image.
   */
  image: string
  /**
   * The miniPath with the configured qov in front.
   */
  link: string
  miniPath: string
}

/** What becomes of the chosen lines: an order, or a recommendation to friends. */
export const cartOrdering = defineComponent({
  mixins: [cartQuantities],

  emits: { updateShare: (_share: CartShare) => true },

  methods: {
    async submit() {
      // The back end must know the quantities on show before it verifies them. If a save fails,
      // this throws and the settling ends here.
      await this.written
      const refusal = groupRefusal(this.groups, this.chosenLines)
      if (refusal) return void this.$toast(refusal)
      const { bindPhone } = this.$refs as unknown as { bindPhone: InstanceType<typeof BindPhone> }
      // A true result ends the settling. A check that fails counts as false, so a network error
      // there does not keep the user from ordering.
      if (await bindPhone.openPopup().catch(() => false)) return
      await this.settle()
    },

    async settle() {
      // Kept for the whole method, so that the lines checked, verified and put into the order are
      // the same even if the selection changes during the request.
      const lines = this.chosenLines
      const refusal = settleRefusal(lines)
      if (refusal) return void this.$toast(refusal)
      const shoppingCartIds = lines.map(({ id }) => id)
      // A refusal throws, and the order page stays closed.
      await verifyAccount({ shoppingCartIds, shoppingCartList: settleEntries(lines) })
      if (this.isInFront()) void this.$push(confirmUrl(settleQuery(lines)))
    },

    async onShare() {
      const productList = this.chosenLines
      const [first] = productList
      if (!first) return void this.$toast('请先勾选商品')
      const shareCode = await cartShareCode(productList.map(({ id }) => id))
      if (!this.isInFront()) return
      const path = `/sp-marketing/share-cart/shareGood?sd=${shareCode}`
      this.$emit('updateShare', {
        title: '快来看看我分享的好物吧',
        desc: first.title,
        image: first.image ?? '',
        link: this.$config.qov + path,
        miniPath: path,
      })
      const { share } = this.$refs as unknown as { share: InstanceType<typeof NewShare> }
      await share.showShare({ type: 'cart-order-share', productList, shareCode })
    },

    /** The user may have gone on while the back end was asked. */
    isInFront() {
      // Two ways to leave: the cart itself can be unmounted, or another page can lie on top of it
      // while it stays mounted.
      return !this.$.isUnmounted && pageOf(this) === topPage()
    },
  },
})
