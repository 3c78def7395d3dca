/*
 * Loads a product page in two steps and offers the merged result as computed values. initOnLoad
 * takes over the options and requests the product; only when that record is there does askSides
 * send the secondary requests, whose answers gather in sides. Queries that need a user wait for
 * myUserId, and those for the lower part wait for askBelow. In sides, undefined means not answered
 * yet and null means failed, a difference that productDetail relies on.
 */
import { defineComponent } from 'vue'
import { PRODUCT_FROM_LIVE } from '@/constants/log-event'
import { globalData } from '@/framework/app'
import { pages } from '@/kit/pages/stack'
import { getProductDetail } from '@/service/product'
import type { ProductDetail } from '@/service/product'
import { reportHome } from '@/service/visitor'
import { recallProduct } from '@/utils/known-products'
import type { KnownProduct } from '@/utils/known-products'
import { newestRun } from '@/utils/newest-run'
import { differentPictures, narrow } from './narrowed'
import { readOptions } from './options'
import type { DetailOptions } from './options'
import { below, forAll, forUsers } from './sides'
import type { SideAnswers, SideQueries } from './sides'

/** Their places on the page are free; other answers wait for each other, so that it moves once. */
const placed = ['skuInfo', 'couponList', 'goodsLabelResponses']
/**
 * In milliseconds, counted from when the side requests leave.
 */
const patience = 1000

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/**
 * A frame callback runs before the browser paints, so the timeout inside it moves the rest behind
 * that paint.
 */
const painted = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)))

/** One request decides what the page shows; all others leave after it, and each may fail alone. */
export const productLoading = defineComponent({
  data: () => ({
    ...readOptions({}),
    pagesLength: 0,
    error: false,
    known: undefined as KnownProduct | undefined,
    record: undefined as ProductDetail | undefined,
    sides: {} as SideAnswers,
    hasSides: false,
    asksBelow: false,
  }),

  computed: {
    narrowed() {
      const { selectedAttrId, sides } = this
      return selectedAttrId && sides.skuInfo ? narrow(sides.skuInfo, selectedAttrId) : undefined
    },

    /** A product that is narrowed to one of its values waits for its SKUs. */
    productDetail() {
      const { record, selectedAttrId, sides, narrowed } = this
      // A failed SKU request leaves null, which passes this check, so the page then shows the
      // whole product instead of waiting forever.
      if (!record || (selectedAttrId && sides.skuInfo === undefined)) return
      const { goodsLabelResponses, cardStyleVo } = sides
      return {
        ...record,
        ...narrowed?.product,
        goodsLabelResponses: goodsLabelResponses ?? this.known?.goodsLabelResponses,
        cardStyleVo,
      }
    },

    skuInfo() {
      return this.narrowed?.skuInfo ?? this.sides.skuInfo ?? undefined
    },

    skuList() {
      return differentPictures(this.skuInfo?.skuList ?? [])
    },
  },

  watch: {
    // Covers a login after the page has opened: only the user's queries are sent, with the lower
    // ones if they were already due.
    myUserId(id?: number) {
      this.report()
      if (id && this.record)
        void this.askSides(this.asksBelow ? { ...forUsers, ...below } : forUsers)
    },
  },

  methods: {
    initOnLoad(options: DetailOptions) {
      Object.assign(this, readOptions(options))
      this.pagesLength = pages.length
      // A remembered product describes the whole product, not one of its values.
      if (!this.selectedAttrId) this.known = recallProduct(this.productId)
      if (this.roomId) {
        globalData.liveRoomId = this.roomId
        this.$logger.logEvent({ event: PRODUCT_FROM_LIVE, ...options })
      }
      this.report()
      return this.init()
    },

    async init() {
      await this.getProductDetail()
      // The record can still be missing here if a newer run took over.
      if (this.record) void this.askSides(this.myUserId ? { ...forAll, ...forUsers } : forAll)
    },

    async getProductDetail() {
      const isNewest = newestRun(this, 'product')
      const live = this.roomId ? { source: 'qovlive', carry: this.roomId } : {}
      this.error = false
      try {
        // The answer of an overtaken request is ignored, and so is its failure, so an old one
        // cannot replace the newer record.
        const product = await getProductDetail(this.productId, live)
        if (!isNewest()) return
        if (product.participateActivities) this.isChooseSku = true
        this.record = product
      } catch (failure) {
        if (isNewest()) this.error = true
        throw failure
      }
    },

    /** So many requests keep a slow phone busy: the product is to be seen first. */
    async askSides(queries: SideQueries) {
      await painted()
      let waiting: (() => void)[] | undefined = []
      const asked = Object.entries(queries).map(async ([field, query]) => {
        const isNewest = newestRun(this, field)
        // A failed repeat keeps the earlier answer.
        const answer = await query(this.productId, this.record!).catch((failure) => {
          console.info(`product: no ${field}`, failure)
          return this.sides[field as keyof SideAnswers] ?? null
        })
        const show = () => {
          if (answer !== undefined && isNewest()) Object.assign(this.sides, { [field]: answer })
        }
        if (waiting && !placed.includes(field)) waiting.push(show)
        else show()
      })
      // If the last answer comes after 800 ms, all held ones appear then. If it takes 1400 ms, the
      // others appear at 1000 and it follows alone.
      await Promise.race([Promise.all(asked), wait(patience)])
      waiting.forEach((show) => show())
      // From now on late answers find no queue and show themselves at once.
      waiting = undefined
      this.hasSides = true
    },

    askBelow() {
      this.asksBelow = true
      if (this.myUserId) void this.askSides(below)
    },

    report() {
      if (this.myUserId) void reportHome()
    },
  },
})
