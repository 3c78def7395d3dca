/*
 * Adds the steps of a purchase to the loading of a product. Each of goBuy, goCart and toAddGifts
 * makes sure of the login, runs its checks, starts collecting coupons and hands the options from
 * purchaseOf to the popup or, for a half-screen purchase, to the host. A check that rejects ends
 * the flow before anything opens. The record must be loaded first, because the checks read it
 * without a guard.
 */
import { defineComponent } from 'vue'
import type BuyPopup from '@/components/popup/buy-popup.vue'
import type { BuyPopupOptions } from '@/components/popup/buy-popup/options'
import { LIVE_OPEN_GOODS_CART } from '@/constants/log-event'
import { checkCanBuy, couponReceives, preCheck } from '@/service/product'
import type { GroupBuy, ProductDetail } from '@/service/product'
import { login } from '@/service/user'
import type LineToast from '../line-toast.vue'
import { productLoading } from './loading'
import type SideButtons from './sections/side-buttons.vue'

const beforeNotice = 500
const noticeTime = 3000

const giftRefusals: Record<number, string> = {
  10: '商品已下架，无法送礼',
  20: '商品未上架，无法送礼',
}

/**
 * One limit of any kind is enough; which of them applies to this user is left to checkCanBuy.
 */
const isRestricted = (product: ProductDetail) =>
  Boolean(
    product.userLimitGrade ||
    product.userLimitNoOrder ||
    product.userLimitOrder ||
    product.userLimitRegister ||
    product.userLimitBuy,
  )

/** What lies between the button of a purchase and the popup that asks for the rest. */
export const productPurchase = defineComponent({
  mixins: [productLoading],

  emits: { halfBuy: (_options: BuyPopupOptions) => true },

  data: () => ({ purchaseShopType: undefined as number | undefined }),

  methods: {
    async goBuy() {
      await login()
      await preCheck(this.productId)
      await this.checkValidate()
      // Not awaited, so that slow coupons do not delay the popup.
      void this.receiveProductCouponList()
      const options = this.purchaseOf('buy')
      // Picking a SKU for the opener comes before the half-screen case, so it uses this page's own
      // popup even there.
      if (this.isChooseSku) return this.openPurchase({ ...options, type: 'changeSku' })
      if (!this.isHalf) return this.openPurchase(options)
      this.$emit('halfBuy', options)
    },

    async goCart() {
      await login()
      await this.checkValidate()
      void this.receiveProductCouponList()
      if (this.isHalf) {
        const productId = this.record!.goodsId
        this.$logger.logEvent({ event: LIVE_OPEN_GOODS_CART, liveId: this.roomId, productId })
      }
      return this.openPurchase(this.purchaseOf('cart'))
    },

    async toAddGifts() {
      // A status without an entry gives undefined and the flow goes on. Refusing comes first, so
      // nobody has to log in just to be turned away.
      const refusal = giftRefusals[this.record!.status!]
      if (refusal) return void this.$toast(refusal)
      await login()
      await this.checkValidate()
      void this.receiveProductCouponList()
      return this.openPurchase(this.purchaseOf('gift'))
    },

    joinGroup({ id, subGroupIndex }: GroupBuy) {
      // With purchasing turned off the popup still opens, but with an empty type.
      const type = this.noBuy ? '' : 'buy'
      return this.openPurchase({ type, product: this.productDetail, groupId: id, subGroupIndex })
    },

    /** Another product that the page shows. */
    addOther(goods: Pick<BuyPopupOptions, 'product' | 'productId'>) {
      return this.openPurchase({ type: 'cart', ...goods })
    },

    // The SKU from the page's options is looked up in skuList, which holds one SKU per picture.
    // Without a match, properties stays undefined and nothing is preselected.
    purchaseOf(type: 'buy' | 'cart' | 'gift'): BuyPopupOptions {
      return {
        type: this.noBuy ? '' : type,
        product: this.productDetail,
        skuInfo: this.skuInfo,
        materialId: this.materialId,
        properties: this.skuList.find(({ skuId }) => skuId === this.skuId)?.properties,
      }
    },

    async openPurchase(options: BuyPopupOptions) {
      this.purchaseShopType = options.product?.shopType
      // The template gets a tick to react to the shop type before the popup's ref is read.
      await this.$nextTick()
      await (this.$refs.buyPopup as InstanceType<typeof BuyPopup>).show(options)
    },

    /** Only the product's own SKUs have a picture here that can fly. */
    addPro({ skuId }: { skuId: number }) {
      const { skuInfo, skuList, record } = this
      // The full list is searched, as skuList leaves out SKUs that share a picture.
      const thumb = skuInfo?.skuList.find((sku) => sku.skuId === skuId)?.thumb
      const side = skuList.length > 1 ? 100 : record!.mainAttrShow ? 212 : 136
      const url = this.$getQiniuImgUrl({ url: thumb, width: side, height: side })
      return (this.$refs.sideButtons as InstanceType<typeof SideButtons>).takeIn(url)
    },

    /** Some products are for some users only, and the back end says for whom. */
    async checkValidate() {
      if (isRestricted(this.record!)) await checkCanBuy(this.productId)
    },

    async receiveProductCouponList() {
      // An id that is null or undefined becomes an empty array, which flatMap removes.
      const ids = this.sides.couponList?.flatMap(({ id }) => id ?? []) ?? []
      if (!ids.length) return
      // A failure counts as no coupons: the purchase goes on and no notice appears.
      const count = await couponReceives(ids).catch(() => 0)
      if (!count) return
      setTimeout(() => {
        // The page may have closed during the delay, in which case the ref is null.
        const notice = `已帮您自动领取${count}张优惠券，赶紧下单享优惠吧～`
        ;(this.$refs.toast as InstanceType<typeof LineToast> | null)?.show(notice, noticeTime)
      }, beforeNotice)
    },
  },
})
