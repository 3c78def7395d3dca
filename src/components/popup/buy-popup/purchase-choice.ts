/*
 * Holds the state of a purchase sheet: the loaded product, its SKU table, the selected values and
 * the quantity. `show` loads a purchase and fills this state before it opens the sheet; `tap` and
 * `select` then change the selection. The SKU is computed from product, table and selection, so a
 * quantity taken from it has to be set after them.
 */
import { defineComponent } from 'vue'
import { topPage } from '@/kit/pages/stack'
import { getCouponGiftList } from '@/service/product'
import { getUserpoints } from '@/service/user/user'
import { newestRun } from '@/utils/newest-run'
import { chosenSku } from '@/utils/sku'
import type { SkuSelection } from '@/utils/sku'
import type { BuyPopupOptions } from './options'
import { emptyPurchase, fixedSelection, goodsIdOf, preparePurchase } from './prepare-purchase'

/** What the sheet offers, and what is chosen of it. */
export const purchaseChoice = defineComponent({
  props: {
    /** 4 for points goods. */
    shopType: { type: [Number, String], default: undefined },
  },

  data: () => ({
    isOpen: false,
    options: {} as BuyPopupOptions,
    ...emptyPurchase(),
    nums: 1,
    hasGiftCoupon: false,
    userPoints: 0,
  }),

  computed: {
    isPointsGoods() {
      return Number(this.shopType) === 4
    },

    sku() {
      return chosenSku(this.product, this.table.find(this.selection), this.isPointsGoods)
    },

    lacksPoints() {
      return this.isPointsGoods && this.userPoints < (this.sku.points ?? 0)
    },
  },

  methods: {
    /** Opens when everything is there; the promise lets the tapped button wait for it. */
    async show(options: BuyPopupOptions) {
      const isNewest = newestRun(this, 'show')
      const page = topPage()
      const [purchase] = await Promise.all([preparePurchase(options), this.loadPoints()])
      // A slow answer is dropped when a later `show` has begun or another page is on top by now;
      // otherwise the sheet would open with the wrong product or in the wrong place.
      if (!purchase || !isNewest() || page !== topPage()) return
      this.options = options
      this.product = purchase.product
      this.table = purchase.table
      this.selection = purchase.selection
      this.nums = options.nums || this.sku.minNum
      this.isOpen = true
      void this.loadGiftCoupons()
    },

    async loadPoints() {
      if (!this.isPointsGoods) return
      // A failed request keeps the previous balance and can't stop `show`, which waits for this
      // method together with the product.
      const points = await getUserpoints({}).catch(() => undefined)
      if (points) this.userPoints = points.bonusPoints
    },

    async loadGiftCoupons() {
      const isNewest = newestRun(this, 'giftCoupons')
      // Cleared first, so that the flag of the previous product doesn't last while the request
      // runs or after it fails.
      this.hasGiftCoupon = false
      const coupons = await getCouponGiftList(goodsIdOf(this.product)).catch(() => null)
      if (isNewest()) this.hasGiftCoupon = Boolean(coupons?.length)
    },

    select(selection: SkuSelection) {
      this.selection = { ...fixedSelection(this.product), ...selection }
      this.nums = this.sku.minNum
    },

    tap(value: number) {
      const selection = this.table.tap(this.selection, value)
      // The same object means that the tap changed nothing; the quantity must then stay, because
      // `select` resets it to the SKU's minimum.
      if (selection !== this.selection) this.select(selection)
    },
  },
})
